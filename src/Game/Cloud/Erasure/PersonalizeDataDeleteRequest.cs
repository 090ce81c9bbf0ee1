using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Says what erasing means, and asks the cloud for it.</summary>
public sealed class PersonalizeDataDeleteRequest : ErasureScreen
{
    /// <summary>A cloud that says nothing at all is given up on after this long.</summary>
    const float Patience = 45;

    Routine? request;

    /// <summary>Who left now wouldn't learn whether the data is going to be erased.</summary>
    bool isOrdering;

    bool IsAsking => request is { IsFinished: false };

    public static Node Layout()
    {
        PersonalizeDataDeleteRequest ask = null!;
        var screen = new Node("PersonalizeDataDeleteRequest");
        var sheet = screen.AddPopup(212, 692, night: .56f).Sheet;
        sheet.AddTitle("txtYourData");
        sheet.AddClose("btnClose", () => ask.OnCloseButtonClick());
        AddCard(sheet);
        sheet.AddText("Heading", 32, 267, 480, 40, new("txtEraseTitle", 25, Palette.Ink));
        sheet.AddPoint(324, GlyphKind.Person, 0xFF9A6BF2, "txtEraseProfile");
        sheet.AddPoint(384, GlyphKind.Cells, 0xFFF05A7C, "txtEraseProgress");
        var when = sheet.AddSurface("When", 32, 452, 480, 80, (w, h) => new Dent(w, h) { Strength = .75f }).Node;
        when.AddPicture("Calendar", 44, 39, new Icon(IconKind.Calendar, 52) { Shade = .25f });
        when.AddText("After", 88, 11, 376, 32, new("txtEraseAfter", 21, Palette.Ink, Fonts.Bold) { Align = Align.Start });
        when.AddText("Hint", 88, 41, 376, 28, new("txtEraseCancelHint", 18, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.Start });
        var erase = sheet.AddButton("btnErase", 32, 556, 480, 96, Tone.Rose, "txtEraseMyData", 36, () => ask.OnEraseMyDataClick());
        ask = screen.Add(new PersonalizeDataDeleteRequest { Action = erase });
        return screen;
    }

    public void OnCloseButtonClick() => this.Press(this.GoBack, closedFor: .5f, delay: .3f);

    public void OnEraseMyDataClick() => this.Press(() =>
    {
        if (!IsAsking && this.IsOnline()) request = Start(OnEraseMyData());
    }, closedFor: .5f, delay: AfterPress);

    /// <summary>The cloud has failed, or kept silent.</summary>
    public void StartThresholdTimerForDeductGems()
    {
        request?.Stop();
        End();
        StackManager.Instance.SpawnUIScreen("GDPRConnectionError");
    }

    /// <summary>Who doesn't want to wait for the server's time has asked for nothing yet.</summary>
    public override bool AllowsBack()
    {
        if (isOrdering) return false;
        request?.Stop();
        return true;
    }

    IEnumerator<Wait> OnEraseMyData()
    {
        Action.Interactable = false;
        After(Patience, StartThresholdTimerForDeductGems);
        var clock = Cloud.GetServerTime();
        yield return clock.Answered;
        if (clock.Time is not { } now)
        {
            StartThresholdTimerForDeductGems();
            yield break;
        }
        var (deadline, askedAt) = (GDPRController.GetDataErasureTimestampServer(now), GDPRController.GetCurrentTimestampServer(now));
        var due = GDPRController.UnixTimeStampToDateTime(deadline)!.Value;
        if (due <= Run.Clock.Now.UtcDateTime)
        {
            // The server's clock is far behind. This device would be wiped at once, with no time to take it back.
            StartThresholdTimerForDeductGems();
            yield break;
        }
        isOrdering = true;
        GDPRController.UserGDPR_Data.DeleteReqCurretTimeStamp = askedAt;
        GDPRController.SetGDPR_Data();
        // Each write may arrive though its answer doesn't. Unless both come, the next sync takes the order back.
        GDPRController.SetDeleteReqStatus(true);
        var profile = Cloud.UpdateDeleteReqData_Userprofile(true, deadline, askedAt);
        yield return profile.Answered;
        if (HasFailed(profile)) yield break;

        var order = Cloud.UpdateDeleteReqData_DeleteTable(due, isWritten =>
        {
            // The player may have been told that it failed.
            if (isWritten && isOrdering) GDPRController.SetDeleteReqTime(deadline);
        });
        yield return order.Answered;
        if (HasFailed(order)) yield break;

        // One that has run meanwhile may have taken it back.
        DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
        End();
        yield return Wait.Until(this.IsOnTop);
        this.GoBack();
        StackManager.Instance.SpawnUIScreen("PersonalizeDataDeleteInfo");
    }

    /// <summary>Tells the player at once if it has.</summary>
    bool HasFailed(CloudCall call)
    {
        if (!call.Succeeded) StartThresholdTimerForDeductGems();
        return !call.Succeeded;
    }

    void End()
    {
        Cancel(StartThresholdTimerForDeductGems);
        isOrdering = false;
        Action.Interactable = true;
    }
}
