using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A classic level with a clock is lost.</summary>
public sealed class LevelFailOfCWT : FailScreen
{
    /// <summary>Up to this level, those who find the clock too fast are shown a way without it.</summary>
    const int LastBeginnersLevel = 15;

    /// <summary>Tries after which that way is offered by itself.</summary>
    const int LostTries = 2;

    /// <summary>Until a popup follows. Nothing can be pressed before, or the press would land on the popup.</summary>
    const float UntilOffer = 1;

    protected override Clip Sound => Clips.LevelFailOfCWT_Result;

    static int Lost => UserDataManager.instance.GetClassicLevelRetryCount();

    /// <summary>A beginner who has several hints isn't offered more.</summary>
    bool IsRichInHints => Lesson.Letter.IsDue && Profile.GetPowerCount(GameDataType.CharRevealPower) > 2;

    public static Node Layout() => Layout(new LevelFailOfCWT());

    protected override void OnEnable()
    {
        base.OnEnable();
        EnableOtherModeButton();
        var offersVideo = Lost != LostTries && !IsRichInHints && VideoOffer.IsReady;
        AdsManager.isRewardScreenOnLC = offersVideo || Lost == LostTries;
        Profile.Counter_VideoWatchCount++;
        if (Lost == LostTries) Start(Follow(OpenPlaywithNoTimer));
        if (offersVideo) Start(Follow(CallVideoPopup));
    }

    /// <summary>Beginners find out that there are levels without a clock; everybody is offered one more mode, another one each time.</summary>
    void EnableOtherModeButton()
    {
        var (mode, modeNo) = ModeOffers.Draw();
        (GameMode, Action) drawn = (mode, () => OnOtherModesButtonPressed(modeNo));
        var offersNoTimer = UserProfile.CurrentLevel <= LastBeginnersLevel && Lost != LostTries;
        Offers.AddModeOffers(0, offersNoTimer ? [(GameMode.Classic_WithoutTimer, OnNoTimerButtonPressed), drawn] : [drawn]);
    }

    IEnumerator<Wait> Follow(Action openPopup)
    {
        // The popup's button comes where "Replay" is, so that one doesn't invite a press yet.
        var buttons = WaitingButtons.Dim(Node);
        using (InputController.Hold(this))
            yield return Wait.Seconds(UntilOffer);
        openPopup();
        buttons.Light();
    }

    /// <summary>Every third lost level offers magnifiers, the others hints.</summary>
    void CallVideoPopup()
    {
        if (!this.IsOnTop() || !VideoOffer.IsReady) return;
        StackManager.Instance.SpawnUIScreen(Profile.Counter_VideoWatchCount % 3 == 0 ? "WatchVideoMagnify" : "WatchVideoHint");
    }
}
