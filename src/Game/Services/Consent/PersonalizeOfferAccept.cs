using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Asks for consent by way of tailored adverts. It closes only by an answer, and any answer is a consent to the rest.</summary>
public sealed class PersonalizeOfferAccept : Component, IBackVeto
{
    bool IfUserInput;

    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferAccept");
        var offer = screen.Add<PersonalizeOfferAccept>();
        var language = LocaleManager.Instance;
        var description = string.Join('\n', Enumerable.Range(1, 4).Select(line => language.GetTextFromID($"txtRewardsAdsDesc_{line}")));
        var sheet = screen.AddQuestion(480, "txtTailoredAdverts", description, 148);
        sheet.AddButton("btnAccept", 32, 236, 480, 104, Tone.Gold, "txtAccept", 44, offer.OnAccept);
        sheet.AddButton("btnThanks", 32, 356, 480, 84, Tone.Dusk, "txtNoThanks", 30, offer.OnThanks);
        return screen;
    }

    public void OnAccept() => this.Answer(() =>
    {
        IfUserInput = true;
        GDPRController.ChoosePersonalizedAds(true);
        this.GoBack();
    });

    /// <summary>No answer yet: the player may still go back from the next question.</summary>
    public void OnThanks() => this.Answer(() =>
        StackManager.Instance.SpawnUIScreen("PersonalizeOfferOffConfiration")!.Get<PersonalizeOfferOffConfirmation>()!.Agreed += () => IfUserInput = true);

    public bool AllowsBack() => IfUserInput;

    protected override void OnDisable()
    {
        // Leaving the game is no answer.
        if (!IfUserInput || Run.IsEnding) return;
        StackManager.Instance.StartNoramlLoadingScreen(3);
        GDPRController.Agree();
        InputController.Instance.DisableInputForDelay(.5f);
    }
}
