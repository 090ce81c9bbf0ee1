namespace Gridlume;

/// <summary>One more question before adverts cease to be tailored.</summary>
public sealed class TermsAndPolicyConfirmation : Component
{
    bool OnAgreeClick;

    /// <summary>The switches to put back when the player has second thoughts.</summary>
    public PersonalizeOfferTermsAndPolicy? TermsAndPolicyObj { get; set; }

    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferTemsPolicyConfirmation");
        var question = screen.Add<TermsAndPolicyConfirmation>();
        screen.AddTurnOffQuestion(question.OnAgree, question.OnGoBack);
        return screen;
    }

    public void OnAgree() => this.Answer(() =>
    {
        OnAgreeClick = true;
        GDPRController.ChoosePersonalizedAds(false);
        this.GoBack();
        this.GoBack();
    });

    public void OnGoBack() => this.Answer(this.GoBack);

    protected override void OnDisable()
    {
        if (!OnAgreeClick) TermsAndPolicyObj.Live()?.OnBackFromConfirmation();
    }
}
