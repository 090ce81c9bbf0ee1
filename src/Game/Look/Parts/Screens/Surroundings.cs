using SkiaSharp;

namespace Gridlume;

/// <summary>What lies behind a popup, as it was when the popup opened: out of focus and sunk into the night. It fills the window.</summary>
/// <param name="night">How deep it sinks: .42 to .56.</param>
public sealed class Surroundings(float night = .5f) : Graphic, IUpdate
{
    /// <summary>Pixels in one canvas unit. The blur leaves nothing finer.</summary>
    const float Detail = .25f;

    SKImage? image;
    SKSizeI takenAt;

    public float Blur { get; set; } = 5;

    /// <summary>Only once it has been taken does it hide what it shows.</summary>
    public override bool Covers => image is not null;

    /// <summary>What lies behind the popups looks different now.</summary>
    public static void TakeAllAnew()
    {
        foreach (var surroundings in Run.Current.Root.GetAllBelow<Surroundings>())
            surroundings.Drop();
    }

    public void Update()
    {
        if (takenAt != Run.Stage.Window && !Run.Stage.IsResizing)
            Drop();
    }

    public override void Draw(Painter painter)
    {
        painter.Reaches(painter.Window);
        // All that lies behind has just been drawn. It is stretched only while the window changes its shape.
        image ??= Take(painter);
        if (image is not null)
            painter.Canvas.DrawImage(image, painter.Window, new SKSamplingOptions(SKFilterMode.Linear));
        else
            painter.Canvas.DrawColor(new SKColor(0xFF140B38).Fade(night));
    }

    protected override void OnDisable() => Drop();

    void Drop()
    {
        if (image is null)
            return;
        image.Dispose();
        image = null;
        Changed();
    }

    /// <summary>Those of a popup that lies under this one. They serve again: night over night would be black.</summary>
    Surroundings? Below()
    {
        var screen = Node.Parent!;
        return screen.Parent?.Children.Take(screen.Index).LastOrDefault(s => s.Active && s.Opacity > 0)?.GetBelow<Surroundings>();
    }

    SKImage? Take(Painter painter)
    {
        if (painter.IsMissingSome || painter.Canvas.Surface is not { } surface)
            return null;
        var window = painter.Window;
        takenAt = Run.Stage.Window;
        var info = new SKImageInfo((int)(window.Width * Detail), (int)(window.Height * Detail));
        // What the graphics card has drawn stays on it.
        using var small = painter.Canvas.Context is { } card ? SKSurface.Create(card, true, info) : SKSurface.Create(info);
        if (Below()?.image is { } same)
        {
            small.Canvas.DrawImage(same, SKRect.Create(info.Width, info.Height), new SKSamplingOptions(SKFilterMode.Linear));
            return small.Snapshot();
        }
        using var behind = surface.Snapshot();
        var area = SKRect.Create(small.Canvas.DeviceClipBounds.Width, small.Canvas.DeviceClipBounds.Height);
        using (var blur = SKImageFilter.CreateBlur(Blur * Detail, Blur * Detail, SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { ImageFilter = blur })
            small.Canvas.DrawImage(behind, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        // Multiplied first, paper turns violet; covered at once, it would turn grey.
        using (var violet = new SKPaint { Color = 0xFF6A50C8, BlendMode = SKBlendMode.Multiply })
            small.Canvas.DrawRect(area, violet);
        using (var dark = Brush.Fill(0, area.Height, new SKColor(0xFF140B38).Fade(night + .12f), new SKColor(0xFF1B0F45).Fade(night)))
            small.Canvas.DrawRect(area, dark);
        return small.Snapshot();
    }
}
