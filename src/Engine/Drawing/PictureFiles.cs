using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>Turns any picture into the bytes of a file; <see cref="Photo.Decode"/> is the way back. Any thread may do it.</summary>
public static class PictureFiles
{
    /// <param name="scale">Pixels for each unit of the picture's size.</param>
    public static byte[] ToPng(this Picture picture, float scale = 1) => Encode(picture, scale, SKColors.Transparent, SKEncodedImageFormat.Png, 100);

    /// <summary>JPEG knows no transparency: the picture lies on white.</summary>
    public static byte[] ToJpeg(this Picture picture, float scale = 1, int quality = 90) =>
        Encode(picture, scale, SKColors.White, SKEncodedImageFormat.Jpeg, quality);

    static byte[] Encode(Picture picture, float scale, SKColor ground, SKEncodedImageFormat format, int quality)
    {
        using var image = picture.Render(scale, ground);
        using var file = image.Encode(format, quality);
        return file.ToArray();
    }

    internal static SKImage Render(this Picture picture, float scale, SKColor ground)
    {
        var (width, height) = ((int)MathF.Ceiling(picture.Size.Width * scale), (int)MathF.Ceiling(picture.Size.Height * scale));
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Clear(ground);
        surface.Canvas.Translate(width / 2f, height / 2f);
        surface.Canvas.Scale(scale);
        picture.Draw(surface.Canvas);
        return surface.Snapshot();
    }
}
