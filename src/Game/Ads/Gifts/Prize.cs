using SkiaSharp;

namespace Gridlume;

/// <summary>One thing out of a gift: its picture on a lit disc, and how many there are of it.</summary>
public static class Prize
{
    const float Side = 168;

    public static IconKind IconOf(GameDataType kind) => kind switch
    {
        GameDataType.Key => IconKind.Key,
        GameDataType.WordRevealPower => IconKind.Magnifier,
        GameDataType.CharRevealPower => IconKind.Pencil,
        GameDataType.EyePower => IconKind.Eye,
        GameDataType.TapRevealPower => IconKind.Tap,
        _ => IconKind.Coin,
    };

    /// <summary>Around a point.</summary>
    /// <param name="picture">Of a thing that has no icon.</param>
    public static Node AddPrize(this Node parent, float x, float y, RewardData reward, Picture? picture = null)
    {
        var prize = parent.AddPicture($"{(int)reward.RewardType}", x, y, new Disc(Side)).Node;
        prize.AddPicture("Picture", Side / 2, Side / 2 - 12, picture ?? new Icon(IconOf(reward.RewardType), 96));
        var count = prize.AddSlab("Badge", Side / 2 - 52, Side - 34, 104, 52, Tone.Paper, 22, 4).Node;
        count.AddText("R-value", 4, 0, 96, 48, new($"+{reward.Value}", 36, Palette.Ink));
        return prize;
    }

    sealed record Disc(float Side) : Surface(Side, Side)
    {
        public override float Spill => 40;

        public override void Draw(SKCanvas canvas)
        {
            canvas.Draw(new Aura(Side, Side, Side / 2));
            using var disc = Shape.Circle(0, 0, Side / 2);
            canvas.Solid(disc, new Hue("#FFFDF6", "#FFF6E4", "#FBEACB"), 3, .9f, .2f);
        }
    }
}
