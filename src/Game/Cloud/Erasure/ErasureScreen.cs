using System.Globalization;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What the three screens about erasing the player's data share: the deadline, and the way to keep the data.</summary>
public abstract class ErasureScreen : Component, IBackVeto
{
    protected const float AfterPress = .3f;

    /// <summary>A machine that is switched off refuses nothing: each request to it waits for long.</summary>
    const float Patience = 5;

    /// <summary>The screen's one big button. It rests while the cloud is being asked.</summary>
    public required Button Action { get; init; }

    protected static AWSManager Cloud => AWSManager.Instance;

    /// <summary>The player has decided on this screen to keep their data.</summary>
    protected bool IsCancelled { get; private set; }

    public abstract bool AllowsBack();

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
        sheet.AddText("Hint", 32, 360, 480, 64, Label.Reading("txtEraseDateHint", Palette.QuietOnPaper));
        return (sheet, sheet.AddButton("btnCancelErase", 32, 440, 480, 96, Tone.Gold, "txtEraseCancel", 36, keep));
    }

    protected static void AddCard(Node sheet) =>
        sheet.AddSurface("Picture", 32, 72, 480, 176, (w, h) => Field.Warm(w, h)).Node.AddPicture("Card", 236, 86, new RubbedCard(268));

    /// <summary>What the player decides holds at once. A server that doesn't answer hears of it when it is back.</summary>
    protected void Keep(float closedFor = .5f) => this.Press(() =>
    {
        if (!IsCancelled) Start(CancelReq());
    }, closedFor: closedFor, delay: AfterPress);

    IEnumerator<Wait> CancelReq()
    {
        GDPRController.CancelDataDeleteReq();
        (IsCancelled, Action.Interactable) = (true, false);
        GPGSHelper.Instance.Init();
        var (telling, latest) = (Start(TellCloud()), Run.Clock.Time + Patience);
        yield return Wait.Until(() => telling.IsFinished || Run.Clock.Time > latest);
        yield return Wait.Until(this.IsOnTop);
        this.GoBack();
        var heart = new Icon(IconKind.Heart, 70);
        if (ErasureOrder.IsUnwanted && !AWSManager.IsLocal) Toast.Show(heart, title: null, "txtCopyOnlyHere", CloudLink.HostName);
        else Toast.Show(heart, "txtEraseCancelled", "txtEraseCancelledInfo");
    }

    static IEnumerator<Wait> TellCloud()
    {
        // The notice greets a player before the cloud has started.
        yield return Wait.Until(() => Cloud.isAWSAvailable);
        yield return DataBaseManager.Instance.NextSync();
    }

    /// <summary>Once it has passed there is nothing left to keep, and the game starts anew.</summary>
    void WatchDeadline()
    {
        if (GDPRController.IsErasureDue) Run.Platform.Restart();
    }
}
