namespace Gridlume;

/// <summary>A language that the game speaks.</summary>
/// <param name="languageName">In English. Stored as the player's choice.</param>
/// <param name="languageTitle">In the language itself.</param>
/// <param name="languageLocale">Two upper-case letters. They name its texts, its words and its flag.</param>
/// <param name="isAvailable">Players may choose it.</param>
public sealed record Locale(string languageName, string languageTitle, string languageLocale, bool isAvailable = true);

public static class LocaleData
{
    /// <summary>A new language needs a line here, and its code on texts in "Locales", lists in "words" and "blocked", and starter boards.</summary>
    public static readonly IReadOnlyList<Locale> LocaleManagerData =
    [
        new("English", "English", "EN"),
        new("Spanish", "Español", "ES"),
        new("Portuguese", "Português", "PT"),
    ];
}
