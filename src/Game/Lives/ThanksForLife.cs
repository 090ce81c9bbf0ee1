/*
 * Shows the gain after a refill, with a sound and a swelling heart. Layout builds the screen with
 * an empty number; the opener then sets LifeRefillValue, and ShowCount writes it shortly after the
 * start. Nothing here changes the count of lives.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Says how many lives were added. The player has them already.</summary>
public sealed class ThanksForLife : Component
{
    public required Label txtCoinValue { get; init; }
    public required Node Heart { get; init; }

    /// <summary>Set by the opener.</summary>
    public int LifeRefillValue { get; set; }

    public static Node Layout()
    {
        var screen = new Node("ThanksForLife");
        var sheet = screen.AddPopup(360, 416).Sheet;
        sheet.AddRibbon("txtMoreLives");
        var field = sheet.AddSurface("Gain", 32, 88, 480, 152, (w, h) => Field.Warm(w, h)).Node;
        var thanks = screen.Add(new ThanksForLife
        {
            Heart = field.AddPicture("Heart", 176, 76, new Icon(IconKind.Heart, 104)).Node,
            txtCoinValue = field.AddText("Count", 236, 0, 200, 152, new("", 56, Palette.WarmInk) { Align = Align.Start, Lip = Tone.Gold.Lip!.Value }),
        });
        sheet.AddButton("btnOk", 32, 268, 480, 104, Tone.Gold, "txtOk", 44, thanks.OnOkButtonPressed);
        return screen;
    }

    public void OnOkButtonPressed() => this.Press(OnOkButton, Tap.Close);

    protected override void OnStart()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.popupOpenSound, 0);
        // The opener sets the value only after the screen has been opened. Read without this
        // delay, it could still be 0.
        After(.2f, ShowCount);
    }

    void OnOkButton() => this.GoBack();

    void ShowCount()
    {
        // Read here and not followed: a value set later would not be shown.
        txtCoinValue.Value = $" + {LifeRefillValue}";
        txtCoinValue.Node.Appear();
        Heart.Swell(1.3f);
    }
}
