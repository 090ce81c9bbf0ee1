namespace Gridlume;

/// <summary>Asks the player to wait for the cloud. It has no button, so it never waits for more than a quarter of a minute.</summary>
public sealed class S_FacebookSync : Component
{
    const int Looks = 3;
    const float LookEvery = 5;

    public static Node Layout()
    {
        var screen = new Node();
        screen.Add<S_FacebookSync>();
        var (_, sheet) = screen.AddPopup(420, 296);
        sheet.AddPicture("Picture", 272, 104, new Scene(new Icon(IconKind.Globe, 104), 480, 144) { Corner = 24 });
        sheet.AddText("msg", 40, 188, 464, 80, Label.Reading($"{"txtSyncingProgress".GetTextFromID()} {"txtTakeFewSeconds".GetTextFromID()}", Palette.Ink, 25));
        return screen;
    }

    protected override void OnStart() => Start(WaitForSync);

    IEnumerator<Wait> WaitForSync()
    {
        for (var i = 0; i < Looks && !DataBaseManager.Instance.removedFBSyncLoading; i++) yield return Wait.Seconds(LookEvery);
        Run.Log.Warning("The notice of the sync has stopped waiting.");
        if (this.IsOnTop()) this.GoBack();
    }
}
