namespace Gridlume;

/// <summary>How near the next gift is: a bar that leads to it.</summary>
public sealed class GiftMeter : Component
{
    const float FillTime = .5f;

    static readonly Spray Sparks = Spray.Trail with { Count = 12, Seconds = FillTime, Endless = false, Life = 1, Speed = 90 };

    public required GiftProgress Progress { get; init; }
    public required Bar Bar { get; init; }
    public required Label Percent { get; init; }
    public required Node Gift { get; init; }

    /// <summary>480 wide, 76 high.</summary>
    /// <param name="explain">What a small button before the bar does, if there is to be one.</param>
    public static GiftMeter Add(Node sheet, float y, GiftProgress progress, Action? explain = null)
    {
        var meter = sheet.AddArea("Giftbar", 32, y, 480, 76);
        if (progress.IsLocked) (explain, meter.Opacity) = (null, .6f);
        var left = explain is null ? 0 : 38;
        if (explain is not null)
            meter.AddArea("btn-Info", -8, 18, 48, 48).Add(new Button(explain)).Node.AddSign("Sign", 22, 25, GlyphKind.Info, 30, Palette.QuietOnPaper);
        meter.AddText("Text", 0, 0, 316, 30, new(progress.IsLocked ? LockedCaption : Caption, 21, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.Start });
        return meter.Add(new GiftMeter
        {
            Progress = progress,
            Percent = meter.AddText("Percent", 316, 0, 80, 30, new($"{progress.From}/100", 21, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.End }),
            Bar = meter.AddBar("Bar", left, 30, 420 - left, share: progress.From / 100f, onPaper: true),
            Gift = meter.AddPicture("Gift", 444, 32, new Gift(GiftColor.Rose, 78)).Node,
        });
    }

    static string LockedCaption => LocaleManager.Instance.GetFormattedTextFromID("txtGiftUnlockAfter", new TextFormation("###", Constants.GiftCapLevelNo + 1));

    /// <summary>Each theme and difficulty fills a gift of its own. Unnamed, another one's bar would look like lost progress.</summary>
    static string Caption
    {
        get
        {
            var owner = UserProfile.CurrentGameMode switch
            {
                GameMode.Classic_WithoutTimer or GameMode.Classic_WithTimer => LevelName.PartOf(Categories.TimedId),
                GameMode.Casual => "txtCasual".GetTextFromID(),
                _ => null,
            };
            return owner is null ? "txtNextGift" : LocaleManager.Instance.GetFormattedTextFromID("txtGiftOf", new TextFormation("###", owner));
        }
    }

    public Tween GiftBarFillAnim()
    {
        if (Progress.To > Progress.From)
        {
            var sparks = Bar.Node.AddSpray(Sparks, Bar.Node.Width * Progress.From / 100, Bar.Node.Height / 2, 24, 40);
            sparks.Node.Add(new particleAttractorLinear_1(Gift) { speed = 3.5f });
        }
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
        var amount = ModeGift.Current?.Amount ?? 0;
        (Bar.Share, Bar.Hue, Percent.Value) = (amount / 100f, BarFill.Gold, $"{amount}/100");
    }
}
