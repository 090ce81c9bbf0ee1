using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Nothing is started, counted or kept against the player's will.</summary>
public sealed class ConsentTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    string Reports => folder.File(ReportFile.FileName);

    Session FirstLaunch()
    {
        var game = new Session(folder.Path, Launch.Start);
        game.WaitFor("privacy popup", () => game.Sees("Your privacy") && LoadingScene.HasLeft);
        game.Wait(1);
        return game;
    }

    [Fact]
    public void Nothing_is_reported_before_consent_and_services_start_once_after_it()
    {
        using (var game = FirstLaunch())
        {
            Analytics.LogModePlayedEvent("Casual");
            game.Wait(5);
            Assert.False(File.Exists(Reports));

            game.Tap("btnAccept");
            game.WaitFor("loading overlay", () => GameUIController.Instance.NormalLoadingScreen.IsCovering, atMost: 1.2);
            game.Wait(.5);
            Assert.False(GameUIController.Instance.NormalLoadingScreen.Node.Active);
            SDKInitializer.Instance.InitializeSDKs();
            game.Wait(4);
            Analytics.LogLevelStartEvent(GameMode.Casual, "12", 12);
            Analytics.LogLevelStartEvent(GameMode.Casual, "11", 11);
            Analytics.LogVideoAdsFailInfo("network", 3, "", 1);
            FirebaseController.LogCrashlyticsCustomKeys("CurrentScreen", "");
            FirebaseController.LogCrashlyticsCustomKeys("CurrentScreen", "GamePlay");
            game.Run.Log.Exception(new InvalidOperationException("expected"));
            game.TakeErrors();
        }
        var lines = File.ReadAllLines(Reports).Select(line => line[20..]).ToList();
        Assert.Single(lines, "event ads_init_done");
        lines.RemoveAll(line => line.StartsWith("event ads_"));
        Assert.Equal(
            ["event screen_view screen_name=MainScreen", "player Ads_UserType=Personalize", "player GDPR_UserType=NonGDPRUser", "event tutorial_begin", "event levelstart_casual Level=12"],
            lines[..5]);
        Assert.StartsWith("error System.InvalidOperationException: expected", lines[5]);
        Assert.Contains("  key CurrentScreen=GamePlay", lines);
        Assert.Equal("  before initialize_sdk_end", lines[^1]);
    }

    [Fact]
    public void What_happens_while_the_service_starts_is_reported_when_it_has()
    {
        using (var game = new Session(folder.Path))
        {
            Analytics.LogLevelStartEvent(GameMode.Casual, "1", 1);
            game.Run.Log.Exception(new InvalidOperationException("early"));
            game.TakeErrors();
            game.Wait(4);
        }
        var reports = File.ReadAllText(Reports);
        Assert.Contains("levelstart_casual", reports);
        Assert.Contains("InvalidOperationException: early", reports);
        Assert.Contains("before parse_xml_end_UserData", reports);
    }

    [Theory]
    [InlineData("EN", "Terms of service")]
    [InlineData("ES", "Términos de uso")]
    [InlineData("PT", "Termos de uso")]
    public void Without_a_site_the_terms_are_those_that_come_with_the_game(string language, string title)
    {
        var browser = new Browser();
        using var game = new Session(start: options => Launch.Prepare(options with { Platform = browser }));
        game.Run.Preferences.SetString("CurrentLanguageShortFrom", language);
        LegalPages.OpenTerms();
        Assert.Contains($"<section id=\"{browser.Section}\">\n<h1>{title}</h1>", browser.Page.ReplaceLineEndings("\n"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("https://example.org")]
    public void Who_has_no_browser_is_told_that_the_page_does_not_open(string site)
    {
        using var game = new Session();
        Settings.Set("legalSite", site);
        LegalPages.OpenPrivacy();
        game.Wait(.5);
        Assert.True(game.Sees("Page not available"));
    }

    sealed class Browser : Platform
    {
        public string Page = "", Section = "none";

        public override bool OpenPage(string file, string section)
        {
            (Page, Section) = (File.ReadAllText(file), section);
            return true;
        }
    }

    static string Stack => string.Join(" ", StackManager.Instance.GameWindowStack.Select(s => s.Name));

    /// <summary>Opens a screen over the home screen of a player who has not agreed yet.</summary>
    Session Asked(string screen)
    {
        var game = FirstLaunch();
        StackManager.Instance.DeSpawnUIScreen();
        StackManager.Instance.SpawnUIScreen(screen);
        game.Wait(1);
        return game;
    }

    [Fact]
    public void Leaving_the_game_is_no_answer()
    {
        using (var game = Asked("PersonalizeOfferAccept"))
        {
            game.Back();
            Assert.Equal("MainScreen PersonalizeOfferAccept", Stack);
        }
        using (var game = Asked("PersonalizeOfferAccept"))
        {
            // Nor is going back from the second question.
            game.Tap("btnThanks");
            game.Wait(1);
            game.Tap("btnGoBack");
            game.Wait(1.2);
            game.Back();
            Assert.Equal(("MainScreen PersonalizeOfferAccept", false), (Stack, GDPRController.HasConsent));
            game.Wait(1);
            game.Tap("btnThanks");
            game.Wait(1);
            game.Tap("btnAgree");
            game.Wait(1);
            Assert.Equal("MainScreen", Stack);
            Assert.Equal((true, false), (GDPRController.HasConsent, GDPRController.UserGDPR_Data.ads_personalized_status));
        }
    }

    [Fact]
    public void Each_switch_only_turns_on_and_both_go_back_when_the_player_has_second_thoughts()
    {
        const string terms = "PersonalizeOfferTermsAndPolicy";
        using var game = Asked(terms);
        Press("btnOn");
        Assert.Equal(($"MainScreen {terms}", true, false), (Stack, IsOn("btnOn"), IsOn("btnOff")));
        Press("btnOff", "btnGoBack");
        Assert.Equal(($"MainScreen {terms}", true, false), (Stack, IsOn("btnOn"), IsOn("btnOff")));
        Press("btnOff", "btnAgree");
        Assert.Equal(("MainScreen", false), (Stack, GDPRController.UserGDPR_Data.ads_personalized_status));

        StackManager.Instance.SpawnUIScreen(terms);
        game.Wait(1);
        Press("btnOff");
        Assert.Equal(($"MainScreen {terms}", false), (Stack, GDPRController.UserGDPR_Data.ads_personalized_status));
        Press("btnOn");
        Assert.Equal(("MainScreen", true), (Stack, GDPRController.UserGDPR_Data.ads_personalized_status));

        bool IsOn(string name) => game.Get(name).Get<Toggle>()!.IsOn;

        void Press(params string[] buttons)
        {
            foreach (var button in buttons)
            {
                game.Tap(button);
                game.Wait(1.2);
            }
        }
    }

    [Theory]
    [InlineData("GBP", true, false)]
    [InlineData("USD", false, true)]
    [InlineData("CHF", false, false)]
    [InlineData("usd", false, false)]
    public void The_currency_tells_the_region(string currency, bool european, bool american)
    {
        using var game = new Session();
        GDPRController.checkCountry(currency);
        Assert.Equal((european, american), (GDPRController.UserGDPR_Data.GDPR_user, GDPRController.UserGDPR_Data.RDP_User));
    }

    [Fact]
    public void Data_is_erased_when_its_time_has_come_and_nothing_of_it_comes_back()
    {
        var now = new DateTimeOffset(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);
        using (var game = new Session(folder.Path, now: now))
        {
            game.Run.Files.Write("mine.xml", [1, 2, 3]);
            UserProfile.Instance.UpdateTotalCoin(500, CoinType.freeCoins);
            GDPRController.SetDeleteReqTime($"{now.AddMinutes(1).ToUnixTimeSeconds()}");
            game.Wait(1);
            Assert.True(GDPRController.IsDeleteRequestInProcess());
            game.Run.Frame(60);
            Assert.False(GDPRController.IsDeleteRequestInProcess());
        }
        using (var game = new Session(folder.Path, Launch.Start, now.AddMinutes(2)))
        {
            Assert.False(GDPRController.HasConsent);
            Assert.Equal(50, UserProfile.Instance.GetTotalCoin());
            Assert.Equal(1, game.Run.Preferences.GetInt("GDPRPopupNewFlow"));
        }
        Assert.DoesNotContain(Directory.EnumerateFiles(folder.Path, "*", SearchOption.AllDirectories), file => file.EndsWith("mine.xml"));
    }

    [Fact]
    public void A_display_id_stays_the_same_and_hides_the_identity()
    {
        using var game = new Session();
        var id = GDPRController.GetEncryptedUniqueId("us-west-2:12ab-Z");
        Assert.Matches("^Z-[a-z0-9]{4}-[a-z0-9]{5}$", id);
        Assert.DoesNotContain("ba21", id);
        Assert.Equal(id, GDPRController.GetEncryptedUniqueId("us-west-2:12ab-Z"));
        Assert.Equal(id[..^1], GDPRController.GetEncryptedUniqueId("eu-west-1:12ab-Z"));
        Assert.Equal("local", GDPRController.GetEncryptedUniqueId("local"));
    }

    public void Dispose() => folder.Dispose();
}
