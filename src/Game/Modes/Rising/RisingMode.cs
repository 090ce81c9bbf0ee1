using GamePlayLogic;

namespace Gridlume;

/// <summary>
/// Rows that never stand still: they rise or fall through the board, and a word counts as long as its row can be seen. They wait only
/// while a finger is on them.
/// </summary>
public abstract class RisingMode : PuzzleMode, IUpdate
{
    /// <summary>The preference that is 1 once the player has tried them, with or without the clock.</summary>
    public const string Played = "played_upwordmode";

    /// <summary>A power helps only with a word that will be there for so many rows more.</summary>
    const float Lasting = 1;

    readonly List<WORD> open = [];
    WordStrip strip = null!;
    bool isScrolling;

    public override ModeFacts Facts => new()
    {
        Icon = IconKind.Rows,
        BoardTop = 226,
        BoardHeight = 748,
        Praises = false,
        TeachesDrag = false,
        Powers = new() { RefillsTaps = false, HasIdlePulse = false },
    };

    /// <summary>In the order in which they have come.</summary>
    public override IReadOnlyList<WORD> Open => open;

    public RisingSize Size { get; private set; } = null!;

    /// <summary>How many times their speed rows and labels have.</summary>
    public float currentTimeScale { get; protected set; }

    public RisingRows Rows { get; private set; } = null!;

    /// <summary>How many words each section has; none for words without end.</summary>
    protected virtual IReadOnlyList<int> Sections => [];

    /// <summary>The helps show their words on a falling board, and those run to the right.</summary>
    protected virtual bool IsLesson => NeedsDragHelp;

    protected virtual bool Moves => isScrolling && PlayTime.Passes;

    static bool NeedsDragHelp => Constants.isHelpshow && Lesson.RisingDrag.IsDue;

    public override ITargets AddHud(HudSlots slots) => strip = WordStrip.Add(slots.Head);

    public override void Prepare()
    {
        Profile.CurrentGridSize = Profile.temp_upwordGrid = Size.Name;
        strip.LetterSize = Size.LabelSize;
        Rows.setBoardScrolling_forUpDownword();
    }

    public override void Begin() => playScrollword();

    public void playScrollword() => isScrolling = true;

    /// <summary>Only the rows stand; a clock goes on.</summary>
    public void PauseScrollword() => isScrolling = false;

    public override bool Allows(WordDirection direction) => direction is WordDirection.Left_to_Right or WordDirection.Right_to_Left;

    /// <summary>
    /// The magnifier saves the word that will leave first. The pencil marks the one that leaves the player the most time. And a tap needs one
    /// that isn't cut off by the edge of the strip.
    /// </summary>
    public override WORD? Hinted(GameDataType power) => power switch
    {
        GameDataType.CharRevealPower => open.FindLast(Stays),
        GameDataType.TapRevealPower => open.Find(word => Stays(word) && strip.LabelOf(word) is { Opacity: 1 }),
        _ => open.Find(Stays),
    };

    public override void Found(WORD word, Finder by)
    {
        open.Remove(word);
        Store.UpdateAchievementsProgress(AchievementIds.RisingWordsFound);
        base.Found(word, by);
    }

    public void Update()
    {
        if (!Moves || Board.Letters.Count == 0) return;
        var way = Size.Speed * currentTimeScale * Node.WorldUnit * Run.Clock.Delta;
        // In step with the rows, so that a word can be read for as long as it can be found.
        strip.Move(way * strip.Way / Board.Window.Height, Run.Clock.Delta);
        Rows.Move(way);
    }

    protected override void OnEnable()
    {
        Screen.Drag.Begun += PauseScrollword;
        Screen.Drag.Ended += playScrollword;
    }

    protected override void OnDisable()
    {
        Screen.Drag.Begun -= PauseScrollword;
        Screen.Drag.Ended -= playScrollword;
    }

    protected abstract RisingSize ChooseSize();

    protected override Grid? MakeGrid()
    {
        Size = ChooseSize();
        currentTimeScale = Size.Pace;
        var isFalling = IsLesson || Run.Random.Next(2) == 1;
        UserProfile.mode = isFalling ? DifficultyType.downWord : DifficultyType.ZiZedu;
        if (Add_UpWord_in_Targetword() is not { Count: > 0 } pool) return null;
        var supply = new RowSupply(pool, Size.Columns, Run.Random)
        {
            Sections = Sections,
            IsForwardsOnly = NeedsDragHelp,
            GenerousRows = UserProfile.CurrentLevel == 1 ? Size.Rows : 0,
            FirstRows = Size.Rows / 2 + 1,
        };
        Rows = Node.Add(new RisingRows { Board = Board, Lines = Screen.Lines, Supply = supply, IsFalling = isFalling });
        Rows.WordEntered += OnWordEntered;
        Rows.WordLeft += OnWordLeft;
        return Rows.addTargetword_upword(Size);
    }

    protected virtual void OnWordLeft(WORD word)
    {
        open.Remove(word);
        strip.Drop(word);
    }

    bool Stays(WORD word) => Rows.Shows(word, Lasting);

    void OnWordEntered(WORD word)
    {
        open.Add(word);
        strip.GenerateWord(word);
    }

    List<string> Add_UpWord_in_Targetword()
    {
        var theme = CSVManager.Instance.ClassicCategoryCSVDetails;
        return [.. Size.Words.SelectMany((count, i) => theme.GetWordsFromList(3 + i, count, IsPrimaryLevel: false)).Select(WordList.Letters).Distinct()];
    }
}
