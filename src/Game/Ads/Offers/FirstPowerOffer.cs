using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The offer that follows a lost level. It draws how many a video is worth.</summary>
public abstract class FirstPowerOffer(OfferedPower power) : PowerVideoOffer(power)
{
    Label txtDescToSet = null!;

    protected override string Location => Power.FirstLocation;

    public Node Layout()
    {
        var screen = new Node();
        screen.Add(this);
        var (_, sheet) = screen.AddPopup(332, 472);
        screen.Find("BlackBg")!.Get<TouchShield>()!.Touched += OnBlackBGClick;
        sheet.Add<TouchShield>();
        sheet.AddTitle(Power.Title);
        sheet.AddClose("btnClose", OnCloseButtonPressed);
        AddPower(sheet, 72);
        txtDescToSet = sheet.AddText("txtDescToSet", 40, 236, 464, 72, Label.Reading("", Palette.Ink, 25));
        sheet.AddVideoButton("btnVideo", 32, 320, 480, 104, Tone.Gold, new("txtWatch", 44), OnVideoButtonPressed);
        return screen;
    }

    public void OnVideoButtonPressed() => this.Press(OnVideoButton);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnBlackBGClick()
    {
        if (InputController.CanInput) this.GoBack();
    }

    protected override void OnEnable()
    {
        rewardsToGive = Power.Count(Run.Random.Next(1, 101));
        txtDescToSet.setTextWithID(rewardsToGive == 1 ? Power.Offer + "1" : Power.Offer, new TextFormation("###", rewardsToGive));
        ShowCount();
        if (rewardsToGive > 1) Node.FindBelow("Power")!.AddSpray(Spray.Glints, 100, 16, 280, 120);
    }

    /// <summary>The longer chain is there only so often in a session.</summary>
    protected override string TakeNext()
    {
        var profile = UserProfile.Instance;
        if (profile.watchMorePopupCnt >= RemoteConfig.instance.watch_more_videos_powers_count_session) return $"WatchVideo{Power.Name}Reward";
        profile.watchMorePopupCnt++;
        return $"WatchMoreVideos{Power.Name}";
    }
}

public sealed class WatchVideoHint() : FirstPowerOffer(OfferedPower.Hint);

public sealed class WatchVideoMagnify() : FirstPowerOffer(OfferedPower.Magnifier);
