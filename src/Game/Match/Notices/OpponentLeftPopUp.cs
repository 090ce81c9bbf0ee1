using Gridlume;
using MPLR_Integration;

namespace MULTI_PLAYER;

/// <summary>Tells the player who is left alone that they have won, and leads to the result.</summary>
public sealed class OpponentLeftPopUp : MatchListener
{
    public const string Path = "MultiPlayerPrefabs/OpponentLeftPopUp";

    const float Shown = 1.75f, UntilResultScreen = 2.21f;

    public required MyCanvas Canvas { get; init; }

    public static Node Layout()
    {
        var notice = MatchParts.Notice("OpponentLeftPopUp", "txtOpponentLeft", new Icon(IconKind.Crown, 112), "txtOpponentLeftInfo").Notice;
        notice.Add(new OpponentLeftPopUp { Canvas = notice.Add<MyCanvas>() });
        return notice;
    }

    public static void Init() => MatchVerdict.instance.OnLeftAlone += OnOpponentLeft;

    public static void OnOpponentLeft() => GamePlayHelper.Overlay(Path);

    protected override void OnStart() => Start(LeadToResult());

    protected override void OnState(States entered)
    {
        if (entered != States.ResultsCalculated) Node.Destroy();
    }

    IEnumerator<Wait> LeadToResult()
    {
        yield return Wait.Seconds(Shown);
        // Hidden, not switched off: this routine has yet to open the result.
        Node.FadeTo(0, .14f).OnEnd(() => Canvas.visible = false);
        MatchMode.instance?.Celebrate();
        yield return Wait.Seconds(UntilResultScreen);
        StatesManager.currentState = States.OnPreWinnerScreen;
    }
}
