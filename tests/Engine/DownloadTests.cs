/*
 * Checks the cache that keeps files on disk and the decoder that turns files into pictures. The
 * cache test runs two sessions on one folder, as the erasure asked for in the first shows in the
 * second. The picture test encodes RedCorner and reads it back whole, over the size limit and cut
 * short.
 */
using SkiaSharp;

namespace Gridlume.Tests;

public class DownloadTests
{
    [Fact]
    public void The_cache_keeps_files_inside_itself_until_the_erasure()
    {
        using var game = new Session();
        var cache = game.Run.Cache;
        Assert.True(cache.Write("Sales/art.zip", [1, 2]));
        Assert.False(cache.Write("../escaped", [1]));
        Assert.False(cache.Write(Path.Combine(game.Folder, "escaped"), [1]));
        Assert.False(File.Exists(Path.Combine(game.Folder, "escaped")));
        Assert.Equal(["Sales/art.zip"], cache.Names("Sales"));
        Assert.Equal([1, 2], cache.Read("Sales/art.zip"));

        GDPRController.SetDeleteReqTime("1");
        game.Close();
        using var next = new Session(game.Folder);
        Assert.Null(next.Run.Cache.Read("Sales/art.zip"));
    }

    [Fact]
    public void Pictures_come_back_from_files_that_are_whole_and_small_enough()
    {
        foreach (var file in new[] { new RedCorner().ToPng(scale: 2), new RedCorner().ToJpeg(scale: 2) })
        {
            // 64 by 32 at scale 2 makes 128 by 64, so a limit of 128 just holds and 127 is one too
            // few.
            var photo = Photo.Decode(file, longestSide: 128);
            Assert.Equal(new SKSizeI(128, 64), photo?.Pixels);
            using var square = SKBitmap.Decode(photo!.Sized(20, 20).ToJpeg());
            Assert.InRange(square.GetPixel(3, 3).Green, 0, 40);
            Assert.InRange(square.GetPixel(16, 16).Green, 215, 255);

            Assert.Null(Photo.Decode(file, longestSide: 127));
            Assert.Null(Photo.Decode(file.AsSpan(0, file.Length * 3 / 4)));
        }
        Assert.Null(Photo.Decode([]));
    }

    sealed record RedCorner : Picture
    {
        public override SKSize Size => new(64, 32);

        public override void Draw(SKCanvas canvas)
        {
            using var red = new SKPaint { Color = SKColors.Red };
            // The origin is the middle, so this is the top left quarter. The rest stays blank and
            // comes out white in the JPEG.
            canvas.DrawRect(-32, -16, 32, 16, red);
        }
    }
}
