namespace Gridlume;

/// <summary>A gift in its ring, with a few characters beside it. It takes the purse's place in the header.</summary>
public sealed record GiftWell(Node Node, Ring Ring, Label Text)
{
    public static GiftWell Add(PuzzleMode mode, string name, GiftColor color)
    {
        mode.Screen.Clock.Purse.Active = false;
        var well = mode.Slots.Head.AddSurface(name, 472, 23, 144, 44, (w, h) => new Well(w, h, 22)).Node;
        return new(well, well.AddGiftRing("Ring", 28, 22, 29, color), well.AddText("txt-Timer", 58, 0, 78, 44, new("", 25)));
    }
}
