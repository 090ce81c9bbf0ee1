/*
 * Plays levels through touches, buttons and the clock and checks the board, the saved progress and
 * the screen on top. Open starts a session and either opens a fresh level or takes up the saved
 * one; tests about resuming run two sessions, one after the other, on the same folder. The board
 * is reached through static members of PuzzlePlay, which follow the current level, so a word kept
 * from an earlier board says nothing about the next one. Touches take effect when frames run,
 * which is why waits and frames stand between an action and its check.
 */
using Quillmoor.Controllers;
using static Gridlume.PuzzlePlay;

namespace Gridlume.Tests;

/// <summary>Levels as a player meets them: a finger, letters, words, an end.</summary>
public class PuzzleScreenTests
{
    /// <summary>
    /// Found and total, as in 2/7. The slash lets a test for 1/ tell one word from ten.
    /// </summary>
    static string Found => $"{Grid.filledWords.Count(word => word.isCompleted)}/{Grid.filledWords.Count}";

    [Fact]
    public void Words_are_taken_in_both_directions_and_the_last_one_wins_the_level()
    {
        using var session = Open(GameMode.Classic_WithoutTimer, level: 3);
        UserDataManager.instance.UntimedCategories.Categories.Find(category => category.categoryName == "Ocean")!.lastUnlockedLevelMedium = 3;
        Assert.True(session.Sees("Ocean · 3"));
        // Walks a copy, so that a change to the board's list during play cannot break the loop.
        foreach (var (i, word) in Grid.filledWords.ToArray().Index())
        {
            // Words with an even index are dragged forwards, the others from their last letter to
            // the first.
            var (from, to) = i % 2 == 0 ? (word.First, word.Last) : (word.Last, word.First);
            session.Drag([Middle(from), Middle(to)]);
            Assert.True(word.isCompleted);
            Assert.True(session.Sees($"{i + 1}/{Grid.filledWords.Count}"));
        }

        // Whoever closes the game during the celebration has won.
        var store = UserDataManager.instance;
        // Checked without a wait after the last drag, so the win has to be stored at once.
        Assert.True(store.ClassicLevels.Find(3) is { IsWon: true });
        // Each word is worth one point, and the score is back at 0 when the next level begins.
        Assert.Equal(Grid.filledWords.Count, UserProfile.Instance.TournamentScore);
        session.WaitFor("end", () => StackManager.Instance.PeekScreenName() != "GamePlay");
        GamePlayData.instance!.OnLevelCompleteButtonPressed();
        session.WaitFor("next level", () => UserProfile.CurrentLevel == 4 && UserProfile.Instance.TournamentScore == 0 && Found.StartsWith("0/"));
        Assert.Equal(4, store.GetLastUnlockLevelOfClassic(DifficultyType.Medium));
        // Either there is no saved game or it holds no found word; both mean that the won level is
        // not taken up again.
        Assert.Null(store.SavedGame.Classic?.Found.FirstOrDefault());
    }

    [Fact]
    public void A_finger_that_jumps_wanders_or_errs_selects_what_the_player_meant()
    {
        using var session = Open(GameMode.Casual);
        var (first, second) = (Grid.filledWords[0], Grid.filledWords[1]);

        // Press, jump and release between two frames.
        session.Touch(TouchKind.Down, Middle(first.First));
        session.Touch(TouchKind.Move, Middle(first.Last));
        session.Touch(TouchKind.Up, Middle(first.Last));
        session.Frame();
        Assert.True(first.isCompleted);

        // At once the next one: a letter too few, off the board, and back.
        var almost = second.Cells.ElementAt(second.Text.Length - 2);
        session.Drag([Middle(second.First), Middle(almost)]);
        Assert.False(second.isCompleted);
        // Only where the finger is lifted counts, not the way there.
        session.Drag([Middle(second.First), new(2000, 900), new(-2000, -900), Middle(second.Last)]);
        Assert.True(second.isCompleted);
        Assert.Equal("2", Found.Split('/')[0]);
    }

    [Fact]
    public void Buttons_wait_while_a_finger_is_on_the_board()
    {
        using var session = Open(GameMode.Casual);
        session.Touch(TouchKind.Down, Middle(Grid.filledWords[0].First));
        session.Frame();
        Assert.False(InputController.CanInput);
        // Back has to be ignored while the finger is down.
        session.Back();
        Assert.Equal("GamePlay", StackManager.Instance.PeekScreenName());

        session.Touch(TouchKind.Up, Middle(Grid.filledWords[0].First));
        session.Frame();
        Assert.True(InputController.CanInput);
    }

    [Fact]
    public void A_level_that_was_left_is_as_it_was()
    {
        using var folder = new TemporaryFolder();
        string letters, found;
        // The block ends the first session before the second opens the same folder.
        using (var session = Open(GameMode.Classic_WithoutTimer, folder.Path))
        {
            session.DragWord(1);
            (letters, found) = (Letters(), Grid.filledWords[1].Text);
        }

        using (var session = Open(GameMode.Classic_WithoutTimer, folder.Path, resumes: true))
        {
            Assert.Equal(letters, Letters());
            Assert.Equal([found], Grid.filledWords.Where(word => word.isCompleted).Select(word => word.Text));
            Assert.True(session.Sees($"1/{Grid.filledWords.Count}"));
            // A found word has moved to the end of one of the three rows of the target list.
            Assert.Contains(found, Enumerable.Range(0, 3).Select(row => ((TargetList)Mode.Targets).Row(row).LastOrDefault()?.Word));
            session.DragWord(0);
            Assert.Equal("2", Found.Split('/')[0]);
        }
    }

    [Fact]
    public void A_level_whose_save_is_damaged_begins_anew()
    {
        using var folder = new TemporaryFolder();
        using (var session = Open(GameMode.Classic_WithoutTimer, folder.Path))
        {
            session.DragWord(0);
            var saved = UserDataManager.instance.SavedGame;
            // The stored grid is replaced by text that is no board and the XML copy is deleted, so
            // neither can restore the level.
            saved.ClassicProgressAddInXml(saved.Classic! with { Grid = ["X"] });
            session.Run.Files.Delete("LastGameProgress.xml");
        }
        using (var session = Open(GameMode.Classic_WithoutTimer, folder.Path, resumes: true))
            Assert.StartsWith("0/", Found);
    }

    [Fact]
    public void A_timed_level_counts_down_while_it_is_played_and_offers_a_rescue_at_the_end()
    {
        using var session = Open(GameMode.Classic_WithTimer);
        // Bare nodes take the places of the pause and rescue screens, so the test steers the
        // screen stack itself.
        session.Run.Resources.Add("UIScreen/GamePauseScreen", () => new Node());
        session.Run.Resources.Add("UIScreen/RescueForCWT", () => new Node());
        var timer = TimerController.Instance;
        var full = timer.RemainingTime;
        session.Wait(5);
        Assert.InRange(timer.RemainingTime, full - 5.2, full - 4.8);

        session.Tap("PauseButton");
        session.Wait(20);
        // Twenty seconds on the pause screen cost at most a fraction of one on the clock.
        Assert.InRange(timer.RemainingTime, full - 5.6, full - 4.8);
        session.Back();

        session.WaitFor("rescue", () => StackManager.Instance.PeekScreenName() == "RescueForCWT", atMost: full + 2);
        StackManager.Instance.DeSpawnUIScreen();
        session.Wait(1);
        // The rescue was closed without being taken, so the board accepts no words although it is
        // visible again.
        session.DragWord(0);
        Assert.StartsWith("0/", Found);

        GamePlayUI.Instance!.AddTimeToContinueGame(isFromPowerCombo: false);
        session.Wait(3);
        // The added time is running again: after 3 seconds between 27 and 30 are left.
        Assert.InRange(timer.RemainingTime, 27, 30);
        session.DragWord(0);
        Assert.StartsWith("1/", Found);
    }

    [Fact]
    public void A_special_level_is_announced_and_can_be_skipped()
    {
        using var session = Open(GameMode.Classic_WithoutTimer, level: 5);
        UserProfile.Instance.isSpecialLevel = true;
        // The special flag is read while loading, so the level is loaded again after setting it.
        GamePlayData.instance!.LevelLoad(5);
        // A screen can be on top before it takes input, so both are awaited before the tap.
        session.WaitFor("notice", () => StackManager.Instance.PeekScreenName() == "SpecialLevelNotification" && InputController.CanInput);
        session.Tap("btnPlay");
        session.WaitForBoard();
        session.WaitFor("way out", () => session.Sees("Skip"));

        session.Tap("SkipBtn");
        session.WaitForBoard();
        // Leaves time for a second notice to appear, which would then be the screen on top.
        session.Wait(3);
        Assert.Equal("GamePlay", StackManager.Instance.PeekScreenName());
        Assert.False(UserProfile.Instance.IsCurrentSpecialLevel);
        Assert.False(session.Sees("Skip"));
    }

    [Fact]
    public void Boards_and_marks_look_as_the_player_has_chosen()
    {
        using var session = new Session();
        session.Wait(1);
        // Colour 9 is switched on and not owned.
        foreach (var (kind, chosen) in new[] { ("Color", 3), ("Pattern", 1), ("Font", 1) })
        {
            // Exactly one of the ids 0 to 8 is on for each kind, so defaults cannot decide the
            // result.
            for (var id = 0; id < 9; id++)
                session.Run.Preferences.SetString($"status{kind}{id}", id == chosen ? "1" : "0");
        }
        session.Run.Preferences.SetString("statusColor9", "1");

        session.OpenLevel(GameMode.Casual);
        session.FindWords(2);
        // Other images may lie below the container; only those that draw a WordLine are marks, one
        // for each found word.
        var marks = session.Get("line_containerNew").GetAllBelow<Image>().Select(image => image.Picture).OfType<WordLine>().ToArray();
        Assert.Equal(2, marks.Length);
        Assert.All(marks, mark => Assert.Equal((UserProfile.Instance.customiseData.ColorDataList[3].Colour, LinePattern.Stripes), (mark.Color, mark.Pattern)));
        Assert.Same(LetterStyle.All[1].Font, GamePlayData.instance!.Board.Letters[0].Font);
    }

    [Theory]
    [InlineData(GameMode.Classic_WithTimer)]
    [InlineData(GameMode.Classic_WithoutTimer)]
    public void The_ordinary_level_follows_its_special_one_which_gives_no_gift(GameMode mode)
    {
        using var session = Open(mode, level: 5);
        UserProfile.Instance.isSpecialLevel = true;
        GamePlayData.instance!.LevelLoad(5);
        session.WaitFor("notice", () => StackManager.Instance.PeekScreenName() == "SpecialLevelNotification" && InputController.CanInput);
        session.Tap("btnPlay");
        session.WaitForBoard();
        // Without a number the whole level is solved.
        session.FindWords();
        Assert.True(UserDataManager.instance.ClassicLevels.Find(5, LevelType.Special) is { IsWon: true, rewardGiven: 0 });
        session.Choose("btnNextLevel", "GamePlay");
        session.WaitFor("next level", () => !UserProfile.Instance.IsCurrentSpecialLevel && !UserProfile.Instance.isLevelComplete);
        // The special level and the ordinary one share the number 5, so winning the first must not
        // lead to 6.
        Assert.Equal(5, UserProfile.CurrentLevel);
    }

    /// <summary>
    /// When resuming, mode and level are not used: ClassicDetail takes up what the folder holds, so
    /// the folder must come from an earlier session.
    /// </summary>
    static Session Open(GameMode mode, string? folder = null, int level = 2, bool resumes = false)
    {
        var session = new Session(folder);
        session.Wait(1);
        if (!resumes)
        {
            session.OpenLevel(mode, level: level);
            return session;
        }
        UserDataManager.instance.ClassicDetail();
        session.WaitForBoard();
        return session;
    }

    static string Letters() => string.Concat(Grid.cells.Select(cell => cell.letter));
}
