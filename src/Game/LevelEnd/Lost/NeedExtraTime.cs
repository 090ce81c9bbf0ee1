using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Before the rows begin to rise: a video buys more time. Who doesn't want it isn't asked again for some levels.</summary>
public sealed class NeedExtraTime : Component
{
    const float UntilStart = 2;

    Node btnstart = null!;
    bool WatchedVideo;

    public static int Need_Extra_boost_time => RemoteConfig.instance.cwt_needextratime_count.Item(0, 30);

    static int Price => RemoteConfig.instance.needextratime_coin_value;

    static bool IsRising => GamePlayData.instance?.Mode is RisingMode;

    public static Node Layout()
    {
        var screen = new Node("NeedExtraTime");
        var offer = screen.Add<NeedExtraTime>();
        var sheet = screen.AddPopup(276, 580).Sheet;
        screen.HideBoard();
        sheet.AddTitle("txtNeedMoreTime");
        sheet.AddSeconds("txtAddSeconds", Need_Extra_boost_time, "txtOnTheClock");
        sheet.AddText("txtmsg", 32, 240, 480, 76, Label.Reading("txtWatchVideoExtra", Palette.QuietOnPaper)).Fill(Need_Extra_boost_time);
        sheet.AddWatchButton("btn_Video", 336, offer.OnVideoButtonClicked);
        var coins = sheet.AddButton("btn_Coin", 32, 336, 480, 104, Tone.Gold, offer.OnCoinButtonClicked);
        coins.AddPriced("txtPlay", Price);
        coins.Node.Active = false;
        offer.btnstart = sheet.AddButton("btnstart", 32, 456, 480, 84, Tone.Dusk, "txtStartWithout", 30, offer.OnStartButtonClicked).Node;
        offer.btnstart.Active = false;
        return screen;
    }

    public void OnVideoButtonClicked() => this.Press(() => VideoOffer.Show(this, AdPlacement.Category, OnVideoAdCompleted));

    public void OnStartButtonClicked() => this.Press(OnStartButton, Tap.Close);

    public void OnCoinButtonClicked() => this.Press(() =>
    {
        if (this.Pay(Price)) GiveTime();
    }, delay: 0);

    protected override void OnEnable() => After(UntilStart, ShowStart);

    protected override void OnDisable()
    {
        if (WatchedVideo) return;
        if (IsRising) UserProfile.Instance.DoShow_NeedExtraTimePopup_Upword = false;
        else UserProfile.Instance.DoShow_NeedExtraTimePopup = false;
    }

    void OnStartButton()
    {
        GamePlayData.instance?.Restartscrollboard();
        this.GoBack();
    }

    void ShowStart()
    {
        btnstart.Active = true;
        btnstart.Appear();
    }

    void OnVideoAdCompleted()
    {
        WatchedVideo = true;
        Analytics.LogWatchVideoBoostModeEvent(IsRising ? "UpWordWithTimer" : "ClassicWithTimer");
        Analytics.LogWatchVideoOtherLocationEvent(IsRising ? "boost_upword_withtimer" : "boost_classic_withtimer");
        GiveTime();
    }

    static void GiveTime()
    {
        StackManager.Instance.DeSpawnUIScreen();
        GamePlayUI.Instance?.AddTimeToContinueGameFromNeedExtraTime();
    }
}
