using SkiaSharp;

namespace Gridlume;

/// <summary>The string of small lights that leads into a level. It is lit as far as the player has come.</summary>
public sealed class SetCasualLevelLineUI(Bend bend) : Graphic
{
    Lights lights = new(bend, 0);

    /// <summary>0 to 1.</summary>
    public float Fill { set => Set(ref lights, lights with { Lit = (int)MathF.Round(value * Lights.Count) }); }

    public static SetCasualLevelLineUI Add(Node lines, int level)
    {
        var bend = MapWay.Into(level);
        var middle = MapWay.Slot(level) + bend.Middle;
        return lines.AddArea($"img-line-{level}", middle.X, middle.Y, 0, 0).Add(new SetCasualLevelLineUI(bend));
    }

    public override void Draw(Painter painter) => painter.Draw(lights, opacity: Opacity);

    /// <summary>Around the middle of their string.</summary>
    sealed record Lights(Bend Bend, int Lit) : Picture
    {
        public const int Count = 4;

        /// <summary>Share of the string that the windows at its ends leave free.</summary>
        const float Free = .36f, Side = 13;

        public override SKSize Size => new(Math.Abs(Bend.From.X) * Free + 2 * Side, Math.Abs(Bend.From.Y) * Free + 2 * Side);

        public override float Spill => 16;

        public override void Draw(SKCanvas canvas)
        {
            using var cell = Shape.Rect(-Side / 2, -Side / 2, Side, Side, 4);
            for (var i = 0; i < Count; i++)
            {
                var share = .5f + Free * (i / (Count - 1f) - .5f);
                var (place, ahead) = (Bend.At(share) - Bend.Middle, Bend.At(share + .01f) - Bend.At(share));
                var isLit = i < Lit;
                canvas.Placed(place.X, place.Y, 1, float.RadiansToDegrees(MathF.Atan2(ahead.Y, ahead.X)), () => DrawCell(canvas, cell, isLit));
            }
        }

        static void DrawCell(SKCanvas canvas, SKPath cell, bool isLit)
        {
            if (!isLit)
            {
                canvas.Flat(cell, new SKColor(0xFF7E68D6).Fade(.6f));
                return;
            }
            canvas.Lamp(0, 0, 22, .6f);
            canvas.Flat(cell, 0xFFFFEDAE, Palette.Gold);
        }
    }
}
