using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The time is up and some words are left: coins buy more of it. Who declines has lost the level.</summary>
public sealed class RescueForCWT : Component
{
    const int Price = 75;

    bool isRescued;

    public static Node Layout()
    {
        const float top = 340, height = 408;
        var screen = new Node("RescueForCWT");
        var rescue = screen.Add<RescueForCWT>();
        var (body, sheet) = screen.AddPopup(top, height);
        sheet.AddTitle(WordsLeft);
        sheet.AddClose("CloseBtn", rescue.OnCloseButtonPressed);
        var seconds = LocaleManager.Instance.GetFormattedTextFromID("txtAddSeconds", new TextFormation("###", RemoteConfig.instance.cwt_rescue_rewards_seconds));
        sheet.AddTreasure("GetExtraSec", 72, 152, new Icon(IconKind.Clock, 92) { Shade = .3f }, seconds, "txtOnTheClock");
        sheet.AddButton("CoinBtn", 32, 256, 480, 104, Tone.Gold, rescue.OnCoinBtnPressed).AddPriced("txtPlayOn", Price);
        body.AddCoins();
        if (LevelExit.ScoreAtStake is > 0 and var score) AddStake(body, top + height + 32, score);
        return screen;
    }

    public void OnCoinBtnPressed() => this.Press(OnCoinBtn);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnEnable()
    {
        UserProfile.Instance.RescueCount++;
        (UserProfile.Instance.DoShow_NeedExtraTimePopup, UserProfile.Instance.Counter_NeedExtraTimePoup) = (true, 0);
        StackManager.OnScreenStatusChangedEvent += OnScreenStatusChanged;
        StackManager.Instance.Prepare("LevelFailOfCWT");
    }

    protected override void OnDisable() => StackManager.OnScreenStatusChangedEvent -= OnScreenStatusChanged;

    static string WordsLeft
    {
        get
        {
            var left = UserProfile.Instance.TotalLevelSpelCnt - UserProfile.Instance.CompleteLevelSpelCnt;
            var number = new TextFormation("###", $"<size=44><color=#FFE28A>{left}</color></size>");
            return LocaleManager.Instance.GetFormattedTextFromID(left == 1 ? "txt_remaingWord_1" : "txt_remaingWord_2", number);
        }
    }

    /// <summary>What losing the level takes from a running tournament.</summary>
    static void AddStake(Node body, float y, int score)
    {
        var stake = body.AddSurface("EventContainer", 48, y, 544, 76, (w, h) => new Well(w, h)).Node;
        stake.AddRow("Row", 16, 0, 512, 76, new Image(new Icon(IconKind.Trophy, 52)), Label.Golden($"{score}", 30), new Label(LevelExit.Warning(score), 21, Palette.QuietOnDusk, Fonts.Reading));
    }

    void OnCoinBtn()
    {
        if (!this.Pay(Price)) return;
        isRescued = true;
        GamePlayUI.Instance?.AddTimeToContinueGame(isFromPowerCombo: false);
        this.GoBack();
    }

    /// <summary>Closed by whatever key or button.</summary>
    void OnScreenStatusChanged(string name, bool opened)
    {
        if (opened || name != Node.Name || isRescued) return;
        GamePlayData.instance?.SpentTime.EndLevelSpendTime();
        UserDataManager.instance.UpdateXmlDataForClassicModeForLevelRetryCount();
        StackManager.Instance.SpawnUIScreen("LevelFailOfCWT");
    }
}
