namespace Gridlume;

/// <summary>The backdrop behind a popup.</summary>
public sealed class FadeObjectAnim : Component
{
    bool isLeaving;

    /// <summary>One popup follows another. If both faded, the screen behind them would flash up in between.</summary>
    bool FollowsAnother => Node.Parent?.Parent?.Children.Any(screen => screen.Find("BlackBg")?.Get<FadeObjectAnim>() is { isLeaving: true }) == true;

    public void DoFadeInAnim()
    {
        if (FollowsAnother || Run.IsResting) return;
        Node.Opacity = 0;
        Node.FadeTo(1, .2f);
    }

    public void DoFadeOutAnim(float delay)
    {
        isLeaving = true;
        Node.FadeTo(0, .14f).After(delay);
    }
}
