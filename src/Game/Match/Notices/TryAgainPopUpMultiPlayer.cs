using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The server didn't answer a search. Goes by itself, and leaves the reason in a notice, which can be read to its end.</summary>
public sealed class TryAgainPopUpMultiPlayer : Component
{
    public const string Path = "MultiPlayerPrefabs/FailToConnectPopUp1";

    const float Shown = 2;

    public required string Reason { get; init; }

    public static Node Layout()
    {
        var reason = CloudLink.Current.Address is { IsMistrusted: true } ? "txtMatchOtherServerInfo" : "txtMatchNoServerInfo";
        var notice = MatchParts.Notice("FailToConnectPopUp", "txtMatchNoServer", new Icon(IconKind.Globe, 104), reason).Notice;
        notice.Add(new TryAgainPopUpMultiPlayer { Reason = reason });
        return notice;
    }

    public static void OnConnectionTimeout()
    {
        MatchStakes.instance.GiveBack();
        StatesManager.currentState = States.OnHomeScreen;
        GamePlayHelper.Overlay(Path);
    }

    protected override void OnWake()
    {
        InputController.Hold(this);
        Node.Destroy(Shown);
    }

    protected override void OnDestroy()
    {
        if (!Run.IsEnding) Toast.Show(new Icon(IconKind.Globe, 70), title: null, Reason);
    }
}
