namespace Gridlume;

/// <summary>The gift of the rising rows without a clock: each word found fills its ring a step.</summary>
public sealed class InGameGIftAnim_UPNoTimer(PuzzleMode mode)
{
    readonly GiftWell well = GiftWell.Add(mode, "InGameGift_UpWoTimer", GiftColor.Rose);

    public void ResetBar() => (well.Ring.Share, well.Text.Value) = (0, "0%");

    public void UpdateBar(int count)
    {
        well.Ring.ShareTo(count / (float)mode.Goal, .1f);
        well.Text.Value = $"{100 * count / mode.Goal}%";
        if (count == mode.Goal) well.Ring.Node.Swell(1.4f);
    }
}
