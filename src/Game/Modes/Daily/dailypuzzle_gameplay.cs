using GamePlayLogic;

namespace Gridlume;

/// <summary>
/// The day's puzzle in one of its three difficulties, played word by word. Each word pays a coin and is kept at once: who comes back
/// finds those that are left, on a new board. After two rescues it ends with whatever was found.
/// </summary>
public sealed class dailypuzzle_gameplay : WordByWordMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new dailypuzzle_gameplay(),
        Face = new("btnDailyPuzzle", IconKind.Calendar, 0xFFFF6A7A, "txtDailyPuzzle"),
        Level = LevelReader.DailyPuzzle,
        SpecialLevel = null,
        BoardSizes = () => [],
        Gift = null,
        Pay = () => default,
        Explored = () => null,
        LeaveCategoryBehind = null,
        Report = null,
        Chooser = "DailyPuzzleEpisode",
        Road = null,
    };

    internal const string ScoreKey = "DailyPuzzleEventScore";

    const int Rescues = 2;

    /// <summary>How often a board is tried for the words that are left, before the puzzle begins anew.</summary>
    const int Tries = 10;

    setCoinAnimTarget coinFlight = null!;
    int total, foundBefore, shownBefore, timesMissed;

    /// <summary>While a daily puzzle is on the screen.</summary>
    public static dailypuzzle_gameplay? instance => GamePlayData.instance?.Mode as dailypuzzle_gameplay;

    /// <summary>Words found since this puzzle was begun or lost, whether it was left in between or not.</summary>
    public int CurrentTotalOfFindWord => Profile.CompleteLevelSpelCnt - shownBefore;

    public override ModeFacts Facts => base.Facts with
    {
        Icon = IconKind.Calendar,
        Title = LocaleManager.Instance.GetFormattedTextFromID("txtDailyOf", new TextFormation("###", Profile.GetCurrentModeLocalize(UserProfile.mode))),
        HasClockInBanner = true,
        CanReplay = false,
        TeachesDrag = false,
        Powers = new() { HasTapButton = false, HasCombo = false, HasIdlePulse = false },
    };

    public override int Goal => total;

    public override int FoundBefore => foundBefore;

    public override int WordSeconds => Profile.GetDPTimerValueFromRemoteConfig(UserProfile.mode);

    public override bool AllowsPowers => Left >= 1;

    public override bool HasNext => false;

    protected override int OfferedSeconds => Profile.GetDPTimerRewardValueFromRemoteConfig(UserProfile.mode);

    protected override int LastSeconds => RemoteConfig.instance.dailypuzzle_ingame_enable_watchvideo_button;

    protected override float Rest => 1.5f;

    protected override Clip WordSound => Clips.dailychallengewordSound;

    /// <summary>How many of a puzzle's words were in its last result. Who has lost it may go on with those that are left.</summary>
    static string ShownKey => $"DailyPuzzleShown{UserProfile.mode}";

    static SavedGame Saved => Store.SavedGame;

    static int Price => RemoteConfig.instance.dp_ingamecoin_value;

    public override ITargets AddHud(HudSlots slots)
    {
        coinFlight = setCoinAnimTarget.Add(slots.Head, Screen.Clock.Purse.Find("Icon")!);
        Presented += _ => Analytics.LogDailyPuzzleModePlayedEvent($"{UserProfile.mode}");
        return base.AddHud(slots);
    }

    public override void Prepare()
    {
        base.Prepare();
        // Points are gathered over the day, and handed over at the end of each puzzle.
        Profile.TournamentScore = Stored.GetInt(ScoreKey);
    }

    public override void AddPoint()
    {
        base.AddPoint();
        Stored.SetInt(ScoreKey, Profile.TournamentScore);
    }

    public override bool Claim(WORD word, Finder by) => check_ans_dailypuzzle(word);

    /// <summary>Who declines the rescue ends the puzzle, too.</summary>
    public override void Lose() => CallLevelCompleteScreen();

    public override LevelResult Settle()
    {
        var isSolved = Profile.CompleteLevelSpelCnt >= total;
        if (isSolved) OpenNextDifficulty();
        Stored.SetInt(ShownKey, Profile.CompleteLevelSpelCnt);
        TournamentController.Instance.HandOverDailyScore();
        WonLevel.Settle(addsToGift: false);
        return new("LevelComplete", Profile.GetCurruntCategoryId(true), UserProfile.CurrentLevel) { Celebrates = isSolved };
    }

    public void CallLevelCompleteScreen() => Screen.LevelResult();

    /// <summary>The missed words have another turn.</summary>
    public void set_ans_dailypuzzle() => Rescue();

    public void OnDpStopTime() => Screen.TimerStartStop(isStart: false);

    public void OnDpStartTime() => Screen.TimerStartStop(isStart: true);

    /// <summary>Takes the offer of more time away for this word.</summary>
    public void continueWithPriviousTime() => Offer.Hide();

    public void OnDailyPuzzleWatchVideoButton()
    {
        if (Left > 1) WatchForTime(AdPlacement.DailyPuzzle, "ingame_timer_dailypuzzle");
    }

    public void DPInGameCoinButtonPressed() => PayForTime(Price);

    protected override void OnEnable() => Profile.isLevelCompleteOfDailyPuzzle = false;

    protected override void OnVideoButtonPressed() => OnDailyPuzzleWatchVideoButton();

    protected override void OnCoinButtonPressed() => DPInGameCoinButtonPressed();

    protected override bool MakeOffer()
    {
        if (!Profile.isInternetAvailable()) return false;
        Offer.Show(OfferedSeconds, VideoOffer.IsReady ? null : Price);
        return true;
    }

    protected override void OnWordsMissed()
    {
        if (++timesMissed <= Rescues) base.OnWordsMissed();
        else CallLevelCompleteScreen();
    }

    protected override Grid? MakeGrid()
    {
        if ((WithWordsLeft() ?? Anew()) is not { } grid) return null;
        Saved.DailyMode = UserProfile.mode;
        foundBefore = Saved.TotalCountOfFindDailyPuzzleSpell(UserProfile.mode);
        total = foundBefore + grid.filledWords.Count;
        shownBefore = Stored.GetInt(ShownKey);
        return grid;
    }

    /// <summary>Who finds his very first word here needs to be shown neither the drag nor the way to a level.</summary>
    static void SkipFirstLessons()
    {
        if (!Lesson.Drag.IsDue) return;
        Lesson.Drag.MarkSeen();
        Lesson.FirstTimedLevel.MarkSeen();
    }

    static void OpenNextDifficulty()
    {
        Analytics.LogDailyPuzzleModePlayedEvent($"{UserProfile.mode}");
        Stored.SetString(DailyPuzzleDay.ProgressKey, UserProfile.mode == DifficultyType.Hard ? "Complete" : $"{UserProfile.mode + 1}");
        if (UserProfile.mode != DifficultyType.Hard) return;
        Store.UpdateAchievementsProgress(AchievementIds.HardDailyPuzzlesSolved);
        GPGSHelper.Instance.UpdateAchievementsProgress(FeatIds.DailyPuzzlesSolved, 1);
        GPGSHelper.Instance.UpdateAchievementsProgress(FeatIds.ManyDaysSolved, 1);
    }

    /// <summary>A word that was left off the board would make the day unwinnable.</summary>
    static Grid? WithWordsLeft()
    {
        List<string> left = [.. Saved.GetDilypuzzleAns(UserProfile.mode).Select(word => word.Name)];
        for (var i = 0; i < Tries && left.Count > 0; i++)
        {
            var grid = LevelSetup.LayOut(() =>
            {
                var level = LevelReader.GetLevelData(1);
                level.Answers = left;
                return level;
            });
            if (grid?.filledWords.Count == left.Count) return grid;
        }
        return null;
    }

    /// <summary>A word that is found in its turn is kept, and pays its coin.</summary>
    bool check_ans_dailypuzzle(WORD word)
    {
        if (!TakeInTurn(word)) return false;
        Saved.FindWord(word.Text);
        SkipFirstLessons();
        Profile.UpdateTotalCoin(1, CoinType.freeCoins);
        coinFlight.Send(new Icon(IconKind.Coin, 56), Board[word.Last].Node, 1, _ => Screen.PlayClip(Clips.Coin_Purchased_Sound));
        return true;
    }

    Grid? Anew()
    {
        if (base.MakeGrid() is not { } grid) return null;
        Saved.RemoveDaily(UserProfile.mode);
        Stored.Delete(ShownKey);
        Saved.DailyPuzzleProgressAddInXml(UserProfile.mode, 1, [.. grid.filledWords.Select(word => new StoredWord(word.Text, word.First, word.Last))]);
        return grid;
    }
}
