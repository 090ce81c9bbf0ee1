using SkiaSharp;

namespace Gridlume;

/// <summary>
/// While a finger drags, only the letters and the light under it change. All that lies behind them is kept as one image, so that
/// each frame draws little and the light never lags.
/// </summary>
public sealed class StillGround : Graphic
{
    readonly SKPaint opaque = new() { BlendMode = SKBlendMode.Src };

    SKImage? image;
    SKSizeI window;

    /// <summary>Nothing behind the letters moves just now.</summary>
    public required Func<bool> IsStill { get; init; }

    public override bool Covers => image != null && window == Run.Stage.Window && IsStill();

    public override void Draw(Painter painter)
    {
        if (!Covers)
        {
            Drop();
            if (painter.IsMissingSome || !IsStill() || painter.Canvas.Surface is not { } surface)
                return;
            // All that lies behind has just been drawn.
            (image, window) = (surface.Snapshot(), Run.Stage.Window);
            return;
        }
        painter.Canvas.Save();
        painter.Canvas.ResetMatrix();
        painter.Canvas.DrawImage(image!, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), opaque);
        painter.Canvas.Restore();
    }

    protected override void OnDisable() => Drop();

    void Drop()
    {
        image?.Dispose();
        image = null;
    }
}
