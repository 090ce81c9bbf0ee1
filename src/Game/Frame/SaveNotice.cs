namespace Gridlume;

/// <summary>Tells the player, once for each reason, when progress can't be saved.</summary>
public sealed class SaveNotice : Component
{
    SaveProblem? told;

    protected override void OnStart() => Every(1, Look);

    void Look()
    {
        var problem = Run.Files.Problem;
        if (problem == told) return;
        told = problem;
        if (problem is not null) Toast.Show(new Icon(IconKind.Lock, 68), "txtNotSaved", $"txtNotSaved_{problem}");
    }
}
