namespace Gridlume;

/// <summary>The game's page in the store. Without one, nothing asks for a rating and no update is offered.</summary>
public static class StorePage
{
    public static string Address => Settings.Get("storePage");

    public static bool Exists => WebPage.CanOpen(Address);

    public static void Open() => Run.Current.Platform.OpenAddress(Address);
}
