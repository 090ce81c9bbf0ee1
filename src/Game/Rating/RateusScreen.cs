/*
 * Puts the question with two buttons and passes the outcome to RateUs_Manage. A refusal is counted
 * at once, while a yes is kept in isLikedGame and reported when the component is disabled. Both
 * buttons leave through OnCloseButton.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Asks outright for a rating in the store.</summary>
public sealed class RateusScreen : Component
{
    bool isLikedGame;

    public static Node Layout()
    {
        var screen = new Node("RateusScreen");
        var popup = screen.Add<RateusScreen>();
        var sheet = screen.AddAsking(456, "txtRateUsTitle", "txtRateUsDesc", IconKind.Star);
        sheet.AddButton("btnNoThanks", 32, 332, 232, 84, Tone.Dusk, "txtNoThanks", 30, popup.OnNoThanksButtonPressed);
        sheet.AddButton("btnRateUs", 280, 332, 232, 84, Tone.Gold, "txtRate", 30, popup.OnRateUsButtonPressed);
        return screen;
    }

    public void OnRateUsButtonPressed() => this.Press(OnRateUsButton);

    public void OnNoThanksButtonPressed() => this.Press(() =>
    {
        RateUs_Manage.Instance.OnRefused();
        OnCloseButton();
    });

    protected override void OnDisable()
    {
        // A false result stores nothing, so leaving without a yes can't undo an earlier rating.
        if (!Run.IsEnding) RateUs_Manage.Instance.OnRateUsResult(isLikedGame);
        Run.Preferences.Increment(RateUs_Manage.IgnoredKey);
    }

    void OnRateUsButton()
    {
        // Set before closing, since OnDisable reads it.
        isLikedGame = true;
        UserProfile.Instance.OnRateus();
        OnCloseButton();
    }

    void OnCloseButton()
    {
        this.GoBack();
        // Looked up after this screen has gone back, so that a StarForGame screen lying directly
        // below goes too.
        if (StackManager.Instance.PeekScreenName() == "StarForGame") this.GoBack();
    }
}
