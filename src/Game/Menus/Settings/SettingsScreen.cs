/*
 * Answers the presses on the settings rows and keeps up to date what can change while the screen
 * is open. OnEnable subscribes to purchases, restores, the language and the player, then sets the
 * present state through OnLocaleChanged and SetOnStartUI; OnDisable takes the same four
 * subscriptions back. SetOnStartUI decides whether the rows for ads and privacy show, and the
 * purchase handlers can only hide the ads row.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>All that the player can set, and the ways to the makers. An entry that would lead nowhere isn't shown.</summary>
public sealed partial class SettingsScreen : Component
{
    internal const string EmojiKey = "isEmojiEnabled";

    public required Node removeAdsContent { get; init; }
    public required Node AdsPersonalize { get; init; }
    public required Text _languageText { get; init; }
    public required LocalizeText txtUID { get; init; }

    /// <summary>Also while another screen lies over it.</summary>
    public static SettingsScreen? Instance => StackManager.Instance.Find<SettingsScreen>();

    /// <summary>
    /// Both addresses are looked up at each use. Layout shows their entries only if WebPage.CanOpen
    /// accepts them.
    /// </summary>
    static string FaqPage => Settings.Get("faqPage");
    static string DeveloperPage => Settings.Get("developerPage");

    /// <summary>By this the makers find a player who writes to them.</summary>
    static string DisplayId => GDPRController.GetEncryptedUniqueId(AWSManager.Instance.UniqueId);

    /// <summary>
    /// Doesn't go through Press, because Governs has already checked the input gate and closed it
    /// before it calls this.
    /// </summary>
    public void OnEmojiBtnPressed(bool on) => Run.Preferences.SetInt(EmojiKey, on ? 1 : 0);

    public void OnLanguagesButtonPressed() => this.Press(() => this.Open("SelectLanguage"));

    public void OnProfileButtonPressed() => this.Press(() => this.Open("ProfileScreen"));

    public void OnSupportButtonPressed() => this.Press(() => this.Open("SupportScreen"));

    public void OnRemoveAdsButtonPressed() => this.Press(() => this.Sell(ProductIds.RemoveAds));

    public void OnRestoreButtonPressed() => this.Press(() =>
    {
        // Nothing is reported here; InAppRestoreStatus tells the player how a restore went.
        if (this.IsOnline()) InAppDataManager.instance.RestorePurchase();
    });

    public void OnShareButtonPressed() => this.Press(() => NativeShareController.Instance.ShareWithImage("txtShare_GeneralShare".GetTextFromID()));

    public void OnRateUsButtonPressed() => this.Press(UserProfile.Instance.OnRateus);

    public void OnMoreAppsButtonPressed() => this.Press(() => Run.Platform.OpenAddress(DeveloperPage));

    public void OnFAQButtonPressed() => this.Press(() => Run.Platform.OpenAddress(FaqPage));

    public void OnLegalButtonClick() => this.Press(() => this.Open("PersonalizeOfferLegal"), closedFor: .5f);

    public void OnPersonalizeClick() => this.Press(onPersonalize, closedFor: .5f, delay: .3f);

    public void OnCopyToClipboardButton() => this.Press(() =>
    {
        Run.Platform.Copy(DisplayId);
        // While a toast is still found under this node, another press copies the id again but adds
        // no second toast.
        if (Node.Find(nameof(CustomToast)) is null) Node.Add(Run.Resources.Tree("UIScreen/CustomToast")!);
    });

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    /// <summary>
    /// Runs when the screen is enabled and again when AWSManager reports another player, since the
    /// id shown is derived from that player's UniqueId.
    /// </summary>
    public void SetOnStartUI()
    {
        removeAdsContent.Active = !GoogleAdMobController.Instance.IsremoveAdsDone();
        var consent = GoogleMobileAdsConsentController.Instance;
        AdsPersonalize.Active = UserProfile.Instance.isInternetAvailable() && !consent.isUserConsentInfoError;
        if (AdsPersonalize.Active) consent.UpdatePrivacyButton_FromSettings();
        txtUID.Fill(DisplayId);
    }

    /// <summary>The purchase manager has taken the ads away and says thank you itself.</summary>
    public void InAppPurchaseStatus(string productId, bool success)
    {
        if (success && productId == ProductIds.RemoveAds) removeAdsContent.Active = false;
    }

    /// <param name="automated">The player hasn't asked for it, and isn't told.</param>
    public void InAppRestoreStatus(bool status, IReadOnlyList<string> productList, bool automated)
    {
        // After a failed restore the list isn't looked at.
        var hasRemovedAds = status && productList.Contains(ProductIds.RemoveAds);
        if (hasRemovedAds) removeAdsContent.Active = false;
        // The ads row is hidden even when the player didn't ask for the restore; only the messages
        // are left out.
        if (automated) return;
        // The order matters: a failure is told before the list is judged, then an empty list, then
        // the removed ads. A list that holds only other products brings no message from here.
        if (!status) InAppRestoreNotifications.Open("txt_note", "txt_restoreError");
        else if (productList.Count == 0) InAppRestoreNotifications.Open("txt_note", "txt_noInappToRestore");
        else if (hasRemovedAds) InAppRestoreNotifications.Open("txt_congratulation", "txt_restoreSucess");
    }

    public void OnLocaleChanged(Locale locale) => _languageText.Value = locale.languageTitle;

    protected override void OnEnable()
    {
        InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;
        InAppDataManager.OnRestoreCompleted += InAppRestoreStatus;
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        AWSManager.OnPlayerChanged += SetOnStartUI;
        // The events tell only of later changes, so the present language and state are set by
        // hand.
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
        SetOnStartUI();
    }

    protected override void OnDisable()
    {
        InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;
        InAppDataManager.OnRestoreCompleted -= InAppRestoreStatus;
        LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;
        AWSManager.OnPlayerChanged -= SetOnStartUI;
        // Disabling also happens when the whole run ends, and then the main screen is left alone.
        if (!Run.IsEnding) MainScreen.instance?.CheckForDelete();
    }

    void onPersonalize()
    {
        // If the consent controller has its _privacyButton set, the ad controller's own options
        // open. Otherwise the stored status picks the offer: a player with personalized ads gets
        // the screen for Off, another the one for On.
        if (GoogleMobileAdsConsentController.Instance._privacyButton) GoogleAdMobController.Instance.OpenPrivacyOptions();
        else this.Open(GDPRController.UserGDPR_Data.ads_personalized_status ? "PersonalizeOfferOff" : "PersonalizeOfferOn");
    }
}
