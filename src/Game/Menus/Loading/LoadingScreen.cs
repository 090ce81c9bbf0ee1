using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Covers the canvas while a large screen is made ready below it, and goes as soon as that is done; at the latest after its time. What
/// was seen before stays for a moment: it fades into the new screen or, if that takes longer, into the evening sky.
/// </summary>
public sealed class LoadingScreen : Component
{
    const float UsualDelay = 2, FadeTime = .2f;

    /// <summary>Most screens are ready sooner, and need no lantern to wait by.</summary>
    const float LanternAfter = .15f;

    public required Node Lantern { get; init; }
    public required LastView Before { get; init; }

    /// <summary>Seconds for which it stays at the most, next time.</summary>
    public float delay { get; set; } = UsualDelay;

    /// <summary>Until it begins to fade.</summary>
    public bool IsCovering { get; private set; }

    /// <param name="night">Night over what is there, instead of the open sky.</param>
    public static LoadingScreen Add(Node overlays, string name, bool night = false)
    {
        var overlay = overlays.Add(new Node(name) { Active = false }.Fill());
        overlay.Add("BG").Fill().Add<Graphic>(night ? new Night() : new Backdrop(SkyColor.Dusk) { IsCurtain = true });
        overlay.Add<TouchShield>();
        var lantern = overlay.AddArea("Lantern", 320, 440, 0, 0);
        lantern.AddPicture("Light", 0, 60, new Lamp(230));
        lantern.AddPicture("Body", 0, 60, new Icon(IconKind.Lantern, 120));
        return overlay.Add(new LoadingScreen { Lantern = lantern, Before = overlay.Add("Before").Add<LastView>() });
    }

    /// <summary>The screen that is seen now is about to go. Without this call, what is there when the cover comes is remembered.</summary>
    public void Remember() => Before.Take();

    public void Show(float seconds)
    {
        delay = seconds;
        if (!Node.Active) Remember();
        Node.Active = true;
    }

    protected override void OnEnable()
    {
        (IsCovering, Node.Touchable, Node.Opacity) = (true, true, 1);
        Run.Tweens.Kill(Node);
        Run.Tweens.Kill(Lantern);
        Lantern.Opacity = 0;
        Lantern.FadeTo(1, .2f).After(LanternAfter);
        Lantern.Sway();
        Run.Tweens.Kill(Before.Node);
        (Before.Node.Opacity, Before.Node.Scale) = (1, Vector2.One);
        Before.Node.FadeTo(0, .2f).After(LanternAfter);
        Cancel(DisableLoadingScreen);
        After(delay, DisableLoadingScreen);
        Start(AwaitScreen);
    }

    IEnumerator<Wait> AwaitScreen()
    {
        var own = Run.Stage.Prepare(Node);
        // The opener still has to open the screen, and its components to set it up.
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (StackManager.Instance.PeekScreen() is { } screen) yield return Wait.Until(Run.Stage.Prepare(screen));
        yield return Wait.Until(own);
        DisableLoadingScreen();
    }

    void DisableLoadingScreen()
    {
        Cancel(DisableLoadingScreen);
        (IsCovering, Node.Touchable, delay) = (false, false, UsualDelay);
        Run.Tweens.Kill(Before.Node);
        // As if the player stepped through it.
        Before.Node.ScaleTo(1.07f, FadeTime, Ease.InSine);
        Node.FadeTo(0, FadeTime, Ease.OutQuad).OnEnd(() =>
        {
            Node.Active = false;
            Run.Tweens.Kill(Lantern);
        });
    }
}
