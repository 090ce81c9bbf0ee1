using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A whole theme is finished. Achievements and statistics have counted it in the step that won its last level.</summary>
public sealed class ClassicCategoryComplete : ClassicFinish
{
    protected override IReadOnlyList<RewardData> RewardList { get; } =
        UserProfile.Instance.GetRewardDataFromString(UserProfile.CurrentGameMode == GameMode.Classic_WithoutTimer
            ? RewardOfDifficulty
            : RemoteConfig.instance.cwt_category_complete_reward);

    protected override Clip Sound => Clips.CategoryComplete_Result;
    protected override float Celebration => 4;

    protected override string VideoLocation => "classic_category_complete";

    protected override string ShareText => "txtShare_CategoryCompleted";

    public static Node Layout()
    {
        var (screen, finish) = (new Node(), new ClassicCategoryComplete());
        var (title, text) = (Filled("txtCategoryComplete", Theme.ToUpperInvariant()), Filled("txt_completeCategory", $"<b>{Theme}</b>"));
        var texts = new Texts("txtCongratulations", title, text, "txt_continue");
        finish.Layout(screen, texts, "btnContinue", finish.OnContinueButtonPressed);
        finish.Body.AddModeOffer(GameMode.Other, 48, finish.BelowSheet, finish.OnOtherModesButtonPressed);
        finish.Body.AddButton("btnNoThanks", 328, finish.BelowSheet, 264, 96, Tone.Dusk, "txtNoThanks", 25, finish.OnNoThanxsBtnPressed);
        return screen;
    }

    public void OnContinueButtonPressed() => this.Press(this.GoBack);

    public void OnNoThanxsBtnPressed() => this.Press(() =>
    {
        UIAudioController.Instance.DisableBGSoundForUI();
        this.GoBack();
    }, delay: 0);

    protected override void OnEnable()
    {
        base.OnEnable();
        // The question takes the place of sharing, but only those who like the game are asked it.
        var isDue = !RateUs_Manage.HasRated && Stored.Has("CatCompRateUsAsked");
        shareBtn.Active = !isDue;
        RateUsBtn.Active = isDue && RateUs_Manage.MayShowButton;
    }
}
