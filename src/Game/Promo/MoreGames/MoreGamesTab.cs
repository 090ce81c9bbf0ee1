namespace Gridlume;

/// <summary>One of the two tabs of the more-games screens, and what is remembered of it.</summary>
public sealed record MoreGamesTab(string Key)
{
    const string LastKey = "MoreGames_LastSelectedTab";

    /// <summary>Games for grown-ups, and those for children.</summary>
    public static readonly MoreGamesTab Parent = new("Parent"), Child = new("Child");

    public static MoreGamesTab Last
    {
        get => Of(Run.Current.Preferences.GetString(LastKey, Parent.Key));
        set => Run.Current.Preferences.SetString(LastKey, value.Key);
    }

    public string LastGameKey => "MoreGames_LastSelectedGame" + Key;

    /// <summary>The id of the game that was chosen here; empty before the first.</summary>
    public string LastGame => Run.Current.Preferences.GetString(LastGameKey);

    public static MoreGamesTab Of(string key) => key == Parent.Key ? Parent : Child;
}
