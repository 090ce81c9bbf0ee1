/*
 * Lets the player slide over a row of stars and acts when the finger lifts. OnSlide takes the
 * number and lights the stars; TouchUP then either enables the rate button or shows thanks and
 * starts a timer that closes the popup. Sliding again stops that timer. The state shared between
 * them is the number of stars and the lowest number still accepted.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The player gives stars. Five lead to the store; fewer are thanked for, and that is all.</summary>
public sealed class RateUsStarPopup : Component
{
    const float Thanking = 2;

    /// <summary>
    /// Stays 0 until a slide is accepted, which OnDisable takes as no rating given.
    /// </summary>
    int stars;

    /// <summary>Once the finger has been lifted, stars can't be taken back below this.</summary>
    int fewest;

    public required StepSlider starSlider { get; init; }
    public required Button RateButton { get; init; }
    public required Node textThankYou { get; init; }

    public static Node Layout()
    {
        RateUsStarPopup popup = null!;
        var screen = new Node("RateUsStarPopup");
        var (_, sheet) = screen.AddPopup(330, 476);
        sheet.AddTitle("txtRateUsTitle");
        sheet.AddClose("btnClose", () => popup.OnCloseButtonPressed());
        sheet.AddText("Text", 40, 60, 464, 68, Label.Reading("txtHowManyStars", Palette.Ink, 25));
        var stars = sheet.AddStars(140);
        if (LocaleManager.Instance.currentLocale.languageLocale == "EN" && RemoteConfig.instance.abtest_rateus_good_bad != 0)
        {
            sheet.AddText("textBad", 52, 280, 88, 30, new("txtRateBad", 21, Palette.QuietOnPaper, Fonts.Bold));
            sheet.AddText("textGood", 404, 280, 88, 30, new("txtRateGood", 21, Palette.QuietOnPaper, Fonts.Bold));
        }
        popup = screen.Add(new RateUsStarPopup
        {
            starSlider = stars,
            RateButton = sheet.AddButton("btnRate", 32, 324, 480, 104, Tone.Gold, "txtRate", 44, () => popup.OnRateButtonPressed()),
            textThankYou = sheet.AddText("textThankYou", 32, 324, 480, 96, new("txtThanksForRating", 36, Palette.Ink)).Node,
        });
        (popup.RateButton.Interactable, popup.textThankYou.Active) = (false, false);
        stars.Changed += popup.OnSlide;
        stars.Released += popup.TouchUP;
        return screen;
    }

    public void OnRateButtonPressed() => this.Press(OnRateButton);

    public void OnCloseButtonPressed() => this.Press(OnCloseButton, Tap.Close);

    public void TouchUP()
    {
        var isBest = stars == StarForRateUs.Count;
        // After lifting at three, a slide to two is ignored while four still counts. After all
        // five the limit falls to 1, so the player can still go lower.
        fewest = isBest ? 1 : stars;
        // Button and thanks occupy the same place on the sheet, so exactly one of them is active
        // after a lift.
        RateButton.Node.Active = RateButton.Interactable = isBest;
        textThankYou.Active = !isBest;
        // Cancelled before it is set anew, so that the two seconds run from the latest lift.
        Cancel(OnCloseButton);
        if (!isBest) After(Thanking, OnCloseButton);
    }

    protected override void OnDisable()
    {
        // Closing without a star counts as a refusal, but not when the popup goes because the game
        // is ending.
        if (stars == 0 && !Run.IsEnding) RateUs_Manage.Instance.OnRefused();
    }

    void OnSlide(int value)
    {
        // Comes before the check, so that even a slide that is then ignored keeps the popup open
        // under the finger.
        Cancel(OnCloseButton);
        if (value < fewest) return;
        stars = value;
        starSlider.ShowStars(stars);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Button_Swap, 0);
    }

    void OnRateButton()
    {
        Analytics.LogRateus_Click();
        UserProfile.Instance.OnRateus();
        OnCloseButton();
    }

    /// <summary>It may come late, when the player has closed the popup already.</summary>
    void OnCloseButton() => this.CloseItself();
}
