namespace Gridlume;

/// <summary>How near a mode's next gift is, across the head of the page on which its levels are chosen.</summary>
public sealed class GiftStrip : Component
{
    public const float Bottom = 160;

    public required Bar GiftBar { get; init; }
    public required Label BarVal { get; init; }

    /// <summary>The makers can keep gifts from a player's first levels.</summary>
    public static bool HaveGiftsBegun => Run.Current.Preferences.GetInt("GiftLevel") > Constants.GiftCapLevelNo;

    /// <param name="amount">In percent.</param>
    public static GiftStrip Add(Node body, int amount, Action info)
    {
        var well = body.AddSurface("Giftbar", 24, Bottom - 64, 592, 64, (w, h) => new Well(w, h)).Node;
        well.AddPicture("Gift", 36, 29, new Gift(GiftColor.Rose, 56));
        well.AddButton("btn-info", 538, 10, 44, 44, Tone.Dusk, info).Node.AddSign("Sign", 22, 20, GlyphKind.Info, 29);
        var strip = well.Add(new GiftStrip
        {
            GiftBar = well.AddBar("Bar", 76, 19, 340),
            BarVal = well.AddText("Percent", 420, 0, 104, 64, new("", 21)),
        });
        strip.SetGiftBar(amount);
        return strip;
    }

    public void SetGiftBar(int amount)
    {
        (GiftBar.Share, BarVal.Value) = (amount / 100f, $"{amount}/100");
        (Node.Opacity, Node.Touchable) = (HaveGiftsBegun ? 1 : .3f, HaveGiftsBegun);
    }
}
