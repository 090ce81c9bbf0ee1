using GamePlayLogic;
using HUD;
using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>The puzzle screen in a match. It only shows and reports: what counts, and when it is over, is settled through the room.</summary>
public sealed class MatchMode : PuzzleMode, IUpdate
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new MatchMode(),
        Face = new("btnMultiplayer", IconKind.Duo, 0xFFFF6A9A, "txtTwoPlayers"),
        Level = LevelReader.Match,
        SpecialLevel = null,
        BoardSizes = () => [],
        Gift = null,
        Pay = () => default,
        Explored = () => null,
        LeaveCategoryBehind = null,
        Report = null,
        Chooser = null,
        Road = null,
    };

    public static readonly SKColor OwnColor = 0xFF56B8FF, OpponentsColor = 0xFFFF7D9C;

    /// <summary>The blue among the line colours of the shop.</summary>
    const int OwnColorId = 5;

    static readonly IReadOnlyList<int> EmojiId = [1, 2, 4, 5, 7, 8];

    Hold? gate;

    /// <summary>None unless a match is on the puzzle screen.</summary>
    public static MatchMode? instance => GamePlayData.instance is { IsRunning: true } screen ? screen.Mode as MatchMode : null;

    public HUD_Manager Hud { get; private set; } = null!;

    public Grid Grid => Board.Grid;

    public override ModeFacts Facts => new()
    {
        Icon = IconKind.Duo,
        Sky = SkyColor.Match,
        BoardTop = 174,
        BoardHeight = 718,
        HasHeader = false,
        Waits = false,
        CanReplay = false,
        LeaveCaption = "txtGiveUpMatch",
        Praises = false,
        Powers = new() { HasBar = false },
    };

    public override bool AllowsPowers => false;

    public override bool HasNext => false;

    static MPLR_GamePlayData Flow => MPLR_GamePlayData.instance;

    public override ITargets AddHud(HudSlots slots)
    {
        var list = TargetList.Add(slots.Foot, 24, 592);
        list.Node.Place(24, 906, 592, 120);
        Hud = HUD_Manager.Add(Node, slots.Foot, Screen);
        Hud.Chat.ComputerEmojis = () => EmojiId;
        return list;
    }

    public override void Load() => Flow.LoadLevelMultiPlayer_Master(this);

    /// <summary>Puts the grid of a round on the board.</summary>
    public void Show(Grid grid)
    {
        Screen.GenerateGrid(grid);
        // What is at stake in a tournament are the words of all rounds.
        Profile.TournamentScore = GamePlayer_Manager.LocalPlayer.score;
        Hud.Words.OnSetHUD_Data(grid);
        Screen.Setup.Reveal();
    }

    public override void Begin()
    {
        Flow.allReadyForGamePlay = true;
        Hud.Chat.ScheduleComputerEmojis();
    }

    public override bool Claim(WORD word, Finder by) => by == Finder.Opponent || Flow.IsBoardOpen && !RoomManager.instance.WordIsCompleted(word);

    public override void Found(WORD word, Finder by)
    {
        Hud.Words.Light(word, ColorOf(word, by));
        if (by != Finder.Opponent) Flow.OnCollectGamePlayData("lineColorIndex", OwnColorId);
        if (Grid.GetRemainingWordCount == 0) Screen.SpentTime.EndLevelSpendTime();
    }

    public override SKColor ColorOf(WORD word, Finder by) => by == Finder.Opponent ? OpponentsColor : OwnColor;

    /// <summary>A word that was shown as the player's turns out to be the opponent's.</summary>
    public void HandOver(WORD word)
    {
        Profile.TournamentScore--;
        Screen.Lines.Recolor(Hud.Words.PlaceOf(word), OpponentsColor);
        Targets.Strike(word, OpponentsColor, 0);
        Hud.Words.Light(word, OpponentsColor);
        Screen.PlayClip(Clips.Correct_Word_game_play_opponent);
    }

    /// <summary>The result is fixed: a winner is told so before the result screen comes.</summary>
    public void Celebrate()
    {
        StackManager.Instance.Prepare("WinnerScreen");
        if (GamePlayer_Manager.I_mWinner == 1) Screen.InitSatisfationText(youWinflag: true, delay: 1);
    }

    public override void TimeUp() => MatchTimer.instance.RaiseTimeUp();

    public override void Leave() => StatesManager.currentState = States.ExitFromRunningGame;

    // Nothing is touched, and nothing covers the board, unless words can be found.
    public void Update()
    {
        // Else the mouse would find the buttons that a banner covers.
        Slots.Foot.Touchable = Flow.IsBoardOpen;
        if (Flow.IsBoardOpen)
        {
            gate?.Dispose();
            return;
        }
        GamePlayHelper.UncoverBoard();
        if (gate is { IsOver: false }) return;
        gate = InputController.Hold(this);
        Screen.OnRescueForTimerModeCalled();
        Hud.Chat.OnEmojioff();
    }

    protected override void OnEnable()
    {
        gate = InputController.Hold(this);
        Screen.Drag.Begun += Hud.Chat.OnEmojioff;
        GridTransition.OnPreNextRoundGridCreation += Screen.ClearLevelData;
    }

    protected override void OnDisable()
    {
        Screen.Drag.Begun -= Hud.Chat.OnEmojioff;
        GridTransition.OnPreNextRoundGridCreation -= Screen.ClearLevelData;
    }
}
