using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>One link of a chain of popups, each of which gives the same number of a power for a video.</summary>
public abstract class PowerVideoOffer(OfferedPower power) : Component
{
    readonly List<Label> counts = [];

    /// <summary>Drawn by the first popup, and handed on.</summary>
    public int rewardsToGive { get; set; }

    protected OfferedPower Power => power;

    /// <summary>What follows a video: the name of a popup, or none.</summary>
    protected abstract string? TakeNext();

    protected abstract string? Location { get; }

    protected void OnVideoButton() => VideoOffer.Show(this, power.Placement, OnVideoAdCompleted);

    /// <summary>The picture of the power and its number, on a warm field.</summary>
    protected Node AddPower(Node sheet, float y)
    {
        var picture = sheet.AddTreasure("Power", y, 152, power.Picture(108), "");
        ShowsCount(picture.Parent!.GetBelow<Label>(inactiveToo: true)!);
        return picture;
    }

    protected Label ShowsCount(Label label)
    {
        counts.Add(label);
        return label;
    }

    protected void ShowCount()
    {
        foreach (var label in counts) label.Value = $"+{rewardsToGive}";
    }

    void OnVideoAdCompleted()
    {
        UserProfile.Instance.UpdatePowerCount(power.Kind, rewardsToGive);
        if (Location is { } location) Analytics.LogWatchVideoOtherLocationEvent(location);
        this.GoBack();
        if (TakeNext() is { } next)
        {
            this.Open(next)!.Get<PowerVideoOffer>()!.rewardsToGive = rewardsToGive;
            return;
        }
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.powerAddSound, 0);
        Toast.Show(power.Picture(78), "txtYourReward", "txt_enjoyReward", $"+{rewardsToGive}");
    }
}
