namespace Gridlume;

/// <summary>Texts by their ids, for whoever has no more to do with languages than that.</summary>
public static class LocalizationExtention
{
    public static string GetTextFromID(this string txtID) => LocaleManager.Instance.GetTextFromID(txtID);

    /// <summary>A text that can follow the language does so from now on. An unknown id changes nothing.</summary>
    public static void setTextWithID(this Text text, string txtID) => text.setFormattedTextWithID(txtID);

    public static void setFormattedTextWithID(this Text text, string txtID, params TextFormation[] formations)
    {
        if (text is LocalizeText following) following.setTextWithID(txtID, formations);
        else if (LocaleManager.Instance.GetFormattedTextFromID(txtID, formations) is { Length: > 0 } words) text.Value = words == "@" ? "" : words;
    }
}
