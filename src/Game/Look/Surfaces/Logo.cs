/*
 * Paints the game's name from back to front around the middle of the picture. Draw first works out
 * the height of the two rows, then lays a glow, the tiles with their letters, a weaker glow, the
 * lane with its letters and last three sparks. The second glow has to come after the tiles and
 * before the lane, or it wouldn't fall on the paper.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The game's name: four paper tiles over a lane of light.</summary>
/// <param name="Tile">Side of one tile.</param>
public sealed record Logo(float Tile) : Picture
{
    const string Above = "GRID", Below = "LUME";

    const float Heft = 1;

    float Pitch => Tile * 1.09f;
    /// <summary>
    /// Three steps from the first tile's middle to the last one's, one tile, and 8 beyond each end:
    /// a Tile of 100 gives 327 + 100 + 16 = 443.
    /// </summary>
    float Lane => Pitch * 3 + Tile + 16;

    /// <summary>From the top of the tiles to the foot of the lane.</summary>
    public override SKSize Size => new(Lane, Tile * 2.09f + 17);
    public override float Spill => Tile * .6f;

    public override void Draw(SKCanvas canvas)
    {
        // Middles of the rows. With a Tile of 100 the height is 226, so the tiles reach from -113
        // to -5 and the lane from 4 to 113.
        var tiles = -Size.Height / 2 + (Tile + 8) / 2;
        var lane = Size.Height / 2 - (Tile + 9) / 2;
        canvas.Draw(new Aura(Lane, Tile + 9, Tile / 2, Tile * .17f), 0, lane);
        for (var i = 0; i < 4; i++)
        {
            var tile = new Slab(Tile, Tile + 8, Tone.Paper, Tile * .27f, 8) { Shade = .5f };
            canvas.Draw(tile, (i - 1.5f) * Pitch, tiles);
            canvas.Draw(new GridLetter(Above[i..(i + 1)], Tile * .8f, Palette.Ink) { Heft = Heft }, (i - 1.5f) * Pitch, tiles - tile.Rise);
        }
        // The lane shines on the tiles.
        canvas.Draw(new Aura(Lane, Tile + 9, Tile / 2, Tile * .14f) { Strength = .35f }, 0, lane);
        var light = new Slab(Lane, Tile + 9, Tone.Light, Tile / 2, 9) { Shade = .2f };
        canvas.Draw(light, 0, lane);
        for (var i = 0; i < 4; i++)
        {
            var letter = new GridLetter(Below[i..(i + 1)], Tile * .8f, Tone.Light.Ink) { Heft = Heft, Lip = new SKColor(0xFFFFF3C8).Fade(.7f) };
            canvas.Draw(letter, (i - 1.5f) * Pitch, lane - light.Rise);
        }
        var (right, top, bottom) = (Lane / 2, lane - (Tile + 9) / 2, lane + (Tile + 9) / 2);
        canvas.Draw(new Spark(13), 16 - right, top + 3);
        canvas.Draw(new Spark(10), right - 12, bottom - 12);
        canvas.Draw(new Spark(6), right - 36, top - 1);
    }
}
