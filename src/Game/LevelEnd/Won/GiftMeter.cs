namespace Gridlume;

/// <summary>How near the next gift is: a bar that leads to it.</summary>
public sealed class GiftMeter : Component
{
    const float FillTime = .5f;

    public required GiftProgress Progress { get; init; }
    public required Bar Bar { get; init; }
    public required Label Percent { get; init; }
    public required Node Gift { get; init; }

    /// <summary>480 wide, 76 high.</summary>
    public static GiftMeter Add(Node sheet, float y, GiftProgress progress)
    {
        var meter = sheet.AddArea("Giftbar", 32, y, 480, 76);
        meter.AddText("Text", 0, 0, 260, 30, new("txtNextGift", 21, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.Start });
        return meter.Add(new GiftMeter
        {
            Progress = progress,
            Percent = meter.AddText("Percent", 256, 0, 140, 30, new($"{progress.From}/100", 21, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.End }),
            Bar = meter.AddBar("Bar", 0, 30, 420, share: progress.From / 100f, onPaper: true),
            Gift = meter.AddPicture("Gift", 444, 32, new Gift(GiftColor.Rose, 78)).Node,
        });
    }

    public Tween Fill()
    {
        this.Change(Progress.From, Progress.To, FillTime, percent => Percent.Value = $"{(int)percent}/100");
        return Bar.ShareTo(Progress.To / 100f, FillTime, Ease.InOutSine).OnEnd(() =>
        {
            if (Progress.To > Progress.From) Gift.Swell();
            if (Progress.IsFull) Bar.Hue = BarFill.Mint;
        });
    }

    /// <summary>The gift has been given: the next one is on its way.</summary>
    public void BeginAnew()
    {
        var amount = GiftBar.Current?.Amount ?? 0;
        (Bar.Share, Bar.Hue, Percent.Value) = (amount / 100f, BarFill.Gold, $"{amount}/100");
    }
}
