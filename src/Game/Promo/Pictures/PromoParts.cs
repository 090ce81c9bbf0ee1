using SkiaSharp;

namespace Gridlume;

/// <summary>What the surfaces of promotion are built of.</summary>
static class PromoParts
{
    /// <summary>The share of an icon's side that its edge adds below, and that of its corner.</summary>
    const float IconDepth = 6 / 128f, IconCorner = 28 / 128f;

    /// <summary>A game's icon as a slab to press. The handler gets the icon, which is named after its game.</summary>
    public static RawImage AddGameIcon(this Node parent, string name, float x, float y, float side, Artwork? art, Action<Node> pressed)
    {
        var icon = parent.AddArea(name, x, y, side, side * (1 + IconDepth));
        var button = icon.Add(new Button(() => pressed(icon)));
        button.StateChanged += () => icon.Shift = new(0, button.IsDown ? -3 : 0);
        var ground = new Slab(icon.Width, icon.Height, Tone.Unlit, side * IconCorner, side * IconDepth);
        return icon.Add(new RawImage(ground, photo => new IconFace(photo, side)) { Art = art });
    }

    /// <summary>A banner or an icon that lies flat in its ground.</summary>
    public static RawImage AddArtwork(this Node parent, string name, float x, float y, float width, float height, float corner = 24)
    {
        var ground = new Field(width, height, Daylight.Lilac.Top, Daylight.Lilac.Bottom, corner);
        return parent.AddArea(name, x, y, width, height).Add(new RawImage(ground, photo => new Inlay(photo, width, height, corner)));
    }

    /// <summary>The gold frame around a chosen icon, which it is added to.</summary>
    public static Node AddIconFrame(this Node icon, string name) =>
        icon.AddPicture(name, icon.Width / 2, icon.Height / 2, new IconFrame(icon.Width, icon.Height)).Node;

    /// <summary>A dark window in which a row of icons is moved sideways.</summary>
    public static ScrollView AddIconWindow(this Node parent, string name, float x, float y, float width, float height)
    {
        var view = parent.AddScroll(name, x, y, width, height, height);
        (view.Horizontal, view.Vertical) = (true, false);
        return view;
    }

    /// <summary>The popup that asks before a store page opens. Answers its banner.</summary>
    public static RawImage AddStoreQuestion(this Node screen, Action yes, Action later)
    {
        var (_, sheet) = screen.AddPopup(320, 496);
        sheet.AddTitle("txt_ourgames");
        sheet.AddText("txtredirect", 40, 280, 464, 80, Label.Reading("txtVisitStoreDesc", Palette.Ink, 25));
        sheet.AddButton("btnLater", 32, 372, 232, 84, Tone.Dusk, "txtNotNow", 30, later);
        sheet.AddButton("btnYes", 280, 372, 232, 84, Tone.Gold, "txtYes", 30, yes);
        return sheet.AddArtwork("Banner", 32, 68, 480, 200);
    }

    sealed record IconFace(Photo Photo, float Side) : Surface(Side, Side * (1 + IconDepth))
    {
        public override void Draw(SKCanvas canvas)
        {
            var (corner, depth) = (Side * IconCorner, Side * IconDepth);
            var photo = Photo.Sized(Side, Side);
            // The edge is the picture again, lower and in the shade, so it suits any icon.
            using var edge = Shape.Rect(Box with { Top = Box.Top + depth }, corner);
            canvas.Within(edge, () => canvas.Draw(photo, 0, depth / 2));
            canvas.Flat(edge, Palette.Track.Fade(.5f));
            var face = Box with { Bottom = Box.Bottom - depth };
            canvas.Within(Shape.Rect(face, corner), () => canvas.Draw(photo, 0, -depth / 2));
            canvas.Rim(face, corner, Palette.Light, .7f);
        }
    }

    sealed record Inlay(Photo Photo, float Width, float Height, float Corner) : Surface(Width, Height)
    {
        public override void Draw(SKCanvas canvas)
        {
            using var shape = Shape.Rect(Box, Corner);
            canvas.Within(shape, () =>
            {
                canvas.Draw(Photo.Sized(Width, Height));
                canvas.Outside(shape, 2.4f, Palette.Ink.Fade(.25f));
            });
        }
    }

    sealed record IconFrame(float Width, float Height) : Surface(Width, Height)
    {
        const float Rim = 5;

        public override float Spill => 40;

        public override void Draw(SKCanvas canvas)
        {
            var corner = Width * IconCorner;
            using var icon = Shape.Rect(SKRect.Inflate(Box, -.5f, -.5f), corner);
            canvas.Save();
            canvas.ClipPath(icon, SKClipOperation.Difference, true);
            canvas.Draw(new Aura(Width + 2 * Rim, Height + 2 * Rim, corner + Rim, 6));
            canvas.Flat(Shape.Rect(SKRect.Inflate(Box, Rim, Rim), corner + Rim), Hue.Gold);
            canvas.Flat(Shape.Rect(SKRect.Inflate(Box, 1, 1), corner + 1), Palette.Cream);
            canvas.Restore();
        }
    }
}
