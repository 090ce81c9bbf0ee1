using SkiaSharp;

namespace Gridlume;

/// <summary>What lies behind a popup, as it was when the popup opened: out of focus and sunk into the night. It fills the window.</summary>
/// <param name="night">How deep it sinks: .42 to .6.</param>
public sealed class Surroundings(float night = .5f) : Graphic, IUpdate, ILooksBehind
{
    /// <summary>Pixels in one canvas unit. The blur leaves nothing finer.</summary>
    const float Detail = .25f;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    SKImage? image;
    SKSizeI takenAt;

    public float Blur { get; set; } = 5;

    /// <summary>Only once it has been taken does it hide what it shows.</summary>
    public override bool Covers => image is not null;

    public bool WantsToLook => image is null;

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

    public void Look(SKSurface behind)
    {
        takenAt = Run.Stage.Window;
        var shrunk = Detail / Run.Stage.Scale;
        var size = new SKSizeI((int)(takenAt.Width * shrunk), (int)(takenAt.Height * shrunk));
        image = Below()?.image is { } same ? Copy(same, size, behind.Context) : Sink(behind, size);
    }

    public override void Draw(Painter painter)
    {
        painter.Reaches(painter.Window);
        if (image is not null)
            painter.Canvas.DrawImage(image, painter.Window, Smooth);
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

    SKImage Sink(SKSurface behind, SKSizeI size)
    {
        using var small = Shrink(behind, size);
        using var sunk = Open(size, behind.Context);
        using (var blur = SKImageFilter.CreateBlur(Blur * Detail, Blur * Detail, SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { ImageFilter = blur })
            sunk.Canvas.DrawImage(small, 0, 0, Smooth, paint);
        // Multiplied first, paper turns violet; covered at once, it would turn grey.
        using (var violet = new SKPaint { Color = 0xFF6A50C8, BlendMode = SKBlendMode.Multiply })
            sunk.Canvas.DrawPaint(violet);
        using (var dark = Brush.Fill(0, size.Height, new SKColor(0xFF140B38).Fade(night + .12f), new SKColor(0xFF1B0F45).Fade(night)))
            sunk.Canvas.DrawPaint(dark);
        return sunk.Snapshot();
    }

    /// <summary>In two steps, so that no thin line falls through.</summary>
    static SKImage Shrink(SKSurface behind, SKSizeI size)
    {
        // Pixels in memory are read where they lie; a snapshot would copy the whole window.
        using var pixels = behind.PeekPixels();
        using var whole = pixels is null ? behind.Snapshot() : SKImage.FromPixels(pixels);
        using var half = Copy(whole, size + size, behind.Context);
        return Copy(half, size, behind.Context);
    }

    static SKImage Copy(SKImage source, SKSizeI size, GRRecordingContext? card)
    {
        using var surface = Open(size, card);
        surface.Canvas.DrawImage(source, SKRect.Create(size), Smooth);
        return surface.Snapshot();
    }

    /// <summary>What the graphics card has drawn stays on it.</summary>
    static SKSurface Open(SKSizeI size, GRRecordingContext? card)
    {
        var info = new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        return card is null ? SKSurface.Create(info) : SKSurface.Create(card, true, info);
    }
}
