namespace Gridlume;

/// <summary>One difficulty of a theme is finished. Other ways to play are offered.</summary>
public sealed class ClassicModeComplete : ClassicFinish
{
    /// <summary>This lifts the modes clear of a strip of ads.</summary>
    const float AboveBanner = 16;

    Node OtherModesContainer = null!;

    protected override IReadOnlyList<RewardData> RewardList { get; } = UserProfile.Instance.GetRewardDataFromString(RewardOfDifficulty);

    protected override Clip Sound => Clips.ModeComplete_Result;
    protected override float Celebration => 5;

    protected override string VideoLocation => "classic_without_timer_mode_complete";

    protected override string ShareText => "txtShare_ModeCompleted";

    public static Node Layout()
    {
        var (screen, finish) = (new Node(), new ClassicModeComplete());
        var finished = $"{Theme.ToUpperInvariant()} {Profile.GetCurrentModeLocalize(UserProfile.mode)}";
        var texts = new Texts("txtCongratulations", Filled("txtModeComplete", finished), "txt_enjoyReward", NextLevel.Exists ? "txtNextLevel" : "txt_continue");
        finish.Layout(screen, texts, "btnNextLevel", finish.OnNextButtonPressed);
        finish.OtherModesContainer = finish.Body.Add("OtherModesContainer").Fill();
        finish.OtherModesContainer.AddModeTiles(finish.BelowSheet,
            (GameMode.Casual, finish.OnCasualButtonPressed),
            (GameMode.UpWord_Timer, finish.OnUpwordPlayButtonPressed),
            (GameMode.ExtraMode, finish.OnExtraModeButtonPressed),
            (GameMode.Other, finish.OnOtherModesButtonPressed));
        return screen;
    }

    public void OnNextButtonPressed() => this.Press(GoOn, delay: 0);

    public void OnCasualButtonPressed() => this.LeaveFor(GameMode.Casual);

    public void OnExtraModeButtonPressed() => this.LeaveFor(GameMode.ExtraMode);

    public void OnUpwordPlayButtonPressed() => this.LeaveFor(GameMode.UpWord_Timer);

    public void setLayoutForAds(bool adShowing) => OtherModesContainer.Y = adShowing && !UserProfile.isHelpEnable ? AboveBanner : 0;

    protected override void OnEnable()
    {
        base.OnEnable();
        RateUsBtn.Active = StorePage.Exists;
        setLayoutForAds(BannerAdListener.IsSeen);
    }
}
