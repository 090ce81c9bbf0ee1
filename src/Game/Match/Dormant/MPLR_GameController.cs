namespace MPLR_Integration;

/// <summary>An object in the scene for whatever a casual match would hang on it; made when it is first asked for.</summary>
public sealed class MPLR_GameController : Component
{
    const string Name = "M_CasualGamePlay";

    public static MPLR_GameController instance =>
        Run.Current.Root.Find(Name)?.Get<MPLR_GameController>() ?? Run.Current.Root.Add(Name).Add<MPLR_GameController>();
}
