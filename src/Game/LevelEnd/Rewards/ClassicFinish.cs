namespace Gridlume;

/// <summary>All classic levels of a theme, or of one of its difficulties, are won. The reward is given as the screen opens.</summary>
public abstract class ClassicFinish : RewardScreen
{
    Node RemoveAdBtn = null!;

    protected Node shareBtn { get; private set; } = null!;

    protected Node RateUsBtn { get; private set; } = null!;

    /// <summary>What the player tells others, with a place for the theme.</summary>
    protected abstract string ShareText { get; }

    protected static string Theme => $"Category_Name_{Profile.GetCurruntCategoryId(true)}".GetTextFromID();

    protected static string RewardOfDifficulty => UserProfile.mode switch
    {
        DifficultyType.Easy => RemoteConfig.instance.cwot_easy_complete_reward,
        DifficultyType.Medium => RemoteConfig.instance.cwot_medium_complete_reward,
        DifficultyType.Hard => RemoteConfig.instance.cwot_hard_complete_reward,
        _ => RemoteConfig.instance.cwot_extreme_complete_reward,
    };

    public void OnShareBtnPressed() => this.Press(() => NativeShareController.Instance.ShareWithImage(Filled(ShareText, Theme), false));

    public void OnRemoveAdsBtnPressed() => this.Press(() => this.Sell(ProductIds.RemoveAds));

    public void OnOtherModesButtonPressed() => this.LeaveFor(GameMode.Other);

    public void OnRateusBtnPressed() => this.Press(() =>
    {
        Profile.OnRateus();
        RateUsBtn.Active = false;
    });

    protected static string Filled(string text, string value) => LocaleManager.Instance.GetFormattedTextFromID(text, new TextFormation("###", value));

    /// <inheritdoc cref="RewardScreen.Layout"/>
    protected void Layout(Node screen, Texts texts, string button, Action pressed)
    {
        Layout(screen, Profile.GetCategorySprite(176), texts, button, pressed);
        shareBtn = Body.AddButton("shareBtn", 24, 96, 60, Tone.Dusk, GlyphKind.Share, OnShareBtnPressed).Node;
        RateUsBtn = Body.AddButton("RateUsBtn", 24, 172, 60, Tone.Dusk, GlyphKind.Star, OnRateusBtnPressed).Node;
        RemoveAdBtn = Body.AddButton("RemoveAdBtn", 556, 96, 60, 60, Tone.Dusk, OnRemoveAdsBtnPressed).Node;
        RemoveAdBtn.AddPicture("Icon", 30, 28, new Icon(IconKind.NoAds, 42));
    }

    protected override void OnEnable()
    {
        foreach (var reward in RewardList) Profile.UpdateReward(reward);
        RemoveAdBtn.Active = !Selling.AreAdsRemoved;
        InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;
        base.OnEnable();
    }

    protected override void OnDisable() => InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;

    void InAppPurchaseStatus(string productId, bool success) => RemoveAdBtn.Active = !Selling.AreAdsRemoved;
}
