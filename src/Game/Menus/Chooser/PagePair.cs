namespace Gridlume;

/// <summary>Two pages that lie beside each other, of which one is seen.</summary>
public sealed class PagePair(Node left, Node right) : Component
{
    public const float SlideTime = .3f;

    /// <param name="index">0 left, 1 right.</param>
    public void Show(int index, bool slides = false)
    {
        var (page, other) = index == 0 ? (left, right) : (right, left);
        var away = MathF.Max(Stage.Width, Run.Stage.Window.Width / Run.Stage.Scale) * (index == 0 ? 1 : -1);
        Run.Tweens.Kill(page);
        Run.Tweens.Kill(other);
        page.Active = true;
        if (!slides)
        {
            (page.X, other.Active) = (0, false);
            return;
        }
        page.X = other.X - away;
        page.MoveX(0, SlideTime, Ease.InOutSine);
        other.MoveX(away, SlideTime, Ease.InOutSine).OnEnd(() => other.Active = false);
    }
}
