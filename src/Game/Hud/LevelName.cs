namespace Gridlume;

/// <summary>What a level is called, the same in the header and on the screens that end it.</summary>
public static class LevelName
{
    /// <summary>Classic levels are counted within their theme. Elsewhere the number is the mode's, and the theme only this level's.</summary>
    public static string Of(int theme, int level) => LocaleManager.Instance.GetFormattedTextFromID(
        UserProfile.CurrentGameMode.IsClassic ? "txtLevelOfTheme" : "txtLevelWithTheme",
        new TextFormation("###", level), new TextFormation("@@@", $"Category_Name_{theme}".GetTextFromID()));

    /// <summary>The part of its theme that the current classic level belongs to: the levels with a timer, or one difficulty of those without.</summary>
    public static string PartOf(int theme) => PartOf(theme, UserProfile.CurrentGameMode == GameMode.Classic_WithTimer
        ? "txtWithTimer".GetTextFromID()
        : UserProfile.Instance.GetCurrentModeLocalize(UserProfile.mode));

    public static string PartOf(int theme, string part) => $"{$"Category_Name_{theme}".GetTextFromID()} · {part}";
}
