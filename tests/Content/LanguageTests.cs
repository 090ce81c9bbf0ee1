using GamePlayLogic;

namespace Gridlume.Tests;

public class LanguageTests
{
    [Theory]
    [InlineData("Spanish", "ES", "PLAYA")]
    [InlineData("Portuguese", "PT", "PRAIA")]
    public void Boards_have_the_words_of_the_language_and_progress_outlasts_a_change(string name, string code, string readyMade)
    {
        using var session = new Session();
        session.Wait(1);
        LocaleManager.Instance.ChangeLocale(name);

        session.OpenLevel(GameMode.Classic_WithoutTimer, "Nature", 1, DifficultyType.Easy);
        Assert.Contains(PuzzlePlay.Grid.filledWords, word => word.Text == readyMade);
        session.WinLevel();
        LocaleManager.Instance.ChangeLocale("English");
        Assert.Equal(1, UserDataManager.instance.ClassicLevels.CountWon(group => group.language == UserProfile.language));

        // Only English has ready-made boards of this theme.
        LocaleManager.Instance.ChangeLocale(name);
        UserProfile.category = "Food";
        Assert.Null(LevelSetup.ReadyMade());
        var words = WordList.Read(Shipped.Read($"words/{code}/Food.txt")).All.Select(WordList.Letters).ToHashSet();
        var grid = Grid.PrepareGrid(LevelReader.GetLevelData(1).Request, session.Run.Random)!;
        Assert.Subset(words, grid.filledWords.Select(word => word.Text).ToHashSet());
    }

    /// <summary>For a length that a list lacks, they would ask for English words.</summary>
    [Theory]
    [InlineData("Spanish")]
    [InlineData("Portuguese")]
    public void Rising_rows_have_words_of_the_language_in_all_their_lengths(string name)
    {
        using var session = new Session();
        LocaleManager.Instance.ChangeLocale(name);
        var themes = CSVManager.Instance.AllFilesData.Where(theme => theme.IsUsedForUpWordMode && theme.IsUsedForOtherLanguages).ToList();
        Assert.NotEmpty(themes);
        Assert.All(themes, theme =>
        {
            for (var length = 3; length <= 8; length++)
                Assert.Subset(theme.OwnWords.All.ToHashSet(), theme.GetWordsFromList(length, 25, IsPrimaryLevel: false).ToHashSet());
        });
    }

    /// <summary>Where they are missing, the game helps itself with drawn boards and English terms, and nobody would notice.</summary>
    [Fact]
    public void Every_language_has_first_boards_and_terms_of_its_own() =>
        Assert.All(LocaleData.LocaleManagerData.Select(locale => locale.languageLocale).Where(code => code != "EN"), code =>
        {
            Assert.NotEmpty(Shipped.In($"Xmls/{code}-Levels"));
            Assert.NotEmpty(Shipped.Read($"privacypolicy-{code}.html"));
        });

    [Fact]
    public void A_word_with_accents_is_listed_found_and_kept_with_them()
    {
        using var session = new Session();
        session.Wait(1);
        session.Run.Resources.Add("words/PT/Ocean", "maçã, avião, pôr do sol, açúcar, ônibus, limão, você, céu");
        LocaleManager.Instance.ChangeLocale("Portuguese");
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 1, DifficultyType.Hard);
        Assert.True(session.Sees("PÔR DO SOL"));

        session.FindWords(1);
        var kept = StoredBoard.Restore(UserDataManager.instance.SavedGame.Classic!)!;
        Assert.Equal(PuzzlePlay.Grid.cells.Select(cell => cell.letter), kept.cells.Select(cell => cell.letter));
        session.WinLevel();
    }
}
