using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Shows what the last video has brought, and offers the same again.</summary>
/// <param name="isLast">No popup follows its video.</param>
public abstract class FurtherPowerOffer(OfferedPower power, bool isLast) : PowerVideoOffer(power)
{
    /// <summary>The reward is celebrated for so long, and nothing can be pressed. The next video is loaded by then.</summary>
    const float UntilButtons = 3;

    Node picture = null!, buttons = null!;

    protected override string? Location => isLast ? null : Power.SecondLocation;

    public Node Layout()
    {
        var screen = new Node();
        screen.Add(this);
        var (body, sheet) = screen.AddPopup(300, 548);
        body.AddPicture("Beams", 320, 460, new Beams(600)).Node.ToBack();
        sheet.AddRibbon("txtYourReward", 440);
        picture = AddPower(sheet, 80);
        sheet.AddText("Text", 40, 244, 464, 60, Label.Reading(isLast ? "txtOneLastVideo" : "txtAnotherVideo", Palette.Ink, 25));
        buttons = sheet.AddArea("Buttons", 32, 316, 480, 192);
        buttons.AddVideoButton("btnVideo", 0, 0, 480, 104, Tone.Gold, new("txtWatch", 44), OnWatchVideoButtonPressed,
            new Image(Power.Picture(52)), ShowsCount(new("", 44)));
        buttons.AddButton("btnOk", 0, 120, 480, 72, Tone.Dusk, "txtOk", 30, OnOkButtonPressed);
        buttons.Opacity = 0;
        return screen;
    }

    public void OnWatchVideoButtonPressed() => this.Press(OnVideoButton, Tap.Close);

    public void OnOkButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override string? TakeNext() => isLast ? null : $"WatchVideo{Power.Name}Reward";

    protected override void OnStart()
    {
        ShowCount();
        Start(Celebrate);
    }

    IEnumerator<Wait> Celebrate()
    {
        using var hold = InputController.Hold(this);
        Node.FindBelow("Beams")!.BeamOut();
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.rewardAnimationSound, .2f);
        Sparkle();
        After(UntilButtons / 2, Sparkle);
        yield return Wait.Until(buttons.Appear(UntilButtons - .2f));
    }

    void Sparkle()
    {
        picture.Hop(14, delay: .3f);
        Node.FindBelow("Power")!.AddSpray(Spray.Sparkle, 100, 16, 280, 120);
    }
}

public sealed class WatchMoreVideosHint() : FurtherPowerOffer(OfferedPower.Hint, isLast: false);

public sealed class WatchMoreVideosMagnify() : FurtherPowerOffer(OfferedPower.Magnifier, isLast: false);

public sealed class WatchVideoHintReward() : FurtherPowerOffer(OfferedPower.Hint, isLast: true);

public sealed class WatchVideoMagnifyReward() : FurtherPowerOffer(OfferedPower.Magnifier, isLast: true);
