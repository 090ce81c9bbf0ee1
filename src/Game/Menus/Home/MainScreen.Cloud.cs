using Quillmoor.Controllers;

namespace Gridlume;

// The tournament and the play-games achievements, as the home screen shows them.
public sealed partial class MainScreen
{
    public required Node RankingButton { get; init; }
    public required Node TournamentButton { get; init; }

    static TournamentController Tournament => TournamentController.Instance;

    public void OnLeaderboardButtonClick() => this.Press(Tournament.CallLeaderBoard);

    public void OnGPGSBtnPressed() => this.Press(() =>
    {
        if (GPGSHelper.Instance.isLoggedIn()) GPGSHelper.Instance.ShowAchievement();
        else GPGSHelper.Instance.Login(callAchievement: false);
    });

    public void OnFBButtonPressed() => this.Press(() =>
    {
        if (!UserProfile.Instance.isInternetAvailable()) this.Open("NoInternetAvaliable");
        else if (!FacebookManager.Instance.IsUserLoggedIn()) FacebookManager.Instance.Login();
    }, closedFor: 1);

    /// <summary>Another machine may have brought levels, and collected rewards.</summary>
    public void AfterGPGSSync()
    {
        ShowInfos();
        ShowRewardCount();
    }

    /// <summary>Follows the makers' switch for tournaments.</summary>
    public void CheckTournamentStatus()
    {
        if (!IsRunning) return;
        if (RemoteConfig.instance.LeaderboardEnabled != 0) TournamentButton.Active = StoredTournament.IsRunning;
        else Tournament.ResetTournamentdata();
    }

    /// <summary>A crown with the time left beside it, and a mark until the board has been looked at.</summary>
    static void AddTournamentButton(Node extras, Action pressed)
    {
        var button = extras.AddButton("TournamentButton", 0, 0, 168, 60, Tone.Dusk, pressed, 18, 4).Node;
        button.AddPicture("Icon", 32, 28, new Icon(IconKind.Crown, 42));
        button.Add(new Tournament_TxtTimer { txtTimer = button.AddText("Time", 58, 0, 100, 56, Label.Golden("", 21)) });
        button.AddBadge("Badge", 162, 4, "!", 25);
        button.Active = false;
    }

    static void AddSignInButtons(Node extras, Action playGames, Action social)
    {
        extras.AddButton("Btn_GPGS", 0, 0, 60, Tone.Dusk, GlyphKind.Gamepad, playGames).Node.Active = Constants.isGPGSEnable;
        extras.AddButton("btnSocial", 0, 0, 60, Tone.Dusk, GlyphKind.Person, social).Node.Active = Constants.isFacebookAvaiable;
    }

    void FollowCloud()
    {
        TournamentController.OnTournamentStart += TournamentStart;
        TournamentController.OnTournamentCloseEvent += TournamentStart;
        StackManager.OnScreenStatusChangedEvent += OnBoardClosed;
        After(0, TournamentStart);
        After(.5f, OpenLeaderBoardStartScreen);
    }

    void LeaveCloud()
    {
        TournamentController.OnTournamentStart -= TournamentStart;
        TournamentController.OnTournamentCloseEvent -= TournamentStart;
        StackManager.OnScreenStatusChangedEvent -= OnBoardClosed;
    }

    void TournamentStart()
    {
        TournamentButton.Active = Tournament.IsOpen;
        TournamentButton.Find("Badge")!.Active = StoredTournament.IsNew;
    }

    void OnBoardClosed(string screen, bool opened)
    {
        if (screen == "LeaderBoard" && !opened) TournamentStart();
    }

    void OpenLeaderBoardStartScreen() => Tournament.OpenCompeteWithOther();
}
