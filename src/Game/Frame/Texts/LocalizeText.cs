namespace Gridlume;

/// <summary>A text that is given by its id and follows the language. What else is written into it stays as it is.</summary>
public class LocalizeText : Text
{
    TextFormation[] formations = [];
    string translated = "";

    public LocalizeText() { }

    /// <param name="caption">The id of a text, or the text itself.</param>
    public LocalizeText(string caption)
    {
        if (caption == "") return;
        Value = caption;
        var known = LocaleManager.Instance;
        setTextWithID(known.GetTextFromID(caption) != "" ? caption : known.GetIDFromText(caption));
        if (txtID == "" && caption.StartsWith("txt")) Run.Current.Log.Error($"There is no text \"{caption}\".");
    }

    public string txtID { get; private set; } = "";

    /// <summary>Shows a text with its placeholders filled. An unknown id changes nothing; "@" is a text without a word.</summary>
    public void setTextWithID(string txtID, params TextFormation[] formations)
    {
        var text = LocaleManager.Instance.GetFormattedTextFromID(txtID, formations);
        if (text == "") return;
        (this.txtID, this.formations) = (txtID, formations);
        Value = translated = text == "@" ? "" : text;
    }

    /// <summary>Fills the text's own placeholders: <c>level.Fill(12)</c> makes "Level ###" say "Level 12", in every language.</summary>
    public void Fill(object first, object? second = null) =>
        setTextWithID(txtID, second is null ? [new("###", first)] : [new("###", first), new("@@@", second)]);

    internal void Translate()
    {
        if (Value == translated) setTextWithID(txtID, formations);
    }

    // The language may have changed since this was made.
    protected override void OnEnable() => Translate();
}
