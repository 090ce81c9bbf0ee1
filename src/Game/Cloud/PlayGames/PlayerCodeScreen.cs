using Gridlume.Online;

namespace Gridlume;

/// <summary>Shows the player their code when they ask for it, and takes the one of their other machine.</summary>
public sealed class PlayerCodeScreen : Component
{
    const string Hidden = "•••••-•••••-•••••-•••••";

    Routine? check;

    public required Label OwnCode { get; init; }
    public required Label ShowOrHide { get; init; }
    public required TextField Typed { get; init; }

    /// <summary>Says what became of the typed code.</summary>
    public required Label Status { get; init; }

    static AWSManager Cloud => AWSManager.Instance;

    public static Node Layout()
    {
        PlayerCodeScreen codes = null!;
        var screen = new Node("PlayerCode");
        var sheet = screen.AddPopup(168, 800).Sheet;
        sheet.AddTitle("txtPlayerCode");
        sheet.AddClose("btnClose", () => codes.OnCloseButtonPressed());
        sheet.AddText("Whereabouts", 32, 64, 480, 92, GPGS_Sync.Whereabouts());

        var pane = sheet.AddSurface("OwnCode", 32, 164, 480, 76, (w, h) => new Well(w, h) { OnPaper = true }).Node;
        var own = pane.AddText("Text", 20, 0, 440, 76, Label.Golden(Hidden, 30));
        var show = sheet.AddButton("btnShow", 32, 256, 232, 72, Tone.Dusk, "txtCodeShow", 25, () => codes.OnShowButtonPressed());
        sheet.AddButton("btnCopy", 280, 256, 232, 72, Tone.Dusk, "txtCodeCopy", 25, () => codes.OnCopyButtonPressed());
        sheet.AddPoint(348, GlyphKind.Lock, 0xFFF05A7C, "txtCodeSecret");
        sheet.AddSurface("Line", 32, 424, 480, 2, (w, h) => new Divider(w));

        sheet.AddText("Other", 32, 444, 480, 40, new("txtCodeOther", 25, Palette.Ink));
        var typed = sheet.AddField("Code", 32, 496, 480, "txtCodeType");
        // A whole code fits.
        typed.Label.Size = 23;
        typed.Submitted += () => codes.OnSignInButtonPressed();
        var status = sheet.AddText("Status", 32, 582, 480, 76, Label.Reading("", Palette.Rose.Dim(.2f)));
        sheet.AddButton("btnSignIn", 32, 668, 480, 96, Tone.Gold, "txt_login", 36, () => codes.OnSignInButtonPressed());
        codes = screen.Add(new PlayerCodeScreen { OwnCode = own, ShowOrHide = show.Node.GetBelow<Label>()!, Typed = typed, Status = status });
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnShowButtonPressed() => this.Press(() =>
    {
        var shows = OwnCode.Value == Hidden;
        OwnCode.Value = shows ? Cloud.Code.Grouped : Hidden;
        ShowOrHide.setTextWithID(shows ? "txtCodeHide" : "txtCodeShow");
    }, delay: 0);

    public void OnCopyButtonPressed() => this.Press(() =>
    {
        Run.Platform.Copy(Cloud.Code.Grouped);
        Toast.Show(new Icon(IconKind.Key, 70), "txtCodeCopied", "txtCodeCopiedInfo");
    });

    public void OnSignInButtonPressed() => this.Press(() =>
    {
        if (check is { IsFinished: false }) return;
        Typed.Leave();
        // Under another code this one's erasure couldn't be taken back any more.
        if (GDPRController.IsErasurePending) this.Open("PersonalizeDataDeleteInfo");
        else if (PlayerCode.Read(Typed.Value) is not { } code) Refuse("txtCodeInvalid");
        else if (code == Cloud.Code) Refuse("txtCodeOwn");
        else if (!UserProfile.Instance.isInternetAvailable()) Refuse("txtNoInternet");
        else check = Start(Check(code));
    });

    /// <summary>Only a code that has been played with is taken: a typing mistake must not make a new player.</summary>
    IEnumerator<Wait> Check(PlayerCode code)
    {
        Status.Color = Palette.QuietOnPaper;
        Status.setTextWithID("txtCodeChecking");
        // The own wallet will be replaced, so the cloud must have it. It must also know that the player keeps their data.
        yield return DataBaseManager.Instance.NextSync();
        var profile = Cloud.QueryProfileOf(code);
        yield return profile.Answered;
        Status.Value = "";
        if (!profile.Succeeded || CloudWallet.HasUnconfirmedChanges || ErasureOrder.IsUnwanted) Refuse("txtNoAnswer");
        else if (!ProfileRow.IsSound(profile.Row)) Refuse(AWSManager.IsLocal ? "txtCodeNeedsServer" : "txtCodeUnknown");
        else if (this.IsOnTop()) this.Open("PlayerCodeQuestion")?.Get<PlayerCodeQuestion>()?.Found = (code, profile.Row!);
    }

    void Refuse(string reason)
    {
        Status.Color = Palette.Rose.Dim(.2f);
        Status.setTextWithID(reason);
        Typed.Node.Refuse();
    }
}
