using static GamePlayLogic.WordDirection;

namespace Gridlume.Tests;

public class LevelReaderTests
{
    [Fact]
    public void The_first_lesson_shows_words_that_run_right_or_down()
    {
        using var game = new Session();
        game.Forget(Lesson.Drag);
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (GameMode.Classic_WithoutTimer, DifficultyType.Hard, "Ocean");
        var lesson = LevelReader.GetLevelData(1);
        Lesson.Drag.MarkSeen();
        var later = LevelReader.GetLevelData(1);

        Assert.Equal([Left_to_Right, Top_to_Bottom], lesson.lst_directions);
        Assert.Equal(0, lesson.crossWords_Count);
        Assert.Equal(["9", "11"], lesson.matrix);
        Assert.True(later.lst_directions.Count > 2);
    }

    [Fact]
    public void Boards_of_a_size_come_in_turn_and_begin_anew_with_each_start()
    {
        using var folder = new TemporaryFolder();
        for (var session = 0; session < 2; session++)
        {
            using var game = new Session(folder.Path);
            List<int> ids = [];
            for (var i = 0; i < 8; i++)
            {
                ids.Add(LevelSlotsManager.Instance.GetLevelFromGrid("5x5", ModesForLevel.Easy)!.Id);
                LevelSlotsManager.Instance.GetLevelFromGrid("6x6", ModesForLevel.Easy);
            }
            Assert.Equal([1, 2, 3, 4, 5, 6, 1, 2], ids);
        }
    }

    /// <summary>A missing one is logged as an error, which fails the session.</summary>
    [Fact]
    public void Every_mode_has_a_first_board()
    {
        using var game = new Session();
        foreach (var mode in Enum.GetValues<GameMode>().Where(mode => mode != GameMode.Other))
        {
            (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.multiplayerSubmode) = (mode, DifficultyType.Easy, MultiPlayer_SubMode.Mode1);
            Assert.NotEmpty(LevelReader.GetLevelData(1).Answers);
        }
    }

    [Theory]
    [InlineData(GameMode.ExtraMode, MultiPlayer_SubMode.Mode1, 1, "5x5")]
    [InlineData(GameMode.Multiplayer, MultiPlayer_SubMode.Mode1, 1, "11x13")]
    [InlineData(GameMode.Multiplayer, MultiPlayer_SubMode.Mode2, 10, "5x5")]
    [InlineData(GameMode.Multiplayer, MultiPlayer_SubMode.Mode2, 12, "7x7")]
    public void Extra_modes_and_matches_have_ordinary_boards_too(GameMode mode, MultiPlayer_SubMode match, int level, string size)
    {
        using var game = new Session();
        (UserProfile.CurrentGameMode, UserProfile.multiplayerSubmode, UserProfile.CurrentSpecialMode) = (mode, match, "FindTheWord");
        Assert.Equal(size, string.Join('x', LevelReader.GetLevelData(level).matrix));
    }

    [Fact]
    public void Find_the_word_asks_for_plain_words_and_uses_none_up()
    {
        using var game = new Session();
        game.Run.Resources.Add("words/Castle", "# first\nking,tower\n# common\nmoat,gate,flag,towers\n# uncommon\nkeep,fief,serf");
        (UserProfile.CurrentGameMode, UserProfile.CurrentSpecialMode, UserProfile.category) = (GameMode.ExtraMode, "FindTheWord", "Castle");
        var themes = CSVManager.Instance;

        Assert.Equal(["flag", "gate", "king", "moat"], themes.GetWordsList_FindTheWord(4, 9).Order());
        Assert.Empty(themes.GetWordsList_FindTheWord(6, 1, level: ["tower"]));
        Assert.Empty(themes.GetWordsList_FindTheWord(8, 1));
        List<string> draws = [.. Enumerable.Range(0, 60).SelectMany(_ => themes.GetWordsList_FindTheWord(4, 1))];
        Assert.Contains(draws.Zip(draws.Skip(1)), pair => pair.First == pair.Second);

        var asked = Enumerable.Range(1, 5).SelectMany(level => LevelReader.GetLevelData_Special(level).Answers).ToHashSet();
        Assert.Superset(new HashSet<string> { "flag", "gate", "king", "moat" }, asked);
        Assert.Empty(asked.Intersect(["keep", "fief", "serf"]));
    }

    [Fact]
    public void Matches_walk_through_their_boards()
    {
        using var game = new Session();
        var matches = 0;
        for (var first = Boards(); matches == 0 || Boards() != first; matches++)
            game.Run.Preferences.SetInt("MultiplayerLevelNumber", matches + 1);

        Assert.True(matches > 3);
        Assert.Equal(0, game.Run.Preferences.GetInt("MultiplayerLevelNumber"));

        static string Boards() => string.Join(' ', LevelSlotsManager.Instance.GetMultiplayerLevelDetails().multiplayerLevelDetails);
    }

    [Fact]
    public void A_level_without_a_table_can_still_be_played()
    {
        using var game = new Session();
        var level = LevelReader.GetBoard("4x4", ModesForLevel.Easy);

        Assert.Equal(4, level.Answers.Count);
        Assert.Contains("LEVELDATA NULL", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_developer_can_try_a_level_from_the_save_folder()
    {
        using var game = new Session();
        UserProfile.category = "Food";
        UserProfile.Instance.isResouceLevel = false;
        game.Run.Files.Write("Levels/Food.xml", """
            <Resources><Classic Mode="WithTimer"><Level Id="2" MartixSize="6x6" TotalWords="1" Slot="0,0,0,1" Directions="7" TimerSlot="3" /></Classic></Resources>
            """u8.ToArray());

        var level = LevelReader.GetLevelData(2);
        Assert.Equal(("6", 1, 3, false), (level.matrix[0], level.Answers.Count, level.timerSlot, level.IsSaved));
        Assert.Equal("5", LevelReader.GetLevelData(1).matrix[0]);
    }

    [Fact]
    public void A_special_level_keeps_its_twist_when_it_is_played_again()
    {
        using var game = new Session();
        (UserProfile.CurrentGameMode, UserProfile.CurrentLevel, UserProfile.category) = (GameMode.Casual, 5, "Food");
        game.Run.Preferences.SetInt("ExtraModeToLoad_Casual", 2);
        Assert.Equal(2, LevelReader.GetLevelData_Special(1).SpecialModeId);

        UserDataManager.instance.CasualLevels.Store(new() { LevelNo = 5, type = LevelType.Special, Status = 1, ExtraModeIndex = 1, categoryName = "Food" });
        Assert.Equal(1, LevelReader.GetLevelData_Special(1).SpecialModeId);

        (UserProfile.CurrentGameMode, UserProfile.CurrentSpecialMode) = (GameMode.ExtraMode, "findtheword");
        Assert.Equal((2, "5"), (LevelReader.GetLevelData_Special(1).SpecialModeId, LevelReader.GetLevelData_Special(1).matrix[0]));
    }

    [Fact]
    public void The_level_after_a_marked_one_is_special_and_has_its_own_table()
    {
        using var game = new Session();
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (GameMode.Classic_WithoutTimer, DifficultyType.Hard, "Food");
        UserProfile.Instance.GetSpecialLevelListWOT(DifficultyType.Hard, 5);
        Assert.False(UserProfile.Instance.isSpecialLevel);
        UserProfile.Instance.GetSpecialLevelListWOT(DifficultyType.Hard, 6);
        Assert.True(UserProfile.Instance.isSpecialLevel);

        UserProfile.CurrentLevel = 7;
        var table = LevelSlotsManager.Instance.GetLevelForClassicMode_Special(2, ModesForLevel.Hard)!;
        Assert.Equal(2, SpecialLevels.GetSpecilLevelNo());
        Assert.Equal(table.ExtraModeId, LevelReader.GetLevelData_Special(SpecialLevels.GetSpecilLevelNo()).SpecialModeId);
    }
}
