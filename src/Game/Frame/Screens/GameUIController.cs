using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>
/// The canvas that screens open on, and the overlays that cover it while something large loads. The main scene sets them.
/// </summary>
public sealed class GameUIController : Singleton<GameUIController>
{
    public Node MainCanvas { get; init; } = null!;
    public LoadingScreen LoadingScreen { get; init; } = null!;
    public LoadingScreen NormalLoadingScreen { get; init; } = null!;

    /// <summary>A large screen is being made ready.</summary>
    public bool IsLoading => LoadingScreen.IsCovering;
}
