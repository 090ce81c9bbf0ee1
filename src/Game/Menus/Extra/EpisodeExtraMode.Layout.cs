using System.Numerics;
using SkiaSharp;

namespace Gridlume;

public sealed partial class EpisodeExtraMode
{
    const float CardWidth = 288, CardHeight = 388, Gap = 16, WindowWidth = 272, WindowHeight = 212;

    /// <param name="Twist">None for rush, which is a mode of its own.</param>
    /// <param name="Samples">Ids of its sample words begin so.</param>
    sealed record Card(string Name, SubExtraMode? Twist, string Title, string Samples, Daylight Light, string Help);

    static readonly IReadOnlyList<Card> Cards =
    [
        new("upper-lower", SubExtraMode.UpperLower, "txtBigAndSmall", "txtMixedCaseLetters", Daylight.Blue, "HelpExtraModeUpperLower"),
        new("fill-in-the-blanks", SubExtraMode.FillInTheBlanks, "txtFillTheGaps", "txtFillBlankLetters", Daylight.Mint, "HelpExtraModeFillTheBlanks"),
        new("find-the-word", SubExtraMode.FindTheWord, "txtHiddenWords", "txtHiddenModeLetters", Daylight.Honey, "HelpExtraModeFindTheWord"),
        new("rush-mode", null, "txtRush", "txtRushModeLetters", Daylight.Periwinkle, "HelpExtraModeRush"),
    ];

    /// <summary>From the middle of a card's window. The third is the one that a card with a single word shows.</summary>
    static readonly IReadOnlyList<(float X, float Y)> SamplePlaces = [(-66, -62), (66, -62), (0, 0), (-66, 62), (66, 62)];

    public static Node Layout()
    {
        var screen = new Node("EpisodeExtraMode");
        var chooser = screen.Add<EpisodeExtraMode>();
        var page = screen.AddPage("txtExtra", chooser.OnBackButtonPressed, town: 1010);
        (chooser.scrollContent, var grid) = page.AddList("Cards", GiftStrip.Bottom, 2 * CardHeight + 4 * Gap);
        for (var number = 1; number <= Cards.Count; number++) chooser.AddCard(grid, number);
        GiftStrip.Add(page.Body, UserProfile.Instance.Extramode_InGameGiftBarAmount, chooser.OnGiftInfoButtonPressed);
        return screen;
    }

    void AddCard(Node grid, int number)
    {
        var card = Cards[number - 1];
        var (row, column) = Math.DivRem(number - 1, 2);
        var slab = grid.AddSlab(card.Name, 24 + column * (CardWidth + Gap), Gap + row * (CardHeight + Gap), CardWidth, CardHeight, Tone.Paper, 24, 6).Node;
        AddSamples(slab.AddSurface("Samples", 8, 8, WindowWidth, WindowHeight, (w, h) => new Field(w, h, card.Light.Top, card.Light.Bottom)).Node, card);
        slab.AddText("Title", 12, 232, CardWidth - 24, 40, new(card.Title, 25));
        var play = slab.AddButton($"btnPlay-{number}", 16, 286, 168, 76, Tone.Dusk, () => OnPlayButtonPressed(number));
        play.Reach = slab;
        play.Node.AddRow("Row", 8, 0, 152, 70, new Sign(GlyphKind.Play, 32), new Label("txtPlay", 25)).Gap = 10;
        slab.AddButton($"btnInfo-{number}", 196, 286, 76, Tone.Dusk, GlyphKind.Info, () => OnInfoButtonPressed(number));
        slab.Add(new ExtraModeUiSetter_OtherLanguage
        {
            DeactivateInOtherLanguage = card.Twist == SubExtraMode.FindTheWord,
            OtherLanguagePosition = card.Twist is null ? new Vector2(Stage.Width / 2, slab.Y) : slab.Position,
        });
    }

    void AddSamples(Node window, Card card)
    {
        foreach (var (i, (x, y)) in SamplePlaces.Index())
        {
            var (word, middleX, middleY) = ($"{card.Samples}{i + 1}", WindowWidth / 2 + x, WindowHeight / 2 + y);
            if (card.Twist is SubExtraMode.UpperLower or SubExtraMode.FillInTheBlanks)
                window.AddText("Word", middleX - 62, middleY - 22, 124, 44, new(word, 30, Palette.Ink));
            else if (x == 0)
                AddSingleWord(window, word, isInWell: card.Twist is not null);
            else if (card.Twist is not null)
                window.AddPicture("Hidden", middleX, middleY, new HiddenWord());
        }
        if (card.Twist is not null) return;
        window.AddBar("Time", 40, 150, WindowWidth - 80, 20, share: .62f, onPaper: true);
        var level = window.AddSlab("Level", WindowWidth - 122, 10, 112, 32, Tone.Paper, 14, 3).Node;
        nextRush = level.AddText("txtRushModeLevel", 8, 0, 96, 29, new("txt_levelComplete", 18));
        ShowNews();
    }

    static void AddSingleWord(Node window, string word, bool isInWell)
    {
        var area = window.AddArea("Shown", 36, WindowHeight / 2 - 33, WindowWidth - 72, 66);
        if (isInWell) area.Add(new Panel((w, h) => new Well(w, h, 20) { OnPaper = true }));
        area.AddText("Word", 12, 0, area.Width - 24, area.Height, new(word, 44, Palette.Ink));
    }

    /// <summary>Four letters that are no longer shown.</summary>
    sealed record HiddenWord() : Surface(117, 27)
    {
        public override void Draw(SKCanvas canvas)
        {
            for (var i = 0; i < 4; i++)
            {
                using var pane = Shape.Rect(Box.Left + i * 30, Box.Top, Height, Height, 7);
                canvas.Flat(pane, new SKColor(0xFFD08A1C).Fade(.4f));
                canvas.Within(pane, () => canvas.Outside(pane, 2, new SKColor(0xFF8A500A).Fade(.35f)));
            }
        }
    }
}
