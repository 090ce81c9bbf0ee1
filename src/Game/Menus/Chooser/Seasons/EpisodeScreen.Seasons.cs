namespace Gridlume;

// In a theme's season the player is invited to it, once.
public sealed partial class EpisodeScreen
{
    public void HalloweenPopup() => Invite("Halloween", "Halloween");

    public void ChristmasPopup() => Invite("Christmas", "ChristmasPlay");

    public void ValentinePopup() => Invite("Valentine", "ValentinePlay");

    /// <summary>The theme of the season, or else the one that heads the list, is the current one until the player has tried it.</summary>
    void GreetSeason()
    {
        (string Theme, Action Popup)[] seasons = [("Halloween", HalloweenPopup), ("Christmas", ChristmasPopup), ("Valentine", ValentinePopup)];
        var (season, popup) = seasons.FirstOrDefault(season => UserProfile.Instance._currentTheme.Contains(season.Theme));
        var theme = season ?? UserProfile.Instance._currentSpecificCatOnTopName;
        if (!IsNewToPlayer(theme)) return;
        UserProfile.category = theme;
        if (season is not null && HasTimedLevelsLeft(season)) After(1, popup);
    }

    /// <summary>A theme that the player's language doesn't have is never offered.</summary>
    bool IsNewToPlayer(string theme) =>
        Run.Preferences.GetInt($"{theme}PopupCall") == 0 && Run.Preferences.GetInt($"Is_{theme}_played") == 0 && CSVManager.Instance.IsPlayable(theme);

    static bool HasTimedLevelsLeft(string theme) =>
        LevelRoad.Of(CSVManager.Instance.Find(theme)!.Id, DifficultyType.WithTimer).Unlocked <= UserProfile.TotalLevelClassicWT;

    /// <summary>Who is busy with something else is asked at a later visit.</summary>
    void Invite(string theme, string popup)
    {
        if (!this.IsOnTop()) return;
        Run.Preferences.SetInt($"{theme}PopupCall", 1);
        this.Open(popup);
    }
}
