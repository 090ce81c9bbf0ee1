/*
 * Shows a word's definitions in a popup, from either of two web dictionaries. Offer puts a button
 * on a node that opens the popup and sets Word; OnStart makes the first lookup, and each source
 * chip makes another. LookUp clears the list and runs a request routine of UserProfile on this
 * component. That routine finds the popup again through instance and hands the definitions to
 * ShowAnswer. A timer replaces the lantern with a line of text if the answer is slow.
 */
using System.Text.RegularExpressions;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What a word means, by one of two dictionaries on the web. It is offered only where the settings name one.</summary>
public sealed partial class DisplayDictionaryWordApi : Component
{
    const int LongestLine = 600;
    const float LineWidth = 464, Gap = 18, LoadingTime = 3;

    Routine? asking;

    public static DisplayDictionaryWordApi? instance => StackManager.Instance.Find<DisplayDictionaryWordApi>();

    /// <summary>As it is spelled. Set by the opener.</summary>
    public string Word { get; set; } = "";

    public required Label wordname { get; init; }
    public required ScrollView text_parent { get; init; }
    public required Node loadingscreen { get; init; }

    /// <summary>The dictionaries to choose from.</summary>
    public required ChipSkin Wordnik { get; init; }
    public required ChipSkin Oxford { get; init; }

    /// <summary>Lets a touch on a node look a word up, if there is a dictionary. Both know English only.</summary>
    public static void Offer(Node node, string word)
    {
        // The "and" binds first: no button is made if neither service has a host, or if the
        // language isn't English.
        if (!WordnikService.IsSet && !OxfordService.IsSet || CSVManager.LanguageCode != "EN") return;
        var button = node.Add(new Button());
        // Word is set only after the popup has been opened, and has to be in place before OnStart
        // looks it up.
        button.Pressed += () => button.Press(() => button.Open("WordDefinition")!.Get<DisplayDictionaryWordApi>()!.Word = word);
    }

    public static Node Layout()
    {
        DisplayDictionaryWordApi popup = null!;
        var screen = new Node("WordDefinition");
        var (_, sheet) = screen.AddPopup(236, 664);
        var title = sheet.AddTitle("");
        sheet.AddClose("btnClose", () => popup.OnCloseButtonPressed());
        var lines = sheet.AddSheetScroll("Lines", 52, 500);
        var loading = sheet.AddPicture("Loading", 272, 290, new Icon(IconKind.Lantern, 112) { Shade = .25f }).Node;
        var sources = sheet.AddArea("Sources", 32, 572, 480, 48).Add(new Row { Gap = 16 }).Node;
        popup = screen.Add(new DisplayDictionaryWordApi
        {
            wordname = title,
            text_parent = lines,
            loadingscreen = loading,
            Wordnik = sources.AddChip("btnWordnik", 0, 0, 200, "Wordnik", Palette.Gold, pressed: () => popup.WordNikButtonpressed()),
            Oxford = sources.AddChip("btnOxford", 0, 0, 200, "Oxford", Palette.Gold, pressed: () => popup.oxfordButtonpressed()),
        });
        (popup.Wordnik.Node.Active, popup.Oxford.Node.Active) = (WordnikService.IsSet, OxfordService.IsSet);
        return screen;
    }

    public static string StripHTML(string str) => Tags().Replace(str, "");

    public void WordNikButtonpressed() => this.Press(() => LookUp(Wordnik), Tap.Swap, delay: 0);

    public void oxfordButtonpressed() => this.Press(() => LookUp(Oxford), Tap.Swap, delay: 0);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void ShowAnswer(IReadOnlyList<string> definitions)
    {
        removePreviousText();
        // An empty answer, which is also what a failed request delivers, becomes a single line
        // saying there is no definition.
        foreach (var line in definitions.DefaultIfEmpty("txtNoDefinition".GetTextFromID())) addAnsText(line);
        // This comes after the lines are added: with an empty list it would add the "still
        // looking" text.
        disableloadingscreen();
    }

    public void addAnsText(string str)
    {
        var content = text_parent.Content;
        // The 600 characters are counted before the tags are stripped, so a line with much markup
        // shows fewer.
        var text = Label.Plain(StripHTML(str.Length > LongestLine ? str[..LongestLine] + "…" : str), 23, Palette.Ink, Fonts.Reading);
        (text.Wraps, text.Align, text.MinSize) = (true, Align.Start, text.Size);
        var height = text.HeightAt(LineWidth);
        // The divider belongs between two lines, so the first gets none above it.
        if (content.Children.Count > 0) content.AddPicture("Line", content.Width / 2, content.Height, new Divider(LineWidth));
        content.AddText("AnsText", 40, content.Height + Gap, LineWidth, height, text);
        // The content's height doubles as the place for the next line. A text 60 high starts 18
        // below the old end and adds 60 + 2 * 18 = 96.
        content.Height += height + 2 * Gap;
    }

    public void removePreviousText()
    {
        // Loops over a copy, because destroying a line may change the list of children.
        foreach (var line in text_parent.Content.Children.ToArray()) line.Destroy();
        text_parent.Content.Height = 0;
        text_parent.ScrollTo(default);
    }

    public void SetLoadingScreen()
    {
        loadingscreen.Active = true;
        // A timer left from an earlier lookup would hide the lantern too soon for this one.
        Cancel(disableloadingscreen);
        After(LoadingTime, disableloadingscreen);
    }

    public void disableloadingscreen()
    {
        loadingscreen.Active = false;
        // When the timer comes first the list is empty and gets a placeholder, which ShowAnswer
        // later clears. After an answer there are lines, and nothing is added.
        if (text_parent.Content.Children.Count == 0) addAnsText("txtStillLooking".GetTextFromID());
    }

    protected override void OnStart()
    {
        loadingscreen.Sway(10, 1.4f);
        // Offer makes sure that one service is set, so without Wordnik it must be Oxford.
        LookUp(WordnikService.IsSet ? Wordnik : Oxford);
    }

    /// <summary>An answer to an earlier question is no longer waited for.</summary>
    void LookUp(ChipSkin source)
    {
        asking?.Stop();
        removePreviousText();
        SetLoadingScreen();
        // The title is filled here and not in Layout, which runs before Word is known.
        wordname.Value = Word;
        (Wordnik.IsChosen, Oxford.IsChosen) = (source == Wordnik, source == Oxford);
        var profile = UserProfile.Instance;
        asking = Start(source == Wordnik ? profile.DictionaryWeb_Request_WordNik(Word) : profile.DictionaryWeb_Request_oxford(Word));
    }

    /// <summary>
    /// The match is lazy and ends at the first "&gt;": "a &lt;i&gt;b&lt;/i&gt;" becomes "a b". A
    /// "&lt;" with no "&gt;" after it on the same line stays.
    /// </summary>
    [GeneratedRegex("<.*?>")]
    private static partial Regex Tags();
}
