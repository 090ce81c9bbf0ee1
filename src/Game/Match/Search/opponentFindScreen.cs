/*
 * Runs the time before a match as routines that are started by presses and by events of the match
 * managers. Play starts Search and a connection side by side; a search timeout or a missing server
 * leads to SeatComputer instead. OnAllPlayersFound starts MeetOpponent, which ends in
 * HandOverToCountDown, as does Rematch. The routines share the field processes: Commit sets it to
 * StartGame, which stops a Search that is still waiting and makes SeatComputer return. Opening and
 * leaving both go through StatesManager.
 */
using AI2P;
using Gridlume;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace PlayerSearch;

/// <summary>
/// From home to a match: Play spends a life and seeks an opponent, the computer if nobody comes. Both players are shown, their bets go into
/// the pot, and the countdown takes over. Before a rematch the same happens without a search.
/// </summary>
public sealed partial class opponentFindScreen : MatchListener, IBackVeto
{
    public enum MyProcesses { None, Searching, UserSearchAnimation, CoinCollectAnimation, SettingOffline, SearchFinished, ReadyForCountDown = 7, StartGame = 9 }

    const string Name = "opponentFindScreen";
    /// <summary>
    /// Seconds. A meeting adds up to .5 + 2.3 + .5 + 2 = 5.3 and a rematch to 2 + 1 = 3. Both sums
    /// mirror the waits in MeetOpponent and Rematch, so a wait added there must be added to them
    /// too.
    /// </summary>
    const float LifeTime = 1, UntilReel = 1.8f, Spinning = .5f, SlowingDown = 2.3f, UntilPot = .5f, PotTime = 2, UntilRematchLife = 2;

    /// <summary>Seconds from the moment in which two players meet, or agree on a rematch, until they are ready for the countdown.</summary>
    internal const float MeetingTime = Spinning + SlowingDown + UntilPot + PotTime, RematchTime = UntilRematchLife + LifeTime;

    /// <summary>
    /// Read once, when Layout creates the component. The state is set before its listeners are
    /// called, so it already tells a rematch from a search.
    /// </summary>
    readonly bool isRematch = StatesManager.currentState == States.OpponentScreenForRematch;

    public required MyCanvas Canvas { get; init; }
    public required PlayerItem_SearchScreen me { get; init; }
    public required PlayerItem_SearchScreen opponent { get; init; }
    public required FaceReel Reel { get; init; }
    public required Node Versus { get; init; }
    public required Label betCoinTxt { get; init; }
    public required Node Pot { get; init; }
    public required Node backButton { get; init; }
    public required Button Playbutton { get; init; }
    public required Node PlusButton { get; init; }
    public required Node HandContent { get; init; }
    public required LifePanel Lives { get; init; }
    public required Node energy_use { get; init; }
    public required animatorSounds Sounds { get; init; }

    /// <summary>
    /// Already Searching before Play is pressed. From there it goes to SettingOffline if the
    /// computer is seated, to StartGame in Commit, and to ReadyForCountDown at the end.
    /// </summary>
    public MyProcesses processes { get; private set; } = MyProcesses.Searching;

    public static opponentFindScreen? instance =>
        StackManager.Instance.GameWindowStack.FirstOrDefault(screen => screen.Name == Name)?.Get<opponentFindScreen>();

    /// <summary>
    /// Without an open screen the comparison is with null, so the answer is false.
    /// </summary>
    public static bool isReadyForCountDown => instance?.processes == MyProcesses.ReadyForCountDown;

    public static bool isBusy => instance is not null;

    public static void OnStateChange(States left, States entered)
    {
        if (StatesManager.IsFinderScreen) GamePlayHelper.Show(Name);
        // A rematch counts only if its countdown starts; one that is broken off leaves for another
        // state and isn't logged.
        if (left == States.OpponentScreenForRematch && entered == States.GamePlayCountDownStarted) Analytics.LogMultiplayerMatch_Rematch();
    }

    public void OnPlayButtonClick() => this.Press(OnPlayButton, Tap.Close);

    public void OnBackButtonClicked() => this.Press(GiveUpSearch);

    public void onAddCoinsBtnPressed() => this.Press(() => MatchEntry.LeaveForCoins(States.Aborted_OnOpponentSearchScreen));

    /// <summary>The player has left the search. Where no server has answered there was none, so it costs no life.</summary>
    public static void Leave()
    {
        if (!Client.InRoom) MatchStakes.instance.GiveBack();
        Abort();
    }

    /// <summary>
    /// The answer is always no, because GiveUpSearch leaves by changing the state. After Commit, a
    /// press on back therefore does nothing.
    /// </summary>
    bool IBackVeto.AllowsBack()
    {
        GiveUpSearch();
        return false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        RoomManager.instance.OnSearchTimeout += SeatComputer;
        RoomManager.instance.OnOfflineRoomJoinSuccess += OnOfflineRoomJoined;
        Rejoinmanager.instance.OnPlayerTimeout += Abort;
        GamePlayer_Manager.OnAllPlayersFound += OnAllPlayersFound;
        After(.4f, UIAudioController.Instance.DisableBGSoundForUI);
        if (isRematch) Start(Rematch());
    }

    /// <summary>
    /// The managers live as long as the game, so each subscription made in OnEnable must be undone
    /// here, or they would go on calling a closed screen.
    /// </summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        RoomManager.instance.OnSearchTimeout -= SeatComputer;
        RoomManager.instance.OnOfflineRoomJoinSuccess -= OnOfflineRoomJoined;
        Rejoinmanager.instance.OnPlayerTimeout -= Abort;
        GamePlayer_Manager.OnAllPlayersFound -= OnAllPlayersFound;
    }

    /// <summary>
    /// StatesManager moves on from this state to OnHomeScreen within the same assignment, so
    /// listeners have heard both changes when this returns.
    /// </summary>
    static void Abort() => StatesManager.currentState = States.Aborted_OnOpponentSearchScreen;

    /// <summary>Not once the opponent is there.</summary>
    void GiveUpSearch()
    {
        // The button's visibility doubles as the rule for leaving: Commit hides it, and that shuts
        // this way too.
        if (backButton.Active) Leave();
    }

    void OnPlayButton()
    {
        HandContent.Active = false;
        // The checks run in this order and the first that fails ends the press, before anything is
        // spent or started.
        if (!MatchEntry.IsOnline() || !MatchEntry.HasLife() || !MatchEntry.CanPayBet()) return;
        Run.Preferences.SetInt(WinnerScreen.CapKey, 0);
        Start(Search());
        if (ConnectionManager.instance.HasServer) ConnectionManager.instance.Connect(() => RoomManager.instance.roomPropsToCreatWith = RoomProps.ForTwo);
        else SeatComputer();
    }

    void SeatComputer()
    {
        // A timeout that comes during the meeting must not clear the players who are just being
        // shown.
        if (processes == MyProcesses.StartGame) return;
        // Cleared before the offline room is joined, since OnOfflineRoomJoined then fills in the
        // computer's data.
        GamePlayer_Manager.ClearData();
        processes = MyProcesses.SettingOffline;
        ConnectionManager.instance.ConnectOffline();
    }

    void OnOfflineRoomJoined()
    {
        Run.Log.Debug($"starting offline mode :: {processes}");
        AI2Player.InitAIData();
        AI2Player.ActivateAI();
    }

    void OnAllPlayersFound() => Start(MeetOpponent());

    /// <summary>
    /// An opponent may be found during either wait, so processes is checked after both. If one is
    /// found after 2 seconds, MeetOpponent silences the reel at 2.5; this routine wakes at about
    /// 2.8, and without the check would start the looping sound again.
    /// </summary>
    IEnumerator<Wait> Search()
    {
        yield return Wait.Until(Start(SpendLife()));
        if (processes == MyProcesses.StartGame) yield break;
        opponent.ShowSearching();
        yield return Wait.Seconds(UntilReel);
        if (processes == MyProcesses.StartGame) yield break;
        Reel.Spin();
        Sounds.Loop(Clips.find_opponent_Counter);
    }

    IEnumerator<Wait> Rematch()
    {
        Canvas.Init(initialVisibility: true);
        Commit();
        opponent.Reveal(GamePlayer_Manager.GetOpponent_Vs2Player);
        HandContent.Active = Playbutton.Interactable = false;
        GamePlayCountDown.instance.SendGameStartTime(false);
        // Not awaited: the coins take 2.5 seconds while the life flies from second 2 to 3, so the
        // handover comes after both.
        Start(CoinCollectAnimation());
        yield return Wait.Seconds(UntilRematchLife);
        yield return Wait.Until(Start(SpendLife()));
        Start(HandOverToCountDown());
    }

    /// <summary>A heart flies from the player's lives into the button.</summary>
    IEnumerator<Wait> SpendLife()
    {
        Playbutton.Interactable = Lives.OffersMore = PlusButton.Active = false;
        // Drawn anew for each match, as Search and Rematch both pass through here; GameplayChat
        // reads the flag. A list of 1, 1, 0 gives a talkative computer two times in three. The
        // list must not be empty, because AnyOf indexes into it.
        UserProfile.Instance.AIEmojiDiplayFlag = AnyOf(RemoteConfig.instance.MultiPlayer_AI_Emoji_Display_List) == 1;
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Energy_bar, 0);
        var heart = Node.AddPicture("LifeImg", 0, 0, new Icon(IconKind.Heart, 52)).Node;
        heart.CanvasPosition = Lives.Node.Find("Icon")!.CanvasPosition;
        heart.ScaleTo(1.5f, LifeTime / 2, Ease.InSine).Loop(2);
        // The path relies on the row that Layout adds to the button under the name Row.
        yield return Wait.Until(heart.MoveToWorld(Playbutton.Node.Find("Row/Image")!.WorldPosition, LifeTime, Ease.InOutSine));
        heart.Destroy();
        // Booked when the heart lands, not when Play is pressed. The effects below aren't awaited,
        // so the caller goes on at once.
        MatchStakes.instance.TakeLife();
        Playbutton.Node.FadeTo(.7f, .5f);
        energy_use.Appear();
        energy_use.MoveY(energy_use.Y - 24, 1.2f, Ease.OutSine);
        energy_use.FadeTo(0, .4f).After(1);
    }

    IEnumerator<Wait> MeetOpponent()
    {
        Commit();
        // Search may not have got this far, for instance when the computer is seated at once, so
        // the reel is started here in any case.
        opponent.ShowSearching();
        Reel.Spin();
        yield return Wait.Seconds(Spinning);
        Sounds.onStopThisAudioSource();
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.find_opponent_Counter1, 0);
        yield return Wait.Until(Reel.SlowDown(SlowingDown));
        Sounds.onFind_opponent_Ding();
        opponent.Reveal(GamePlayer_Manager.GetOpponent_Vs2Player);
        Versus.Swell(1.4f, delay: .3f);
        PlayerStartanimatorSounds.onVS(delay: .3f);
        yield return Wait.Until(Start(CoinCollectAnimation()));
        Start(HandOverToCountDown());
    }

    /// <summary>There is no way back from here.</summary>
    void Commit()
    {
        processes = MyProcesses.StartGame;
        backButton.Active = PlusButton.Active = false;
        InputController.Hold(this);
        StackManager.Instance.Prepare("GamePlay");
    }

    /// <summary>Only shows the bets going into the pot: they are taken when the countdown starts.</summary>
    IEnumerator<Wait> CoinCollectAnimation()
    {
        var bet = MatchStakes.Bet;
        PlayerItem_SearchScreen[] players = [me, opponent];
        foreach (var player in players) player.ShowCoins(bet);
        yield return Wait.Seconds(UntilPot);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Player_Coin_mix, .5f);
        foreach (var player in players) Node.Send(new Icon(IconKind.Coin, 44), player.Coins, Pot, 6);
        // The pot shows whole coins and each player loses half of them, rounded down. With a bet
        // of 100, at 75.6 the pot shows 75 and each player 100 - 37 = 63; at 200 the players stand
        // at 0.
        yield return Wait.Until(betCoinTxt.Change(0, 2 * bet, PotTime, coins =>
        {
            betCoinTxt.Value = $"{(int)coins}";
            foreach (var player in players) player.coinCounter.Value = $"{bet - (int)coins / 2}";
        }));
        foreach (var player in players) player.Coins.FadeTo(0, .25f);
    }

    IEnumerator<Wait> HandOverToCountDown()
    {
        processes = MyProcesses.ReadyForCountDown;
        // The countdown ends this screen, and this routine with it.
        yield return GamePlayCountDown.instance.WaitForCounterToStart();
        // Reached only if the wait ends while this screen is still there, so no match follows and
        // the stakes go back before the player goes home.
        MatchStakes.instance.GiveBack();
        Abort();
    }
}
