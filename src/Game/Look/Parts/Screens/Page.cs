using SkiaSharp;

namespace Gridlume;

/// <summary>A screen that fills the window, with the way back and a title along its upper edge.</summary>
public sealed record Page(Node Body, Backdrop Sky, Label Title)
{
    /// <summary>Light and shadow of a list's entries reach beyond the canvas.</summary>
    public const float Margin = 40;

    /// <summary>A list from a height of the canvas down to the window's lower edge. It fades into the sky at its upper edge.</summary>
    /// <returns>The list, and the node on which its entries are placed as on the canvas.</returns>
    public (ScrollView View, Node Entries) AddList(string name, float top, float length, float fade = 16)
    {
        const float width = Stage.Width + 2 * Margin;
        var view = Body.AddScroll(name, -Margin, top, width, Stage.Height - top, length);
        view.Node.Add(new DownToWindowEdge(top));
        Body.AddArea("Veil", -Margin, top, width, fade).Add(new SkyVeil(Sky));
        return (view, view.Content.AddArea("Entries", Margin, 0, Stage.Width, length));
    }
}

/// <summary>Lets a list end where the window does, also where that reaches below the canvas.</summary>
public sealed class DownToWindowEdge(float top) : Component, IArrange
{
    /// <summary>Height that something else takes at the lower edge.</summary>
    public float Footer { get; set; }

    public void Arrange() => Node.Height = (Stage.Height + Run.Stage.Window.Height / Run.Stage.Scale) / 2 - top - Footer;
}

public static partial class Parts
{
    /// <summary>Makes a screen a page. The header's right side, from 480, stays free.</summary>
    /// <param name="town">Height of the hills, on a page that leaves room for them.</param>
    public static Page AddPage(this Node screen, string title, Action back, float? town = null)
    {
        var sky = screen.Fill().Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = town });
        var body = screen.Add("MainContent").Fill();
        body.Add<ScaleObjectAnim>();
        body.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, back);
        return new(body, sky, body.AddText("Title", 100, 24, 372, 52, new(title, 36) { Align = Align.Start, Shade = .45f }));
    }

    /// <summary>A rectangle in which something longer is moved up and down.</summary>
    public static ScrollView AddScroll(this Node parent, string name, float x, float y, float width, float height, float length = 0)
    {
        var view = parent.Add(name);
        (view.Pivot, view.Clips) = (new(.5f, 1), true);
        var content = view.Place(x, y, width, height).Add("Content");
        content.Pivot = new(0, 1);
        return view.Add(new ScrollHandler { Content = content.Place(0, 0, width, length) });
    }

    /// <summary>The same on a sheet, into whose paper it fades at both ends.</summary>
    public static ScrollView AddSheetScroll(this Node sheet, string name, float y, float height)
    {
        const float inset = 12, fade = 22;
        var view = sheet.AddScroll(name, 0, y, sheet.Width, height);
        var (top, bottom) = (PaperAt(y), PaperAt(y + height));
        sheet.AddSurface("FadeAbove", inset, y - 1, sheet.Width - 2 * inset, fade / 2, (w, h) => new Fading(w, h, top, top.Fade(0)));
        sheet.AddSurface("FadeBelow", inset, y + height - fade + 1, sheet.Width - 2 * inset, fade, (w, h) => new Fading(w, h, bottom.Fade(0), bottom));
        return view;

        SKColor PaperAt(float down) => Palette.Mix(BoardColor.White.Top, BoardColor.White.Bottom, down / sheet.Height);
    }

    /// <summary>What is moved sideways in a well fades into it at both ends. Comes after the things that do.</summary>
    /// <param name="length">Of an end.</param>
    public static void AddWellEnds(this Node well, float length = 40)
    {
        var end = new WellEnd(length, well.Height - 8);
        well.AddPicture("Start", end.Width / 2, well.Height / 2, end);
        well.AddPicture("End", well.Width - end.Width / 2, well.Height / 2, end).Node.Rotation = 180;
    }

    sealed record WellEnd(float Width, float Height) : Surface(Width, Height)
    {
        public override void Draw(SKCanvas canvas)
        {
            var dark = new SKColor(0xFF2B1B6C);
            SKColor[] fading = [dark, dark.Fade(.85f), dark.Fade(.5f), dark.Fade(.15f), dark.Fade(0)];
            using var paint = Brush.Fill(dark);
            paint.Shader = SKShader.CreateLinearGradient(new(Box.Left + 10, 0), new(Box.Right, 0), fading, SKShaderTileMode.Clamp);
            canvas.DrawRoundRect(Box with { Left = Box.Left + 2, Right = Box.Right + 24 }, 22, 22, paint);
        }
    }

    sealed record Fading(float Width, float Height, SKColor Top, SKColor Bottom) : Surface(Width, Height)
    {
        public override void Draw(SKCanvas canvas) => canvas.Flat(Shape.Rect(Box, 0), Top, Bottom);
    }
}
