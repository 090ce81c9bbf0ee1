using MULTI_PLAYER;

namespace Gridlume;

/// <summary>Takes the letters of a found word out of the air when a match begins to count down, or to be played.</summary>
public sealed class CompletedWordAnim : Component
{
    protected override void OnEnable() => StatesManager.OnStateChanged += OnStateChanged;

    protected override void OnDisable() => StatesManager.OnStateChanged -= OnStateChanged;

    void OnStateChanged(States left, States entered)
    {
        if (entered is States.GamePlayCountDownStarted or States.IsCountDownFinished or States.IsPlaying) Node.Destroy();
    }
}
