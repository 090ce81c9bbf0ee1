namespace Gridlume;

public abstract partial class Rescue
{
    /// <param name="note">What the seconds are for.</param>
    protected static Node Layout(Rescue rescue, string note)
    {
        var hasVideo = OffersVideo;
        var (top, height) = hasVideo ? (300, 500) : (340, 408);
        var screen = new Node(rescue.GetType().Name);
        screen.Add(rescue);
        var (body, sheet) = screen.AddPopup(top, height);
        screen.HideBoard();
        sheet.AddTitle(WordsLeft);
        sheet.AddClose("CloseBtn", rescue.OnCloseButtonPressed);
        sheet.AddSeconds("txtRescueTimeHint", Mode?.RescueSeconds ?? RemoteConfig.instance.cwt_rescue_rewards_seconds, note);
        if (hasVideo)
        {
            var video = sheet.AddWatchButton("WatchVideoBtn", 256, rescue.OnWatchVideoBtnPressed);
            rescue.extra = Extra;
            if (rescue.extra.Value > 0) AddExtra(video, rescue.extra);
            sheet.AddButton("CoinBtn", 32, 376, 480, 84, Tone.Dusk, rescue.OnCoinBtnPressed).AddPriced("txtPlayOn", rescue.coinVal, 30);
        }
        else
        {
            sheet.AddButton("CoinBtn", 32, 256, 480, 104, Tone.Gold, rescue.OnCoinBtnPressed).AddPriced("txtPlayOn", rescue.coinVal);
        }
        body.AddCoins();
        // The daily puzzle's points count however it ends.
        if (Mode is not dailypuzzle_gameplay && LevelExit.ScoreAtStake is > 0 and var score) AddStake(body, top + height + 32, score);
        return screen;
    }

    /// <summary>Words that are yet to be found.</summary>
    protected static int Left => Profile.TotalLevelSpelCnt - Profile.CompleteLevelSpelCnt;

    static void AddExtra(Node video, RewardData extra)
    {
        var text = extra.RewardType == GameDataType.Coin ? "txt_addCoin" : "txt_addHint";
        video.AddTag("Extra", 456, 0, new Icon(Prize.IconOf(extra.RewardType), 28), text, width: 176).Fill(extra.Value);
    }

    static string WordsLeft => LocaleManager.Instance.GetFormattedTextFromID(
        Left == 1 ? "txt_remaingWord_1" : "txt_remaingWord_2", new TextFormation("###", $"<size=44><color=#FFE28A>{Left}</color></size>"));

    /// <summary>What losing the level takes from a running tournament.</summary>
    static void AddStake(Node body, float y, int score)
    {
        var stake = body.AddSurface("EventContainer", 48, y, 544, 76, (w, h) => new Well(w, h)).Node;
        var warning = new Label(LevelExit.Warning(score), 21, Palette.QuietOnDusk, Fonts.Reading);
        stake.AddRow("Row", 16, 0, 512, 76, new Image(new Icon(IconKind.Trophy, 52)), Label.Golden($"{score}", 30), warning);
    }
}
