using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The two answers to the first question: accept, or look at the options.</summary>
public sealed class NewGdprPopup : Component
{
    /// <summary>The answer takes a second. Without a sign of it, the game's first press would seem lost.</summary>
    public void OnAcceptButton()
    {
        if (InputController.CanInput && Node.FindBelow("btnAccept") is { } button)
        {
            button.Get<SlabSkin>()!.Tone = Tone.Mint;
            button.AddSpray(Spray.Burst with { Count = 36, Speed = 420, Life = 1 }, button.Width / 2, button.Height / 2, button.Width, button.Height);
        }
        this.Press(Accept, closedFor: 1, delay: 1);
    }

    public void OnTermsAndPolicy() => this.Press(OpenOptions, closedFor: .5f, delay: 1);

    /// <summary>The store's currency tells early which privacy law the player lives under.</summary>
    protected override void OnEnable() => InAppDataManager.instance.InitPurchase();

    protected override void OnStart() => InputController.Instance.EnableInput();

    void OpenOptions()
    {
        if (GoogleMobileAdsConsentController.Instance._privacyButton) GoogleAdMobController.Instance.OpenPrivacyOptions();
        else this.Open(GDPRController.UserGDPR_Data.ads_personalized_status ? "PersonalizeOfferOff" : "PersonalizeOfferOn");
    }

    void Accept()
    {
        var consent = GDPRController.UserGDPR_Data;
        // Who has chosen already keeps the choice.
        if (!consent.ads_personalized_modified) (consent.ads_personalized_status, consent.ads_personalized_timeStamp) = (true, GDPRController.GetCurrentTime());
        Run.Preferences.SetInt(GDPRController.AcceptedKey, 1);
        StackManager.Instance.StartNoramlLoadingScreen(2);
        GDPRController.Agree();
        this.GoBack();
        InputController.Instance.DisableInputForDelay(.5f);
    }
}
