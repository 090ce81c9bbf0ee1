namespace Gridlume;

/// <summary>Lets the sky turn to the hour of the chosen difficulty, in which its levels are played.</summary>
public sealed class DifficultyChangeHandler(Backdrop before, Backdrop now) : Component
{
    const float colorTransitionDuration = .5f;

    protected override void OnEnable()
    {
        EpisodeScreen.OnDifficultyChange += Change;
        now.Sky = SkyColor.Of(UserProfile.mode);
        before.Enabled = false;
    }

    protected override void OnDisable() => EpisodeScreen.OnDifficultyChange -= Change;

    void Change(DifficultyType difficulty)
    {
        var sky = SkyColor.Of(difficulty);
        if (sky == now.Sky) return;
        (before.Sky, now.Sky, before.Enabled) = (now.Sky, sky, true);
        Run.Tweens.Kill(this);
        this.Change(0, 1, colorTransitionDuration, share => now.Opacity = share, Ease.InOutSine).OnEnd(() => before.Enabled = false);
    }
}
