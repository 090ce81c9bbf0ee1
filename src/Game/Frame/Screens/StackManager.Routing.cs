using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>A screen that may refuse to be closed by a back request.</summary>
public interface IBackVeto
{
    /// <summary>May close or open screens itself before it answers.</summary>
    bool AllowsBack();
}

/// <summary>A screen with several pages that can be opened on one of them.</summary>
public interface IPaged
{
    void ShowPage(int page);
}

/// <summary>A screen for choosing levels that behaves differently right after one.</summary>
public interface IAfterLevel
{
    bool isFromLevelComplete { set; }
}

// Where a back request leads, and what follows when a screen has closed.
public sealed partial class StackManager
{
    static readonly string[] LevelEnds =
        ["LevelComplete", "ModeCompleteOfWithoutTimer", "CategoryCompleteOfClassic", "SpecialLevelComplete", "SpecialLevelCompleteWOR"];

    /// <summary>What may follow a closed screen. The first rule that holds counts.</summary>
    static readonly (Func<string, bool> Closed, Func<UserProfile, bool> When, Action<StackManager> Then)[] Routes =
    [
        (name => name is "ModeCompleteScreen" or "CategoryCompleteScreen", _ => true, s => s.DespawnLastScreenAndSpawningNewScreen("EpisodeScreen", .5f)),
        (LevelEnds.Contains, p => GoesNowhere(p) && p.isLevelCompleteOfDailyPuzzle, s => s.DespawnLastScreenAndSpawningNewScreen("DailyPuzzleEpisode", .5f)),
        (LevelEnds.Contains, GoesNowhere, s => s.BackToLevels()),
        (name => name == "LevelComplete", p => p.isModeComplete || p.isCategoryComplete, s => s.DespawnLastScreenAndSpawningNewScreen("EpisodeScreen", .5f)),
        (name => name.Contains("LevelFail"), p => !p.isLevelReplay, s => s.BackToLevels()),
        (name => name == "PlayOtherMode", p => p.isOtherModeButtonPressed, s => s.OnBackButtonPressed(true)),
    ];

    /// <summary>A back request, from the back key or (with the gate just closed by the press) from a close button.</summary>
    public void OnBackButtonPressed(bool isIgnoreInput)
    {
        OnPreBackButton.Raise();
        if (!InputController.CanInput && !isIgnoreInput) DeSpawnUIScreen();
        else GoBack();
        OnPostBackButtonCallBack.Raise();
    }

    public bool doAllowPerformBackForWindow(Node screen) => screen.GetBelow<IBackVeto>()?.AllowsBack() ?? true;

    public Node? DespawnLastScreenAndSpawningNewScreen(string name, float delay)
    {
        InputController.Instance.DisableInputForDelay(delay + .5f);
        // The cover under which these load shows the last screen, so that is remembered before it goes.
        if (name == "GamePlay" || IsChooser(name)) GameUIController.Instance.LoadingScreen.Remember();
        DeSpawnUIScreen(delay);
        return SpawnUIScreen(name);
    }

    /// <summary>Opens the screen on which levels of the current mode are chosen.</summary>
    public void OpenOtherModeEpisodeScreen()
    {
        var profile = UserProfile.Instance;
        var mode = UserProfile.CurrentGameMode;
        if (mode == GameMode.Other && UserProfile.category == "ZiZedu") UserProfile.category = "";
        // This chooser lies over home.
        if (mode == GameMode.DailyPuzzle && profile.isOtherModeButtonPressed) SpawnUIScreen("MainScreen");
        if (PuzzleModes.Of(mode).Chooser is { } chooser && SpawnUIScreen(chooser)?.GetBelow<IAfterLevel>() is { } map)
            map.isFromLevelComplete = HasOpenedLevel(profile);
        profile.isOtherModeButtonPressed = false;
        // A match has no chooser.
        if (PeekScreen() is null) SpawnUIScreen("MainScreen");
    }

    /// <summary>A screen on which levels are chosen. It takes the place of the home screen, and leads back there.</summary>
    static bool IsChooser(string name) => name == "UpWordScreen" || name.Contains("Episode") && !name.Contains("Help");

    /// <summary>The player comes from winning the last open casual level, the only one that adds to the gift, and the road goes on.</summary>
    static bool HasOpenedLevel(UserProfile profile) =>
        profile is { isLevelComplete: true, isOtherModeButtonPressed: false } && GamePlayData.instance is { isGotInGameGift: true, Mode.HasNext: true };

    static bool GoesNowhere(UserProfile profile) => !profile.isOpenNextlevel && !profile.isModeComplete && !profile.isCategoryComplete;

    void BackToLevels()
    {
        DeSpawnUIScreen();
        OpenOtherModeEpisodeScreen();
    }

    void GoBack()
    {
        // As long as a press holds it after its action: a second tap does nothing, and the screen below answers soon.
        InputController.Instance.DisableInputForDelay(.5f);
        if (PeekScreen() is not { } screen || !doAllowPerformBackForWindow(screen) || screen.Name == "MainScreen") return;
        if (IsChooser(screen.Name))
        {
            StartLoadingScreen(1);
            DeSpawnUIScreen();
            SpawnUIScreen("MainScreen");
        }
        else if (screen.Name == "GamePlay" && !UserProfile.Instance.isLevelComplete)
        {
            SpawnUIScreen("GamePauseScreen");
        }
        else
        {
            DeSpawnUIScreen();
            if (screen.Name == "P_CoinPurchase1") ReturnFromCoinShop();
        }
    }

    /// <summary>The coin shop leads back to the shop that sent the player there.</summary>
    void ReturnFromCoinShop()
    {
        var origin = UserProfile.Instance.origin;
        UserProfile.Instance.origin = Origin.none;
        switch (origin)
        {
            case Origin.powerPurchase1 or Origin.powerPurchase2 or Origin.powerPurchase3:
                SpawnUIScreen("P_PowerPurchase")?.GetBelow<IPaged>()?.ShowPage((int)origin + 1);
                break;
            case Origin.keyPurchase:
                SpawnUIScreen("P_KeyPurchase1");
                break;
            case Origin.customisePatternPurchase or Origin.customiseFontPurchase or Origin.customiseColorPurchase or Origin.customiseAvatarPurchase:
                SpawnUIScreen("P_Customise")?.GetBelow<IPaged>()?.ShowPage((int)origin);
                break;
        }
    }

    void OnScreenStatusChanged(string name, bool opened)
    {
        if (opened) return;
        var profile = UserProfile.Instance;
        if (profile.isHomeScreenFromPaused)
        {
            // The player left a level for home: what lies between closes, one screen after the other.
            if (name == "GamePlay") OpenOtherModeEpisodeScreen();
            else if (name is "GamePauseScreen" or "QuitLevelScreen") DeSpawnUIScreen();
            return;
        }
        foreach (var route in Routes)
        {
            if (!route.Closed(name) || !route.When(profile)) continue;
            route.Then(this);
            return;
        }
    }
}
