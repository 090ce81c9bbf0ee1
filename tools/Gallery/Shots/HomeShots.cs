/*
 * Maps the name of each picture to the steps that bring a running game to the moment it shows. An
 * entry is handed a Session, prepares settings, preferences or player data, opens a screen, taps
 * through it and waits for movement to settle. Open, Notice, Achievements and WordBook hold the
 * steps that entries share. What a screen reads as it opens has to be written before it is shown,
 * so the order within an entry matters.
 */
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Home, and what lies beside the modes: achievements, the word book, rating, sharing and the settings.</summary>
static class HomeShots
{
    /// <summary>
    /// The entries are set through the indexer, so a name used twice would not throw: the later
    /// steps would silently replace the earlier. No entry puts back the settings, preferences or
    /// static fields it changes, so each has to set up what it needs itself.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["home"] = session => session.Wait(2),
        ["home-left"] = session =>
        {
            // A level was left in the middle.
            session.Wait(1);
            StackManager.Instance.DeSpawnUIScreen();
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 12);
            session.FindWords(2);
            StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("MainScreen", 0);
            session.Wait(2);
        },
        ["notice"] = session =>
        {
            session.Wait(1);
            UserProfile.Instance.OnLeaderboardStartNotification();
            session.Wait(1);
        },
        ["quit-game"] = session => Open(session, "GameQuitScreen"),
        ["home-reward"] = session =>
        {
            Achieve(session);
            MainScreen.instance!.OnNotificationStatus();
            session.Wait(1);
        },
        ["home-banner"] = session =>
        {
            Settings.Set("storePage", "https://quillmoor.example");
            session.HasWon(50);
            session.ReadyVideo();
            StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("MainScreen", 0);
            GoogleAdMobController.Instance.RequestBannerAd();
            // The banner need not be there when the request returns, so ShowBanner has to wait
            // until the load has been reported.
            session.WaitFor("banner", () => BannerAdListener.Instance.isBannerAdLoaded);
            session.Wait(1);
            BannerAdListener.Instance.ShowBanner();
            session.Wait(2);
        },
        ["settings"] = session => Open(session, "SettingsScreen"),
        ["settings-end"] = session =>
        {
            foreach (var page in (string[])["storePage", "faqPage", "developerPage"]) Settings.Set(page, "https://quillmoor.example");
            Constants.isFacebookAvaiable = true;
            Open(session, "SettingsScreen");
            session.Get("scrollContent").Get<ScrollView>()!.ScrollTo(new(0, 9999));
            session.Tap("btnCopyId");
            session.Wait(.6);
        },
        ["language"] = session => Open(session, "SelectLanguage"),
        ["profile"] = session =>
        {
            (Store.Wallet.TotalMultiplayerWon, Store.Wallet.TotalMultiplayerLost, Store.Wallet.TotalMultiplayerTied) = (27, 12, 3);
            // The counts are written before the screen opens, 27 + 12 + 3 being 42 matches. Type
            // names no field, so Clear is tapped first and Luna follows it.
            Open(session, "ProfileScreen", "Clear");
            session.Run.Type("Luna");
        },
        ["support"] = session => Open(session, "SupportScreen", "dropdown"),
        ["support-written"] = session =>
        {
            Open(session, "SupportScreen");
            session.Run.Type("luna@example");
            session.Frame();
            // The order is fixed: Option-1 can be touched only once the dropdown is open, and
            // MessageText comes last so that the text typed next goes there and not after the
            // address.
            foreach (var tap in (string[])["dropdown", "Option-1", "MessageText"])
            {
                session.Tap(tap);
                session.Wait(.4);
            }
            session.Run.Type("Hello! My cat walked over the keyboard and spent all my magnifiers.\nCould I have them back?");
        },
        ["feedback"] = session => Open(session, "FeedbackScreen"),
        ["sign-out"] = session => Open(session, "DisconnectFromFacebook"),
        ["achievements"] = session => Achievements(session),
        ["achievement-collect"] = session =>
        {
            Settings.Set("offline", "true");
            Achievements(session, "btn-collect");
            session.Wait(1);
        },
        ["achievement-double"] = session =>
        {
            session.ReadyVideo();
            Achievements(session, "btn-collect");
        },
        ["achievement-toast"] = session => Notice(session, () => Store.UpdateAchievementsProgress(AchievementIds.WordsFound, 25)),
        ["word-book"] = session => WordBook(session),
        ["word-book-item"] = session => WordBook(session, "category-1"),
        ["word-book-empty"] = session => WordBook(session, "category-3"),
        ["word-book-locked"] = session => WordBook(session, "category-12"),
        ["definition"] = Definition,
        ["like-the-game"] = session => Open(session, "LikeTheGame"),
        ["love-our-game"] = session => Open(session, "LoveOurGame"),
        ["rate-us"] = session => Open(session, "RateusScreen"),
        ["rate-stars"] = session => Open(session, "RateUsStarPopup", "5"),
        ["rate-stars-few"] = session => Open(session, "RateUsStarPopup", "3"),
        ["star-for-game"] = session => Open(session, "StarForGame", "2"),
        ["store-review"] = session => Open(session, StoreSheet.Review),
        ["store-update"] = session => Open(session, StoreSheet.Update),
        ["update-required"] = session =>
        {
            session.Run.Preferences.SetInt("GoogleUpdateAppAccess", 0);
            Open(session, "InappUpdatePopup");
        },
        ["review-gift"] = session => Open(session, "InGameReviewRewards"),
        ["review-gift-open"] = session =>
        {
            session.Run.Preferences.SetInt("TotalCompletedLevelsForReview", 29);
            Open(session, "InGameReviewRewards", "btnClaim");
            session.Wait(1);
        },
        ["shared"] = session => Notice(session, () => NativeShareController.Instance.ShareWithImage("")),
        ["share-banner"] = session => Banner(session, Store.defaultNativeShareBanner),
        ["share-banner-leaderboard"] = session => Banner(session, Store.LeaderBoardShareBanner),
        ["toast-difficulty"] = session => Notice(session, () => DifficultyChangeToast.Show(DynamicDifficulty.PlayerType.Hard)),
        ["toast-theme"] = session => Notice(session, () => CategoryUnlockNotification.Show(7)),
        ["toast-test"] = session => Notice(session, () => TestToast.Show("A line of a developer's")),
    };

    /// <summary>
    /// Looked up at each use and not kept, so building All touches no manager and an entry gets the
    /// instance that exists when it runs.
    /// </summary>
    static UserDataManager Store => UserDataManager.instance;

    /// <param name="taps">What the player touches then, one after the other.</param>
    static void Open(Session session, string screen, params string[] taps)
    {
        session.Show(screen);
        foreach (var tap in taps)
        {
            session.Tap(tap);
            session.Wait(1.2);
        }
    }

    /// <summary>
    /// Takes the call as a delegate so that it runs after the first second and not while the
    /// arguments are evaluated. The picture then falls 1.2 seconds after the call, in time for
    /// something that passes.
    /// </summary>
    static void Notice(Session session, Action show)
    {
        session.Wait(1);
        show();
        session.Wait(1.2);
    }

    static void Achieve(Session session)
    {
        // The saved record goes in first and the progress is reported on top of it; the other way
        // round, saving could overwrite what was just reported.
        Store.AchievementSaveInXml("1_1_0;4_1_0;8_3_1;6_2_0;9_1_0");
        foreach (var (id, score) in ((int, int)[])[(1, 500), (4, 24), (7, 1), (6, 47), (9, 8), (10, 31)]) Store.UpdateAchievementsProgress(id, score);
        session.Wait(4);
    }

    static void Achievements(Session session, params string[] taps)
    {
        Achieve(session);
        Open(session, "AchievementScreen", taps);
    }

    static void WordBook(Session session, params string[] taps)
    {
        for (var id = 1; id <= 10; id++) CategoryLocks.Open(id);
        // The first seven themes by orderId are filled, except the one at index 2, which gets
        // neither keys nor words so that an empty page can be shown.
        foreach (var (i, theme) in UserProfile.Instance.CatDetailsList_WithTimer.OrderBy(theme => theme.orderId).Take(7).Index().Where(entry => entry.Index != 2))
        {
            // Whole-number division makes the amounts fall: indexes 0, 1, 3, 4, 5 and 6 get 22,
            // 11, 5, 4, 3 and 3 keys.
            theme.collectedKeys = 22 / (i + 1);
            // Every ninth word is taken, from place 0 on, up to 60 / (i + 1): 60 for index 0, 15
            // for index 3. A short list simply gives fewer, but a theme that Find does not know
            // throws.
            var words = CSVManager.Instance.Find(theme.categoryName)!.Words.All.Where((word, place) => place % 9 == 0).Take(60 / (i + 1));
            Store.FoundWords.Add(CSVManager.LanguageCode, theme.categoryName, words.Select(WordList.Letters));
        }
        Open(session, "WordDictionary", taps);
    }

    static void Definition(Session session)
    {
        // Offline the question is answered at once, and no dictionary is needed for the picture.
        foreach (var name in (string[])["offline", "wordnikHost", "oxfordHost"]) Settings.Set(name, "true");
        session.Wait(1);
        var popup = StackManager.Instance.SpawnUIScreen("WordDefinition")!.Get<DisplayDictionaryWordApi>()!;
        popup.Word = "SEA LION";
        // This second lets the offline answer arrive first, so that it cannot replace the sample
        // answer given next.
        session.Wait(1);
        popup.ShowAnswer(["(noun)A large <i>eared</i> seal that walks on its flippers and lives in noisy colonies along the coast.", "(noun)In heraldry, a beast with the head of a lion and the tail of a fish."]);
    }

    /// <summary>
    /// The picture goes through ToJpeg and back through Decode, so what is shown includes the
    /// losses of JPEG. Sized then brings it to 640 by 336.
    /// </summary>
    static void Banner(Session session, Picture banner)
    {
        session.Wait(1);
        var node = session.Run.Root.Add("Banner");
        node.Add(new Night(depth: 1));
        node.Add("Picture").Add(new Image(Photo.Decode(banner.ToJpeg())!.Sized(640, 336)));
        node.Layer = 9;
    }
}
