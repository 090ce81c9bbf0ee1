/*
 * Asks once more before tailored adverts are turned off. Agreeing makes the choice, tells
 * listeners and leaves two screens; declining goes back once and changes nothing.
 */
namespace Gridlume;

/// <summary>The one more question. Who agrees is back where the first one was asked.</summary>
public sealed class PersonalizeOfferOffConfirmation : Component
{
    public event Action? Agreed;

    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferOffConfiration");
        var question = screen.Add<PersonalizeOfferOffConfirmation>();
        screen.AddTurnOffQuestion(question.OnAgree, question.OnGoBack);
        return screen;
    }

    public void OnAgree() => this.Answer(() =>
    {
        GDPRController.ChoosePersonalizedAds(false);
        AWSManager.Instance.UpdatePersonalizeData();
        // Comes before going back: PersonalizeOfferAccept.AllowsBack stays false until its
        // listener here sets IfUserInput.
        Agreed.Raise();
        this.GoBack();
        this.GoBack();
    });

    public void OnGoBack() => this.Answer(this.GoBack);
}
