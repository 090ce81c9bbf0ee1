/*
 * Registers the menus under the paths by which they are looked up, such as
 * "UIScreen/UpWordScreen". A screen is handed over as a method that builds its nodes, not as
 * finished nodes, so nothing is laid out here. The teasers are the exception: one picture object
 * for each language is made right away.
 */
namespace Gridlume;

static class MenuScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("Scenes/LoadingScene", LoadingScene.Layout);
        resources.Add("Scenes/MainScene", MainScene.Layout);
        resources.Add("UIScreen/EpisodeScreen", EpisodeScreen.Layout);
        // The path doesn't always match the class: this one builds ContinueClassicGamePlay, and
        // "UIScreen/DailyPuzzleEpisode" below builds DailyChallangeEpisode. Callers use the path's
        // name.
        resources.Add("UIScreen/ContinueClassicScreen", ContinueClassicGamePlay.Layout);
        // Layout belongs to an instance here and in the next two, so the lambda makes a new object
        // for each build instead of sharing one.
        resources.Add("UIScreen/Halloween", () => new Halloween_PlayPopup().Layout());
        resources.Add("UIScreen/ChristmasPlay", () => new ChristmasPlay().Layout());
        resources.Add("UIScreen/ValentinePlay", () => new ValentinePlay().Layout());
        resources.Add("UIScreen/ClassicEpisode", ClassicEpisodeManger.Layout);
        resources.Add("UIScreen/EpisodeScreenCasual", EpisodeScreenCasual.Layout);
        resources.Add("UIScreen/EpisodeScreenRush", EpisodeScreenRush.Layout);
        resources.Add("UIScreen/EpisodeScreenUpWord_Timer", EpisodeScreenUpWord_Timer.Layout);
        resources.Add("UIScreen/EpisodeExtraMode", EpisodeExtraMode.Layout);
        resources.Add("UIScreen/NewExtraMode", newextramode.Layout);
        resources.Add("UIScreen/RushModeEpisode", rushmodeepisode.Layout);
        resources.Add("UIScreen/UpWordScreen", UpWordScreen.Layout);
        resources.Add("UIScreen/EpisodeUpwordNoTimer", EpisodeUpwordNoTimer.Layout);
        resources.Add("UIScreen/UpWordEpisode", UpWordEpisode.Layout);
        resources.Add("UIScreen/DailyPuzzleEpisode", DailyChallangeEpisode.Layout);
        resources.Add("UIScreen/DailyChallengeUnavailable", DailyChallengeUnavailable.Layout);
        resources.Add("UIScreen/NewDailyPuzzle", NewDailyPuzzle.Layout);
        resources.Add("UIScreen/DailyChallangeButtons", Manage_Dailychallange.Layout);
        resources.Add("UIScreen/DateTimeInAccurate", DateTimeInAccurate.Layout);
        resources.Add("UIScreen/CommonScreen", CommonScreen.Layout);
        foreach (var language in LocaleData.LocaleManagerData.Select(locale => locale.languageLocale))
            resources.Add($"Home/Teaser_{language}", new WordTeaser(44, language) { Turn = -6 });
    }
}
