/*
 * Drives the testers' level panel through its buttons and fields, with a FileServer as the
 * download site. A test puts documents under Root, taps through the panel with TesterPlay's
 * helpers, and checks texts on screen, stored files or static game state. Play fills in the form
 * that starts a level, and Timers builds the timer document. What is put on the server counts from
 * the next download on, so the order of Put and taps matters.
 */
using System.Text;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class LevelToolTests
{
    /// <summary>
    /// Ends in a slash, and user folders are added with a second one, so their paths hold "//".
    /// FileServer matches paths exactly, so a single slash there would end in a 404.
    /// </summary>
    const string Root = "/Test-Levels/Gridlume/";

    const string Levels = """
        <Resources><Classic Mode="Easy">
          <Level Id="1" MartixSize="6x6" TotalWords="2" Slot="0,0,2" Directions="0" TimerSlot="3" />
          <Level Id="40" MartixSize="6x6" TotalWords="2" Slot="0,0,2" Directions="0" TimerSlot="3" />
        </Classic></Resources>
        """;

    [Theory]
    [InlineData(1, false)]
    [InlineData(40, true)]
    public void A_downloaded_level_is_played_and_a_broken_download_leaves_it_alone(int level, bool isEnciphered)
    {
        using var server = new FileServer();
        using var game = TesterPlay.Start(server);
        // Bob alone has the document. The first download asks for ann, the first name in
        // testerFolders, and meets a 404; Option-2 then picks bob.
        server.Put(Root + "/bob/Animals.xml", isEnciphered ? DataEncryptor.Encrypt(Levels) : Levels);
        game.TapEach("LevelManager", "LevelLoader", "btnDownload");
        game.AwaitText("Animals: HTTP 404");

        game.TapEach("select_user", "Option-2", "btnDownload");
        // The whole label must be "Animals": the earlier "Animals: HTTP 404" holds that word too,
        // so a mere search for it would end the wait too early.
        game.Await(() => game.Get("txt_downloadata").Get<Label>()!.Value == "Animals");
        server.Put(Root + "/bob/Animals.xml", "<Resources><Cla");
        game.Tap("btnDownload");
        game.AwaitText("Animals: ");

        game.TapEach("btnClose", "LevelManager", "LevelPlayer");
        Play(game, $"{level}");
        game.WaitForBoard();
        // Six columns and two words are the MartixSize and TotalWords of the good document, so the
        // torn one that came later has not replaced it.
        Assert.Equal((6, 2, level), (PuzzlePlay.Grid.cols, PuzzlePlay.Grid.filledWords.Count, UserProfile.CurrentLevel));
        Assert.Equal(["GamePlay"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        Assert.Null(game.TryGet("LevelManager"));
        game.WinLevel();
    }

    [Fact]
    public void The_player_wants_all_its_numbers_and_says_when_a_level_is_the_games_own()
    {
        using var game = TesterPlay.Start();
        game.TapEach("LevelManager", "LevelPlayer");
        // Level 0, level 41 and an empty slot are each refused. The panel stays open between them,
        // so a refusal must also leave it usable.
        foreach (var (level, slot) in new[] { ("0", "1"), ("41", "1"), ("5", "") })
        {
            Play(game, level, slot);
            Assert.Equal(("MainScreen", true), (StackManager.Instance.PeekScreenName(), UserProfile.Instance.isResouceLevel));
        }

        game.TapEach("mode_dropdown", "Option-5");
        Play(game, "5");
        Assert.Equal((DifficultyType.None, GameMode.Classic_WithoutTimer), (UserProfile.mode, UserProfile.CurrentGameMode));
        // Nothing has been downloaded here, so the missing file is named and a level of the game's
        // own is played instead.
        Assert.True(game.Sees("No level 5 in Levels/Animals.xml"));
        game.WaitForBoard();
        game.WinLevel();
        game.Wait(3);

        // What such a level has left in the saves can be read again.
        game.Close();
        using var again = new Session(game.Folder);
        again.Wait(1);
        again.OpenLevel(GameMode.Classic_WithoutTimer);
        Assert.Equal(1, again.Run.Preferences.GetInt("TotalCompletedLevels"));
    }

    /// <summary>
    /// In the last case each number fits an int, but their sum of 4,000,000,000 is beyond its limit
    /// of 2,147,483,647 and would wrap round.
    /// </summary>
    [Theory]
    [InlineData("""Slot="0,0,2" Swap="2000000000" """)]
    [InlineData("""Slot="0,0,2" BeforeAfter="-1" """)]
    [InlineData("""Slot="0,0,2000000000,2000000000" """)]
    public void A_level_with_senseless_numbers_counts_as_missing(string numbers)
    {
        using var game = TesterPlay.Start();
        game.Run.Files.Write("Levels/Animals.xml", Encoding.UTF8.GetBytes(Levels.Replace("""Slot="0,0,2" """, numbers)));
        game.TapEach("LevelManager", "LevelPlayer");
        Play(game, "1");
        Assert.True(game.Sees("No level 1 in"));
        game.WaitForBoard();
    }

    [Fact]
    public void The_daily_puzzle_has_a_test_document_of_its_own()
    {
        using var game = new Session();
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.Instance.isResouceLevel) = (GameMode.DailyPuzzle, DifficultyType.Hard, false);
        // No test document exists yet, so this 10 can't come from the 6x6 levels added below. Easy
        // becomes Hard there to fit the difficulty set above.
        Assert.Equal("10", LevelReader.GetLevelData(1).matrix[0]);

        game.Run.Resources.Add("EN/DailyPuzzle/Animals", Levels.Replace("Easy", "Hard"));
        Assert.Equal("6", LevelReader.GetLevelData(1).matrix[0]);
    }

    [Fact]
    public void Timers_come_from_the_last_folder_and_a_bad_file_changes_nothing()
    {
        using var server = new FileServer();
        using var game = TesterPlay.Start(server);
        var config = RemoteConfig.instance;
        game.TapEach("LevelManager", "TimerButton");
        Assert.True(game.Sees("no user") && server.Asked.IsEmpty);

        server.Put(Root + "/ann/TimerSlot.xml", Timers(("WithTimer", "2", "11,12"), ("Casual", "4", "13"), ("WithTimer", "4", "14"), ("Rush", "1", "15")));
        game.TapEach("LevelLoader", "btnTimers");
        game.AwaitText("Done");
        // Casual sets ingamegift_timer_slot_4 to 13, and the later WithTimer entry with the same
        // Id leaves it there. Rush with Id 1 likewise leaves slot 1 at 30,35,40.
        Assert.Equal(("11,12", "13", "30,35,40"), (config.classic_withtimer_slot_2, config.ingamegift_timer_slot_4, config.ingamegift_timer_slot_1));

        server.Put(Root + "/ann/TimerSlot.xml", Timers(("WithTimer", "2", "21"), ("Casual", "four", "22")));
        game.TapEach("btnClose", "LevelManager", "TimerButton");
        game.AwaitText("Error");
        // The first entry alone would have given 21, but "four" is no number, so nothing of the
        // document is applied.
        Assert.Equal("11,12", config.classic_withtimer_slot_2);

        server.Put(Root + "/ann/TimerSlot.xml", Timers(("WithoutTimer", "1", "31")));
        game.Tap("TimerButton");
        game.AwaitText("Done");
        Assert.Equal("31", config.ingamegift_timer_slot_1);
    }

    [Fact]
    public void A_document_that_is_nested_without_end_is_refused()
    {
        using var server = new FileServer();
        using var game = TesterPlay.Start(server);
        // A reader that calls itself for each element could overflow its stack here, which ends a
        // .NET process with no exception to catch.
        var abyss = string.Concat(Enumerable.Repeat("<a>", 100_000)) + string.Concat(Enumerable.Repeat("</a>", 100_000));
        server.Put(Root + "/ann/Animals.xml", abyss);
        server.Put(Root + "/ann/TimerSlot.xml", Timers(("WithTimer", "2", abyss)));
        game.TapEach("LevelManager", "LevelLoader", "btnDownload");
        game.AwaitText("Animals: Elements are nested");
        game.Tap("btnTimers");
        game.AwaitText("TimerSlot.xml: Elements are nested");
    }

    [Fact]
    public void A_theme_counts_as_downloaded_only_when_all_its_levels_have_come()
    {
        using var server = new FileServer();
        using var game = TesterPlay.Start(server);
        // Range takes a start and a count: levels 3 to 20 are there, 1 and 2 are not, hence 2 of
        // 20.
        foreach (var level in Enumerable.Range(3, 18)) server.Put($"{Root}Nature/Level-{level}.xml", Levels);
        game.TapEach("btn_downloadscreen", "select_category", "Option-2", "btn_Download");
        game.AwaitText("Nature: 2 of 20 levels failed");
        Assert.Equal((false, true), (game.Run.Files.Exists("Nature/Level-2.xml"), game.Run.Files.Exists("Nature/Level-3.xml")));

        foreach (var level in new[] { 1, 2 }) server.Put($"{Root}Nature/Level-{level}.xml", Levels);
        game.Tap("btn_Download");
        game.AwaitText("Nature category Downloaded Successfully");
    }

    static void Play(Session game, string level, string slot = "1")
    {
        game.Write("txt_input_lvlno", level);
        game.Write("txt_input_slotno", slot);
        game.Write("txt_input_rvrsno", "0");
        game.TapEach("btnPlay");
    }

    /// <summary>
    /// The seconds go in unescaped, so a caller can pass markup as well as numbers.
    /// </summary>
    static string Timers(params (string Mode, string Id, string Seconds)[] slots) =>
        "<TimerSlotXMLData><timerSlotDetails>" + string.Concat(slots.Select(slot => $"""
            <TimerSlotDetails>
              <Mode>{slot.Mode}</Mode>
              <Timer_Slot><TimerSlot><Id>{slot.Id}</Id><timer>{slot.Seconds}</timer></TimerSlot></Timer_Slot>
            </TimerSlotDetails>
            """)) + "</timerSlotDetails></TimerSlotXMLData>";
}
