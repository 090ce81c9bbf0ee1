using Gridlume;
using PlayerSearch;
using Quillmoor.Controllers;

namespace MULTI_PLAYER;

/// <summary>The connection is lost: counts the seconds that are left to get it back, and leads home if they run out.</summary>
public sealed class ReconnectPopUp : MatchListener, IUpdate
{
    public const string Path = "MultiPlayerPrefabs/ConnectionLost";

    const float Farewell = 2;

    bool isTimedOut;

    public required Label Title { get; init; }
    public required Label Message { get; init; }
    public required Label counterTxt { get; init; }
    public required Ring Ring { get; init; }

    public static ReconnectPopUp? instance => GameUIController.Instance.MainCanvas.Find("ConnectionLost")?.Get<ReconnectPopUp>();

    public static Node Layout()
    {
        var (notice, sheet, title, message) = MatchParts.Notice("ConnectionLost", "txtMatchInterrupted", new RingDisc(54), "txtMatchReconnecting");
        var disc = sheet.Find("Picture")!;
        notice.Add(new ReconnectPopUp
        {
            Title = title,
            Message = message,
            Ring = disc.Add(new Ring(50, 9)),
            counterTxt = disc.AddText("Counter", 0, 0, 108, 108, Label.Golden("", 44)),
        });
        return notice;
    }

    public static void Init()
    {
        Rejoinmanager.instance.OnConnectionInterrupted += OnConnectionInterrupted;
        Rejoinmanager.instance.OnPlayerTimeout += OnConnectionTimeout;
    }

    public void Update()
    {
        var left = isTimedOut ? 0 : Rejoinmanager.instance.countDownTimer;
        counterTxt.Value = left > 0 ? $"{left}" : "";
        Ring.Share = left / (float)Rejoinmanager.Window;
    }

    protected override void OnWake() => InputController.Hold(this);

    protected override void OnState(States entered)
    {
        if (entered is States.OnHomeScreen or States.OpponentSearchStarted or States.OnWinnerScreenShown) Node.Destroy();
    }

    static ReconnectPopUp Show() => instance ?? GamePlayHelper.Overlay(Path).Get<ReconnectPopUp>()!;

    static void OnConnectionInterrupted(bool interrupted)
    {
        if (interrupted) Show();
        else instance?.Node.Destroy();
    }

    static void OnConnectionTimeout()
    {
        // The search leads home by itself.
        if (StatesManager.IsIdle || opponentFindScreen.instance is not null) return;
        var popup = Show();
        // On the result screen there is no match left to lose.
        var isLost = !StatesManager.HasResult;
        popup.Node.Opacity = isLost ? 1 : 0;
        popup.isTimedOut = true;
        // Nor need the connection have been at fault.
        popup.Title.setTextWithID("txtTimesUp");
        popup.Message.setTextWithID("txtMatchTimedOut");
        popup.counterTxt.Node.Parent!.AddSign("Sign", 54, 54, GlyphKind.Close, 44, Palette.Rose);
        popup.After(Farewell, () =>
        {
            StatesManager.currentState = StatesManager.isPlaying ? States.ExitFromRunningGame : States.OnHomeScreen;
            // Who has just come back to the window needs longer to read it.
            if (isLost) Toast.Show(new Icon(IconKind.Duo, 74), title: null, "txtMatchTimedOut");
        });
    }
}
