namespace Gridlume;

static class MenuScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("Scenes/LoadingScene", LoadingScene.Layout);
        resources.Add("Scenes/MainScene", MainScene.Layout);
        resources.Add("UIScreen/EpisodeScreen", EpisodeScreen.Layout);
        resources.Add("UIScreen/ContinueClassicScreen", ContinueClassicGamePlay.Layout);
        foreach (var language in LocaleData.LocaleManagerData.Select(locale => locale.languageLocale))
            resources.Add($"Home/Teaser_{language}", new WordTeaser(44, language) { Turn = -6 });
    }
}
