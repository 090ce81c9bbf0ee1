namespace Gridlume;

/// <summary>A text with one placeholder, which stays the same.</summary>
public sealed class Locale_FormattedText : LocalizeText
{
    public Locale_FormattedText(string txtID, string key, string value) => setTextWithID(txtID, new TextFormation(key, value));
}
