namespace Gridlume.Tests;

/// <summary>The files that are built into the game.</summary>
static class Shipped
{
    static readonly System.Reflection.Assembly Game = typeof(Launch).Assembly;

    public static IEnumerable<string> In(string folder) => Game.GetManifestResourceNames().Where(name => name.StartsWith(folder + "/"));

    public static string Read(string name) => Resources.ReadText(Game, name);
}
