using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Sends the player to the store for a version that the makers require. They also say whether it may be put off.</summary>
public sealed class InappUpdatePopup : Component, IBackVeto
{
    internal const string MayWaitKey = "GoogleUpdateAppAccess";

    /// <summary>What the makers say may still be on its way, so it is looked at a few times.</summary>
    const int Looks = 8;

    public required Node closeBtn { get; init; }
    public required LocalizeText discription { get; init; }

    bool MayBePutOff => Run.Preferences.GetInt(MayWaitKey, 1) == 1;

    public static Node Layout()
    {
        InappUpdatePopup popup = null!;
        var screen = new Node("InappUpdatePopup");
        var sheet = screen.AddQuestion(340, "txtUpdateTitle", "txtUpdateOffer", textHeight: 100, close: () => popup.OnCloseButtonPressed());
        sheet.AddButton("btnUpdate", 32, 188, 480, 104, Tone.Gold, "txtUpdate", 44, () => popup.OnUpdateButtonPressed());
        popup = screen.Add(new InappUpdatePopup { closeBtn = sheet.Find("btnClose")!, discription = sheet.Find("Text")!.Get<Label>()! });
        popup.closeBtn.Active = false;
        return screen;
    }

    public void OnUpdateButtonPressed() => this.Press(StorePage.Open, delay: .3f);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: .3f);

    public bool AllowsBack() => MayBePutOff;

    public void CheckForDiscriptionUpdate()
    {
        if (!MayBePutOff) discription.setTextWithID("txtUpdateDESC");
    }

    protected override void OnStart() => Start(Watch);

    IEnumerator<Wait> Watch()
    {
        for (var i = 0; i < Looks; i++)
        {
            CheckForDiscriptionUpdate();
            yield return Wait.Seconds(.5f);
        }
        CheckForDiscriptionUpdate();
        closeBtn.Active = MayBePutOff;
        closeBtn.Appear();
    }
}
