using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Screens open, cover each other, close and lead on as a player expects.</summary>
public class StackTests
{
    static Session Start(params string[] screens)
    {
        var session = new Session();
        foreach (var name in screens) session.Run.Resources.Add("UIScreen/" + name, () => Screen());
        session.Run.Resources.Add("GamePlay/GamePlay_Regular", () => Screen());
        session.Wait(.1);
        // These tests begin with nothing open.
        StackManager.Instance.DeSpawnUIScreen();
        return session;
    }

    static Node Screen()
    {
        var screen = new Node();
        screen.Add("BlackBg", n => n.Fill().Add<FadeObjectAnim>());
        screen.Add("MainContent", n =>
        {
            n.Sized(400, 400).Add<ScaleObjectAnim>();
            n.Add("close", b =>
            {
                b.Sized(100, 100);
                var closer = b.Add<Closer>();
                b.Add(new Button(() => closer.Press(closer.Close, Tap.Close)));
            });
        });
        return screen;
    }

    sealed class Closer : Component
    {
        public void Close() => StackManager.Instance.OnBackButtonPressed(true);
    }

    static string Names() => string.Join(" ", StackManager.Instance.GameWindowStack.Select(s => s.Name));

    [Fact]
    public void A_popup_opens_over_home_and_closes_by_button_or_back_key()
    {
        using var session = Start("MainScreen", "SettingsScreen");
        var stack = StackManager.Instance;
        List<string> seen = [];
        StackManager.OnScreenStatusChangedEvent += (name, opened) => seen.Add($"{name} {(opened ? "over" : "leaves")} {stack.PeekScreenName()}");

        var home = stack.SpawnUIScreen("MainScreen")!;
        var settings = stack.SpawnUIScreen("SettingsScreen")!;
        Assert.Equal(["MainScreen over ", "SettingsScreen over MainScreen"], seen);
        Assert.Equal((0, false, 1, true), (home.Opacity, home.Touchable, settings.Opacity, settings.Touchable));

        session.Wait(.4);
        Assert.Equal(1, settings.Find("MainContent")!.Scale.X);
        var close = settings.Find("MainContent/close")!;
        session.Tap(close);
        session.Tap(close);
        session.Wait(.25);
        Assert.Equal((1, true, "MainScreen"), (home.Opacity, home.Touchable, Names()));
        session.Wait(.2);
        Assert.False(settings.IsAlive);

        session.Wait(1);
        stack.SpawnUIScreen("SettingsScreen");
        session.Back();
        Assert.Equal("MainScreen", Names());
    }

    [Fact]
    public void The_gate_reopens_by_real_time_and_the_last_request_wins()
    {
        using var session = Start();
        var gate = InputController.Instance;
        session.Run.Clock.Scale = 0;
        gate.DisableInputForDelay(2);
        session.Wait(.1);
        gate.DisableInputForDelay(.5001f);
        session.Wait(.6);
        Assert.False(InputController.CanInput);
        session.Wait(.15);
        Assert.True(InputController.CanInput);
        gate.DisableInputForDelay(1);
        gate.DisableInput();
        session.Wait(2);
        Assert.False(InputController.CanInput);
        gate.EnableInput();
        Assert.True(InputController.CanInput);
    }

    [Fact]
    public void A_listener_that_fails_while_a_screen_opens_leaves_the_buttons_working()
    {
        using var session = Start("MainScreen");
        StackManager.OnScreenStatusChangedEvent += (_, _) => throw new InvalidOperationException("expected");
        Assert.NotNull(StackManager.Instance.SpawnUIScreen("MainScreen"));
        Assert.Null(StackManager.Instance.SpawnUIScreen("Missing"));
        Assert.True(InputController.CanInput);
        Assert.Single(session.TakeErrors());
    }

    [Theory]
    [InlineData("LevelComplete", GameMode.Classic_WithoutTimer, "", "EpisodeScreen")]
    [InlineData("LevelComplete", GameMode.DailyPuzzle, "isLevelCompleteOfDailyPuzzle", "DailyPuzzleEpisode")]
    [InlineData("LevelComplete", GameMode.Classic_WithoutTimer, "isOpenNextlevel", "GamePlay")]
    [InlineData("LevelComplete", GameMode.Classic_WithTimer, "isModeComplete", "EpisodeScreen")]
    [InlineData("LevelComplete", GameMode.Casual, "", "EpisodeScreenCasual")]
    [InlineData("LevelFail", GameMode.RushMode, "", "EpisodeExtraMode")]
    [InlineData("LevelFail", GameMode.RushMode, "isLevelReplay", "GamePlay")]
    [InlineData("CategoryCompleteScreen", GameMode.Classic_WithTimer, "isOpenNextlevel", "EpisodeScreen")]
    [InlineData("SpecialLevelComplete", GameMode.UpWord_Timer, "", "MainScreen")]
    [InlineData("GamePauseScreen", GameMode.Casual, "isHomeScreenFromPaused", "EpisodeScreenCasual")]
    [InlineData("GiftBoxInfo", GameMode.Casual, "", "GamePlay")]
    public void Closing_a_screen_over_a_level_leads_on(string closed, GameMode mode, string flag, string leadsTo)
    {
        using var session = Start(closed, "EpisodeScreen", "EpisodeScreenCasual", "EpisodeExtraMode", "DailyPuzzleEpisode", "MainScreen");
        UserProfile.CurrentGameMode = mode;
        if (flag != "") typeof(UserProfile).GetField(flag)!.SetValue(UserProfile.Instance, true);
        StackManager.Instance.SpawnUIScreen("GamePlay");
        StackManager.Instance.SpawnUIScreen(closed);
        StackManager.Instance.DeSpawnUIScreen();
        session.Wait(1);
        Assert.Equal(leadsTo, Names());
    }
}
