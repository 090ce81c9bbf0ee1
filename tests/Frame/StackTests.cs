/*
 * Exercises the screen stack the way a player meets it: opening, covering, closing, queued popups,
 * and the input gate that swallows impatient presses. Tests register screen builders by name,
 * start from the home screen or from an empty stack, and then act through taps, the back key or
 * StackManager itself. Most outcomes are read from Names, which spells the stack from bottom to
 * top. Taps and transitions need time, so waits stand between an action and the check of what it
 * led to.
 */
using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Screens open, cover each other, close and lead on as a player expects.</summary>
public class StackTests
{
    /// <summary>A game in which nothing is open, with plain screens of these names.</summary>
    static Session Start(params string[] screens)
    {
        var session = new Session();
        foreach (var name in screens.Append("GamePlay")) Add(session, name, () => new Node());
        session.Wait(.1);
        // The wait lets the game open its first screen, which is then closed. Tests that use Start
        // therefore find an empty stack and can compare Names exactly.
        StackManager.Instance.DeSpawnUIScreen();
        return session;
    }

    /// <summary>
    /// The level is the exception to the naming rule: "GamePlay" is registered as
    /// GamePlay/GamePlay_Regular, while "SettingsScreen" becomes UIScreen/SettingsScreen.
    /// </summary>
    static void Add(Session session, string name, Func<Node> build) =>
        session.Run.Resources.Add(name == "GamePlay" ? "GamePlay/GamePlay_Regular" : "UIScreen/" + name, build);

    static string Names() => string.Join(" ", StackManager.Instance.GameWindowStack.Select(s => s.Name));

    /// <summary>A popup with a way to the next one.</summary>
    static Node Popup(string title, string opens)
    {
        var screen = new Node();
        var owner = screen.Add<Owner>();
        var sheet = screen.AddPopup(300, 400).Sheet;
        sheet.AddTitle(title);
        // Both buttons go through the owner's Press, so their action comes later than the tap. The
        // tests on the gate and on forgotten presses depend on that delay.
        sheet.AddClose("btnClose", () => owner.Press(() => StackManager.Instance.OnBackButtonPressed(true), Tap.Close));
        sheet.AddButton("btnNext", 32, 240, 480, 104, Tone.Gold, "txt_continue", 44, () => owner.Press(() => StackManager.Instance.SpawnUIScreen(opens)));
        return screen;
    }

    /// <summary>
    /// Adds nothing to Component. It only gives a popup something to call Press on.
    /// </summary>
    sealed class Owner : Component;

    [Fact]
    public void An_evening_of_popups()
    {
        using var session = new Session();
        Add(session, "SettingsScreen", () => Popup("Settings", opens: "LanguageScreen"));
        Add(session, "LanguageScreen", () => Popup("Language", opens: "EpisodeScreen"));
        Add(session, "EpisodeScreen", () => new Node());
        Add(session, "GameQuitScreen", () => Popup("Quit?", opens: ""));
        List<string> news = [];
        // Notes which screen is on top at the moment of the event, so the list also pins the order
        // of events and stack changes: an opened screen is reported over the one below it, a
        // closed one after it has left the stack.
        StackManager.OnScreenStatusChangedEvent += (name, opened) => news.Add($"{name} {(opened ? "over" : "off")} {StackManager.Instance.PeekScreenName()}");
        session.Wait(1);

        // An impatient player opens the settings once, and sees home behind them.
        session.Tap("btnSettings");
        // The first tap has closed the gate, so this one is dropped. If it counted, SettingsScreen
        // could be stacked twice.
        session.Tap("btnSettings");
        session.Wait(1.2);
        Assert.Equal("MainScreen SettingsScreen", Names());
        Assert.True(session.Sees("Classic") && session.Sees("Settings"));
        // The button still exists below the popup but is covered, and tapping it throws instead of
        // being silently ignored as above.
        Assert.Throws<OutOfReachException>(() => session.Tap("btnSettings"));

        // Another popup lies over the first; each closes by its cross or by the back key, and the one below can be touched again.
        session.Tap("btnNext");
        session.Wait(1);
        Assert.Equal("MainScreen SettingsScreen LanguageScreen", Names());
        session.Tap("btnClose");
        session.Wait(1);
        session.Back();
        // Checked without a wait, because the stack shrinks as soon as back is pressed. The sheet
        // itself takes longer to go, hence the second that passes before it is looked for.
        Assert.Equal("MainScreen", Names());
        session.Wait(1);
        Assert.Null(session.TryGet("Sheet"));

        // From home, the back key asks whether to leave; while that comes, it does nothing more.
        session.Back();
        session.Wait(1);
        Assert.Equal("MainScreen GameQuitScreen", Names());
        session.Back();
        // This press falls while the quit popup is closing. If it acted, it would find home on top
        // and bring GameQuitScreen up again.
        session.Back();
        session.Wait(1.1);
        Assert.Equal("MainScreen", Names());

        // A full screen hides all that is behind it, is kept when it closes, and leads home.
        session.Tap("btnSettings");
        session.Wait(1.2);
        session.Tap("btnNext");
        session.Wait(1);
        session.Tap("btnNext");
        session.WaitFor("chooser", () => InputController.CanInput && session.TryGet("EpisodeScreen") is not null);
        var chooser = session.Get("EpisodeScreen");
        Assert.False(session.Sees("Classic"));
        session.Back();
        session.Wait(1.1);
        // A closed full screen is switched off but not destroyed, unlike the popups above, whose
        // sheets are gone.
        Assert.True(chooser is { IsAlive: true, Active: false });

        // Only the first six events are compared, since the steps with the full screen add more.
        Assert.Equal(
        [
            "SettingsScreen over MainScreen", "LanguageScreen over SettingsScreen", "LanguageScreen off SettingsScreen", "SettingsScreen off MainScreen",
            "GameQuitScreen over MainScreen", "GameQuitScreen off MainScreen",
        ], news[..6]);
    }

    [Fact]
    public void A_press_is_forgotten_when_another_screen_has_come_in_front()
    {
        using var session = new Session();
        Add(session, "SettingsScreen", () => Popup("Settings", opens: "LanguageScreen"));
        Add(session, "LanguageScreen", () => Popup("Language", opens: ""));
        session.Wait(1);
        session.Tap("btnSettings");
        session.Wait(1);
        session.Tap("btnNext");
        session.Wait(1);

        session.Tap("btnClose");
        // Comes between the tap on the cross and its effect. The cross asks for a step back from
        // whatever is on top, so a late press would close this new screen. All four names must
        // remain.
        StackManager.Instance.SpawnUIScreen("GameQuitScreen");
        session.Wait(1);
        Assert.Equal("MainScreen SettingsScreen LanguageScreen GameQuitScreen", Names());
    }

    [Theory]
    [InlineData("a long frame")]
    [InlineData("an absence")]
    public void The_gate_stays_closed_until_a_press_has_acted_whatever_time_passes_without_the_game(string gap)
    {
        using var session = new Session();
        session.Wait(1);
        session.Tap("btnSettings");
        // Five seconds pass in one go, as a single frame or as a rest. A gate that merely counted
        // time would open before the press had acted, and the back key below would then get
        // through.
        if (gap == "a long frame") session.Run.Frame(5);
        else session.Run.Rest(5);
        Assert.False(InputController.CanInput);

        session.Back();
        session.WaitFor("open gate", () => InputController.CanInput);
        Assert.Equal("MainScreen SettingsScreen", Names());
    }

    [Fact]
    public void The_gate_reopens_while_the_game_time_is_stopped_and_the_last_request_wins()
    {
        using var session = Start();
        var gate = InputController.Instance;
        session.Run.Clock.Scale = 0;
        gate.DisableInputForDelay(2);
        session.Wait(.1);
        // Replaces the two-second request made .1 seconds earlier. The gate is still shut .6
        // seconds after this call and open at .75, long before the first request would have run
        // out.
        gate.DisableInputForDelay(.5001f);
        session.Wait(.6);
        Assert.False(InputController.CanInput);
        session.Wait(.15);
        Assert.True(InputController.CanInput);
        gate.DisableInputForDelay(1);
        // Cancels the timed reopening asked for just before. Two seconds later the gate is still
        // shut, and only EnableInput opens it.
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
        // The listener's exception must not reach the caller: the screen is still returned and the
        // gate is open afterwards. A name with no builder gives null and adds no second error.
        Assert.NotNull(StackManager.Instance.SpawnUIScreen("MainScreen"));
        Assert.Null(StackManager.Instance.SpawnUIScreen("Missing"));
        Assert.True(InputController.CanInput);
        Assert.Single(session.TakeErrors());
    }

    [Fact]
    public void Popups_after_a_level_come_one_by_one_the_most_important_first()
    {
        using var session = Start("LevelComplete", "InGameGiftReward", "PlayOtherMode", "RateUsStarPopup", "GamePauseScreen");
        var stack = StackManager.Instance;
        var queue = UIScreenManager.Instance.screensList;
        var level = stack.SpawnUIScreen("LevelComplete")!;
        stack.SpawnUIScreen("InGameGiftReward");
        queue.Add(new("InGameGiftReward", level, PopUpPriority.High));
        queue.Add(new("PlayOtherMode", level, PopUpPriority.Low));
        queue.Add(new("RateUsStarPopup", null, PopUpPriority.RunTime));
        // Has no builder, so it must be passed over without holding up the less important
        // PlayOtherMode.
        queue.Add(new("NotBuiltYet", level, PopUpPriority.Medium));
        List<string> shown = [];
        for (var i = 0; i < 3; i++)
        {
            session.Wait(.5);
            shown.Add(stack.PeekScreenName());
            stack.DeSpawnUIScreen();
        }
        // InGameGiftReward is already open when it is queued, and it is not shown a second time.
        // RateUsStarPopup has no owner and comes before PlayOtherMode although it was added later.
        Assert.Equal(["InGameGiftReward", "RateUsStarPopup", "PlayOtherMode"], shown);

        // One that belongs to another screen waits for it, and is forgotten with it.
        queue.Add(new("PlayOtherMode", level, PopUpPriority.Low));
        stack.SpawnUIScreen("GamePauseScreen");
        session.Wait(1);
        Assert.Equal("GamePauseScreen", stack.PeekScreenName());
        // While the pause screen covers its owner, the entry stays in the queue. Once the owner is
        // destroyed, the entry can never be shown and must be dropped.
        level.Destroy();
        session.Wait(.1);
        Assert.Empty(queue);
    }

    /// <summary>
    /// Each row gives the screen that closes, the mode, a flag to raise and the whole stack
    /// expected afterwards. Without a flag the mode decides: LevelComplete leads to
    /// EpisodeScreenCasual in Casual. A flag can overrule it, as isLevelReplay turns
    /// EpisodeExtraMode into GamePlay, but CategoryCompleteScreen goes to EpisodeScreen even with
    /// isOpenNextlevel. GiftBoxInfo merely uncovers the level.
    /// </summary>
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
        // The flag is found by its name, so it must be a public field of UserProfile. Renaming one
        // breaks its rows here at run time, not at compile time.
        if (flag != "") typeof(UserProfile).GetField(flag)!.SetValue(UserProfile.Instance, true);
        StackManager.Instance.SpawnUIScreen("GamePlay");
        StackManager.Instance.SpawnUIScreen(closed);
        StackManager.Instance.DeSpawnUIScreen();
        session.Wait(1);
        // The exact match also proves that the old level left the stack when another screen took
        // over.
        Assert.Equal(leadsTo, Names());
    }
}
