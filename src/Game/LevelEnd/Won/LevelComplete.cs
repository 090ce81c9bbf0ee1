using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A level that was played to its end: stars come down, what it brought is shown, and one button leads on.</summary>
public sealed partial class LevelComplete : Component
{
    const float UntilGains = .5f, UntilNext = .15f, UntilGift = 1, UntilCovered = .3f, UntilMusic = 4;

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

    public void OnOtherModeButtonPressed() => this.Press(() => UserProfile.Instance.OpenOtherModeEpisode(GameMode.ExtraMode, 0));

    /// <summary>To the home screen, which has them all.</summary>
    public void OnOtherModesButtonPressed() => this.LeaveFor(GameMode.Other);

    /// <summary>Lets the player choose among all other modes, without leaving this screen first.</summary>
    public void CallOtherModeScreen()
    {
        if (StackManager.Instance.PeekScreenName() != "RemoveAds") UIScreenManager.Instance.screensList.Add(new("PlayOtherMode", Node, PopUpPriority.Low));
    }

    /// <summary>The gift has been given: the bar shows the way to the next one.</summary>
    public void SetLevelBarUI() => Gift?.BeginAnew();

    /// <summary>Goes on after a screen that had opened over this one.</summary>
    public void CallNextFrom3xRewards() => OnNext();

    static bool IsClassic => UserProfile.CurrentGameMode.IsClassic;

    /// <summary>With this level the player has finished a category, or one of its difficulties.</summary>
    static bool HasFinished => UserProfile.Instance.isCategoryComplete || UserProfile.Instance.isModeComplete;

    /// <summary>The level has ended with words left. It counts, but isn't celebrated.</summary>
    static bool HasFallenShort => GamePlayData.instance?.End.Result is { Celebrates: false };

    protected override void OnEnable()
    {
        UserProfile.Instance.isOpenNextlevel = false;
        UserProfile.Instance.isLevelCompleteOfDailyPuzzle = UserProfile.CurrentGameMode == GameMode.DailyPuzzle;
        UserProfile.Instance.DoShowOtherModesBanner &= !OffersOtherModes;
        BeginOffers();
        DD_DataUpdate();
        if (Career.LevelsWon >= Constants.DynamicSale_MinLevel)
            SingleDaySaleController.Instance.CheckforSingleDaySale(isFromLevelComplete: true);
        Start(Celebrate);
        Start(LaunchNativeRate);
    }

    protected override void OnDisable() => EndOffers();

    IEnumerator<Wait> Celebrate()
    {
        using var popupsWait = UIScreenManager.Instance.Hold(this);
        UIAudioController.Instance.OnPlayAudioOneShot(HasFallenShort ? Clips.LevelFail_Result : Clips.LevelComplete_Result, StarLanterns.Arrival);
        if (HasFinished) Node.AddConfetti();
        var bringsGift = Gift is { Progress.IsFull: true };
        // Who could leave before the gift has opened would never see it.
        using (InputController.Hold(this))
        {
            yield return Wait.Seconds(UntilGains);
            if (Gain is not null) Collect(Gain, Math.Max(LevelGains.Last.Keys, LevelGains.Last.Coins));
            Gift?.GiftBarFillAnim();
            if (bringsGift) StackManager.Instance.Prepare("InGameGiftReward");
            yield return Wait.Seconds(bringsGift ? UntilGift : UntilNext);
            if (bringsGift) yield return Wait.Until(() => !Tournament.IsAnimating || !this.IsOnTop());
        }
        if (bringsGift)
        {
            if (!this.IsOnTop()) yield return Wait.Until(() => this.IsOnTop());
            yield return Wait.Until(Start(CallRewardScreen));
        }
        popupsWait.Dispose();
        Next.Appear();
        WatchVideoBtn?.Node.Appear(.08f);
        InputController.Instance.EnableInput();
        yield return Wait.Seconds(UntilMusic);
        UIAudioController.Instance.StartGameBGMusic();
    }

    /// <summary>Where several pieces leave for the purse, a badge counts them off.</summary>
    void Collect(Node gain, int count)
    {
        Purse.Collect(gain, count);
        if (count < 2) return;
        var badge = gain.AddBadge("Left", gain.Width, 8, $"{count}");
        badge.Label.Node.Add<reverseEnumbering>();
        badge.Node.Vanish(delay: .4f);
    }

    IEnumerator<Wait> CallRewardScreen()
    {
        StackManager.Instance.SpawnUIScreen("InGameGiftReward");
        // What changes here is not to be seen through the gift as it comes.
        yield return Wait.Seconds(UntilCovered);
        Purse.ShowAll();
        SetLevelBarUI();
    }

    void OnNext()
    {
        if (IsClassic && UserProfile.Instance.IsCategoryLocked())
        {
            OfferToUnlock();
            return;
        }
        if (NextLevel.Exists) NextLevel.Start();
        // The casual road ends at home.
        else if (UserProfile.CurrentGameMode == GameMode.Casual) UserProfile.CurrentGameMode = GameMode.Other;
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
