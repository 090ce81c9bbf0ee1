namespace Gridlume;

/// <summary>How near a mode's next gift is, across the head of the page on which its levels are chosen.</summary>
public sealed class GiftStrip : Component
{
    public const float Bottom = 160;

    public required Bar GiftBar { get; init; }
    public required Label BarVal { get; init; }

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
        (Node.Opacity, Node.Touchable) = (ModeGift.HaveBegun ? 1 : .3f, ModeGift.HaveBegun);
    }
}
