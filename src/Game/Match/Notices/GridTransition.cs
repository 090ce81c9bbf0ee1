using Gridlume;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace MPLR_Integration;

/// <summary>Between the rounds of a match on three grids: a lantern for each, the coming one lit large, while the board changes behind them.</summary>
public sealed class GridTransition : Component
{
    public const string Path = "MultiPlayerPrefabs/GridTransition";

    const string Name = "GridTransition";
    const float Lifting = .3f;

    static readonly (float X, float Y)[] Places = [(112, 402), (320, 440), (528, 402)];

    byte step;

    sealed class Listeners
    {
        public Action? PreNextRound;
    }

    /// <summary>The solved grid is to leave the board.</summary>
    public static event Action? OnPreNextRoundGridCreation { add => Events.PreNextRound += value; remove => Events.PreNextRound -= value; }

    /// <summary>From the moment in which a grid is solved until the next one can be played.</summary>
    public static bool isDoingTransition => instance is not null;

    /// <summary>0 until the end of the round is announced; 1 while the old grid is up, 2 while the board is empty, 3 while the new grid arrives.</summary>
    public static byte TransitionStepCount => instance?.step ?? 0;

    public static GridTransition? instance => MatchMode.instance?.Hud.Banners.Find(Name)?.Get<GridTransition>();

    static Listeners Events => Run.Current.State<Listeners>();

    static MPLR_GamePlayData Flow => MPLR_GamePlayData.instance;

    public static Node Layout()
    {
        var node = new Node(Name).Fill();
        node.Add<GridTransition>();
        return node;
    }

    /// <summary>Makes the pictures of a round's banner, so that it comes without a hitch.</summary>
    public static void Prepare(int round) => Run.Current.Stage.Prepare(Banner(round));

    /// <summary>The board has shown the last word of a grid that isn't the last.</summary>
    public static void StartGridTransition()
    {
        Create();
        Prepare(RoomManager.instance.currentGridNumber + 1);
        Flow.allReadyForGamePlay = false;
        Flow.FireQuedEvents(false);
        Flow.SendRoundFinishEvent();
    }

    /// <summary>A player has announced the end of the round that the board waits in.</summary>
    public static void OnPhotonEvent(PhotonSubEventCode code)
    {
        if (!StatesManager.isPlaying || TransitionStepCount != 0 || instance is not { } screen) return;
        screen.Start(screen.Transition(next: code == PhotonSubEventCode.Round1Finished ? 2 : 3));
    }

    /// <summary>Ends when the first grid may come.</summary>
    public static Routine StartRound1()
    {
        var screen = Create();
        return screen.Start(screen.Round1());
    }

    // Time may run out, or the opponent leave, between two rounds.
    public static void OnStatesChange(States left, States entered)
    {
        if (entered > States.IsPlaying) instance?.DestroyThisScreen();
    }

    public void ReloadGamePlayGrid(GamePlayDataCarrier carrier) => Flow.LoadLevelMultiPlayer_Clients(MatchMode.instance!, carrier);

    public void DestroyThisScreen() => Node.Destroy();

    protected override void OnEnable() => Rejoinmanager.instance.OnPlayerTimeout += DestroyThisScreen;

    protected override void OnDisable() => Rejoinmanager.instance.OnPlayerTimeout -= DestroyThisScreen;

    static GridTransition Create() => GamePlayHelper.Overlay(Path, MatchMode.instance!.Hud.Banners).Get<GridTransition>()!;

    IEnumerator<Wait> Round1()
    {
        var night = Round_AnimCall(1);
        yield return Wait.Seconds(1.65f - Lifting);
        yield return Wait.Until(night.Lift(Lifting));
        DestroyThisScreen();
    }

    IEnumerator<Wait> Transition(int next)
    {
        step = 1;
        GamePlayer_Manager.CalculateCurrentMatchResult();
        yield return Wait.Seconds(.5f);
        var night = Round_AnimCall(next);
        yield return Wait.Seconds(.6f);
        step = 2;
        Events.PreNextRound.Raise();
        yield return Wait.Seconds(1);
        step = 3;
        RoomManager.instance.currentGridNumber = next;
        if (RoomManager.instance.GetGameGridData() is { } carrier) ReloadGamePlayGrid(carrier);
        night.Lift(Lifting);
        yield return Wait.Until(() => Flow.allReadyForGamePlay);
        Flow.FireQuedEvents(true);
        DestroyThisScreen();
    }

    /// <summary>Shows the banner of a round.</summary>
    Night Round_AnimCall(int round)
    {
        var banner = Node.Add(Banner(round));
        var night = banner.Get<Night>()!;
        night.Fall();
        banner.Find("Beams")!.BeamOut();
        banner.Find("Light")!.Kindle(.3f);
        banner.Find("Round")!.Appear(.15f);
        foreach (var (index, hanging) in banner.GetAllBelow<Hanging>().Index()) hanging.Drop(index * .06f);
        var coming = banner.GetAllBelow<GreatLantern>().ElementAt(round - 1);
        coming.IsLit = false;
        coming.Kindle(.35f);
        playRounSound();
        return night;
    }

    static Node Banner(int round)
    {
        var banner = new Node("Banner").Fill();
        banner.Add(new Night(.6f));
        banner.AddPicture("Beams", 320, 470, new Beams(560));
        banner.AddPicture("Light", Places[round - 1].X, Places[round - 1].Y + 40, new Lamp(400, .9f));
        for (var number = 1; number <= Places.Length; number++)
        {
            var ((x, y), isComing) = (Places[number - 1], number == round);
            banner.AddLantern($"Lantern{number}", x, isComing ? y + 30 : y, isComing ? 200 : 116, $"{number}", lit: number <= round);
        }
        banner.AddArea("Round", 0, 700, Stage.Width, 84).AddRibbon("txtRound", 400).Fill(round);
        return banner;
    }

    static void playRounSound() => UIAudioController.Instance.OnPlayAudioOneShot(Clips.Pic_Change, 0);
}
