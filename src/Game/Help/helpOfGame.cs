using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Opens the helps that are still due. From the moment one is asked for until it has closed, the game holds still.</summary>
public sealed class helpOfGame : Singleton<helpOfGame>
{
    sealed class State
    {
        public readonly Holds Holds = new();
    }

    public static helpOfGame instance => Instance;

    /// <summary>A help is open, or about to open.</summary>
    public static bool IsHelping => Holds.IsHeld;

    static Holds Holds => Run.Current.State<State>().Holds;

    static bool IsTimedClassic => UserProfile.CurrentGameMode == GameMode.Classic_WithTimer;

    /// <summary>Counts as an open help until the hold ends.</summary>
    public static Hold Hold(ILiving owner) => Holds.Take(owner);

    /// <summary>Nothing can be pressed and no clock moves for a while, as under a help; then something follows.</summary>
    /// <param name="seconds">Without any it follows in the call that starts this.</param>
    public static IEnumerator<Wait> HoldStill(ILiving owner, float? seconds, Action then)
    {
        // A help that follows takes a hold of its own before this one ends.
        using var hold = Hold(owner);
        if (seconds is { } wait)
        {
            using (InputController.Hold(owner))
                yield return Wait.Seconds(wait);
        }
        then();
    }

    /// <summary>Opens a help, unless it has been seen.</summary>
    public void Ask(Lesson lesson)
    {
        lesson.MarkOffered();
        if (lesson.IsDue) Start(Open(lesson));
    }

    public void enableGamePlayDragHelp()
    {
        Lesson.Drag.MarkOffered();
        if (LevelHelps.IsClassicOrCasual) Ask(Lesson.Drag);
    }

    public void enableSetWTTimerHelp()
    {
        if (IsTimedClassic) Ask(Lesson.TimeLimit);
    }

    public void enableSetFontHelpIncressHelp()
    {
        if (!IsTimedClassic) return;
        Lesson.FirstFontPanel.MarkOffered();
        if (UserProfile.CurrentLevel == 1 && UserProfile.mode == DifficultyType.WithTimer) Ask(Lesson.FirstFontPanel);
    }

    public void enableDPGameplayHelp()
    {
        Ask(Lesson.WordClock);
        Lesson.WordClock.MarkSeen();
    }

    // These three open nothing: the magnifier and the pencil speak for themselves, and no level shows the gift's clock.
    public void enablePowerHelp() => Lesson.Reveal.MarkSeen();
    public void enableSingleLetterPowerHelp() => Lesson.Letter.MarkSeen();
    public void enableSetWOTGiftHelp() => Lesson.Gift.MarkOffered();

    public void enableCWTEpisodeLevelHelp() => Ask(Lesson.FirstTimedLevel);
    public void enableCasualEpisodeLevelHelp() => Ask(Lesson.FirstMapLevel);
    public void EnableRushModeEpisodeLevelHelp() => Ask(Lesson.FirstMapLevel);
    public void enableSetWOTModeHelp() => Ask(Lesson.Difficulties);
    public void enableLineAndFontHelp() => Ask(Lesson.LineAndFont);
    public void enableSelectLinePatternHelp() => Ask(Lesson.Pattern);
    public void enableFontSizeHelp() => Ask(Lesson.FontSize);
    public void enableFontSizeincressHelp() => Ask(Lesson.FontPanel);
    public void enableSpecialLevelHelp() => Ask(Lesson.SpecialLevel);
    public void enableSkipMissRewardHelp() => Ask(Lesson.Skip);
    public void enableMsgSkipRewardHelp() => Ask(Lesson.SkipQuestion);
    public void enablerandomCategoryHelp() => Ask(Lesson.RandomCategory);
    public void enableSetFreeHighLightPowerHelp() => Ask(Lesson.TapWord);
    public void enableSetTapPowerHelp() => Ask(Lesson.TapButton);
    public void enableEyeHelp() => Ask(Lesson.Eye);
    public void enableExtraModeUpperLowerHelp() => Ask(Lesson.UpperLower);
    public void enableExtraModeFillTheBlanksHelp() => Ask(Lesson.FillTheBlanks);
    public void enableExtraModeFindTheWordHelp() => Ask(Lesson.FindTheWord);
    public void enableDPFirstWordCompleteHelp() => Ask(Lesson.FirstDailyWord);

    // Routines that open a help whether it has been seen or not.
    public IEnumerator<Wait> SetHelpOfPowerScreen() => Open(Lesson.Reveal);
    public IEnumerator<Wait> SetHelpOfSingleLetterScreen() => Open(Lesson.Letter);
    public IEnumerator<Wait> SetHelpOfWOTGiftScreen() => Open(Lesson.Gift);
    public IEnumerator<Wait> RushModeGameplayHelpScreen() => Open(Lesson.RushClock);

    public void OnHelp_PauseClose_Extramode() => GamePlayData.instance?.OnHelp_PauseClose();

    IEnumerator<Wait> Open(Lesson lesson) => HoldStill(this, lesson.Delay, () => Show(lesson));

    void Show(Lesson lesson)
    {
        if (lesson.Over == "GamePlay")
        {
            // A power may have won the level meanwhile. The help would lie between it and its result; it comes with the next one.
            if (UserProfile.Instance.isLevelComplete) return;
            OnHelp_PauseClose_Extramode();
        }
        if (StackManager.Instance.PeekScreenName().StartsWith(lesson.Over)) StackManager.Instance.SpawnUIScreen(lesson.Screen);
    }
}
