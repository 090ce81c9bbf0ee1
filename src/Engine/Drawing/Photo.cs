using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>A picture made of pixels. At first a pixel is a unit of the canvas.</summary>
public sealed record Photo : Picture
{
    readonly SKImage image;

    Photo(SKImage image) => (this.image, Box) = (image, new(image.Width, image.Height));

    public SKSizeI Pixels => new(image.Width, image.Height);

    public override SKSize Size => Box;

    SKSize Box { get; init; }

    /// <summary>
    /// None when the bytes are no whole PNG or JPEG, or the picture is too large. A tiny file can claim gigabytes of pixels, so that is
    /// tested before any is made. Any thread may call this.
    /// </summary>
    public static Photo? Decode(ReadOnlySpan<byte> bytes, int longestSide = 4096)
    {
        if (!bytes.StartsWith<byte>([0x89, (byte)'P', (byte)'N', (byte)'G']) && !bytes.StartsWith<byte>([0xFF, 0xD8])) return null;
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > longestSide) return null;

        using var bitmap = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        bitmap.SetImmutable();
        return new(SKImage.FromBitmap(bitmap));
    }

    /// <summary>Any picture as pixels, so many for each unit of its size. Any thread may call this.</summary>
    public static Photo Of(Picture picture, float scale) => new(picture.Render(scale, SKColors.Transparent));

    /// <summary>The same pixels, filling another size. What doesn't fit that shape is cut off, evenly on both sides.</summary>
    public Photo Sized(float width, float height) => this with { Box = new(width, height) };

    public override void Draw(SKCanvas canvas)
    {
        var shown = SKRect.Create(Pixels).AspectFit(Box);
        var place = SKRect.Create(-Box.Width / 2, -Box.Height / 2, Box.Width, Box.Height);
        canvas.DrawImage(image, shown, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
