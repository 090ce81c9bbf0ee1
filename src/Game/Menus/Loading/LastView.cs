using SkiaSharp;

namespace Gridlume;

/// <summary>What was seen a moment ago, over the whole window, so that one screen turns into the next.</summary>
public sealed class LastView : Graphic
{
    SKImage? image;

    public override bool Covers => image is not null;

    public void Take() => image ??= Run.Stage.Capture();

    public void Forget()
    {
        image?.Dispose();
        image = null;
    }

    public override void Draw(Painter painter)
    {
        if (image is null)
            return;
        painter.Reaches(painter.Window);
        painter.Canvas.DrawImage(image, painter.Window, new SKSamplingOptions(SKFilterMode.Linear));
    }

    protected override void OnDisable() => Forget();
}
