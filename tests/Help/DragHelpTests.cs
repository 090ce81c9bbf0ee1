using GamePlayLogic;
using Quillmoor.Controllers;
using static Gridlume.PuzzlePlay;

namespace Gridlume.Tests;

/// <summary>A newcomer's first minute.</summary>
public class DragHelpTests
{
    static string Front => StackManager.Instance.PeekScreenName();

    static WORD Taught => HelpGamePlayDrag.instance!.Word!;

    [Fact]
    public void The_chooser_leads_to_a_starter_theme_whose_first_word_is_taught_once()
    {
        using var session = Newcomer();
        session.Tap("btnClassic");
        session.WaitFor("tour", () => session.Sees("Pick a theme") && InputController.CanInput);
        Assert.Throws<OutOfReachException>(() => session.Tap("WithTimer"));
        session.Tap("category-1");
        session.WaitForHelp(Lesson.Drag.Screen);
        var word = Taught;

        // No other word counts, nor this one backwards or in part; the back key does nothing.
        session.DragWord(PuzzlePlay.Grid.filledWords.First(other => other != word));
        session.Drag([Middle(word.Last), Middle(word.First)]);
        session.Drag([Middle(word.First), Middle(word.Cells.ElementAt(1))]);
        session.Back();
        Assert.DoesNotContain(PuzzlePlay.Grid.filledWords, other => other.isCompleted);
        Assert.Equal((Lesson.Drag.Screen, 0), (Front, GamePlayData.instance!.SpentTime.TotalLevelSpentTime));
        session.WaitFor("hand again", () => session.TryGet("HandAnim") is not null, atMost: 2);

        // A finger that overshoots in one jump finds it all the same.
        session.Drag([Middle(word.First), Middle(word.Last + word.Direction.Step() * 3)], stepsBetween: 1);
        session.Wait(.2);
        Assert.Equal((true, "GamePlay", false, true), (word.isCompleted, Front, UserProfile.isHelpEnable, PlayTime.Passes));
        Assert.DoesNotContain(GamePlayData.instance.Board.Letters, letter => letter.IsSelected);

        GamePlayData.instance.OnRestartButtonPressed();
        session.WaitForBoard();
        session.WinLevel();
    }

    [Theory]
    [InlineData("EN", "Animals", "0_0 2_0")]
    [InlineData("ES", "Animals", "0_0 0_3")]
    [InlineData("PT", "Animals", "0_0 0_3")]
    [InlineData("EN", "Nature", "1_1 4_1")]
    [InlineData("ES", "Nature", "2_0 2_3")]
    [InlineData("PT", "Nature", "1_0 1_3")]
    [InlineData("EN", "IntheHouse", "1_1 4_1")]
    [InlineData("ES", "IntheHouse", "1_1 4_1")]
    [InlineData("PT", "IntheHouse", "1_1 4_1")]
    [InlineData("EN", "Shopping", "1_1 4_1")]
    [InlineData("EN", "RoadTrip", "6_0 6_4")]
    [InlineData("EN", "Food", "0_0 5_0")]
    public void Each_starter_board_teaches_the_word_that_was_laid_for_it(string language, string theme, string cells)
    {
        using var session = Newcomer();
        LocaleManager.Instance.ChangeLocale(LocaleData.LocaleManagerData.First(locale => locale.languageLocale == language));
        session.StartLevel(GameMode.Classic_WithoutTimer, theme, 1, DifficultyType.Easy);
        session.WaitForHelp(Lesson.Drag.Screen);
        Assert.Equal(cells, $"{Taught.First} {Taught.Last}");
    }

    [Fact]
    public void A_board_without_a_word_to_teach_is_simply_played()
    {
        using var session = new Session();
        session.OpenLevel(GameMode.Classic_WithoutTimer, level: 12, difficulty: DifficultyType.Extreme);
        PuzzlePlay.Grid.filledWords.RemoveAll(word => word.Direction is WordDirection.Left_to_Right or WordDirection.Top_to_Bottom);
        session.Forget(Lesson.Drag);
        helpOfGame.instance.enableGamePlayDragHelp();
        session.Wait(.2);
        Assert.Equal(("GamePlay", true, false), (Front, PlayTime.Passes, Lesson.Drag.IsDue));
    }

    [Fact]
    public void The_first_timed_level_keeps_its_time_through_both_helps_and_the_next_drag_ends_the_tip()
    {
        using var session = Newcomer();
        session.StartLevel(GameMode.Classic_WithTimer, level: 1);
        var time = GamePlayData.instance!.Clock.Left;
        session.WaitForHelp(Lesson.Drag.Screen);
        session.DragWord(Taught);
        session.WaitForHelp(Lesson.TimeLimit.Screen);
        session.Wait(5);
        Assert.Equal(time, GamePlayData.instance.Clock.Left);
        session.FindWords(1);
        session.Wait(2);
        Assert.Equal(("GamePlay", false), (Front, Lesson.TimeLimit.IsDue));
        Assert.True(GamePlayData.instance.Clock.Left < time - 1);
    }

    [Theory]
    [InlineData(GameMode.UpWord_Timer, "Helpupwordtargetword", "HelpupwordTimer")]
    [InlineData(GameMode.UpWord_NoTimer, "Helpupwordtargetword")]
    public void Rising_rows_stand_until_all_their_helps_are_answered(GameMode mode, params string[] following)
    {
        using var session = Newcomer();
        UserProfile.Instance.upword_wot_grid_id = 1;
        session.StartLevel(mode, "Animals", 1);
        session.WaitForHelp(Lesson.Drag.Screen);
        var rows = GamePlayData.instance!.Board.Node;
        var place = rows.Y;
        session.DragWord(Taught);
        foreach (var help in following)
        {
            session.WaitForHelp(help);
            Assert.Equal(place, rows.Y);
            session.Tap("btnOk");
        }
        session.Wait(1);
        Assert.NotEqual(place, rows.Y);
        Assert.False(Lesson.RisingDrag.IsDue);
    }

    static Session Newcomer()
    {
        var session = new Session();
        session.Forget();
        session.Wait(1);
        return session;
    }
}
