using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>The maps of the modes that are one long road, and the other ways into the modes beyond classic.</summary>
public sealed class LevelMapTests : IDisposable
{
    const string Casual = "EpisodeScreenCasual", CasualKey = "CasualLastUnlockedLevel";

    readonly Session game = new();

    public LevelMapTests() => game.Wait(1);

    static string Top => StackManager.Instance.PeekScreenName();

    static (GameMode, int) Played => (UserProfile.CurrentGameMode, UserProfile.CurrentLevel);

    string? LanternAt => game.TryGet("currentLevelAnimation")?.Parent!.Name;

    IEnumerable<string> Pages => game.Get("Entries").Children.Where(page => page.Active).Select(page => page.Name).Order();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_map_opens_at_the_last_open_level_and_starts_only_those_up_to_it()
    {
        game.Run.Preferences.SetInt("RushLastUnlockedLevel", 134);
        game.Choose("btnRush", "EpisodeScreenRush");
        Assert.Equal("level-134", LanternAt);
        game.Tap("level-135");
        Assert.False(InputController.CanInput);
        game.Wait(1);
        Assert.Equal("EpisodeScreenRush", Top);
        game.Choose("level-131", "GamePlay");
        Assert.Equal((GameMode.RushMode, 131), Played);
    }

    [Fact]
    public void Only_the_pages_in_view_are_there_and_the_road_ends_with_its_last_level()
    {
        game.Run.Preferences.SetInt(CasualKey, UserProfile.TotalCasualLevels);
        game.Choose("btnCasual", Casual);
        Assert.Equal(["content_41", "content_42"], Pages);
        Assert.Null(game.TryGet("level-501"));
        EpisodeScreenCasual.Instance!.scrollContent!.ScrollTo(new(0, float.MaxValue));
        game.Frame();
        Assert.Equal(["content_1", "content_2"], Pages);
        Assert.Null(game.TryGet("sp-level-5"));
        game.Choose("level-1", "GamePlay");
        Assert.Equal((GameMode.Casual, 1), Played);
    }

    [Fact]
    public void The_light_runs_to_a_level_only_when_that_has_just_been_opened()
    {
        game.Run.Preferences.SetInt(CasualKey, 7);
        game.Choose("btnCasual", "GamePlay");
        game.LeaveLevel(Casual);
        Assert.Equal("level-7", LanternAt);

        game.Choose("level-7", "GamePlay");
        game.WinLevel();
        game.Choose("btnClose", Casual);
        Assert.Null(LanternAt);
        game.WaitFor("lantern", () => LanternAt == "level-8", atMost: 2);

        game.Choose("level-6", "GamePlay");
        game.WinLevel();
        game.Choose("btnClose", Casual);
        Assert.Equal("level-8", LanternAt);
    }

    [Fact]
    public void The_casual_road_ends_at_home_and_no_light_runs_to_its_last_level_when_that_is_won()
    {
        game.Run.Preferences.SetInt(CasualKey, UserProfile.TotalCasualLevels);
        game.Choose("btnCasual", Casual);
        game.Choose("level-500", "GamePlay");
        game.WinLevel();
        game.Choose("btnClose", Casual);
        Assert.Equal("level-500", LanternAt);

        game.Choose("level-500", "GamePlay");
        game.WinLevel();
        game.Choose("btnNextLevel", "MainScreen");
    }

    [Fact]
    public void Each_twist_goes_on_with_its_own_level_and_rush_is_none_of_them()
    {
        game.Run.Preferences.SetInt("Ext_Mode_UpperLower", 9);
        game.Run.Preferences.SetInt("RushLastUnlockedLevel", 4);
        game.Choose("btnExtraMode", "EpisodeExtraMode");
        (string Card, GameMode Mode, int Level, string Twist)[] cards =
            [("find-the-word", GameMode.ExtraMode, 1, "FindTheWord"), ("upper-lower", GameMode.ExtraMode, 9, "UpperLower"), ("rush-mode", GameMode.RushMode, 4, "UpperLower")];
        foreach (var (card, mode, level, twist) in cards)
        {
            game.Choose(card, "GamePlay");
            Assert.Equal((mode, level, twist), (UserProfile.CurrentGameMode, UserProfile.CurrentLevel, UserProfile.CurrentSpecialMode));
            Assert.Equal(CSVManager.Instance.CurrentCategory, UserProfile.category);
            game.LeaveLevel("EpisodeExtraMode");
        }
    }

    [Fact]
    public void Other_languages_have_three_extra_cards()
    {
        LocaleManager.Instance.ChangeLocale(LocaleData.LocaleManagerData.First(locale => locale.languageLocale == "ES"));
        game.Choose("btnExtraMode", "EpisodeExtraMode");
        Assert.Null(game.TryGet("find-the-word"));
        Assert.Equal(0, game.Get("rush-mode").CanvasPosition.X, 1f);
    }

    [Fact]
    public void The_rising_rows_have_a_map_with_a_timer_and_three_boards_without()
    {
        game.Choose("btnUpwordChooser", "UpWordScreen");
        game.Choose("btnWithTimer", "EpisodeScreenUpWord_Timer");
        game.Choose("level-1", "GamePlay");
        Assert.Equal((GameMode.UpWord_Timer, 1), Played);
        game.LeaveLevel("MainScreen");

        game.Choose("btnUpwordChooser", "UpWordScreen");
        game.Choose("btnWithoutTimer", "EpisodeUpwordNoTimer");
        game.Choose("btnPlay-2", "GamePlay");
        Assert.Equal((GameMode.UpWord_NoTimer, 7), (UserProfile.CurrentGameMode, PuzzlePlay.Grid.cols));
        Assert.Equal(CSVManager.Instance.UpwordWOCategories[0], UserProfile.category);
    }
}
