using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Each help comes when it is due, can be left, leaves the game running, and doesn't come again.</summary>
public sealed class LevelHelpTests : IDisposable
{
    readonly Session session = new();

    public LevelHelpTests() => session.Wait(1);

    static string Front => StackManager.Instance.PeekScreenName();

    static GamePlay Puzzle => GamePlayData.instance!;

    static UserProfile Profile => UserProfile.Instance;

    public void Dispose() => session.Dispose();

    /// <param name="steps">Each a help's screen and the button that is pressed on it.</param>
    [Theory]
    [InlineData(GameMode.Classic_WithTimer, 3, "", "HelpClassicWithTimerLimit btnOk")]
    [InlineData(GameMode.Casual, 2, "", "HelpRandomCategorytext btnOk")]
    [InlineData(GameMode.RushMode, 1, "", "HelpOfDp btnOk", "HelpRandomCategorytext btnOk")]
    [InlineData(GameMode.UpWord_Timer, 2, "", "HelpupwordTimer btnOk", "HelpRandomCategorytext btnOk")]
    [InlineData(GameMode.ExtraMode, 1, "UpperLower", "HelpExtraModeUpperLower btnOk")]
    [InlineData(GameMode.ExtraMode, 1, "FillInTheBlanks", "HelpExtraModeFillTheBlanks btnOk")]
    [InlineData(GameMode.Classic_WithoutTimer, 4, "", "HelpPowerCombo btnSkip")]
    public void A_mode_explains_itself_once(GameMode mode, int level, string twist, params string[] steps)
    {
        session.Forget();
        // It would come at the second level, since a twist's card is open at its moment.
        if (twist != "") Lesson.RandomCategory.MarkSeen();
        UserProfile.CurrentSpecialMode = twist;
        session.StartLevel(mode, "Animals", level);
        foreach (var step in steps) Answer(step.Split(' ')[0], step.Split(' ')[1]);
        ExpectPlay();
        ExpectNoHelpOnReplay();
    }

    [Theory]
    [InlineData(GameMode.Casual, "HelpRandomCategorytext")]
    [InlineData(GameMode.Classic_WithTimer, "HelpClassicWithTimerLimit")]
    public void Who_plays_on_has_read_the_tip_from_its_first_moment(GameMode mode, string tip)
    {
        session.Forget(Lesson.RandomCategory, Lesson.TimeLimit);
        session.StartLevel(mode);
        session.WaitFor(tip, () => Front == tip);
        session.FindWords(1);
        Assert.Equal(("GamePlay", false), (Front, UserProfile.isHelpEnable));
        ExpectNoHelpOnReplay();
    }

    /// <summary>Below a tip no new word comes.</summary>
    [Theory]
    [InlineData(GameMode.RushMode)]
    [InlineData(GameMode.UpWord_Timer)]
    public void Who_has_found_all_that_was_there_gets_the_tip_with_the_next_word(GameMode mode)
    {
        session.Forget(Lesson.RandomCategory);
        session.StartLevel(mode);
        while (Lesson.RandomCategory.IsDue) session.FindWords(1);
        session.FindWords(2);
    }

    [Fact]
    public void The_eye_is_shown_when_the_words_have_gone_and_costs_nothing()
    {
        session.Forget(Lesson.FindTheWord, Lesson.Eye);
        UserProfile.CurrentSpecialMode = "FindTheWord";
        var eyes = Profile.GetPowerCount(GameDataType.EyePower);
        session.StartLevel(GameMode.ExtraMode, level: 1);
        Answer(Lesson.FindTheWord.Screen, "btnOk");
        Answer(Lesson.Eye.Screen, "HandButton");
        session.Wait(1);
        Assert.Single(Puzzle.Mode.Node.GetAllBelow<LetterBoxes>(), boxes => boxes.IsLit);
        Assert.Equal(eyes, Profile.GetPowerCount(GameDataType.EyePower));
        ExpectNoHelpOnReplay();
    }

    [Fact]
    public void The_eye_is_not_shown_while_a_press_has_yet_to_act()
    {
        session.Forget(Lesson.Eye);
        session.OpenExtraLevel(SubExtraMode.FindTheWord, level: 1);
        InputController.Instance.DisableInputForDelay(FindTheWordTwist.Glimpse + 2);
        session.Wait(FindTheWordTwist.Glimpse + 1);
        Assert.Equal("GamePlay", Front);
        session.WaitForHelp(Lesson.Eye.Screen);
    }

    [Fact]
    public void The_daily_puzzle_holds_each_of_its_first_two_words_for_a_help()
    {
        session.Forget();
        session.StartLevel(GameMode.DailyPuzzle, "Animals", 1, DifficultyType.Easy);
        session.WaitForHelp(Lesson.WordClock.Screen);
        session.Wait(60);
        session.Tap("btnOk");
        session.FindWords(1);
        session.WaitForHelp(Lesson.FirstDailyWord.Screen);
        session.Wait(5);
        Assert.Empty(Puzzle.Mode.Open);
        session.Tap("btnOk");
        session.WinLevel();
        Assert.Equal("LevelComplete", Front);
    }

    /// <summary>Also for who won the very level of that number in another mode.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(22, "HelpForLineAndFont")]
    [InlineData(40, "HelpForLineAndFont", "HelpForFontSize")]
    public void The_style_helps_come_one_a_level_from_their_counts_on_and_can_be_skipped(int won, params string[] helps)
    {
        session.Forget(Lesson.LineAndFont, Lesson.FontSize);
        session.HasWon(won);
        Lesson.Reveal.MarkSeen();
        session.StartLevel(GameMode.Classic_WithoutTimer);
        foreach (var help in helps)
        {
            Answer(help, "btnSkip");
            ExpectPlay();
            Puzzle.OnRestartButtonPressed();
        }
        ExpectNoHelpOnReplay();
    }

    [Theory]
    [InlineData("HandButton", LinePattern.Stripes)]
    [InlineData("btnSkip", LinePattern.Plain)]
    public void The_line_help_leads_into_the_shop_and_out_again(string button, LinePattern chosen)
    {
        session.Run.Preferences.SetInt("LastOpenedCustomiseTab", 3);
        Ask(Lesson.LineAndFont, Lesson.Pattern);
        Answer(Lesson.LineAndFont.Screen, "HandButton");
        Answer(Lesson.Pattern.Screen, button);
        session.Wait(2);
        Assert.Equal(("P_Customise", chosen, false), (Front, Profile.linePattern, Lesson.LineAndFont.IsDue));
        session.Back();
        ExpectPlay();
    }

    [Theory]
    [InlineData("btnPlus", 105)]
    [InlineData("btnOk", 100)]
    public void The_size_help_opens_its_panel_whose_buttons_work_below_the_tip(string button, int size)
    {
        Ask(Lesson.FontSize, Lesson.FontPanel);
        Answer(Lesson.FontSize.Screen, "HandButton");
        Answer(Lesson.FontPanel.Screen, button);
        session.Wait(1);
        Assert.Equal((size, false, false), (Puzzle.fontSizePercentLocal, Lesson.FontSize.IsDue, Lesson.FontPanel.IsDue));
        session.Tap("btnClose");
        ExpectPlay();
    }

    [Theory]
    [InlineData("HelpRevealFullWordPower", 1)]
    [InlineData("HelpSingeLetterPower", 0)]
    [InlineData("HelpFreeHighlightPower", 0)]
    [InlineData("HelpPowerCombo", 3)]
    public void The_hand_uses_a_power_for_nothing(string help, int found)
    {
        GameDataType[] powers = [GameDataType.WordRevealPower, GameDataType.CharRevealPower, GameDataType.TapRevealPower];
        int[] before = [.. powers.Select(Profile.GetPowerCount)];
        session.OpenLevel(GameMode.Classic_WithTimer, level: 12);
        StackManager.Instance.SpawnUIScreen(help);
        Answer(help, "HandButton");
        session.Wait(4);
        ExpectPlay();
        Assert.Equal(found, Profile.CompleteLevelSpelCnt);
        Assert.Equal(before, powers.Select(Profile.GetPowerCount));
    }

    /// <param name="found">Words that are dragged below the tip on skipping. Without any, "Skip" itself is pressed there.</param>
    [Theory]
    [InlineData("btnSkip", false, 0)]
    [InlineData("btnClose", true, 1)]
    public void The_first_special_level_is_announced_explained_and_skipped_only_after_a_question(string button, bool staysSpecial, int found)
    {
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Music", 5);
        session.Forget(Lesson.SpecialLevel, Lesson.Skip, Lesson.SkipQuestion);
        Profile.isSpecialLevel = true;
        Puzzle.LevelLoad(5);
        session.WaitForHelp(Lesson.SpecialLevel.Screen);
        session.Wait(3);
        Assert.All(Puzzle.Board.Letters, letter => Assert.Equal(0, letter.Opacity));
        session.Tap("btnOk");

        // Who leaves the window while the letters arrive gets the notice after the pause, not over it.
        session.Wait(.3);
        session.Run.Pause(true);
        session.Run.Pause(false);
        session.Wait(2);
        session.Choose("btnKeepPlaying", "SpecialLevelNotification");
        session.Tap("btnPlay");
        session.WaitFor("tip", () => Front == Lesson.Skip.Screen);
        session.FindWords(found);
        session.Tap("SkipBtn");
        Answer(Lesson.SkipQuestion.Screen, button);
        ExpectPlay();
        Assert.Equal((staysSpecial, false), (Profile.IsCurrentSpecialLevel, Lesson.SkipQuestion.IsDue));
    }

    [Fact]
    public void A_help_with_nothing_to_point_at_or_over_another_screen_leaves_the_game_free()
    {
        session.Forget(Lesson.Eye);
        helpOfGame.instance.enableEyeHelp();
        session.Wait(1);
        Assert.Equal(("MainScreen", false, true), (Front, UserProfile.isHelpEnable, InputController.CanInput));
        session.OpenLevel(GameMode.Casual);
        helpOfGame.instance.enableEyeHelp();
        session.Wait(1);
        ExpectPlay();
    }

    [Fact]
    public void In_rising_rows_the_hand_asks_for_a_tap_on_a_word_that_can_be_read()
    {
        Profile.upword_wot_grid_id = 3;
        session.OpenLevel(GameMode.UpWord_NoTimer);
        session.WaitFor("word that leaves the strip", atMost: 60, condition: () =>
            Puzzle.Mode.Hinted(GameDataType.WordRevealPower) is { } word && Puzzle.Mode.Targets.LabelOf(word) is { Opacity: < .5f });
        session.Forget(Lesson.TapWord);
        helpOfGame.instance.enableSetFreeHighLightPowerHelp();
        session.WaitForHelp(Lesson.TapWord.Screen);
        Assert.InRange(StackManager.Instance.PeekScreen()!.GetBelow<Spotlight>()!.Spots[0].Box.Left, 0, Stage.Width / 2);
        session.Tap("HandButton");
        ExpectPlay();
    }

    /// <summary>Between two words of a rush level, and for who has done it before.</summary>
    [Theory]
    [InlineData(GameMode.RushMode, true)]
    [InlineData(GameMode.Classic_WithoutTimer, false)]
    public void No_hand_asks_for_a_press_that_leads_to_nothing(GameMode mode, bool isNewcomer)
    {
        session.OpenLevel(mode);
        if (isNewcomer) session.Forget(Lesson.TapWord);
        session.FindWords(1);
        session.Tap("btnTap");
        session.WaitForHelp(Lesson.TapButton.Screen);
        Assert.Null(session.TryGet("HandButton"));
        session.Tap("btnOk");
        ExpectPlay();
        session.FindWords(1);
    }

    [Fact]
    public void No_help_comes_between_a_won_level_and_its_result()
    {
        session.OpenExtraLevel(SubExtraMode.FindTheWord);
        session.FindWords();
        session.Forget(Lesson.Eye);
        helpOfGame.instance.enableEyeHelp();
        session.WaitForScreen("LevelComplete");
        Assert.DoesNotContain(StackManager.Instance.GameWindowStack, screen => screen.Name == Lesson.Eye.Screen);
        Assert.True(Lesson.Eye.IsDue);
    }

    [Theory]
    [InlineData("HelpExtraModeRush")]
    [InlineData("DailyChallangeInfo")]
    public void A_page_that_the_player_opened_goes_by_the_back_key(string page)
    {
        StackManager.Instance.SpawnUIScreen(page);
        session.WaitForHelp(page);
        session.Back();
        Assert.Equal("MainScreen", Front);
    }

    void Ask(Lesson first, Lesson following)
    {
        session.OpenLevel(GameMode.Classic_WithTimer);
        session.Forget(first, following);
        helpOfGame.instance.Ask(first);
    }

    void Answer(string help, string button)
    {
        session.WaitForHelp(help);
        Assert.True(UserProfile.isHelpEnable);
        session.Tap(button);
    }

    void ExpectPlay() => session.WaitFor("play", () => PlayTime.Passes && InputController.CanInput, atMost: 3);

    void ExpectNoHelpOnReplay()
    {
        Puzzle.OnRestartButtonPressed();
        session.Wait(12);
        Assert.Equal(("GamePlay", false), (Front, UserProfile.isHelpEnable));
    }
}
