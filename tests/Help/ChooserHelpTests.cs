using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class ChooserHelpTests : IDisposable
{
    const string Themes = "CategoryHelpContainer", Difficulties = "GridSizeHelpContainer";

    readonly Session session = new();

    public ChooserHelpTests()
    {
        session.Forget();
        session.Wait(1);
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_first_visit_shows_the_themes_the_second_the_difficulties_and_the_third_nothing()
    {
        ExpectTours(Themes, Difficulties, null);
        Visit(seconds: 0);
        session.Tap("WithTimer");
        session.TapWhenReady("WithoutTimer");
        session.Wait(3);
        Assert.Equal("EpisodeScreen", StackManager.Instance.PeekScreenName());
    }

    [Fact]
    public void Who_has_gone_on_to_the_timed_tab_meets_no_tour_and_is_told_of_the_difficulties_on_coming_back()
    {
        Visit(seconds: 0);
        session.Tap("WithTimer");
        session.Wait(3);
        Assert.False(session.Run.Preferences.Has("CategoryHelpShown"));
        session.Tap("WithoutTimer");
        session.WaitForHelp(Lesson.Difficulties.Screen);
        session.Tap("btnOk");
        session.Wait(1);
        Assert.Equal(("EpisodeScreen", false, false), (StackManager.Instance.PeekScreenName(), UserProfile.isHelpEnable, Lesson.Difficulties.IsDue));
        session.Back();
        session.Wait(2);
        ExpectTours(Themes, null);
    }

    [Fact]
    public void A_tournaments_invitation_waits_for_the_end_of_a_tour()
    {
        session.JoinTournament();
        StoredTournament.IsInvited = false;
        Visit(seconds: 2);
        TournamentController.Instance.OpenCompeteWithOther();
        session.Wait(3);
        Assert.NotNull(session.TryGet(Themes));
        session.Touch(TouchKind.Down, new(0, -500));
        session.Frame();
        session.Touch(TouchKind.Up, new(0, -500));
        session.WaitFor("invitation", () => StackManager.Instance.PeekScreenName() == "LeaderBoardTournamentOver");
    }

    [Fact]
    public void The_video_helps_take_turns_and_lead_to_the_offer()
    {
        Visit(seconds: 0);
        session.Tap("WithTimer");
        var chooser = EpisodeScreen.Instance!;
        var locked = chooser.WithTimer.Displayed.TakeWhile(CategoryLocks.IsOpen).Count();
        foreach (var (help, button, next) in new[] { ("HelpClassicEpisodeVideo", "btnSkip", "EpisodeScreen"), ("HelpClassicEpisodeVideo1", "HandButton", "ReunlockCategory") })
        {
            chooser.Start(chooser.callVideoHelp(locked));
            session.WaitForHelp(help);
            session.Tap(button);
            session.Wait(1);
            Assert.Equal(next, StackManager.Instance.PeekScreenName());
            Assert.Null(session.TryGet("img-video"));
        }
    }

    [Theory]
    [InlineData("EpisodeScreenRush", GameMode.RushMode)]
    [InlineData("EpisodeScreenUpWord_Timer", GameMode.UpWord_Timer)]
    public void The_hand_on_a_map_starts_its_first_level(string map, GameMode mode)
    {
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen(map, 0);
        session.WaitForHelp(Lesson.FirstMapLevel.Screen);
        session.Tap("HandButton");
        Assert.Equal(["GamePlay"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        Assert.Equal((mode, 1, false), (UserProfile.CurrentGameMode, UserProfile.CurrentLevel, Lesson.FirstMapLevel.IsDue));
    }

    [Fact]
    public void A_help_does_not_stay_for_a_level_that_has_rolled_out_of_sight()
    {
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("EpisodeScreenRush", 0);
        session.Wait(.3);
        session.Run.Wheel(320, 500, 4);
        session.Wait(2);
        Assert.Equal(("EpisodeScreenRush", false), (StackManager.Instance.PeekScreenName(), UserProfile.isHelpEnable));
    }

    /// <param name="tours">One for each visit.</param>
    void ExpectTours(params string?[] tours)
    {
        foreach (var expected in tours)
        {
            Visit(seconds: 3);
            Assert.Equal(expected, new[] { Themes, Difficulties }.SingleOrDefault(tour => session.TryGet(tour) is not null));
            Assert.Equal(expected != Themes, EpisodeScreen.Instance!.WithoutTimer.View.Enabled);
            session.Back();
            session.Wait(2);
        }
    }

    void Visit(double seconds)
    {
        session.Tap("btnClassic");
        session.WaitFor("chooser", () => StackManager.Instance.PeekScreenName() == "EpisodeScreen" && InputController.CanInput);
        session.Wait(seconds);
    }
}
