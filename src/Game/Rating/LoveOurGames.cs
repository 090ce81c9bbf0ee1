/*
 * Offers yes, no and later, and sends all three through Answer, with null for later. Answer
 * reports to RateUs_Manage and goes back; unlike LikeTheGame, it opens no star popup itself after
 * a yes.
 */
namespace Gridlume;

/// <summary>The first question in another form, which can also be put off.</summary>
public sealed class LoveOurGames : Component
{
    public static Node Layout()
    {
        var screen = new Node("LoveOurGame");
        var popup = screen.Add<LoveOurGames>();
        var sheet = screen.AddAsking(544, "txtLikeTitle", "txtLoveOurGame", IconKind.Heart);
        sheet.AddButton("btnNo", 32, 332, 232, 84, Tone.Dusk, "txtNotReally", 30, popup.OnNoClicked);
        sheet.AddButton("btnYes", 280, 332, 232, 84, Tone.Gold, "txtYes", 30, popup.OnYesClicked);
        sheet.AddButton("btnAskLater", 32, 432, 480, 72, Tone.Dusk, "txtAskLater", 25, popup.OnAskLater);
        return screen;
    }

    public void OnYesClicked() => Answer(likes: true);

    public void OnNoClicked() => Answer(likes: false);

    public void OnAskLater() => Answer(likes: null);

    void Answer(bool? likes) => this.Press(delay: 0, action: () =>
    {
        // Must be set before the result is reported: the manager looks at it first, and then
        // counts a postponement instead of the dislike that the false would mean.
        RateUs_Manage.Instance.hasPressedAskLater = likes is null;
        RateUs_Manage.Instance.OnLoveOurGamePopupResult(likes == true);
        this.GoBack();
    });
}
