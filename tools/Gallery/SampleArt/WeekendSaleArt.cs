using System.IO.Compression;
using SkiaSharp;

namespace Gridlume.Gallery;

/// <summary>The pictures of the sample sale: a market under bunting and fireworks.</summary>
static class WeekendSaleArt
{
    /// <summary>Writes them into the sale's archive, in place of the last, at two pixels a unit.</summary>
    public static int AddTo(string archive)
    {
        using var zip = ZipFile.Open(archive, ZipArchiveMode.Update);
        Add(SaleArt.Button, new Treasure(TreasureKind.Present, 96));
        Add(SaleArt.PayerButton, new Treasure(TreasureKind.GrandPresent, 96));
        Add(SaleArt.HomeBackdrop, new FestiveSky());
        Add(SaleArt.Banner, new Market());
        return 0;

        void Add(string name, Picture picture)
        {
            var path = $"WeekendSale/{name}.png";
            zip.GetEntry(path)?.Delete();
            using var file = zip.CreateEntry(path).Open();
            file.Write(picture.ToPng(2));
        }
    }

    /// <summary>A string that sags between two points, with small flags in the colours of found words.</summary>
    static void Bunting(this SKCanvas canvas, SKPoint from, SKPoint to, float sag, int flags)
    {
        var middle = new SKPoint((from.X + to.X) / 2, (from.Y + to.Y) / 2 + 2 * sag);
        using var line = Shape.Svg($"M{from.X} {from.Y}Q{middle.X} {middle.Y} {to.X} {to.Y}");
        using var way = new SKPathMeasure(line);
        for (var i = 0; i < flags; i++)
        {
            way.GetPositionAndTangent(way.Length * (i + .5f) / flags, out var place, out var heading);
            var color = Palette.FoundWords[i % Palette.FoundWords.Length];
            using var flag = Shape.Svg("M-11 0H11L0 26Z").Soft(2);
            canvas.Placed(place.X, place.Y, 1, float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X)), () => canvas.Flat(flag, color.Lit(.25f), color.Dim(.12f)));
        }
        using var pen = Brush.Pen(0xFFE5C48F, 2);
        canvas.DrawPath(line, pen);
    }

    static void Firework(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        const int rays = 16;
        canvas.Spot(x, y, radius * 1.3f, color, .35f);
        for (var ray = 0; ray < rays; ray++)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / rays);
            var reach = radius * (ray % 2 == 0 ? 1 : .72f);
            for (var share = .35f; share <= 1; share += .16f)
                canvas.Dot(x + cos * reach * share, y + sin * reach * share, .6f + share * 1.7f, color.Lit(share * .6f).Fade(share));
        }
    }

    /// <summary>It lies behind the whole home screen, so it keeps to the gaps between the buttons and ends in nothing at its edges.</summary>
    sealed record FestiveSky() : Surface(640, 400)
    {
        public override void Draw(SKCanvas canvas)
        {
            canvas.Translate(-Width / 2, -Height / 2);
            canvas.Firework(150, 300, 56, 0xFFFF7D9C);
            canvas.Firework(500, 316, 48, 0xFF34C8CC);
            canvas.Firework(516, 128, 40, 0xFFFFB03E);
            canvas.Firework(118, 136, 34, 0xFFA57BFF);
            canvas.Bunting(new(40, 50), new(320, 62), 38, 9);
            canvas.Bunting(new(320, 62), new(600, 50), 38, 9);
        }
    }

    /// <summary>The countdown stands in the middle of its lower edge.</summary>
    sealed record Market() : Surface(528, 160)
    {
        public override void Draw(SKCanvas canvas)
        {
            using var frame = Shape.Rect(Box, 24);
            canvas.Flat(frame, 0xFF261760, 0xFF7A3AA4);
            canvas.Within(frame, () =>
            {
                canvas.Lamp(0, 40, 300, .9f);
                canvas.Firework(-112, -14, 38, 0xFFFF86D2);
                canvas.Firework(116, -8, 44, 0xFF56B8FF);
                canvas.Bunting(new(-270, -76), new(0, -82), 18, 9);
                canvas.Bunting(new(0, -82), new(270, -76), 18, 9);
                canvas.Draw(new Treasure(TreasureKind.Present, 112), -192, 26);
                canvas.Draw(new Treasure(TreasureKind.Chest, 112), 190, 28);
                canvas.Draw(new Treasure(TreasureKind.Towers, 104), 0, -12);
            });
        }
    }
}
