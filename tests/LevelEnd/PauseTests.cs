using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume.Tests;

/// <summary>A level can be interrupted, and left, without a surprise.</summary>
public sealed class PauseTests : IDisposable
{
    readonly Session session = new();

    public PauseTests() => session.Wait(1);

    static string Top => StackManager.Instance.PeekScreenName();

    static int Found => UserProfile.Instance.CompleteLevelSpelCnt;

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_back_key_pauses_and_the_level_goes_on_as_it_was()
    {
        session.OpenLevel(GameMode.Classic_WithoutTimer);
        session.FindWords(2);
        session.Back();
        session.Wait(.5);
        Assert.Equal("GamePauseScreen", Top);

        foreach (var name in (string[])["tNightMode", "tSound"])
        {
            session.Wait(.8);
            session.Tap(name);
        }
        session.Wait(.8);
        Assert.True(UserProfile.Instance.isNightMode);
        Assert.False(AudioManager.isSoundEnable);

        session.Tap("btnKeepPlaying");
        session.Wait(1);
        Assert.Equal("GamePlay", Top);
        Assert.Equal(2, Found);
    }

    [Fact]
    public void A_word_is_taken_as_soon_as_the_pause_has_closed_and_no_second_tap()
    {
        session.OpenLevel(GameMode.Classic_WithoutTimer);
        session.Choose("PauseButton", "GamePauseScreen");
        session.Tap("btnKeepPlaying");
        session.WaitFor("board", () => Top == "GamePlay");
        session.Tap("PauseButton");
        session.DragWord(0);
        Assert.Equal(1, Found);

        // A press that has yet to act goes before a drag.
        session.WaitFor("open gate", () => InputController.CanInput);
        session.Tap("PauseButton");
        session.DragWord(1);
        session.WaitForScreen("GamePauseScreen");
        Assert.Equal(1, Found);
    }

    [Fact]
    public void A_level_that_was_left_stands_behind_the_pause_at_once()
    {
        session.Run.Stage.Resize(640, 1136);
        session.OpenLevel(GameMode.Classic_WithTimer);
        session.Wait(3);
        session.Run.Pause(true);
        using (var window = new SKNoDrawCanvas(640, 1136)) session.Run.Stage.Draw(window);
        var place = session.Labels.Single(label => label.Value == "Paused").Node.CanvasPosition;

        session.Run.Rest(60);
        session.Run.Pause(false);
        session.Tap("btnKeepPlaying");
        session.WaitFor("board", () => Top == "GamePlay");

        // As it stands when the player opens it.
        session.WaitFor("open gate", () => InputController.CanInput);
        session.Choose("PauseButton", "GamePauseScreen");
        session.Wait(1);
        Assert.Equal(session.Labels.Single(label => label.Value == "Paused").Node.CanvasPosition, place);
    }

    [Fact]
    public void A_level_begins_anew_or_is_left_for_good()
    {
        session.OpenLevel(GameMode.Classic_WithoutTimer);
        session.FindWords(1);
        session.Tap("PauseButton");
        session.Wait(.8);
        session.Tap("btnReplay");
        session.Wait(.5);
        session.WaitForBoard();
        Assert.Equal(0, Found);

        session.FindWords(1);
        session.Tap("PauseButton");
        session.Wait(.8);
        session.Tap("btnHome");
        session.Wait(2);
        Assert.NotEqual("GamePlay", Top);
        Assert.Null(GamePlayData.instance);
        Assert.Null(UserDataManager.instance.SavedGame.Classic);

        // The next level's end leads on as ever.
        session.OpenLevel(GameMode.Casual);
        Assert.False(UserProfile.Instance.isHomeScreenFromPaused);
    }

    [Fact]
    public void Who_looks_away_as_a_level_begins_has_not_played_meanwhile()
    {
        session.OpenLevel(GameMode.Casual);
        session.Run.Pause(true);
        session.Run.Rest(600);
        session.Run.Pause(false);
        session.Wait(1);
        Assert.Equal("GamePlay", Top);
        Assert.InRange(GamePlayData.instance!.SpentTime.TotalLevelSpentTime, 1, 5);
    }

    [Theory]
    [InlineData("btnNo", true)]
    [InlineData("btnYes", false)]
    [InlineData("btnYes", false, GameMode.DailyPuzzle)]
    public void Leaving_points_of_a_tournament_behind_takes_a_second_yes(string answer, bool staysInLevel, GameMode mode = GameMode.Casual)
    {
        session.Run.Preferences.SetInt("IsTournamentRunning", 1);
        session.OpenLevel(mode);
        session.FindWords(1);
        session.Tap("PauseButton");
        session.Wait(.8);
        session.Tap("btnHome");
        session.Wait(1.2);
        Assert.Equal("QuitLevelScreen", Top);
        Assert.True(session.Sees("You will lose this point"));

        session.Tap(answer);
        session.Wait(2);
        Assert.Equal(staysInLevel, Top == "GamePlay");
        if (staysInLevel) return;

        // Also where points are gathered over the day.
        session.OpenLevel(mode);
        Assert.Equal(0, UserProfile.Instance.TournamentScore);
    }
}
