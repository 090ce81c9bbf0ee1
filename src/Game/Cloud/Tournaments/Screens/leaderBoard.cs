using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The board of the player's slot in the running tournament, or the reason why there is none.</summary>
public sealed class leaderBoard : Component, IUpdate
{
    /// <summary>The screen's entrance is over before the rows come.</summary>
    const float Entrance = 1;

    bool wasPointerDown;

    public required Node Loading { get; init; }

    /// <summary>All that needs a board.</summary>
    public required Node MiddlePanel { get; init; }

    public required LeaderboardRows Rows { get; init; }
    public required RewardPanel RewardPanel { get; init; }
    public required Node Notice { get; init; }
    public required Label NoticeText { get; init; }

    static TournamentController Tournament => TournamentController.Instance;

    /// <summary>No row goes from under a finger.</summary>
    bool MayRearrange => !Rows.IsTravelling && this.IsOnTop() && InputController.MayInterrupt;

    public static Node Layout()
    {
        leaderBoard board = null!;
        var screen = new Node("LeaderBoard").Fill();
        var sky = screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 1010 });
        screen.Add<TouchShield>();

        var middle = screen.Add("MiddlePanel").Fill();
        var rows = LeaderboardRows.Add(middle, sky);
        Tournament_TxtTimer.AddCapsule(middle, 320, 124);
        middle.AddButton("btnInfo", 560, 24, 56, Tone.Dusk, GlyphKind.Help, () => board.OnInfoButtonPressed());

        var loading = screen.AddArea("Loading", 0, 400, Stage.Width, 260);
        loading.AddPicture("Trophy", 320, 90, new Icon(IconKind.Trophy, 150));
        loading.AddText("Text", 72, 190, 496, 40, new("txtBoardLoading", 25, Palette.QuietOnDusk));

        var notice = screen.AddArea("Notice", 0, 400, Stage.Width, 420);
        notice.AddPicture("Trophy", 320, 90, new Icon(IconKind.Trophy, 150)).Opacity = .55f;
        var reason = notice.AddText("Text", 72, 180, 496, 110, Label.Reading("", Palette.Cream, 25));
        notice.AddButton("btnRetry", 180, 310, 280, 84, Tone.Gold, "txtBoardRetry", 30, () => board.OnRetryButtonPressed());

        screen.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, () => board.OnCloseButtonPressed());
        screen.AddText("Title", 100, 24, 444, 52, new("txtTournamentName", 36) { Align = Align.Start, Shade = .45f });
        board = screen.Add(new leaderBoard
        {
            Loading = loading,
            MiddlePanel = middle,
            Rows = rows,
            RewardPanel = screen.Add("Bubbles").Fill().Add<RewardPanel>(),
            Notice = notice,
            NoticeText = reason,
        });
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnInfoButtonPressed() => this.Press(() => this.Open("LeaderBoardTournamentOver"), Tap.Close);

    public void OnChangeAvatarButtonPressed() => this.Press(() => SS_Customise.Open(Origin.profile), closedFor: 1);

    public void OnRewardPressed(Node gift, int rank) =>
        this.Press(() => RewardPanel.Toggle(gift, Tournament.Rewards.For(rank)));

    public void OnRetryButtonPressed() => this.Press(() =>
    {
        Tournament.mainCall();
        Start(LoadLeaderboardData);
    });

    /// <summary>A press anywhere but on a gift closes the bubble.</summary>
    public void Update()
    {
        var pointer = Run.Pointer;
        if (pointer.IsDown && !wasPointerDown && (Run.Stage.Hit(pointer.Position) as Component)?.Node.Name != "Reward") RewardPanel.Close();
        wasPointerDown = pointer.IsDown;
    }

    protected override void OnEnable()
    {
        const string visits = "Leaderboard_Counter";
        InputController.Instance.DisableInputForDelay(Entrance);
        TournamentController.OnTournamentCloseEvent += TournamentClose;
        Run.Preferences.Increment(visits);
        Analytics.SetUserProperty(UserProperty.Leaderboard_Words_Open, $"{Run.Preferences.GetInt(visits)}");
        Start(LoadLeaderboardData);
    }

    protected override void OnDisable() => TournamentController.OnTournamentCloseEvent -= TournamentClose;

    IEnumerator<Wait> LoadLeaderboardData()
    {
        (Loading.Active, MiddlePanel.Active, Notice.Active) = (true, false, false);
        var swaying = Loading.Find("Trophy")!.Sway(6, 1.4f);
        yield return Wait.Seconds(Entrance);
        yield return Wait.Until(() => Tournament.IsLeaderBoardFetch || !Tournament.IsBusy);
        swaying.Kill();
        Loading.Active = false;
        if (!Tournament.IsLeaderBoardFetch)
        {
            ShowTrouble();
            yield break;
        }
        ShowBoard();
        while (true)
        {
            var shown = Tournament.LeaderboardList;
            yield return Wait.Until(() => Tournament.IsLeaderBoardFetch && Tournament.LeaderboardList != shown && MayRearrange);
            Rows.Show(Tournament.LeaderboardList, this);
        }
    }

    void ShowBoard()
    {
        MiddlePanel.Active = true;
        MiddlePanel.Appear();
        MiddlePanel.Find("TimerObj")!.Active = MiddlePanel.Find("btnInfo")!.Active = Tournament.IsOpen;
        Rows.Show(Tournament.LeaderboardList, this);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Ranking_Shown, 0);
        StoredTournament.IsNew = false;
        Analytics.LogEventWithoutParameters("leaderboard_open");
    }

    void ShowTrouble()
    {
        Notice.Active = true;
        NoticeText.setTextWithID(Tournament.Trouble switch
        {
            TournamentTrouble.Unreachable => "txtNoAnswer",
            TournamentTrouble.Busy => "txtTournamentBusy",
            TournamentTrouble.Full => "txtTournamentFull",
            _ => "txtNoTournament",
        });
    }

    void TournamentClose() => Start(Leave);

    /// <summary>Waits until whatever the player has opened from here is gone.</summary>
    IEnumerator<Wait> Leave()
    {
        if (!MiddlePanel.Active) yield break;
        yield return Wait.Until(this.IsOnTop);
        this.GoBack();
    }
}
