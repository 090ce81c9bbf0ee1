using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A special level is won: with its reward the first time, without it after that.</summary>
public sealed class SpecialLevelComplete : RewardScreen
{
    bool shouldCallNativeReview;

    protected override IReadOnlyList<RewardData> RewardList { get; } = GamePlayData.instance?.End.Result?.Rewards ?? [];

    protected override Clip Sound => Clips.SpecialLevelComplete_Result;
    protected override float Celebration => RewardList.Count == 0 ? 0 : shouldCallNativeReview ? 6 : 4;

    public static Node Layout()
    {
        var (screen, result) = (new Node("SpecialLevelComplete"), new SpecialLevelComplete());
        var texts = new Texts("txtSpecialLevel", $"{Profile.TotalLevelSpelCnt}", WordsFound.InTime, NextLevel.Exists ? "txtNextLevel" : "txt_continue");
        result.Layout(screen, new Icon(IconKind.Lantern, 188), texts, "btnNextLevel", result.OnNextButtonPressed);
        return screen;
    }

    public void OnNextButtonPressed() => this.Press(GoOn, delay: 0);

    /// <param name="mNO">From 1: match, rush, extra modes, rising rows.</param>
    public void OnOtherModesButtonPressed(int mNO) => this.Press(() => Profile.OpenOtherModeEpisode(GameMode.Other, mNO));

    public void OnFillinBlackBtnPressed() => this.Press(() =>
    {
        Profile.IsCurrentSpecialLevel = false;
        Profile.OpenOtherModeEpisode(GameMode.ExtraMode, 0);
    });

    protected override void OnEnable()
    {
        EnableOtherModeButton();
        CheckConditionsForRateupPopUp();
        base.OnEnable();
    }

    protected override void OnCoinsArrived()
    {
        if (!shouldCallNativeReview) return;
        InputController.Instance.DisableInputForDelay(1);
        checkForRateUsPopUp();
    }

    /// <summary>Beside the twist that is always offered, one mode has its turn by lot.</summary>
    void EnableOtherModeButton()
    {
        var (drawn, modeNo) = ModeOffers.Draw();
        var isOffered = ModeOffers.IsOffered(drawn);
        var blanks = Body.AddModeCard("btnFillInTheBlanks", isOffered ? 48 : 188, BelowSheet, ModeOffers.Width, ModeOffers.Height,
            IconKind.Gaps, 0xFFFFA23A, "txtFillTheGaps", pressed: OnFillinBlackBtnPressed);
        // Its name is too long for one line.
        (blanks.Title.Wraps, blanks.Title.Node.Height) = (true, 72);
        if (isOffered) Body.AddModeOffer(drawn, 328, BelowSheet, () => OnOtherModesButtonPressed(modeNo));
    }

    void CheckConditionsForRateupPopUp()
    {
        if (!RateUs_Manage.Instance.IsRateUSFlowEnabled() || !StoreReview.IsWanted) return;
        NativeReview_Manager.Instance.RequestReviewFlow();
        shouldCallNativeReview = NativeReview_Manager.Instance.isRequestSuccess;
    }

    void checkForRateUsPopUp()
    {
        if (!this.IsOnTop() || !RateUs_Manage.Instance.IsRateUSFlowEnabled()) return;
        NativeReview_Manager.Instance.LaunchReviewFlow();
        StoreReview.LetAdsGoOn();
    }
}
