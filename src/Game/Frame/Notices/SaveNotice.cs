namespace Gridlume;

/// <summary>Tells the player when progress can't be saved, and reminds him as long as that lasts: all he plays meanwhile would be lost.</summary>
public sealed class SaveNotice : Component
{
    const double UntilReminder = 60;

    SaveProblem? told;
    double toldAt;

    protected override void OnStart() => Every(1, Look);

    void Look()
    {
        if (Run.Files.HasStopped)
        {
            Run.Scenes.Load(SaveStop.Scene);
            return;
        }
        var problem = Run.Files.Problem;
        if (problem == told && Run.Clock.RealTime - toldAt < UntilReminder) return;
        (told, toldAt) = (problem, Run.Clock.RealTime);
        if (problem is not null) NewsToast.Show(nameof(SaveNotice), new Icon(IconKind.Lock, 68), "txtNotSaved", $"txtNotSaved_{problem}");
    }
}
