namespace Gridlume.Tests;

public sealed class ThemeTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    static CSVManager Themes => CSVManager.Instance;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Each_theme_has_its_turn_before_any_comes_again()
    {
        const int sessions = 4;
        var count = 0;
        List<string> played = [];
        for (var session = 0; session < sessions; session++)
        {
            using var game = new Session(folder.Path, seed: session);
            Themes.UpdateDisableCategories([]);
            count = Themes.AllFilesData.Count;
            for (var last = count * (session + 1) / sessions; played.Count < last;)
            {
                var theme = Themes.GetNextCategory();
                Assert.Equal(theme, Themes.GetNextCategory());
                Themes.MarkCategoryAsUsedForCasual();
                played.Add(theme);
            }
        }
        Assert.Equal(count, played.Distinct().Count());
        using var next = new Session(folder.Path);
        var again = Themes.GetNextCategory();
        Themes.MarkCategoryAsUsedForCasual();
        Assert.Contains(again, played);
        Assert.NotEqual(again, Themes.GetNextCategory());
    }

    [Theory]
    [InlineData("EN", "City")]
    [InlineData("ES", "Food")]
    public void A_theme_goes_on_with_other_words_when_the_game_is_started_anew(string language, string theme)
    {
        string[] last = [];
        for (var level = 6; level < 10; level++)
        {
            using var game = new Session(folder.Path, seed: level);
            game.Run.Preferences.SetString("CurrentLanguageShortFrom", language);
            game.OpenLevel(GameMode.Classic_WithoutTimer, theme, level, DifficultyType.Hard);
            string[] words = [.. PuzzlePlay.Grid.filledWords.Select(word => word.Text)];
            Assert.Empty(words.Intersect(last));
            last = words;
            game.WinLevel();
        }
    }

    [Fact]
    public void An_order_of_the_rising_rows_from_before_their_present_themes_is_dealt_anew_once()
    {
        Assert.Equal(1, UsedAfterAWin());
        Assert.Equal(2, UsedAfterAWin(thenForget: true));
        Assert.Equal(1, UsedAfterAWin());
        Assert.Equal(2, UsedAfterAWin());

        int UsedAfterAWin(bool thenForget = false)
        {
            using var game = new Session(folder.Path);
            Themes.GetNextCategory_UpWord_Timer();
            Themes.MarkCategoryAsUsedForUpwordMode();
            if (thenForget) game.Run.Preferences.Delete("upword_patch_done");
            return XmlToClass.xmlToClass<CategoryShuffleDetails>("CategroyShuffleDetails_Upword")!.CategoryData.Count(entry => entry.IsUsed);
        }
    }

    [Fact]
    public void Themes_that_are_off_or_lack_the_language_are_passed_over()
    {
        using var game = new Session(folder.Path);
        var next = Themes.GetNextCategory_RushMode();
        Themes.UpdateDisableCategories([next]);
        Assert.NotEqual(next, Themes.GetNextCategory_RushMode());
        Themes.UpdateDisableCategories([]);
        Assert.Equal(next, Themes.GetNextCategory_RushMode());

        game.Run.Preferences.SetString("CurrentLanguageShortFrom", "ES");
        for (var level = 0; level < 10; level++)
        {
            Assert.Contains(Themes.GetNextCategory_RushMode(), Themes._otherLanguageFiles);
            Themes.MarkCategoryAsUsedForRushMode();
            Assert.Contains(Themes.GetExtraModeCategory(), Themes._otherLanguageFiles);
            Themes.ExtraModeCategories.RemoveAt(0);
        }

        game.Run.Preferences.SetString("CurrentLanguageShortFrom", "EN");
        Themes.GetExtraModeCategory();
        Assert.Equal(Themes.AllFilesData.Count(theme => theme.IsUsedForExtraMode), Themes.ExtraModeCategories.Count);
    }

    [Fact]
    public void Special_levels_keep_to_themes_for_extra_modes()
    {
        using var game = new Session(folder.Path);
        UserProfile.Instance.isSpecialLevel = true;
        for (var level = 0; level < 60; level++)
        {
            Assert.True(Themes.Find(Themes.GetNextCategory())!.IsUsedForExtraMode);
            Themes.MarkCategoryAsUsedForCasual();
        }
    }

    [Fact]
    public void A_bag_keeps_its_first_theme_until_that_is_won_and_is_filled_anew()
    {
        using var game = new Session(folder.Path);
        var rising = Themes.AllFilesData.Where(theme => theme.IsUsedForUpWordMode).Select(theme => theme.Name).ToHashSet();
        List<string> played = [];
        for (var level = 0; level < rising.Count * 2; level++)
        {
            played.Add(Themes.Getpword_witoutTimerCategory());
            Assert.Equal(played[^1], Themes.Getpword_witoutTimerCategory());
            Themes.UpwordWOCategories.RemoveAt(0);
        }
        Assert.True(rising.SetEquals(played[..rising.Count]));
        Assert.True(rising.SetEquals(played[rising.Count..]));
    }

    [Fact]
    public void A_season_brings_its_theme_forward_once()
    {
        using var game = new Session(folder.Path);
        game.Run.Preferences.SetInt("currentSessionCount", 5);
        Themes.ThemeViseChangesForCategory("Regular");
        Themes.ThemeViseChangesForCategory("Valentine_2026");

        Assert.Equal("Valentine", Themes.GetNextCategory());
        Assert.Equal("Valentine", Themes.GetNextCategory_UpWord_Timer());
        Assert.Equal("Valentine", Themes.GetMultiplayerCategory());
        Assert.Equal("Valentine", Themes.Getpword_witoutTimerCategory());

        Themes.MarkCategoryAsUsedForCasual();
        Themes.ThemeViseChangesForCategory("Valentine_2026");
        Assert.NotEqual("Valentine", Themes.GetNextCategory());
    }

    [Fact]
    public void A_damaged_rotation_is_dealt_anew()
    {
        using (var game = new Session(folder.Path))
        {
            game.Run.Files.Write("CategroyShuffleDetails.xml", "<Other />"u8.ToArray());
            Assert.NotNull(Themes.Find(Themes.GetNextCategory()));
        }
        using (new Session(folder.Path))
            Assert.NotNull(Themes.Find(Themes.GetNextCategory()));
    }
}
