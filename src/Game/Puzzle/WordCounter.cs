/*
 * Draws the row of windows and keeps the written count in step with it. Show sets both without any
 * movement. Count goes through Show, then lets kindling fall from 1 to 0, which Draw adds to the
 * scale of the newest window and its lamp.
 */
using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>How many words are found: a row of small windows, of which each word lights one, and the numbers beside it.</summary>
public sealed class WordCounter : Graphic
{
    private const float LargestPitch = 17, Gap = 4;

    private int total;
    private int found;
    private float kindling;

    /// <summary>"4/9", at the right end of the row.</summary>
    public required Text Number { get; init; }

    /// <summary>
    /// Windows move closer once the row would overflow: 10 words in a width of 136 get 13.6 each.
    /// With no words there is nothing to divide by.
    /// </summary>
    private float Pitch => total == 0 ? LargestPitch : Math.Min(LargestPitch, Node.Width / total);

    public void Show(int found, int total)
    {
        (this.found, this.total, kindling) = (found, total, 0);
        Number.Value = $"{found}/{total}";
        Changed();
    }

    /// <summary>One more is found.</summary>
    public void Count(int found)
    {
        Show(found, total);
        this.Change(1, 0, .36f, rest => Set(ref kindling, rest), Ease.OutQuad);
        var number = Number.Node;
        // A word found during the last pulse would otherwise leave two tweens pulling at one
        // scale, and the new one starting from a swollen number.
        Run.Tweens.Kill(number);
        number.Scale = Vector2.One;
        number.ScaleTo(1.3f, .12f, Ease.OutQuad).OnEnd(() => number.ScaleTo(1, .24f, Ease.InOutSine));
    }

    public override void Draw(Painter painter)
    {
        var side = Pitch - Gap;
        for (var i = 0; i < total; i++)
        {
            // The gap follows each window, so the first touches the left edge: at pitch 17 it
            // covers 0 to 13 from there, the second 17 to 30.
            var x = (i + .5f) * Pitch - Gap / 2 - Node.Width / 2;
            var isNewest = i == found - 1;
            if (i < found)
                painter.Draw(new Lamp(16), x, scale: isNewest ? 1 + kindling * 1.2f : 1);
            painter.Draw(new SmallWindow(side, i < found), x, scale: isNewest ? 1 + kindling * .5f : 1);
        }
    }

    private sealed record SmallWindow(float Side, bool IsLit) : Picture
    {
        public override SKSize Size => new(Side, Side);

        public override void Draw(SKCanvas canvas)
        {
            using var shape = Shape.Rect(-Side / 2, -Side / 2, Side, Side, Side * .31f);
            if (IsLit)
                canvas.Flat(shape, 0xFFFFEDAE, Palette.Gold);
            else
                canvas.Flat(shape, Palette.Dusk.Fade(.8f));
        }
    }
}
