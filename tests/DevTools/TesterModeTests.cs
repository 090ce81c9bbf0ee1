/*
 * Checks what a session for testers shows and writes that a player's does not: log files, the
 * difficulty panel, level ratings, the font test and a few aids. Tests of the screen begin with
 * TesterPlay.Start, while those of log numbering and of a failing log prepare the launch
 * themselves. Log files are read after the session that wrote them has closed, and sessions of one
 * test that need the same files share the folder.
 */
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class TesterModeTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_player_meets_no_control_readout_or_log()
    {
        using var game = new Session(folder.Path);
        // Switched on, so that missing readouts are due to the player's session and not to the
        // feature being off.
        RemoteConfig.instance.dd_enable = 1;
        game.Wait(1);
        game.OpenLevel(GameMode.Classic_WithoutTimer);
        game.WinLevel();
        game.Wait(1);

        Assert.All(["CreatorUI", "Testers", "DebugTexts", "FontTest", "DD_Data"], name => Assert.Null(game.Run.Root.FindBelow(name)));
        Assert.False(StackManager.Instance.Has("DD_Variable"));
        game.Close();
        Assert.Empty(Directory.GetFiles(folder.Path, "dlog_*"));
    }

    [Fact]
    public void Each_run_has_its_own_numbered_log()
    {
        // Each session is disposed before the next one starts in the same folder, which is why the
        // second writes number 2.
        for (var run = 1; run <= 2; run++)
        {
            using var game = new Session(folder.Path, options => Launch.Prepare(options with { IsForTesters = true }));
            game.Run.Log.Info($"run {run}");
            game.Run.Log.Exception(new FormatException("odd"));
            game.TakeErrors();
        }

        // An entry is its number, its kind and its text, closed by a blank line.
        Assert.Equal("0\nLog\nrun 1 \n\n1\nException\nFormatException: odd \n\n", File.ReadAllText(folder.File("dlog_1.txt")));
        // Here the trace takes the place of the text: nothing for Info, and just type and message
        // for an exception that was never thrown and so has no stack.
        Assert.Equal("0\nLog\n \n\n1\nException\nSystem.FormatException: odd \n\n", File.ReadAllText(folder.File("dtrace_2.txt")));
    }

    [Fact]
    public void The_log_outlasts_the_loading_of_a_scene()
    {
        using (var game = TesterPlay.Start(folder: folder.Path))
            game.Run.Log.Info("at home");

        Assert.Contains("at home", File.ReadAllText(folder.File("dlog_1.txt")));
    }

    [Fact]
    public void A_log_that_cannot_be_written_says_so_once()
    {
        // A folder with the log's name keeps the file from being created. Four lines are flushed
        // one by one, yet a single error may come of it.
        Directory.CreateDirectory(folder.File("dlog_1.txt"));
        using var game = new Session(folder.Path, options => Launch.Prepare(options with { IsForTesters = true }));
        for (var i = 0; i < 4; i++)
        {
            game.Run.Log.Info("line");
            game.Run.Files.Flush();
        }

        Assert.Contains("dlog_1.txt", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void The_difficulty_panel_changes_the_live_values()
    {
        using var game = TesterPlay.Start();
        game.TapEach("DD_Btn");
        Assert.True(game.Sees("55"));
        // The order matters: a blank after 15 keeps the 15, where x sets 1. The other range stays
        // at 30 throughout.
        foreach (var (typed, value) in new[] { ("15", 15), ("  ", 15), ("x", 1) })
        {
            game.Write("txtInput11", typed);
            Assert.Equal((value, 30), (RemoteConfig.instance.dd_expert_range, RemoteConfig.instance.dd_intermediate_range));
        }

        game.TapEach("btnClose", "LevelManager");
        Assert.NotNull(game.TryGet("TimerButton"));
    }

    [Fact]
    public void A_tester_sees_a_level_being_timed_and_rated()
    {
        using var game = TesterPlay.Start();
        RemoteConfig.instance.dd_enable = RemoteConfig.instance.dd_calculate_levels = 1;
        game.OpenLevel(GameMode.Classic_WithoutTimer);
        game.Wait(10);
        Assert.Equal(("S2", "M"), (Text("FileSloat"), Text("SloatID")));
        Assert.InRange(int.Parse(Text("DD_Timer")), 10, 11);

        UserProfile.Instance.DD_Instance.CalculateComboTime();
        var par = 14 * PuzzlePlay.Grid.filledWords.Count;
        game.WinLevel();
        game.Wait(.5);
        var seconds = (int)GamePlayData.instance!.SpentTime.TotalLevelSpentTime;
        // Integer division drops the fraction: with 5 words par is 70, and 20 seconds spent give
        // 100 * (70 - 20 - 10) / 70 = 57.
        var rating = 100 * (par - seconds - 10) / par;
        // TmTaken shows one second more than the rating reckons with. One level has been rated, so
        // the average equals its rating.
        Assert.Equal([$"LvlTime-{par}", $"TmTaken-{seconds + 1}", "Power-10", $"Accy-{rating}", $"Aver-{rating}"], game.Get("DD_Data").GetAllBelow<Label>().Select(label => label.Value));
        Assert.True(game.Sees("PLAYER : Hard"));

        string Text(string name) => game.Get(name).Get<Label>()!.Value;
    }

    [Fact]
    public void The_font_test_sizes_the_letters_and_stores_nothing()
    {
        using var game = TesterPlay.Start();
        game.OpenLevel(GameMode.Casual);
        game.Wait(1);
        var board = GamePlayData.instance!.Board;
        var usual = board.Letters[0].Size;
        // Three steps up and one down leave two up, which together add a tenth.
        game.TapEach("btnFontPlus", "btnFontPlus", "btnFontPlus", "btnFontMinus");
        Assert.Equal(usual * 1.1f, board.Letters[0].Size, .01f);

        // Works the size out anew; the exact match shows that the steps were not stored.
        board.LetterSizeInGrid();
        Assert.Equal(usual, board.Letters[0].Size);
    }

    [Fact]
    public void The_rising_rows_values_go_round()
    {
        using var game = TesterPlay.Start();
        game.TapEach("btn_downloadscreen");
        var profile = UserProfile.Instance;
        // Sizes come round after three taps and counts after five, so six taps take both past
        // their end.
        foreach (var expected in new[] { ("5X7", 0), ("7X9", 1), ("9X11", 2), ("5X7", 3), ("7X9", 4), ("9X11", 0) })
        {
            game.Tap("btn_upwordgridsize");
            game.Tap("btn_upwordskip_Row");
            Assert.Equal(expected, (profile.temp_upwordGrid, profile.upword_rowskip_count));
        }
    }

    [Fact]
    public void The_panel_leads_to_the_older_selector_and_back_leads_home()
    {
        using var game = TesterPlay.Start();
        game.TapEach("btn_downloadscreen", "btnOlderSelector");
        game.Wait(1);
        Assert.Equal("ClassicEpisode", StackManager.Instance.PeekScreenName());
        Assert.Null(game.TryGet("LevelManager"));

        game.Back();
        game.Wait(2);
        game.TapEach("LevelManager", "TimerButton");
    }

    [Fact]
    public void The_aids_take_themselves_away_unless_they_are_kept()
    {
        using var game = TesterPlay.Start();
        var canvas = GameUIController.Instance.MainCanvas;
        foreach (var aid in new[] { DDTestScript.Layout(), LanguageChangeHandler.Layout(), MobileUtilsScript.Layout() }) canvas.Add(aid);
        canvas.Find("LanguagePanel/content")!.Active = true;
        // One frame is enough for aids laid out without isKept to remove themselves.
        game.Frame();
        Assert.All(["DDPopup", "Language", "fpxtext"], name => Assert.Null(game.TryGet(name)));

        canvas.Add(DDTestScript.Layout(isKept: true));
        game.TapEach("NullReference", "IndexOutOfRange", "Format", "InvalidOperation");
        // Each error is cut before the word Exception, so "FormatException: ..." gives "Format".
        Assert.Equal(["NullReference", "IndexOutOfRange", "Format", "InvalidOperation"], game.TakeErrors().Select(error => error[..error.IndexOf("Exception")]));

        canvas.Add(LanguageChangeHandler.Layout(isKept: true)).Find("content")!.Active = true;
        // EN comes first, so one step back goes round to the last entry, and the step forward
        // returns to EN.
        game.Tap("btnPrevious");
        Assert.Equal(LocaleData.LocaleManagerData[^1].languageLocale, CSVManager.LanguageCode);
        game.Tap("btnNext");
        Assert.Equal("EN", CSVManager.LanguageCode);
    }
}
