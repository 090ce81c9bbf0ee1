using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Teaches the one gesture of the game. A word is lit on the board and in the list, and a hand drags along it until the player does.
/// Touches go on to the board's own drag, which follows this word alone.
/// </summary>
public sealed class HelpGamePlayDrag : SpotHelp, ITouch
{
    /// <summary>Of the lit capsule, in cells: its width, and how far it reaches beyond the middles of the first and last letter.</summary>
    const float Thickness = .93f, Beyond = .53f;

    /// <summary>After a drag that found nothing, the hand comes back.</summary>
    const float Patience = 1;

    GamePlay puzzle = null!;
    WORD? word;
    DragDemo? demo;

    public static HelpGamePlayDrag? instance => StackManager.Instance.Find<HelpGamePlayDrag>();

    public static bool HelpGamePlayDragEnable => instance is not null;

    /// <summary>None when the board has no word that can be taught.</summary>
    public WORD? Word => word;

    protected override Explanation Explanation => new("txtHelpDrag", Capsule, ListEntry);

    protected override float Delay => 0;

    protected override float UntilText => .5f;

    protected override float HandRoom => 96;

    PuzzleBoard Board => puzzle.Board;

    bool IsRising => puzzle.Mode is RisingMode;

    bool RunsDown => word!.Direction == WordDirection.Top_to_Bottom;

    TargetLabel? Entry => word is null || IsRising ? null : puzzle.Mode.Targets.LabelOf(word);

    Spot? ListEntry => Spot.OfWord(Entry);

    /// <summary>Shows the selected letters, above the board.</summary>
    Node Spoken => puzzle.Node.Get<Selection>()!.Bubble.Node;

    Spot? Capsule
    {
        get
        {
            if (word is null) return null;
            var (first, last) = (Board.Node.ToCanvas(Board.Middle(word.First)), Board.Node.ToCanvas(Board.Middle(word.Last)));
            var ends = RunsDown ? new Vector2(Thickness, 2 * Beyond) : new Vector2(2 * Beyond, Thickness);
            return Spot.Around((first + last) / 2, Vector2.Abs(last - first) + ends * Board.Cell, Board.Cell);
        }
    }

    /// <summary>The first word of the list that is long enough, and runs to the right or, on easy boards, down. Failing that, any that does either.</summary>
    public static WORD? ChooseWord(PuzzleMode mode)
    {
        if (mode is RisingMode rising) return mode.Open.FirstOrDefault(word => word.Direction == WordDirection.Left_to_Right && rising.Rows.Shows(word));
        if (mode.Targets is not TargetList list) return null;
        // The very first board has a short word in its corner. It is the list's first, and so dealt to row 1.
        var isFirstBoard = UserProfile.Instance.isResourceLevel && UserProfile.category == "Animals";
        var isEasy = UserProfile.mode is DifficultyType.WithTimer or DifficultyType.Easy;
        return (isFirstBoard ? list.Row(1).Concat(list.Labels) : list.Labels)
            .SelectMany(label => mode.Open.Where(word => word.Text == label.Word))
            .Where(word => word.Direction is WordDirection.Left_to_Right or WordDirection.Top_to_Bottom)
            .OrderBy(word => word.Text.Length < (isFirstBoard ? 3 : 4))
            .ThenBy(word => !isEasy && word.Direction != WordDirection.Left_to_Right)
            .FirstOrDefault();
    }

    public void handAnimation() => demo?.Play(after: Patience);

    public void KillDotweenanim() => demo?.Halt();

    /// <summary>Leads on to what else there is to know of this kind of level.</summary>
    public void End()
    {
        Close();
        if (IsRising)
        {
            helpOfGame.instance.Ask(Lesson.RisingWords);
            return;
        }
        Lesson.Drag.MarkSeen();
        helpOfGame.instance.enableSetWTTimerHelp();
    }

    void ITouch.TouchDown(Pointer pointer)
    {
        if (word is null || word.isCompleted) return;
        if (Board.At(Board.Node.FromCanvas(pointer.Position)) is not { } cell || !word.Covers(cell))
        {
            OnTouchedBeside();
            return;
        }
        KillDotweenanim();
        puzzle.Drag.Node.Get<PointerEnter>()!.OnPointerDown(pointer);
        if (!puzzle.Drag.isDown) handAnimation();
    }

    void ITouch.TouchMove(Pointer pointer) => puzzle.Drag.TouchMove(pointer);

    void ITouch.TouchUp(Pointer pointer) => puzzle.Drag.TouchUp(pointer);

    protected override void OnEnable()
    {
        base.OnEnable();
        Shield.Enabled = false;
        puzzle = Puzzle!;
        word = ChooseWord(puzzle.Mode);
        if (word is null) return;
        (puzzle.Drag.Track, Spoken.Layer) = (word, 1);
        puzzle.Drag.Ended += handAnimation;
        puzzle.Found.Shown += OnWordFound;
        demo = AddDemo();
        demo.Play(after: .5f);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        LetGo();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LetGo();
    }

    protected override void GiveUp() => End();

    /// <summary>The list's entry is written anew on paper, to be seen at a glance.</summary>
    protected override void Decorate(Node content, Explanation shown)
    {
        if (ListEntry is not { Box: var box, Corner: var corner }) return;
        var paper = content.AddSurface("imgTargetword", box.Left, box.Top, box.Width, box.Height, (w, h) => new Sheet(w, h, corner, 2)).Node;
        paper.AddText("Word", 8, 0, box.Width - 16, box.Height - 2, Label.Plain(Entry!.Text.Value, Entry.Text.Size + 2, Palette.Ink));
        paper.Appear(.1f);
    }

    DragDemo AddDemo()
    {
        var isMirrored = RunsDown && Capsule!.Value.Box.MidX > Stage.Width / 2;
        return Node.Add(new DragDemo
        {
            Hand = Node.AddHand(RunsDown ? HelpParts.FromTheSide : -20, isMirrored),
            Light = Board.AddBelowLetters("shown").Add<SelectionLine>(),
            Letters = Board.LettersOf(CellRun.Of(word!)),
            Aside = RunsDown ? new(isMirrored ? -.34f : .34f, -.2f) : new(.16f, -.36f),
        });
    }

    void OnWordFound(WORD found)
    {
        KillDotweenanim();
        After(.1f, puzzle.RemoveHelpOfGameplayDrag);
    }

    /// <summary>Gives the board back as it was.</summary>
    void LetGo()
    {
        if (demo is null) return;
        demo.Halt();
        demo.Light.Node.Destroy();
        demo = null;
        puzzle.Drag.Track = null;
        puzzle.Drag.Ended -= handAnimation;
        puzzle.Found.Shown -= OnWordFound;
        if (puzzle.IsAlive) Spoken.Layer = null;
    }
}
