using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class MoreGamesTests : IDisposable
{
    const string Referrer = "&referrer=utm_source%3DSA%26utm_campaign%3DGLM";

    readonly RecordingPlatform platform = new();
    readonly Session session;

    public MoreGamesTests() => session = platform.Start();

    static string Top => StackManager.Instance.PeekScreenName();

    static GamePages Pages => MoreGamesMainMenu.instance!.Panel.Pages;

    int PicturesKept => session.Run.Root.GetAllBelow<RawImage>(inactiveToo: true).Count(image => image.HasPixels);

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_home_button_waits_for_the_banner_level_and_leads_to_the_built_in_games_until_the_download_is_complete()
    {
        session.Wait(2);
        Assert.Null(session.TryGet("SpotAdObject"));
        session.HasWon(RemoteConfig.instance.banner_ads_cap_level);
        MainScreen.instance!.CheckForHugeGift();
        session.Wait(1);
        Tap("SpotAdObject");
        Assert.Equal(("MoreGamesOfflineFinal", 1), (Top, session.Run.Preferences.GetInt("MoreGamesOpen")));
        Assert.Null(session.TryGet("btnChild"));

        Tap("ORBINOOK");
        Tap("btnStore");
        Assert.Equal(StoreLink.NoPage, Top);
        Tap("btnOk");
        Settings.Set("storeSite", "https://store.example/apps/");
        Tap("btnStore");
        Assert.Equal(["https://store.example/apps/details?id=com.quillmoor.sample.orbinook" + Referrer], platform.Opened);
    }

    [Fact]
    public void The_settings_lead_to_the_makers_page_if_there_is_one()
    {
        Open("SettingsScreen");
        Assert.Null(session.TryGet("btnMoreApps"));
        session.Back();
        session.Wait(1);
        Settings.Set("developerPage", "https://quillmoor.example");
        Open("SettingsScreen");
        SettingsScreen.Instance!.OnMoreAppsButtonPressed();
        session.Wait(1);
        Assert.Equal(("SettingsScreen", "https://quillmoor.example"), (Top, Assert.Single(platform.Opened)));
    }

    [Fact]
    public void Each_tab_remembers_its_game()
    {
        session.DownloadPromotion();
        Open("MoreGamesMainMenu");
        Tap("WAGGLESBY");
        Assert.NotNull(session.TryGet("Badge"));
        Tap("btnChild");
        Tap("RINGALOOM");
        Tap("btnClose");

        Open("MoreGamesMainMenu");
        Assert.Equal(("RINGALOOM", true), (MoreGamesMainMenu.instance!.Panel.Chosen!.Name, session.Sees("Ringaloom")));
        Assert.Null(session.Get("TopPanel").FindBelow("Badge"));
        Tap("btnParent");
        Assert.Equal(("WAGGLESBY", true), (MoreGamesMainMenu.instance.Panel.Chosen!.Name, session.Sees("Wagglesby")));

        Settings.Set("offline", "true");
        Tap("btnStore");
        Assert.Equal("ConnectionLostPopup", Top);
    }

    [Fact]
    public void A_long_swipe_that_ends_on_the_icons_turns_the_page_and_only_the_pictures_in_view_are_kept()
    {
        session.DownloadPromotion();
        // A remembered game that no list has gives way to the first, or there would be no banner.
        session.Run.Preferences.SetString("MoreGames_LastSelectedGameParent", "WITHDRAWN");
        Open("MoreGamesMainMenu");
        Assert.Equal(12 + 1, PicturesKept);
        var middle = Pages.Node.Middle();
        (Vector2 By, int Page)[] swipes = [(new(90, 0), 0), (new(-75, 0), 0), (new(-300, 280), 0), (new(-76, 0), 1), (new(-200, 0), 1)];
        foreach (var (by, page) in swipes)
        {
            session.Drag([middle, middle + by]);
            session.Wait(.5);
            Assert.Equal(page, Pages.Current);
        }
        Assert.Equal(4 + 1, PicturesKept);
        Tap("TWIRLIMERE");
        Assert.True(session.Sees("Twirlimere"));
        Tap("btnClose");
        Assert.Equal(0, PicturesKept);
    }

    [Theory]
    [InlineData("2.5", 2.5)]
    [InlineData("soon", 6)]
    [InlineData("0", 6)]
    public void Pages_turn_by_themselves_and_begin_again(string setting, double seconds)
    {
        session.DownloadPromotion();
        RemoteConfig.instance.spotad_swipeanimation_speed = setting;
        StackManager.Instance.SpawnUIScreen("MoreGamesMainMenu");
        session.Wait(seconds - .2);
        Assert.Equal(0, Pages.Current);
        session.Wait(.7);
        Assert.Equal(1, Pages.Current);
        session.Wait(seconds + .4);
        Assert.Equal(0, Pages.Current);
    }

    [Fact]
    public void Arrows_turn_the_pages_of_a_wide_variant_and_show_where_they_end()
    {
        session.Wait(1);
        var games = Promoting.Promotion.SpotAdDataList_Local;
        games.AddRange([.. games.Take(3).Select(game => game with { GameId = game.GameId + "2" })]);
        Open("MoreGamesMainMenuOfflineWindows");
        Assert.Equal((Tone.Disabled, Tone.Dusk), Arrows());
        Tap("Next");
        Assert.Equal((Tone.Dusk, Tone.Disabled), Arrows());
        Tap("ORBINOOK2");
        Assert.True(session.Sees("Orbinook"));

        (Tone, Tone) Arrows() => (session.Get("Previous").Get<SlabSkin>()!.Tone, session.Get("Next").Get<SlabSkin>()!.Tone);
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(6, 0, true)]
    [InlineData(6, 1, false)]
    public void Our_games_come_in_below_a_won_level_for_who_has_played_a_while_lingers_and_has_not_removed_the_ads(int played, int removeAds, bool come)
    {
        Settings.Set("storeSite", "https://store.example");
        session.Wait(1);
        session.Run.Preferences.SetInt("Totalplayedlevels", played);
        session.Run.Preferences.SetInt("removeAds", removeAds);
        session.OpenLevel(GameMode.Casual);
        session.WinLevel();
        Assert.False(session.Sees("Our games"));
        session.Wait(5);
        Assert.Equal(come, session.Sees("Our games"));
        if (!come) return;

        Tap("Floewaddle");
        Tap("btnLater");
        Tap("Orbinook");
        Tap("btnYes");
        Assert.Equal("LevelComplete", Top);
        Assert.Equal(["https://store.example/details?id=com.quillmoor.sample.orbinook" + Referrer], platform.Opened);
    }

    [Fact]
    public void The_badge_opens_the_second_screen_where_a_forgotten_game_blocks_no_choice()
    {
        Settings.Set("storeSite", "https://store.example");
        session.Run.Preferences.SetString("Parent_lastSelectedAppName", "Withdrawn");
        session.Wait(1);
        var badge = SpotAd_Static.Add(MainScreen.instance!.Node, 272, 200, SampleGame.All.Take(1));
        badge.ChangeSpotAd();
        Tap("spot_ad_Image");
        Assert.Equal(("MoreGames", "Pemberloon"), (Top, badge.currentDisplayedSpotAD.gameName));

        Tap("gamebanner");
        Assert.Empty(platform.Opened);
        Tap("Kettlewhim");
        Tap("gamebanner");
        Assert.Equal(["https://store.example/details?id=com.quillmoor.sample.kettlewhim" + Referrer], platform.Opened);
        Assert.NotNull(session.TryGet("img_badge"));
        Tap("panel_2");
        Assert.Null(session.TryGet("img_badge"));
        Assert.Equal(("Bubblenib", "Kids_Games"), (session.Get("img_border").Parent!.Name, session.Run.Preferences.GetString("MoreGames_LastSelected")));
    }

    [Theory]
    [InlineData(9, false, 122.5f)]
    [InlineData(9, true, 60)]
    [InlineData(10, false, 60)]
    public void A_second_row_is_set_in_unless_it_is_full(int count, bool forKids, float first) =>
        Assert.Equal((first, first + 360), (NewMoreGames_Layout.MiddleOf(5, count, forKids), NewMoreGames_Layout.MiddleOf(8, count, forKids)));

    void Open(string screen)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        session.Wait(1);
    }

    void Tap(string name)
    {
        session.Tap(name);
        session.Wait(1);
    }
}
