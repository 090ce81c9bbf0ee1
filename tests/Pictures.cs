using SkiaSharp;

namespace Gridlume.Tests;

public class Pictures
{
    public static TheoryData<Picture> Family =>
    [
        .. Enum.GetValues<IconKind>().Select(kind => new Icon(kind, 48)),
        .. Enum.GetValues<GiftColor>().Select(color => new Gift(color, 48)),
        .. Enum.GetValues<GlyphKind>().Select(kind => new Glyph(kind, 48, SKColors.White)),
    ];

    [Theory, MemberData(nameof(Family), DisableDiscoveryEnumeration = true)]
    public void Are_drawn_and_keep_to_the_room_they_ask_for(Picture picture)
    {
        var (width, height) = ((int)(picture.Size.Width + picture.Spill * 2), (int)(picture.Size.Height + picture.Spill * 2));
        const int margin = 20;
        using var bitmap = new SKBitmap(width + margin * 2, height + margin * 2);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(bitmap.Width / 2f, bitmap.Height / 2f);
            picture.Draw(canvas);
        }
        var room = SKRectI.Create(margin - 1, margin - 1, width + 2, height + 2);
        var ink = bitmap.Pixels.Index().Where(pixel => pixel.Item.Alpha > 2).Select(pixel => new SKPointI(pixel.Index % bitmap.Width, pixel.Index / bitmap.Width)).ToList();
        Assert.True(ink.Count > width * height / 20, "hardly anything is drawn");
        Assert.DoesNotContain(ink, pixel => !room.Contains(pixel));
    }
}
