using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>The screens on which levels of the modes beyond classic are chosen, and the popups that lead there.</summary>
static class ModeChooserShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["level-map"] = session => Page(session, "EpisodeScreenCasual", ("CasualLastUnlockedLevel", 8), (GiftBar.Casual.Key, 35)),
        ["level-map-stars"] = session =>
        {
            session.Wait(1);
            session.OpenMapWithStars(lastUnlocked: 8);
            session.Wait(1.5);
        },
        ["level-map-end"] = session => Page(session, "EpisodeScreenCasual", ("CasualLastUnlockedLevel", 500)),
        ["level-map-rush"] = session => Page(session, "EpisodeScreenRush", ("RushLastUnlockedLevel", 134)),
        ["level-map-rising"] = session => Page(session, "EpisodeScreenUpWord_Timer"),
        ["extra-modes"] = session => Page(session, "EpisodeExtraMode", ("RushLastUnlockedLevel", 8), (GiftBar.Extramode.Key, 60)),
        ["rising-chooser"] = session => Page(session, "UpWordScreen"),
        ["rising-sizes"] = session => Page(session, "EpisodeUpwordNoTimer"),
        ["daily-chooser"] = session =>
        {
            session.Run.Preferences.SetString("DailyPuzzleLastPlayedMode", "Medium");
            Page(session, "DailyPuzzleEpisode");
        },
        ["daily-chooser-begun"] = session =>
        {
            session.Wait(1);
            session.ReadyVideo();
            session.OpenLevel(GameMode.DailyPuzzle, difficulty: DifficultyType.Easy);
            session.FindWords(2);
            Page(session, "DailyPuzzleEpisode");
        },
        ["daily-chooser-offers"] = session =>
        {
            Page(session, "DailyPuzzleEpisode");
            session.Get("Play").Active = false;
            foreach (var status in new[] { DailyChallangeEpisode.BtnStatus.Videooo, DailyChallangeEpisode.BtnStatus.coinnn })
                session.Get("Easy").Get<DailyRow>()!.ButtonContentUpdater(status);
        },
        ["daily-done"] = session => session.Show("DailyChallengeUnavailable"),
        ["daily-new"] = session => session.Show("NewDailyPuzzle"),
        ["daily-buttons"] = session => session.Show("DailyChallangeButtons"),
        ["wrong-date"] = session => session.Show("DateTimeInAccurate"),
        ["plain-notice"] = session => session.Show("CommonScreen"),
        ["extra-modes-new"] = session => session.Show("NewExtraMode"),
        ["rush-entry"] = session => session.Show("RushModeEpisode"),
        ["rising-entry"] = session => session.Show("UpWordEpisode"),
        ["strip-gifts"] = session =>
        {
            session.Wait(1);
            UserProfile.Instance.CatDetailsList_WithTimer[0].categoryLastUnlockedLevels = 5;
            session.Choose("btnClassic", "EpisodeScreen");
            EpisodeScreen.Instance!.WithTimer.Strip.ShowsGifts = true;
            session.Choose("WithTimer", "EpisodeScreen");
            session.Wait(1);
        },
        ["season-halloween"] = session => session.Show("Halloween"),
        ["season-christmas"] = session => session.Show("ChristmasPlay"),
        ["season-valentine"] = session => session.Show("ValentinePlay"),
        ["plain-list"] = session =>
        {
            session.Wait(1);
            UserProfile.Instance.CatDetailsList_WithoutTimer[1].lastUnlockedLevelEasy = 9;
            Page(session, "ClassicEpisode");
            session.Tap("Nature");
        },
        ["theme-locked"] = session => OverLevel(session, "CategoryLocked"),
        ["other-modes"] = session => OverLevel(session, "PlayOtherMode"),
        ["theme-complete"] = session => OverLevel(session, "CategoryCompleteOfClassic", GameMode.Classic_WithTimer),
        ["theme-complete-plain"] = session => OverLevel(session, "CategoryCompleteScreen", GameMode.Classic_WithTimer),
        ["difficulty-complete-plain"] = session => OverLevel(session, "ModeCompleteScreen"),
        ["difficulty-complete"] = session => OverLevel(session, "ModeCompleteOfWithoutTimer"),
        ["special-complete"] = session => Special(session, wins: 1),
        ["special-again"] = session => Special(session, wins: 2),
        ["special-again-notice"] = session =>
        {
            Special(session, wins: 1);
            session.Choose("btnClose", "EpisodeScreen");
            session.Choose("special-3", "SpecialLevelNotification");
            session.Wait(1);
        },
    };

    static void OverLevel(Session session, string screen, GameMode mode = GameMode.Classic_WithoutTimer)
    {
        session.Wait(1);
        session.ReadyVideo();
        session.OpenLevel(mode);
        session.Show(screen);
        session.WaitForScreen(screen);
        session.Wait(1);
    }

    static void Special(Session session, int wins)
    {
        session.Wait(1);
        UserProfile.Instance.CatDetailsList_WithoutTimer[0].lastUnlockedLevelEasy = 4;
        session.Choose("btnClassic", "EpisodeScreen");
        for (var win = 1; win <= wins; win++)
        {
            if (win > 1) session.Choose("btnClose", "EpisodeScreen");
            session.PlaySpecial("special-3");
        }
        session.Wait(5);
    }

    static void Page(Session session, string screen, params (string Key, int Value)[] stored)
    {
        session.Wait(1);
        foreach (var (key, value) in stored) session.Run.Preferences.SetInt(key, value);
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen(screen, 0);
        session.Wait(1.5);
    }
}
