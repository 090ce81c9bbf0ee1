using GamePlayLogic;
using Gridlume;
using SkiaSharp;

namespace HUD;

/// <summary>How many of the grid's words are found: each lights a small window, in its finder's colour.</summary>
public sealed class TotalWordTextMultiPlayer : Component
{
    const float WidestPitch = 21;

    static readonly SKColor Unlit = 0xFF4E3AA8;

    readonly List<WORD> found = [];

    public required Node Windows { get; init; }

    /// <summary>"4/9"</summary>
    public required Label Counter { get; init; }

    public static TotalWordTextMultiPlayer Add(Node foot, float x, float y, float width)
    {
        var well = foot.AddSurface("WordCounter", x, y, width, 58, (w, h) => new Well(w, h, 20)).Node;
        well.AddText("Title", 18, 0, 76, 58, new("txtWords", 21, Palette.QuietOnDusk, Fonts.Bold) { Align = Align.Start });
        var counter = well.AddText("Count", width - 96, 0, 80, 58, Label.Golden("", 30));
        counter.Align = Align.End;
        return well.Add(new TotalWordTextMultiPlayer { Windows = well.AddArea("Windows", 100, 0, width - 200, 58), Counter = counter });
    }

    /// <summary>A new grid: all windows are dark.</summary>
    public void OnSetHUD_Data(Grid grid)
    {
        found.Clear();
        foreach (var old in Windows.Children.ToArray()) old.Destroy();
        var count = grid.filledWords.Count;
        var pitch = Math.Min(WidestPitch, Windows.Width / count);
        for (var i = 0; i < count; i++) Windows.AddPicture("Window", (i + .5f) * pitch, 29, new Scrap(pitch * .76f, pitch * .76f, Unlit));
        Count();
    }

    /// <summary>How many words were found before this one.</summary>
    public int PlaceOf(WORD word) => found.IndexOf(word);

    /// <summary>A word that has its window already changes the colour.</summary>
    public void Light(WORD word, SKColor color)
    {
        if (!found.Contains(word)) found.Add(word);
        var window = Windows.Children[PlaceOf(word)];
        window.Get<Image>()!.Picture = new Scrap(window.Width, window.Height, color);
        window.Kindle();
        Count();
        Counter.Node.Swell(1.5f);
    }

    void Count() => Counter.Value = $"{found.Count}/{Windows.Children.Count}";
}
