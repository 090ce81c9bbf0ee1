namespace Gridlume;

static class ConsentScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/GDPRPopup", GDPRPopup.Layout);
        resources.Add("UIScreen/GDPRScreen", GDPRScreen.Layout);
        resources.Add("UIScreen/PersonalizeOfferAccept", PersonalizeOfferAccept.Layout);
        resources.Add("UIScreen/PersonalizeOfferOn", PersonalizeOfferOn.Layout);
        resources.Add("UIScreen/PersonalizeOfferOff", PersonalizeOfferOff.Layout);
        resources.Add("UIScreen/PersonalizeOfferOffConfiration", PersonalizeOfferOffConfirmation.Layout);
        resources.Add("UIScreen/PersonalizeOfferTermsAndPolicy", PersonalizeOfferTermsAndPolicy.Layout);
        resources.Add("UIScreen/PersonalizeOfferTemsPolicyConfirmation", TermsAndPolicyConfirmation.Layout);
        resources.Add("UIScreen/PersonalizeOfferLegal", PersonalizeLegal.Layout);
        resources.Add("UIScreen/GDPRConnectionError", GDPRConnectionError.Layout);
        resources.Add("UIScreen/PrivacyOptionsFormError", PrivacyOptionsFormError.Layout);
    }
}
