using MULTI_PLAYER;

namespace Gridlume;

public sealed partial class GamePlayUI
{
    /// <summary>Play has begun: from now on the clock between the players counts down to the end that they share.</summary>
    public void SetMutiPlayerTimer() => MP_TimerController.instance.StartTimer();
}
