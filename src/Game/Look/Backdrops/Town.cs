/*
 * Paints a strip of scenery from back to front: far hill, houses, middle hill, trees, near hill.
 * Draw works out how many tiles the width needs and hands that count to DrawHill, which joins a
 * hill's tiles into one path, and to ForEachTile, which repeats houses and trees on a moved
 * canvas. Both mirror the odd tiles and must go on agreeing on that, or the houses would leave
 * their hills.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Houses with lit windows on three rows of hills. It goes on to both sides as far as the window does, mirrored in turn.</summary>
static class Town
{
    /// <summary>
    /// House and tree positions are canvas units within this width, while hill outlines are shares
    /// of it: another value would stretch the hills but leave the houses where they stand.
    /// </summary>
    const float Tile = 640;

    static readonly SKColor Wall = 0xFF452372, Roof = 0xFF331A5E, Leaves = 0xFF2E1858;

    /// <summary>A hill's outline over one tile: a point, then twice two handles and a point. x is a share of the tile.</summary>
    static readonly SKPoint[] Far = [new(0, 34), new(.16f, -8), new(.3f, 4), new(.46f, 36), new(.6f, 62), new(.78f, -22), new(1, 14)];
    static readonly SKPoint[] Middle = [new(0, 62), new(.14f, 30), new(.28f, 40), new(.42f, 74), new(.58f, 108), new(.78f, 30), new(1, 60)];
    static readonly SKPoint[] Near = [new(0, 104), new(.2f, 74), new(.4f, 100), new(.56f, 108), new(.74f, 116), new(.88f, 84), new(1, 96)];

    /// <summary>Draws it around x 0; y 0 is where the hills begin.</summary>
    public static void Draw(SKCanvas canvas, float width, float depth)
    {
        // The tile in the middle is the one that the canvas shows.
        var tiles = (int)MathF.Ceiling((width / Tile - 1) / 2);
        DrawHill(canvas, Far, tiles, depth, 0xFF6B3796, 0xFF4B2780);
        ForEachTile(canvas, tiles, DrawHouses);
        DrawHill(canvas, Middle, tiles, depth, 0xFF3C2069, 0xFF241348);
        ForEachTile(canvas, tiles, DrawTrees);
        DrawHill(canvas, Near, tiles, depth, 0xFF26134C, 0xFF160B33);
    }

    static void ForEachTile(SKCanvas canvas, int tiles, Action<SKCanvas> draw)
    {
        // A width of 1000 gives tiles 1, so -1 to 1 cover 1920; up to 640 a single tile does.
        for (var tile = -tiles; tile <= tiles; tile++)
        {
            canvas.Save();
            canvas.Translate(tile * Tile, 0);
            // The remainder of a negative odd number is -1, so only a test against 0 treats both
            // sides alike.
            canvas.Scale(tile % 2 == 0 ? 1 : -1, 1);
            canvas.Translate(-Tile / 2, 0);
            draw(canvas);
            canvas.Restore();
        }
    }

    static void DrawHill(SKCanvas canvas, SKPoint[] outline, int tiles, float depth, SKColor top, SKColor bottom)
    {
        using var line = new SKPathBuilder();
        var left = -(tiles + .5f) * Tile;
        line.MoveTo(left, depth);
        for (var tile = -tiles; tile <= tiles; tile++)
        {
            // An odd tile runs the outline backwards, so it starts at the height where its
            // neighbour ended: Far leaves tile 0 at y 14 and enters tile 1 there, where an
            // unmirrored one would jump to 34.
            var points = tile % 2 == 0 ? outline : [.. outline.Reverse().Select(p => new SKPoint(1 - p.X, p.Y))];
            SKPoint At(int i) => new((tile - .5f + points[i].X) * Tile, points[i].Y);
            line.LineTo(At(0));
            line.CubicTo(At(1), At(2), At(3));
            line.CubicTo(At(4), At(5), At(6));
        }
        line.LineTo(-left, depth);
        line.Close();
        using var hill = line.Detach();
        // Where two tiles meet, the valley is rounded out.
        using var ground = tiles > 0 ? hill.Grown(90).Shrunk(90) : hill;
        // Handles count towards the minimum too, so Far's gradient starts at -22. Below 148 the
        // bottom colour goes on.
        using var paint = Brush.Fill(outline.Min(p => p.Y), 148, top, bottom);
        canvas.DrawPath(ground, paint);
    }

    static void DrawHouses(SKCanvas canvas)
    {
        DrawHouse(canvas, 64, 48, 44, 34, 22, 2, 1);
        DrawHouse(canvas, 118, 50, 34, 48, 18, 1, 2);
        DrawHouse(canvas, 470, 52, 52, 36, 24, 2, 1);
        DrawHouse(canvas, 536, 44, 34, 52, 18, 1, 2);
        DrawHouse(canvas, 286, 72, 46, 34, 22, 2, 1);
    }

    static void DrawHouse(SKCanvas canvas, float x, float ground, float width, float wall, float roof, int columns, int rows)
    {
        const float pane = 9, gap = 6;
        var eaves = ground - wall;
        // The wall runs 30 below its ground, and the middle hill, painted later, covers its foot
        // even where that hill lies lower.
        canvas.Flat(Shape.Rect(x, eaves, width, wall + 30, 3), Wall);
        canvas.Flat(Shape.Svg($"M{x - 5} {eaves + 2}L{x + width / 2} {eaves - roof}L{x + width + 5} {eaves + 2}Z").Soft(2.2f), Roof);
        // Centres the windows: at x 64 and width 44, two panes and a gap take 24, so the first
        // starts at 74.
        var left = x + (width - columns * pane - (columns - 1) * gap) / 2;
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var window = SKRect.Create(left + column * (pane + gap), eaves + 9 + row * (pane + gap + 2), pane, pane + 2);
                canvas.Lamp(window.MidX, window.MidY, 17);
                using var light = Brush.Fill(window.Top, window.Bottom, 0xFFFFEDAE, 0xFFFFB53E);
                canvas.DrawRoundRect(window, 2.8f, 2.8f, light);
            }
        }
    }

    static void DrawTrees(SKCanvas canvas)
    {
        using var paint = Brush.Fill(Leaves);
        // A tree's foot ends a tenth of its width below its ground: the first spans y 25 to 60.2.
        foreach (var (x, ground, width) in new[] { (30f, 58f, 22f), (50, 56, 16), (196, 62, 20), (214, 66, 15), (430, 78, 20), (596, 56, 24), (618, 60, 17) })
            canvas.DrawRoundRect(SKRect.Create(x - width / 2, ground - width * 1.5f, width, width * 1.6f), width / 2, width / 2, paint);
    }
}
