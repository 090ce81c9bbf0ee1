using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>Draws one frame. What a graphic draws lies around the middle of its node; y grows downwards here.</summary>
public sealed class Painter : IDisposable
{
    /// <summary>Neighbouring pixels of a picture with so little detail hardly differ. Mixing them would be most of the work.</summary>
    const float Soft = .25f;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.None);
    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest);

    readonly SKPaint paint = new();
    readonly Bakery bakery;

    internal Painter(Bakery bakery) => this.bakery = bakery;

    public SKCanvas Canvas { get; internal set; } = null!;

    /// <summary>Pixels in one canvas unit.</summary>
    public float Scale => bakery.Scale;

    /// <summary>All that the window shows, as seen from the middle of the canvas.</summary>
    public SKRect Window { get; internal set; }

    /// <summary>Nothing is drawn: it is only asked how far that would reach.</summary>
    internal bool Measures { get; set; }

    /// <summary>In pixels of the window.</summary>
    internal SKRectI Reach { get; set; }

    /// <summary>Tells where a graphic draws on the <see cref="Canvas"/> by hand. What the painter draws, it knows itself.</summary>
    public void Reaches(SKRect area)
    {
        if (!Measures) return;
        var pixels = Canvas.TotalMatrix.MapRect(area);
        pixels.Inflate(2, 2);
        pixels.Intersect(Canvas.DeviceClipBounds);
        if (!pixels.IsEmpty) Reach = Join(Reach, SKRectI.Ceiling(pixels, outwards: true));
    }

    internal static SKRectI Join(SKRectI a, SKRectI b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRectI.Union(a, b);

    /// <summary>Draws a picture around a point.</summary>
    public void Draw(Picture picture, float x = 0, float y = 0, float opacity = 1, float scale = 1)
    {
        if (opacity <= 0) return;
        if (Measures) Reaches(picture, picture.Size.Width, x, y, scale);
        if (bakery.Get(picture) is not { } image || Measures) return;
        paint.Color = SKColors.White.WithAlpha((byte)(Math.Min(opacity, 1) * 255 + .5f));
        DrawImage(image, x, y, scale, picture.Detail <= Soft ? Exact : Smooth);
    }

    /// <summary>
    /// Draws a picture wider than it is, around a point: its ends stay as they are, and what lies between them is stretched. So
    /// what changes its length in every frame needs no new image.
    /// </summary>
    /// <param name="end">Length of each end.</param>
    public void DrawWide(Picture picture, float width, float end, float x = 0, float y = 0, float opacity = 1)
    {
        if (opacity <= 0) return;
        if (Measures) Reaches(picture, width, x, y, 1);
        if (bakery.Get(picture) is not { } image || Measures) return;
        paint.Color = SKColors.White.WithAlpha((byte)(Math.Min(opacity, 1) * 255 + .5f));
        var half = (int)((picture.Size.Width / 2 - end) * image.Scale);
        var centre = (int)image.CentreX;
        var middle = new SKRectI(centre - half, 0, centre + half + 1, image.Image.Height);
        var beyond = (width - picture.Size.Width) / 2 * image.Scale;
        var area = SKRect.Create(-image.CentreX - beyond, -image.CentreY, image.Image.Width + 2 * beyond, image.Image.Height);
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(1 / image.Scale);
        Canvas.DrawImageNinePatch(image.Image, middle, area, SKFilterMode.Linear, paint);
        Canvas.Restore();
    }

    /// <summary>Draws a picture of the window's size. While that changes, the one that there is fills it.</summary>
    public void DrawOverWindow(Picture picture, float opacity = 1)
    {
        Canvas.Save();
        if (picture.Size != Window.Size) Canvas.Scale(Window.Width / picture.Size.Width, Window.Height / picture.Size.Height);
        Draw(picture, opacity: opacity);
        Canvas.Restore();
    }

    void Reaches(Picture picture, float width, float x, float y, float scale)
    {
        var (right, down) = ((width / 2 + picture.Spill) * scale, (picture.Size.Height / 2 + picture.Spill) * scale);
        Reaches(new SKRect(x - right, y - down, x + right, y + down));
    }

    void DrawImage(BakedPicture image, float x, float y, float scale, SKSamplingOptions sampling)
    {
        var matrix = Canvas.TotalMatrix;
        if (scale == 1 && matrix.SkewX == 0 && matrix.SkewY == 0
            && Math.Abs(matrix.ScaleX - image.Scale) < .0005f && Math.Abs(matrix.ScaleY - image.Scale) < .0005f)
        {
            // At rest and at its own size: pixel by pixel, so that edges and letters stay crisp.
            var left = Pixel(matrix.TransX + x * image.Scale - image.CentreX);
            var top = Pixel(matrix.TransY + y * image.Scale - image.CentreY);
            Canvas.Save();
            Canvas.ResetMatrix();
            Canvas.DrawImage(image.Image, left, top, Exact, paint);
            Canvas.Restore();
            return;
        }
        var unit = scale / image.Scale;
        var rect = SKRect.Create(x - image.CentreX * unit, y - image.CentreY * unit, image.Image.Width * unit, image.Image.Height * unit);
        Canvas.DrawImage(image.Image, rect, sampling, paint);
    }

    /// <summary>
    /// The nearest whole pixel. Pictures that lie on one another often end at half a pixel, and must all go the same way from there.
    /// </summary>
    static float Pixel(float position) => MathF.Floor(position + .51f);

    public void Dispose() => paint.Dispose();
}
