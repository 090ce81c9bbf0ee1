using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Adverts aren't tailored to the player, who can have that changed.</summary>
public sealed class PersonalizeOfferOn : Component
{
    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferOn");
        var offer = screen.Add<PersonalizeOfferOn>();
        var sheet = screen.AddQuestion(348, "txtTailoredAdverts", "txtTailoredOff", close: offer.OnCloseButton);
        sheet.AddButton("btnOn", 32, 172, 480, 84, Tone.Gold, "txtTurnOn", 36, offer.OnPersonalizeOn);
        sheet.AddLegalLinks(296);
        return screen;
    }

    public void OnPersonalizeOn() => this.Press(() =>
    {
        GDPRController.ChoosePersonalizedAds(true);
        this.GoBack();
    });

    public void OnCloseButton() => this.Press(this.GoBack, Tap.Close);
}

/// <summary>Adverts are tailored to the player, who can have that changed after one more question.</summary>
public sealed class PersonalizeOfferOff : Component
{
    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferOff");
        var offer = screen.Add<PersonalizeOfferOff>();
        var sheet = screen.AddQuestion(348, "txtTailoredAdverts", "txtTailoredOn", close: offer.OnCloseButonClick);
        sheet.AddButton("btnOff", 32, 172, 480, 84, Tone.Dusk, "txtTurnOff", 36, offer.OnOffButtonClick);
        sheet.AddLegalLinks(296);
        return screen;
    }

    public void OnOffButtonClick() => this.Press(() => this.Open("PersonalizeOfferOffConfiration"));

    public void OnCloseButonClick() => this.Press(this.GoBack, Tap.Close);
}

/// <summary>The one more question. Who agrees is back where the first one was asked.</summary>
public sealed class PersonalizeOfferOffConfirmation : Component
{
    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferOffConfiration");
        var question = screen.Add<PersonalizeOfferOffConfirmation>();
        screen.AddTurnOffQuestion(question.OnAgree, question.OnGoBack);
        return screen;
    }

    public void OnAgree() => this.Press(() =>
    {
        GDPRController.ChoosePersonalizedAds(false);
        this.GoBack();
        this.GoBack();
    });

    public void OnGoBack() => this.Press(this.GoBack, Tap.Close);
}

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
        var sheet = screen.AddQuestion(500, "txtTailoredAdverts", description, 212);
        sheet.AddButton("btnAccept", 32, 300, 480, 104, Tone.Gold, "txtAccept", 44, offer.OnAccept);
        sheet.AddButton("btnThanks", 32, 416, 480, 60, Tone.Dusk, "txtNoThanks", 25, offer.OnThanks);
        return screen;
    }

    public void OnAccept() => this.Press(() =>
    {
        IfUserInput = true;
        GDPRController.ChoosePersonalizedAds(true);
        this.GoBack();
    });

    public void OnThanks() => this.Press(() =>
    {
        IfUserInput = true;
        this.Open("PersonalizeOfferOffConfiration");
    });

    public bool AllowsBack() => IfUserInput;

    protected override void OnDisable()
    {
        // Leaving the game is no answer.
        if (IfUserInput && !Run.IsEnding) GDPRController.Agree();
    }
}
