using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>What stands around the board.</summary>
public class HudTests
{
    static GamePlay Screen => GamePlayData.instance!;

    static Session Open(GameMode mode = GameMode.Classic_WithoutTimer)
    {
        var session = new Session();
        session.Wait(1);
        session.OpenLevel(mode, level: 4);
        return session;
    }

    [Fact]
    public void Letters_grow_in_steps_up_to_a_quarter_while_the_clock_stands()
    {
        using var session = Open(GameMode.Classic_WithTimer);
        var size = Screen.Board.Letters[0].Size;
        session.Tap("btnFontSize");
        session.Wait(1);
        var left = Screen.Clock.Left;
        for (var i = 0; i < 7; i++)
            session.Tap("btnPlus");
        Assert.Equal(size * 1.25, Screen.Board.Letters[0].Size, .01);
        Assert.Equal(left, Screen.Clock.Left);

        Assert.Equal(0, Screen.Powers!.Node.Opacity);

        session.Tap("btnClose");
        session.Wait(1);
        Assert.True(StackManager.Instance.PeekScreenName() == "GamePlay" && Screen.Clock.Left < left);
        Assert.Equal(1, Screen.Powers.Node.Opacity);
    }

    [Fact]
    public void A_press_far_beside_the_canvas_closes_the_panel_of_letter_sizes_too()
    {
        using var session = Open();
        session.Tap("btnFontSize");
        session.Wait(1);
        session.Touch(TouchKind.Down, new(-900, 0));
        session.Wait(1);
        Assert.Null(session.TryGet("btnPlus"));
    }

    [Fact]
    public void A_notice_stays_for_as_long_as_its_text_takes_and_leaves_a_level_by_the_lower_edge()
    {
        using var session = Open();
        NewsToast.Show("News", new Icon(IconKind.Coin, 74), "txtNotSaved", "txtNotSaved_DiskFull");
        session.Wait(5);
        var notice = session.Get("News");
        var place = notice.Middle().Y;
        session.WaitFor("end", () => !notice.IsAlive || notice.Middle().Y > place);
        Assert.False(notice.IsAlive);
    }

    [Fact]
    public void The_next_notice_comes_up_from_the_lower_edge_too_that_of_a_tall_window_and_leaves_by_it()
    {
        using var session = Open();
        session.Run.Stage.Resize(640, 1436);
        foreach (var name in new[] { "First", "Second" })
            NewsToast.Show(name, new Icon(IconKind.Coin, 74), "txtNotSaved", "txtNotSaved_DiskFull");
        session.WaitFor("second notice", () => session.TryGet("Second") is not null);
        var notice = session.Get("Second");
        Assert.True(notice.Middle().Y < -1436 / 2);
        session.Run.Stage.Resize(640, 2000);
        session.WaitFor("end of the notice", () => !notice.IsAlive);
        Assert.True(notice.Y < -1000 - Stage.Height / 2);
    }

    [Fact]
    public void The_gift_clock_sells_seconds_once_and_goes_when_they_are_over()
    {
        using var session = Open();
        Settings.Set("offline", "true");
        InGameGIftAnim.Add(PuzzlePlay.Mode);
        session.WaitFor("offer", () => session.TryGet("Coin_button") is not null, atMost: 60);
        session.Tap("Coin_button");
        session.Frame();
        Assert.Equal(50 - 15, UserProfile.Instance.GetTotalCoin());
        session.Wait(1);
        Assert.InRange(TimerController.Instance.RemainingTime, 40, 41);

        session.Wait(36);
        Assert.Null(session.TryGet("Reward"));
        session.Wait(6);
        Assert.Null(session.TryGet("InGameGift"));
        session.WinLevel();
    }

    [Fact]
    public void A_paper_that_is_chosen_in_a_match_is_kept_for_the_levels()
    {
        using var session = new Session();
        session.StartMatch();
        session.TapWhenReady("ColorChangerContainer");
        session.Wait(1);
        Assert.Equal(BoardColor.Purple, Screen.Board.Color);
        session.Tap(session.Get("ColorSelctionPopup").Find("2")!);
        session.TapWhenReady("btnClose");
        session.Wait(1);
        Assert.Equal((BoardColor.Choices[1], null), (Screen.Board.Color, session.TryGet(nameof(ColorChangerPopup))));
        Assert.Equal(2, session.Run.Preferences.GetInt("SelectedGPColor"));
    }

    [Fact]
    public void A_paper_that_is_chosen_at_night_is_seen_and_the_night_can_be_had_back()
    {
        using var session = Open();
        UserProfile.Instance.ToggleNightModeStatus();
        Screen.SetNightModeUI();
        session.Tap("btnFontSize");
        session.Wait(1);
        Assert.Equal(BoardColor.Night, Screen.Board.Color);
        session.Tap(session.Get("ColorSelctionPopup").Find("3")!);
        session.TapWhenReady("btnClose");
        Assert.Equal(BoardColor.Choices[2], Screen.Board.Color);

        session.Choose("PauseButton", "GamePauseScreen");
        session.TapWhenReady("tNightMode");
        Assert.Equal(BoardColor.Night, Screen.Board.Color);
    }

    [Fact]
    public void The_last_seconds_are_red_and_tick_only_while_they_pass()
    {
        using var session = Open(GameMode.Classic_WithTimer);
        var alarm = Screen.Clock.Alarm;
        session.WaitFor("eleventh second", () => Screen.Clock.Left < 10.5, atMost: 120);
        Assert.Equal((false, false), State());
        session.Wait(1);
        Assert.Equal((true, true), State());
        session.Choose("PauseButton", "GamePauseScreen");
        session.Frame();
        Assert.Equal((true, false), State());
        session.Choose("btnKeepPlaying", "GamePlay");
        session.FindWords();
        Assert.Equal((false, false), State());

        (bool IsRed, bool Ticks) State() => (alarm.RedSky.Active, alarm.Ticking.IsPlaying);
    }
}
