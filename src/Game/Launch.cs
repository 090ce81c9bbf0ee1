namespace Gridlume;

/// <summary>Where a game begins.</summary>
public static class Launch
{
    public static string Version { get; } = typeof(Launch).Assembly.GetName().Version!.ToString(3);

    public static Run Start(RunOptions options)
    {
        var run = Prepare(options);
        run.Scenes.Load("LoadingScene");
        return run;
    }

    /// <summary>Uses the time in which the window opens, on another thread.</summary>
    public static void WarmUp() => Task.Run(LoadingScene.Rehearse);

    /// <summary>A game that knows its screens, and shows none yet.</summary>
    public static Run Prepare(RunOptions options)
    {
        var run = new Run(options);
        GDPRController.Prepare();
        // Begins to read the texts, so that they are there when the first scene has been built.
        _ = LocaleManager.Instance;
        AddScreens(run.Resources);
        return run;
    }

    /// <summary>Every screen and scene, under the path by which it is opened.</summary>
    static void AddScreens(Resources resources)
    {
        resources.Add("Scenes/LoadingScene", LoadingScene.Layout);
        resources.Add("Scenes/MainScene", MainScene.Layout);
        resources.Add("UIScreen/GDPRPopup", GDPRPopup.Layout);
        resources.Add("UIScreen/GDPRScreen", GDPRScreen.Layout);
        resources.Add("UIScreen/PersonalizeOfferAccept", PersonalizeOfferAccept.Layout);
        resources.Add("UIScreen/PersonalizeOfferOn", PersonalizeOfferOn.Layout);
        resources.Add("UIScreen/PersonalizeOfferOff", PersonalizeOfferOff.Layout);
        resources.Add("UIScreen/PersonalizeOfferOffConfiration", PersonalizeOfferOffConfirmation.Layout);
        resources.Add("UIScreen/PersonalizeOfferTermsAndPolicy", PersonalizeOfferTermsAndPolicy.Layout);
        resources.Add("UIScreen/PersonalizeOfferTemsPolicyConfirmation", TermsAndPolicyConfirmation.Layout);
        resources.Add("UIScreen/PersonalizeOfferLegal", PersonalizeLegal.Layout);
        resources.Add("UIScreen/GDPRConnectionError", ConsentNotice.ConnectionError);
        resources.Add("UIScreen/PrivacyOptionsFormError", ConsentNotice.PrivacyFormError);
        resources.Add("UIScreen/EpisodeScreen", EpisodeScreen.Layout);
        resources.Add("UIScreen/ContinueClassicScreen", ContinueClassicGamePlay.Layout);
        resources.Add("GamePlay/GamePlay_Regular", GamePlayLayout.Build);
        resources.Add("UIScreen/SpecialLevelNotification", SpecialLevelNotification.Layout);
        resources.Add("UIScreen/LevelComplete", LevelComplete.Layout);
        resources.Add("UIScreen/InGameGiftReward", InGameGiftRewardScreen.Layout);
        resources.Add("UIScreen/ReunlockCategory", ReunlockCategory.Layout);
        resources.Add("UIScreen/RescueForCWT", RescueForCWT.Layout);
        resources.Add("UIScreen/LevelFailOfCWT", LevelFailOfCWT.Layout);
        resources.Add("UIScreen/PlayWithOutTimer", PlayWithOutTimer.Layout);
        resources.Add("UIScreen/GamePauseScreen", GamePause.Layout);
        resources.Add("UIScreen/QuitLevelScreen", QuitLevelScreen.Layout);
        resources.Add("UIScreen/GameQuitScreen", GameQuitScreen.Layout);
    }
}
