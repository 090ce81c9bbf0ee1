namespace Gridlume;

/// <summary>A screen with links to the pages on privacy and terms.</summary>
public abstract class LegalScreen : Component
{
    public void onPrivacyPolicyClicked() => this.Press(LegalPages.OpenPrivacy, closedFor: .3f, delay: .3f);

    public void onTermsPolicyClicked() => this.Press(LegalPages.OpenTerms, closedFor: .3f, delay: .3f);
}
