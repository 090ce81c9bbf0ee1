using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Closes every match: who has won and what that has brought, which is booked already. The room stays for a rematch.</summary>
public sealed partial class WinnerScreen : MatchListener, IBackVeto
{
    const string Name = "WinnerScreen";

    static readonly IReadOnlyList<int> EmojiIdWin = [1, 2, 4, 5, 8, 11], EmojiIdLos = [3, 5, 7], EmojiIdTied = [1, 2, 4, 5, 7, 8];

    /// <summary>1 won, 0 tie, -1 lost.</summary>
    readonly int IWon = GamePlayer_Manager.I_mWinner;

    /// <summary>Dealing a rematch draws other themes.</summary>
    readonly string theme = LocaleManager.Instance.GetTextFromID($"Category_Name_{CSVManager.Instance.ClassicCategoryCSVDetails.Id}");

    /// <summary>Nothing is pressed while the pot is paid out.</summary>
    Hold? payout;

    WaitingButtons? buttons;

    public required USER opponent { get; init; }
    public required WinnerScreenAnims Anims { get; init; }
    public required Button rematchButton { get; init; }
    public required Node PlayButton { get; init; }
    public required LifePanel Lives { get; init; }
    public required GameplayChat Chat { get; init; }

    public static WinnerScreen? instance => StackManager.Instance.GameWindowStack.FirstOrDefault(screen => screen.Name == Name)?.Get<WinnerScreen>();

    public static void OnStateChange(States left, States entered)
    {
        if (entered == States.OnPreWinnerScreen) GamePlayHelper.Show(Name);
    }

    public void onAddCoinsBtnPressed() => this.Press(onAddCoinsBtn);

    public void onCloseBtnPressed() => this.Press(onCloseBtn);

    public void onLeagueInfoBtnPressed() => this.Press(onLeagueInfoBtn);

    public void OnLeaderboardButtonPressed() => this.Press(OnLeaderboardButton);

    public void OnShareBtnPressed() => this.Press(OnShareBtn);

    public void OnNewOpponentBtnPressed() => this.Press(() =>
    {
        if (StatesManager.currentState != States.RequestForRematch && MatchEntry.IsOnline()) StatesManager.currentState = States.OpponentSearchStarted;
    }, delay: 0);

    bool IBackVeto.AllowsBack()
    {
        StatesManager.currentState = States.ExitFromWinnerScreen;
        return false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Run.Left += OnPaused;
        LifeController.OnLifeCountUpdatedEvent += OfferNewMatch;
        RoomManager.instance.OnOtherPlayerLeftRoom += OtherPlayerleft;
        ConnectionManager.instance.OnOtherPlayerExitFromGame += CloseRematch;
        ConnectionManager.instance.OnDisconnect += OtherPlayerleft;
        (payout, buttons) = (InputController.Hold(this), WaitingButtons.Dim(Node));
        Chat.ComputerEmojis = () => rematchTimeIsUp ? [] : IWon switch { 1 => EmojiIdLos, -1 => EmojiIdWin, _ => EmojiIdTied };
    }

    protected override void OnStart()
    {
        StatesManager.currentState = States.OnWinnerScreenShown;
        InterstitalAdListener.OfferAtLevelEnd();
        Report();
        Anims.Open(IWon);
        Start(CoinInCreaseCounter());
        if (!CanPlayRematch || !HasOpponent) CloseRematch();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Run.Left -= OnPaused;
        LifeController.OnLifeCountUpdatedEvent -= OfferNewMatch;
        RoomManager.instance.OnOtherPlayerLeftRoom -= OtherPlayerleft;
        ConnectionManager.instance.OnOtherPlayerExitFromGame -= CloseRematch;
        ConnectionManager.instance.OnDisconnect -= OtherPlayerleft;
    }

    static void onAddCoinsBtn() => MatchEntry.LeaveForCoins(States.ExitFromWinnerScreen);

    static void OnLeaderboardButton() => TournamentController.Instance.CallLeaderBoard();

    void onCloseBtn() => this.GoBack();

    void onLeagueInfoBtn() => this.Open("LeagueInfoPopup");

    void OnShareBtn()
    {
        var words = LocaleManager.Instance.GetFormattedTextFromID("txtShare_MultiplayerWin", new TextFormation("###", theme));
        NativeShareController.Instance.ShareWithImage(words, false);
    }

    /// <summary>Tells the rest of the game of the match. It counts towards the next ad, not the one that was just offered.</summary>
    void Report()
    {
        if (IWon == 0) Analytics.LogMultiplayerMatchTied();
        AdsManager.Instance.IncreaseAttemptCount();
        PersistantObj.ClearLogData();
    }

    IEnumerator<Wait> CoinInCreaseCounter()
    {
        yield return Wait.Seconds(2);
        Anims.PayOut(IWon);
        if (GameplayChat.HasTalkativeComputer) After(Between(1, 4), Chat.AIEmojiSend);
        yield return Wait.Seconds(2);
        if (!ConnectionManager.instance.IsConnectedInRoom) CloseRematch();
        EndPayout();
    }

    void EndPayout()
    {
        payout?.Dispose();
        buttons?.Light();
    }

    void OnPaused(bool paused)
    {
        if (paused && StatesManager.IsWinnerScreen) CloseRematch();
    }

    /// <summary>Who only lost the connection while the rematch is being settled may still come back.</summary>
    void OtherPlayerleft()
    {
        if (StatesManager.IsWinnerScreen || Client.Other is null && !Client.IsOffline) CloseRematch();
    }

    /// <summary>What the opponent says about a rematch.</summary>
    public sealed record USER(Node rematchMsgPopUp, Label Message)
    {
        public void PlayAgainMessage() => Say("txtPlayAgainAsk");

        public void CantPlayMessage() => Say("txtCantPlay");

        public void DisableRematchRequestPopUp() => rematchMsgPopUp.Active = false;

        void Say(string text)
        {
            Message.setTextWithID(text);
            rematchMsgPopUp.Active = true;
            rematchMsgPopUp.Appear();
        }
    }
}
