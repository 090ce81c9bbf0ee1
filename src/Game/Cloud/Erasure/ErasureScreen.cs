using System.Globalization;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What the three screens about erasing the player's data share: asking the cloud, one request at a time, and taking it back.</summary>
public abstract class ErasureScreen : Component, IBackVeto
{
    /// <summary>A cloud that says nothing at all is given up on after this long.</summary>
    const float Patience = 45;

    const float AfterPress = .3f;

    Routine? request;

    /// <summary>The screen's one big button. It rests while the cloud is being asked.</summary>
    public required Button Action { get; init; }

    protected static AWSManager Cloud => AWSManager.Instance;

    protected bool IsAsking => request is { IsFinished: false };

    /// <summary>The request has been taken back on this screen.</summary>
    protected bool IsCancelled { get; private set; }

    public abstract bool AllowsBack();

    /// <summary>The cloud has failed, or kept silent.</summary>
    public void StartThresholdTimerForDeductGems()
    {
        request?.Stop();
        End();
        StackManager.Instance.SpawnUIScreen("GDPRConnectionError");
    }

    protected override void OnStart() => Every(1, WatchDeadline);

    /// <summary>A sheet that says when the data will be erased, with the button that keeps it.</summary>
    protected static (Node Sheet, Button Keep) AddDeadline(Node screen, Action keep)
    {
        var sheet = screen.AddPopup(280, 576).Sheet;
        sheet.AddTitle("txtYourData");
        AddCard(sheet);
        var date = sheet.AddText("EraseDate", 32, 264, 480, 88, Label.Reading("txtEraseDate", Palette.Ink, 25));
        if (GDPRController.UnixTimeStampToDateTime(GDPRController.UserGDPR_Data.DeleteReqTime) is { } deadline)
            date.Fill($"\n<b>{deadline.ToString(LocaleManager.Instance.GetTextFromID("txtEraseDateFormat"), CultureInfo.InvariantCulture)} UTC</b>");
        else
            date.setTextWithID("txtEraseAfter");
        sheet.AddText("Hint", 32, 360, 480, 64, Label.Reading("txtEraseCancelHint", Palette.QuietOnPaper));
        return (sheet, sheet.AddButton("btnCancelErase", 32, 440, 480, 96, Tone.Gold, "txtEraseCancel", 36, keep));
    }

    protected static void AddCard(Node sheet) =>
        sheet.AddSurface("Picture", 32, 72, 480, 176, (w, h) => Field.Warm(w, h)).Node.AddPicture("Card", 236, 86, new RubbedCard(268));

    /// <summary>What a press on the big button does.</summary>
    protected void Ask(Func<DateTime, IEnumerator<Wait>> steps, float closedFor = .5f) => this.Press(() =>
    {
        if (IsAsking) return;
        if (this.IsOnline()) request = Start(WithServerTime(steps));
    }, closedFor: closedFor, delay: AfterPress);

    /// <summary>The first write decides: with it the cloud also drops its order to erase.</summary>
    protected IEnumerator<Wait> CancelReq(DateTime now)
    {
        var write = Cloud.UpdateDeleteReqData_Userprofile(false, GDPR_Data.Never, GDPRController.GetCurrentTimestampServer(now), isWritten =>
        {
            if (isWritten) GDPRController.CancelDataDeleteReq();
        });
        yield return write.Answered;
        if (HasFailed(write)) yield break;
        Cloud.DeleteRecordFrom_DeleteReqTable();
        GPGSHelper.Instance.Init();
        IsCancelled = true;
        End();
        yield return Wait.Until(this.IsOnTop);
        this.GoBack();
        Toast.Show(new Icon(IconKind.Heart, 70), "txtEraseCancelled", "txtEraseCancelledInfo");
    }

    /// <summary>Tells the player at once if it has.</summary>
    protected bool HasFailed(CloudCall call)
    {
        if (!call.Succeeded) StartThresholdTimerForDeductGems();
        return !call.Succeeded;
    }

    protected void End()
    {
        Cancel(StartThresholdTimerForDeductGems);
        Action.Interactable = true;
    }

    /// <summary>Once it has passed there is nothing left to keep, and the game starts anew. An answer that is on its way is waited for.</summary>
    void WatchDeadline()
    {
        if (!IsAsking && GDPRController.IsErasureDue) Run.Platform.Restart();
    }

    IEnumerator<Wait> WithServerTime(Func<DateTime, IEnumerator<Wait>> then)
    {
        Action.Interactable = false;
        After(Patience, StartThresholdTimerForDeductGems);
        // The notice greets a player before the cloud has started.
        yield return Wait.Until(() => Cloud.isAWSAvailable);
        var clock = Cloud.GetServerTime();
        yield return clock.Answered;
        if (clock.Time is not { } now)
        {
            StartThresholdTimerForDeductGems();
            yield break;
        }
        using var steps = then(now);
        while (steps.MoveNext()) yield return steps.Current;
    }
}
