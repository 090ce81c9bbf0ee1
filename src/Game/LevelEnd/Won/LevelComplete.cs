using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A won level: stars come down, what it brought is shown, and one button leads on.</summary>
public sealed partial class LevelComplete : Component
{
    const float UntilGains = .5f, UntilNext = .15f, UntilMusic = 4;

    public required StarLanterns Stars { get; init; }

    public required GainPurse Purse { get; init; }

    /// <summary>Picture of what the level brought at once, if anything.</summary>
    public Node? Gain { get; init; }

    /// <summary>None in modes without a gift.</summary>
    public GiftMeter? Gift { get; init; }

    public required Node Next { get; init; }

    public required TournamentBadge Tournament { get; init; }

    public void OnNextButtonPressed() => this.Press(OnNext, closedFor: 1);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnLeaderboardButtonPressed() => Tournament.OnLeaderboardButtonPressed();

    public void OnCasualButtonPressed() => this.LeaveFor(GameMode.Casual);

    public void OnUpwordPlayButtonPressed() => this.LeaveFor(GameMode.UpWord_Timer);

    public void OnExtraModeButtonPressed() => this.LeaveFor(GameMode.ExtraMode);

    public void OnMultiperButtonPressed() => this.LeaveFor(GameMode.Multiplayer);

    public void OnOtherModeButtonPressed() => this.LeaveFor(UserProfile.Instance.GetModebesedOnFrequency());

    /// <summary>The gift has been given: the bar shows the way to the next one.</summary>
    public void SetLevelBarUI() => Gift?.BeginAnew();

    /// <summary>Goes on after a screen that had opened over this one.</summary>
    public void CallNextFrom3xRewards() => OnNext();

    static bool IsClassic => UserProfile.CurrentGameMode is GameMode.Classic_WithTimer or GameMode.Classic_WithoutTimer;

    /// <summary>With this level the player has finished a category, or one of its difficulties.</summary>
    static bool HasFinished => UserProfile.Instance.isCategoryComplete || UserProfile.Instance.isModeComplete;

    protected override void OnEnable()
    {
        UserProfile.Instance.isOpenNextlevel = false;
        UserProfile.Instance.isLevelCompleteOfDailyPuzzle = UserProfile.CurrentGameMode == GameMode.DailyPuzzle;
        UserProfile.Instance.DoShowOtherModesBanner &= !OffersOtherModes;
        Start(Celebrate);
        Start(LaunchNativeRate);
    }

    IEnumerator<Wait> Celebrate()
    {
        using var popupsWait = UIScreenManager.Instance.Hold(this);
        Stars.Drop();
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.LevelComplete_Result, StarLanterns.Arrival);
        if (HasFinished) Node.AddSpray(Spray.Confetti, Stage.Width / 2, -20, Stage.Width);
        yield return Wait.Seconds(UntilGains);
        if (Gain is not null) Purse.Collect(Gain, Math.Max(LevelGains.Last.Keys, LevelGains.Last.Coins));
        if (Gift?.Fill() is { } filling && Gift.Progress.IsFull)
        {
            StackManager.Instance.Prepare("InGameGiftReward");
            yield return Wait.Until(filling);
            yield return Wait.Seconds(.5f);
            yield return Wait.Until(() => !Tournament.IsAnimating && StackManager.Instance.PeekScreen() == Node);
            StackManager.Instance.SpawnUIScreen("InGameGiftReward");
            Purse.ShowAll();
            SetLevelBarUI();
        }
        else
        {
            yield return Wait.Seconds(UntilNext);
        }
        popupsWait.Dispose();
        Next.Appear();
        InputController.Instance.EnableInput();
        yield return Wait.Seconds(UntilMusic);
        UIAudioController.Instance.StartGameBGMusic();
    }

    void OnNext()
    {
        if (IsClassic && UserProfile.Instance.IsCategoryLocked())
        {
            OfferToUnlock();
            return;
        }
        if (NextLevel.Exists) NextLevel.Start();
        this.GoBack();
    }

    /// <summary>The time for which the player had opened this category is over.</summary>
    static void OfferToUnlock()
    {
        UserProfile.Instance.hasShownPopUpInLC = true;
        if (StackManager.Instance.SpawnUIScreen("ReunlockCategory")?.Get<ReunlockCategory>() is not { } offer) return;
        (offer.categoryIndex, offer.isFromLevelComplete) = (UserProfile.Instance.GetCurruntCategoryId(false), true);
    }
}
