using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Which helps a level brings, and when. None cuts into a drag, a power or another screen; they end with the level.</summary>
public sealed class LevelHelps(PuzzleMode mode) : Component
{
    /// <summary>From so many won levels on, the buttons for the board's look are explained.</summary>
    const int LineAndFontAt = 21, FontSizeAt = 23;

    /// <summary>Seconds from the level's load until the changing theme is explained.</summary>
    const float ThemeTip = 3.5f, RisingThemeTip = 10;

    /// <summary>The player sees the board for so long before the level's help comes.</summary>
    const float Glance = .7f;

    /// <summary>Of play, between one help and the combo's.</summary>
    const float Breath = 1;

    readonly double loadedAt = Run.Current.Clock.Time;

    /// <summary>Seconds since the level was loaded.</summary>
    public float Age => (float)(Run.Clock.Time - loadedAt);

    static helpOfGame Helps => helpOfGame.instance;

    static GameMode Kind => UserProfile.CurrentGameMode;

    static bool IsSpecial => UserProfile.Instance.IsCurrentSpecialLevel;

    internal static bool IsClassicOrCasual => Kind.IsClassic || Kind == GameMode.Casual;

    static bool IsRising => Kind.IsRising;

    GamePlay Screen => mode.Screen;

    bool IsPlayerFree => PlayTime.Passes && !Screen.Drag.isDown && !Screen.isPowerInUse;

    /// <summary>
    /// A tip may come that ends when the player goes on. There has to be a word in sight, since no other comes below the tip. And a press
    /// that has yet to act would be forgotten.
    /// </summary>
    bool CanGoOn => IsPlayerFree && InputController.CanInput && mode.Hinted(GameDataType.CharRevealPower) is not null;

    /// <summary>Who loads a later level, as on another machine, needs no help with the first one.</summary>
    public static void RemoveHelpFbSync()
    {
        if (UserProfile.CurrentLevel == 1) return;
        if (IsRising) Lesson.RisingDrag.MarkSeen();
        if (IsClassicOrCasual) Lesson.Drag.MarkSeen();
        if (Kind == GameMode.ExtraMode && UserProfile.CurrentSpecialMode == nameof(SubExtraMode.FindTheWord)) Lesson.Eye.MarkSeen();
    }

    /// <summary>The letters stand. A help that is due now opens before any clock has moved.</summary>
    public void checkHelp()
    {
        if (IsRising)
        {
            Start(CallHelpWithDelay);
        }
        else if (mode is WordByWordMode)
        {
            Start(TeachWordByWord);
        }
        else if (mode.Twist is not null)
        {
            if (!IsSpecial && !HelpsOfTwist().Last.IsDue) HelpOfEnableInGameGift();
            Start(TeachTwist);
        }
        else if (Kind == GameMode.Classic_WithTimer)
        {
            GamePlayHelpFlow();
        }
        else
        {
            HelpOfEnableInGameGift();
        }
        if (IsSpecial) Start(SKipMsgHelpEnable);
        if (IsClassicOrCasual && UserProfile.CurrentLevel > 1) Start(CheckPowerComboHelp);
    }

    /// <summary>Points at the button that skips a special level, once that has come.</summary>
    public IEnumerator<Wait> SKipMsgHelpEnable()
    {
        if (!Lesson.Skip.IsDue) yield break;
        var button = Screen.Clock.Skip.Get<SkipAnimation>()!.SkipAnim;
        yield return Wait.Until(() => button.Active && CanGoOn);
        Helps.enableSkipMissRewardHelp();
        Lesson.Skip.MarkSeen();
    }

    protected override void OnEnable()
    {
        Screen.Setup.Entrance.Begun += checkHelp;
        var changesTheme = Kind is GameMode.Casual or GameMode.ExtraMode or GameMode.RushMode || IsRising && !Lesson.RisingDrag.IsDue;
        if (changesTheme && !IsSpecial && Lesson.RandomCategory.IsDue) After(IsRising ? RisingThemeTip : ThemeTip, randomCategoryHelpDelay);
    }

    protected override void OnDisable() => Screen.Setup.Entrance.Begun -= checkHelp;

    void HelpOfEnableInGameGift()
    {
        // A gift clock that isn't shown has no help to wait for.
        var awaitsGiftHelp = Lesson.Gift.IsDue && mode.Node.GetBelow<InGameGIftAnim>() is not null && ModeGift.HaveBegun;
        if (Lesson.Drag.IsDue) AskForDragHelp();
        else if (!awaitsGiftHelp) GamePlayHelpFlow();
    }

    /// <summary>The first one that is due of the helps that come one after the other, over many levels.</summary>
    void GamePlayHelpFlow()
    {
        if (UserProfile.CurrentLevel > 1)
        {
            Lesson.FirstTimedLevel.MarkSeen();
            Lesson.Drag.MarkSeen();
        }
        var canTapWords = Screen.Powers?.Tap is not null && mode.Twist is not FindTheWordTwist;
        (bool IsDue, Action Ask)[] chain =
        [
            (Lesson.Drag.IsDue, AskForDragHelp),
            (Lesson.TimeLimit.IsDue && Kind == GameMode.Classic_WithTimer, Helps.enableSetWTTimerHelp),
            (Lesson.Reveal.IsDue, Helps.enablePowerHelp),
            (Lesson.LineAndFont.IsDue, () => AskFrom(LineAndFontAt, Lesson.LineAndFont, Helps.enableLineAndFontHelp)),
            (Lesson.FontSize.IsDue, () => AskFrom(FontSizeAt, Lesson.FontSize, Helps.enableFontSizeHelp)),
            (Lesson.Letter.IsDue, Helps.enableSingleLetterPowerHelp),
            (Lesson.TapWord.IsDue && canTapWords, () => AfterAGlance(Helps.enableSetFreeHighLightPowerHelp)),
        ];
        Array.Find(chain, step => step.IsDue).Ask?.Invoke();
    }

    /// <summary>The other modes refuse it, so they needn't hold still for it.</summary>
    void AskForDragHelp()
    {
        if (IsClassicOrCasual) AfterAGlance(Helps.enableGamePlayDragHelp);
        else Helps.enableGamePlayDragHelp();
    }

    /// <summary>One that was begun is taken up again at any number of won levels.</summary>
    void AskFrom(int wonLevels, Lesson lesson, Action ask)
    {
        if (lesson.WasOffered || Career.LevelsWon >= wonLevels) AfterAGlance(ask);
    }

    /// <summary>What opens the twist's card, and the lesson with which all of it has been taught.</summary>
    (Action AskForCard, Lesson Last) HelpsOfTwist() => mode.Twist switch
    {
        UpperLowerTwist => (Helps.enableExtraModeUpperLowerHelp, Lesson.UpperLower),
        FillInTheBlanksTwist => (Helps.enableExtraModeFillTheBlanksHelp, Lesson.FillTheBlanks),
        _ => (Helps.enableExtraModeFindTheWordHelp, Lesson.Eye),
    };

    IEnumerator<Wait> TeachTwist()
    {
        WhenFree(HelpsOfTwist().AskForCard);
        if (mode.Twist is not FindTheWordTwist twist || !Lesson.Eye.IsDue) yield break;
        // The eye has nothing to show until the words have gone. Its help opens a moment after it is asked for: a press that has yet to
        // act would by then have started a power below it.
        yield return Wait.Until(() => twist.HidesWords && IsPlayerFree && InputController.CanInput);
        Helps.enableEyeHelp();
    }

    IEnumerator<Wait> TeachWordByWord()
    {
        yield return Wait.Until(() => mode.Open.Count > 0 && IsPlayerFree);
        if (Kind == GameMode.RushMode)
        {
            Helps.Ask(Lesson.WordClock);
            yield break;
        }
        Helps.enableDPGameplayHelp();
        if (Lesson.FirstDailyWord.WasOffered) yield break;
        yield return Wait.Until(() => UserProfile.Instance.CompleteLevelSpelCnt > mode.FoundBefore && IsPlayerFree);
        Helps.enableDPFirstWordCompleteHelp();
    }

    /// <summary>The helps of the rising rows.</summary>
    IEnumerator<Wait> CallHelpWithDelay()
    {
        if (Lesson.RisingDrag.IsDue)
        {
            yield return Wait.Until(() => HelpGamePlayDrag.ChooseWord(mode) is not null && IsPlayerFree);
            Helps.Ask(Lesson.RisingDrag);
        }
        else if (Kind == GameMode.UpWord_Timer)
        {
            WhenFree(() => Helps.Ask(Lesson.RisingClock));
        }
    }

    IEnumerator<Wait> CheckPowerComboHelp()
    {
        if (Lesson.Combo.WasOffered) yield break;
        if (!IsPlayerFree) yield return PlayTime.Seconds(Breath);
        WhenFree(() =>
        {
            if (Screen.Powers?.Combo is null || !PowerComboHandler.IsFree) return;
            Helps.Ask(Lesson.Combo);
            Lesson.Combo.MarkSeen();
        });
    }

    /// <summary>A level that has other things to explain just then leaves it to the next.</summary>
    void randomCategoryHelpDelay()
    {
        if (!Node.IsRunning || UserProfile.isHelpEnable || StackManager.Instance.PeekScreenName() != "GamePlay") return;
        Start(ExplainTheme());
    }

    IEnumerator<Wait> ExplainTheme()
    {
        yield return Wait.Until(() => CanGoOn);
        Helps.enablerandomCategoryHelp();
        Lesson.RandomCategory.MarkSeen();
    }

    void AfterAGlance(Action ask) => WhenFree(() => Start(helpOfGame.HoldStill(this, Glance, ask)));

    void WhenFree(Action ask)
    {
        Start(Waiting());

        IEnumerator<Wait> Waiting()
        {
            if (!IsPlayerFree) yield return Wait.Until(() => IsPlayerFree);
            ask();
        }
    }
}
