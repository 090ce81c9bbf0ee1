using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Ways to a classic level other than its theme's tile: the strip, the seasons' invitations and the testers' list.</summary>
public sealed class LevelStripTests : IDisposable
{
    const string Chooser = "EpisodeScreen";

    readonly Session game = new();

    public LevelStripTests() => game.Wait(1);

    static UserProfile Profile => UserProfile.Instance;

    static string Top => StackManager.Instance.PeekScreenName();

    static (string, DifficultyType, int) Played => (UserProfile.category, UserProfile.mode, UserProfile.CurrentLevel);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_strip_starts_any_level_up_to_the_last_open_one()
    {
        Profile.CatDetailsList_WithoutTimer[0].lastUnlockedLevelEasy = 12;
        game.Choose("btnClassic", Chooser);
        game.Tap("Level-14");
        game.Wait(.8);
        Assert.Equal((Chooser, false), (Top, InputController.CanInput));
        game.Choose("Level-11", "GamePlay");
        Assert.Equal(("Animals", DifficultyType.Easy, 11), Played);
    }

    [Fact]
    public void The_strip_lies_below_the_row_of_the_lit_theme_and_random_has_none()
    {
        game.Choose("btnClassic", Chooser);
        game.Choose("WithTimer", Chooser);
        var list = EpisodeScreen.Instance!.WithTimer;
        CategoryLocks.Open(list.Displayed[4]);
        list.Current = list.Displayed[4];
        game.Wait(1);
        Assert.Equal([197, 197 + 120], RowDistances(list));
        Assert.InRange(list.Strip.Node.Y, list.Find(list.Displayed[6])!.Node.Y + 140, list.Find(list.Displayed[4])!.Node.Y - 140);

        game.Choose("WithoutTimer", Chooser);
        game.Choose("Random", Chooser);
        game.Wait(1);
        Assert.Null(game.TryGet("LevelContainer"));
        Assert.Equal([197, 197], RowDistances(EpisodeScreen.Instance.WithoutTimer));

        static IEnumerable<float> RowDistances(CategoryList list) =>
            new[] { 0, 3 }.Select(first => MathF.Round(list.Find(list.Displayed[first])!.Node.Y - list.Find(list.Displayed[first + 3])!.Node.Y));
    }

    [Theory]
    [InlineData(20, DifficultyType.Hard)]
    [InlineData(19, DifficultyType.Medium)]
    public void When_asked_to_the_strip_passes_over_finished_difficulties(int medium, DifficultyType next)
    {
        var theme = Profile.CatDetailsList_WithoutTimer[0];
        (theme.lastUnlockedLevelEasy, theme.lastUnlockedLevelMedium) = (21, medium);
        game.Choose("btnClassic", Chooser);
        Assert.Equal(DifficultyType.Easy, UserProfile.mode);
        EpisodeScreen.Instance!.SetLevelContainer(shouldUpdate: true, shouldCheckForNextCategory: true);
        Assert.Equal(next, UserProfile.mode);
    }

    [Theory]
    [InlineData("Halloween", "Halloween")]
    [InlineData("Christmas", "ChristmasPlay")]
    public void A_season_invites_once_to_its_themes_next_level(string season, string popup)
    {
        var id = CSVManager.Instance.Find(season)!.Id;
        Profile._currentTheme = season;
        Profile.CatDetailsList_WithoutTimer[id - 1].lastUnlockedLevelEasy = 7;
        CategoryLocks.Open(id);
        game.Choose("btnClassic", popup);
        game.Choose("btnPlay", "GamePlay");
        Assert.Equal((season, DifficultyType.Easy, 7), Played);
        game.LeaveLevel(Chooser);
        game.Wait(2);
        Assert.Equal(Chooser, Top);
    }

    [Fact]
    public void A_season_gives_no_locked_theme_away()
    {
        Profile._currentTheme = "Valentine";
        game.Choose("btnClassic", "ValentinePlay");
        game.Choose("btnPlay", "ReunlockCategory");
    }

    [Fact]
    public void The_testers_list_starts_the_open_levels_of_any_theme()
    {
        Profile.CatDetailsList_WithoutTimer[1].lastUnlockedLevelHard = 3;
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("ClassicEpisode", 0);
        game.Choose("Hard", "ClassicEpisode");
        game.Tap("category_dropdown");
        game.Wait(.5);
        game.Tap("Option-2");
        game.Wait(.5);
        game.Tap("4");
        game.Wait(1);
        Assert.Equal("ClassicEpisode", Top);
        game.Choose("3", "GamePlay");
        Assert.Equal(("Nature", DifficultyType.Hard, 3), Played);
    }
}
