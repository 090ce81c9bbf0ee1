using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class PowerTests
{
    static UserProfile Profile => UserProfile.Instance;

    static GamePlay Screen => GamePlayData.instance!;

    static string Top => StackManager.Instance.PeekScreenName();

    static Session Open(GameMode mode = GameMode.Classic_WithoutTimer, int level = 4)
    {
        var session = new Session();
        session.Wait(1);
        session.OpenLevel(mode, level: level);
        session.WaitFor("word", () => PuzzlePlay.NextWord is not null);
        return session;
    }

    [Theory]
    [InlineData(GameMode.Classic_WithTimer)]
    [InlineData(GameMode.RushMode)]
    [InlineData(GameMode.DailyPuzzle)]
    [InlineData(GameMode.UpWord_Timer)]
    public void The_magnifier_is_paid_once_finds_its_word_at_once_and_gives_clock_and_input_back(GameMode mode)
    {
        using var session = Open(mode);
        Profile.SetPowerCount(GameDataType.WordRevealPower, 3);
        session.Tap("btnMagnify");
        session.Tap("btnMagnify");
        Assert.Equal((2, 1), (Profile.GetPowerCount(GameDataType.WordRevealPower), Profile.CompleteLevelSpelCnt));

        var left = Screen.Clock.Left;
        session.Wait(1);
        Assert.Equal((left, false), (Screen.Clock.Left, InputController.CanInput));
        session.Wait(4);
        Assert.True(PlayTime.Passes && InputController.CanInput && Screen.Clock.Left != left);
    }

    [Theory]
    [InlineData(selected_word_hint.Tag, 1)]
    [InlineData("Entry", 0)]
    public void An_entry_that_is_marked_for_it_finds_a_word_for_nothing(string name, int found)
    {
        using var session = Open();
        var magnifiers = Profile.GetPowerCount(GameDataType.WordRevealPower);
        var entry = Screen.Mode.Slots.Foot.AddArea(name, 24, 880, 200, 60).Add<ans_temp>().Node;
        session.Tap(entry);
        Assert.Equal((found, magnifiers), (Profile.CompleteLevelSpelCnt, Profile.GetPowerCount(GameDataType.WordRevealPower)));
        Assert.Equal(found == 1, ans_temp.selected_word == entry);
    }

    [Fact]
    public void The_last_word_can_be_revealed_and_is_shown_before_the_result()
    {
        using var session = Open();
        session.FindWords(PuzzlePlay.Mode.Goal - 1);
        session.Tap("btnMagnify");
        session.WaitFor("result", () => Top == "LevelComplete");
        Assert.Equal(PuzzlePlay.Mode.Goal, Screen.Lines.Marks.Count());
    }

    [Theory]
    [InlineData("btnMagnify", GameDataType.WordRevealPower)]
    [InlineData("btnHint", GameDataType.CharRevealPower)]
    public void Nothing_is_paid_in_the_last_seconds(string button, GameDataType power)
    {
        using var session = Open(GameMode.Classic_WithTimer);
        session.WaitFor("last seconds", () => Screen.Clock.Left < 2, atMost: 200);
        session.Tap(button);
        session.Frame();
        Assert.Equal(1, Profile.GetPowerCount(power));
    }

    [Fact]
    public void One_letter_is_marked_at_a_time_until_its_word_is_found_also_through_a_change_to_the_night()
    {
        using var session = Open();
        Profile.SetPowerCount(GameDataType.CharRevealPower, 2);
        for (var i = 0; i < 2; i++)
        {
            session.Tap("btnHint");
            session.Wait(2);
        }
        SettingSwitches.OnNightModeBtnPressed();
        var mark = Assert.IsType<WordLine>(session.Get("hintline").Get<Image>()!.Picture);
        Assert.Equal((1, true), (Profile.GetPowerCount(GameDataType.CharRevealPower), mark.OnNight));

        session.FindWords(1);
        session.Wait(.3);
        Assert.Equal((null, mark.Color), (session.TryGet("hintline"), Screen.Lines.Marks.Single().Color));
    }

    [Fact]
    public void An_empty_power_leads_to_the_shop()
    {
        using var session = Open();
        Profile.SetPowerCount(GameDataType.WordRevealPower, 0);
        session.Tap("btnMagnify");
        session.Frame();
        Assert.Equal(("P_PowerPurchase", 0), (Top, Profile.CompleteLevelSpelCnt));
    }

    [Fact]
    public void A_tap_costs_one_for_an_open_word_only_and_the_last_comes_back_after_an_hour()
    {
        using var session = Open();
        Profile.SetPowerCount(GameDataType.TapRevealPower, 1);
        var found = PuzzlePlay.NextWord!;
        session.FindWords(1);
        session.Wait(1);
        session.Tap(found.Text);
        Assert.Equal(1, Profile.GetPowerCount(GameDataType.TapRevealPower));

        var word = PuzzlePlay.NextWord!;
        session.Tap(word.Text);
        session.Wait(.2);
        Assert.True(Screen.Board[word.First].Node.Scale.X > 1.2f);
        Assert.Equal(0, Profile.GetPowerCount(GameDataType.TapRevealPower));
        session.Wait(1);
        session.Tap("btnTap");
        session.WaitFor("countdown in the shop", () => session.TryGet("fillup_container") is not null);
        session.Run.Rest(3601);
        session.Wait(1.1);
        Assert.Equal((1, null), (Profile.GetPowerCount(GameDataType.TapRevealPower), session.TryGet("fillup_container")));
    }

    /// <summary>Where a press would cost a tap, the mouse pointer warns of it.</summary>
    [Theory]
    [InlineData(GameMode.Classic_WithoutTimer, 1, true)]
    [InlineData(GameMode.Classic_WithoutTimer, 0, true)]
    [InlineData(GameMode.UpWord_NoTimer, 0, false)]
    public void The_mouse_is_a_hand_above_the_words_that_a_tap_helps_with(GameMode mode, int taps, bool helps)
    {
        var machine = new RecordingPlatform();
        using var session = machine.Start();
        session.Wait(1);
        session.OpenLevel(mode, level: 4);
        session.WaitFor("word", () => PuzzlePlay.NextWord is not null);
        session.Wait(1);
        Profile.SetPowerCount(GameDataType.TapRevealPower, taps);
        var word = PuzzlePlay.NextWord!;
        session.Touch(TouchKind.Move, session.Get(word.Text).Middle());
        session.Frame();
        Assert.Equal(helps, machine.HasHand);

        session.FindWords(1);
        session.Touch(TouchKind.Move, session.Get(word.Text).Middle());
        session.Wait(1);
        Assert.Equal((true, false), (word.isCompleted, machine.HasHand));
    }

    /// <summary>The shop's packs open where the words were.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(0, 0)]
    public void A_word_that_is_pressed_twice_costs_one_tap_and_buys_none(int taps, int left)
    {
        using var session = new Session();
        session.Wait(1);
        session.HasWon(50);
        session.ReadyVideo();
        session.OpenLevel(GameMode.Classic_WithoutTimer, level: 3);
        session.Wait(2);
        Profile.SetPowerCount(GameDataType.TapRevealPower, taps);
        Profile.UpdateTotalCoin(1000, CoinType.freeCoins);
        var word = PuzzlePlay.Mode.Open.Select(word => PuzzlePlay.Mode.Targets.LabelOf(word)!.Node.Middle()).MaxBy(middle => middle.Y);
        for (var press = 0; press < 2; press++)
        {
            session.Touch(TouchKind.Down, word + new System.Numerics.Vector2(0, 16));
            session.Frame();
            session.Touch(TouchKind.Up, word + new System.Numerics.Vector2(0, 16));
            session.Wait(.4);
        }
        Assert.Equal((left, 1050), (Profile.GetPowerCount(GameDataType.TapRevealPower), Profile.GetTotalCoin()));
    }

    [Fact]
    public void Where_no_free_tap_comes_the_shop_promises_none()
    {
        using var session = Open(GameMode.UpWord_NoTimer);
        Profile.SetPowerCount(GameDataType.TapRevealPower, 0);
        session.Choose("btnTap", "P_PowerPurchase");
        Assert.Null(session.TryGet("fillup_container"));
    }

    [Fact]
    public void The_first_combo_is_free_and_later_ones_cost_a_video()
    {
        using var session = Open(level: 15);
        session.ReadyVideo();
        session.Tap("btnPowerCombo");
        session.Wait(4);
        Assert.Equal((3, 1, null), (Profile.CompleteLevelSpelCnt, Profile.GetPowerCount(GameDataType.WordRevealPower), session.TryGet("btnPowerCombo")));

        Screen.OnRestartButtonPressed();
        session.WaitForBoard();
        session.Tap("btnPowerCombo");
        session.SkipVideo();
        session.ReadyVideo();
        session.WaitForBoard();
        Assert.Equal(0, Profile.CompleteLevelSpelCnt);
        session.Tap("btnPowerCombo");
        session.WatchVideo();
        session.Wait(4);
        Assert.Equal((3, true), (Profile.CompleteLevelSpelCnt, InputController.CanInput));
    }

    [Fact]
    public void A_combo_whose_video_was_not_there_yet_comes_three_seconds_into_the_level()
    {
        using var session = new Session();
        session.Run.Preferences.SetInt("FreePowerComboGiven", 1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, level: 15);
        session.WaitForBoard();
        Assert.Null(session.TryGet("btnPowerCombo"));
        session.ReadyVideo();
        session.WaitFor("combo", () => session.TryGet("btnPowerCombo") is not null, atMost: 4);
        session.Wait(1);
        Assert.True(session.Get("btnPowerCombo").X > session.Get("btnHint").X + session.Get("btnHint").Width);
    }

    [Fact]
    public void Offline_the_other_powers_keep_no_room_for_a_combo_that_costs_a_video()
    {
        using var session = new Session();
        Settings.Set("offline", "true");
        session.Wait(1);
        RemoteConfig.instance.quickhint_enable = 1;
        session.Run.Preferences.SetInt("FreePowerComboGiven", 1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, level: 15);
        session.WaitForBoard();
        var (first, last) = (session.Get("btnMagnify"), session.Get("btnTap"));
        Assert.True(last.X + last.Width - first.X > first.Parent!.Width - 1);
    }

    [Fact]
    public void The_words_of_a_combo_are_counted_one_by_one_as_they_are_marked()
    {
        using var session = Open(level: 15);
        session.Tap("btnPowerCombo");
        for (var marked = 1; marked <= 3; marked++)
        {
            session.WaitFor("mark", () => Screen.Lines.Marks.Count() == marked);
            Assert.True(session.Sees($"{marked}/{PuzzlePlay.Mode.Goal}"));
        }
    }

    [Fact]
    public void A_combo_that_waits_for_rising_rows_loses_no_word_when_the_window_is_left()
    {
        using var session = Open(GameMode.UpWord_NoTimer);
        RemoteConfig.instance.power_combo_magnify_count = 6;
        session.Wait(3);
        session.Tap("btnPowerCombo");
        session.WaitFor("rows that move on", () => Profile.CompleteLevelSpelCnt > 0 && PlayTime.Passes);
        session.Run.Pause(true);
        session.Run.Pause(false);
        session.WaitFor("end of the combo", () => InputController.CanInput, atMost: 40);
        Assert.Equal(("GamePlay", 6), (Top, Profile.CompleteLevelSpelCnt));
    }

    [Fact]
    public void A_combo_that_would_find_no_word_keeps_its_free_turn()
    {
        using var session = Open(GameMode.UpWord_NoTimer);
        session.WaitFor("last word", () => PuzzlePlay.NextWord is null && InputController.CanInput, atMost: 120);
        session.Tap("btnPowerCombo");
        session.Wait(1);
        Assert.True(PowerComboHandler.IsFree && session.TryGet("btnPowerCombo") is not null);
    }

    [Fact]
    public void The_eye_shows_a_hidden_word_for_a_moment_and_costs_nothing_while_all_are_seen()
    {
        using var session = new Session();
        session.Wait(1);
        session.OpenExtraLevel(SubExtraMode.FindTheWord);
        var boxes = session.Get(PuzzlePlay.NextWord!.Text).GetBelow<LetterBoxes>()!;
        session.Tap("btnEyePower");
        session.Wait(3);
        Assert.Equal((false, 3), (boxes.IsLit, Profile.GetPowerCount(GameDataType.EyePower)));
        session.Tap("btnEyePower");
        session.Wait(1);
        Assert.Equal((true, 2), (boxes.IsLit, Profile.GetPowerCount(GameDataType.EyePower)));
        session.Wait(2);
        Assert.False(boxes.IsLit);
    }

    [Fact]
    public void An_eye_that_is_used_up_is_bought_for_coins_where_no_video_is_ready()
    {
        using var session = new Session();
        Settings.Set("offline", "true");
        session.OpenExtraLevel(SubExtraMode.FindTheWord);
        Profile.SetPowerCount(GameDataType.EyePower, 0);
        Profile.UpdateTotalCoin(RemoteConfig.instance.eyepower_coinvalue - Profile.GetTotalCoin(), CoinType.freeCoins);
        session.Choose("btnEyePower", nameof(ExtramodePower_PurchaseScreen));
        session.Choose("btnBuy", "GamePlay");
        Assert.Equal((1, 0), (Profile.GetPowerCount(GameDataType.EyePower), Profile.GetTotalCoin()));
    }

    [Theory]
    [InlineData(DifficultyType.Medium, true)]
    [InlineData(DifficultyType.WithTimer, false)]
    public void The_letters_of_no_word_go_out_for_as_long_as_the_difficulty_says(DifficultyType difficulty, bool comeBack)
    {
        using var session = Open();
        UserProfile.mode = difficulty;
        var ofWords = PuzzlePlay.Grid.filledWords.SelectMany(word => word.Cells).ToHashSet();
        Screen.Mode.Node.Add(new ExtraLetterPowers(Screen.Board)).OnExtraLetterDisableHintPressed();
        session.Wait(4.9);
        Assert.Equal(ofWords, Screen.Board.Letters.Where(letter => letter.Opacity > 0).Select(letter => letter.BlockData).ToHashSet());
        session.Wait(.2);
        Assert.Equal(comeBack, Screen.Board.Letters.All(letter => letter.Opacity == 1));
    }

    [Fact]
    public void A_shuffle_changes_the_letters_between_the_words_and_leaves_the_level_to_be_won()
    {
        using var session = Open();
        var grid = PuzzlePlay.Grid;
        var before = Shown();
        Screen.Mode.Node.Add(new ExtraLetterPowers(Screen.Board)).OnSuffleHintButtonPressed();
        session.Wait(.5);
        Assert.NotEqual(before, Shown());
        Assert.Equal(string.Concat(grid.cells.Select(cell => cell.letter)), Shown());
        Assert.Null(new BoardCheck(grid.filledWords.Select(word => word.Text)).FaultIn(grid));
        session.WinLevel();

        static string Shown() => string.Concat(Screen.Board.Letters.Where(letter => letter.Opacity == 1).Select(letter => letter.Letter));
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void A_word_pulses_for_a_newcomer_who_is_stuck(int hintLevel, bool pulses)
    {
        using var session = Open();
        session.Run.Preferences.SetInt("Hintlevel", hintLevel);
        session.Wait(8.4);
        Assert.Equal(pulses, Screen.Board.Letters.Any(letter => letter.Node.Scale.X > 1.1f));
    }
}
