namespace Gridlume;

/// <summary>A screen with links to the pages on privacy and terms.</summary>
public abstract class LegalScreen : Component
{
    public void onPrivacyPolicyClicked() => this.Press(LegalPages.OpenPrivacy);

    public void onTermsPolicyClicked() => this.Press(LegalPages.OpenTerms);
}
