namespace Gridlume;

/// <summary>Shows how near the gift is, and lets a level count for it after all, for a video or coins. Closing it ends the level.</summary>
public sealed class RescueForInGameGift : Component
{
    static UserProfile Profile => UserProfile.Instance;

    static int coinVal =>
        RemoteConfig.instance.ingamegift_rescue_coin_value.Amount(UserProfile.GetDifficultyType(Profile.CurrentGridSize) - DifficultyType.Easy, 10);

    static string? RescueLocation => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithTimer or GameMode.Casual or GameMode.DailyPuzzle => $"{UserProfile.CurrentGameMode}",
        GameMode.Classic_WithoutTimer => $"Classic_WithoutTimer_{UserProfile.mode}",
        GameMode.UpWord_NoTimer => $"UpWord_NoTimer_{UserProfile.GetDifficultyType(Profile.temp_upwordGrid)}",
        GameMode.ExtraMode => $"ExtraMode_{UserProfile.CurrentSpecialMode}",
        _ => null,
    };

    static string? VideoLocation => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithoutTimer => "ingamegiftrescue_classic_withoutTimer",
        GameMode.Casual => "ingamegiftrescue_casual",
        GameMode.ExtraMode => "ingamegiftrescue_extramode",
        _ => null,
    };

    public static Node Layout()
    {
        var screen = new Node("RescueForInGameGift");
        var rescue = screen.Add<RescueForInGameGift>();
        var (body, sheet) = screen.AddPopup(316, 468);
        screen.HideBoard();
        var amount = ModeGift.Current?.Amount ?? 0;
        sheet.AddTitle("txtKeepYourGift");
        sheet.AddClose("CloseBtn", rescue.OnCloseButtonPressed);
        sheet.AddText("Text", 32, 60, 480, 60, Label.Reading("txtKeepYourGiftInfo", Palette.QuietOnPaper));
        var meter = GiftMeter.Add(sheet, 128, new(amount, amount, []));
        if (UserProfile.CurrentGameMode == GameMode.ExtraMode) meter.Bar.Hue = BarFill.Mint;
        sheet.AddWatchButton("WatchVideoBtn", 224, rescue.OnWatchVideoBtnPressed);
        sheet.AddButton("CoinBtn", 32, 344, 480, 84, Tone.Dusk, rescue.OnCoinBtnPressed).AddPriced("txtCollect", coinVal, 30);
        body.AddCoins();
        return screen;
    }

    public void OnWatchVideoBtnPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.RescueForInGameGift, OnVideoAdCompleted));

    public void OnCoinBtnPressed() => this.Press(() =>
    {
        if (this.Pay(coinVal)) CollectGift();
    }, closedFor: 1, delay: 0);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, closedFor: 1);

    protected override void OnDisable()
    {
        if (Run.IsEnding || GamePlayData.instance is not { } puzzle) return;
        if (puzzle.Mode is ExtraMode or UntimedRising) puzzle.CallLevelCompleteOfExtraMode();
        else puzzle.CallLevelCompleteOfClassicWithOutTimer();
    }

    void OnVideoAdCompleted()
    {
        Profile.isAdSeenOnRescue = true;
        if (RescueLocation is { } rescue) Analytics.LogWatchVideo_Rescue(rescue);
        if (VideoLocation is { } video) Analytics.LogWatchVideoOtherLocationEvent(video);
        CollectGift();
    }

    void CollectGift()
    {
        GamePlayData.instance?.isGotInGameGift = true;
        Run.Preferences.Delete(InGameGIftAnim.LeftKey);
        this.GoBack();
    }
}
