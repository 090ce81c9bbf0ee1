/*
 * Draws a switch by laying the lit track and knob over the unlit ones, as strongly as the knob is
 * far along. SwitchSkin listens to the Toggle on its node, and each Switched event starts a slide
 * that moves position between 0 and 1.
 */
namespace Gridlume;

/// <summary>A knob that slides in its groove. The groove lights up as it does.</summary>
public sealed class SwitchSkin : Graphic
{
    static readonly Picture Off = new SwitchTrack(false), On = new SwitchTrack(true), KnobOff = new SwitchKnob(false), KnobOn = new SwitchKnob(true);

    Toggle? toggle;
    /// <summary>
    /// NaN until the first slide; till then Draw asks the toggle itself.
    /// </summary>
    float position = float.NaN;

    public override void Draw(Painter painter)
    {
        var share = float.IsNaN(position) ? Node.Get<Toggle>() is { IsOn: true } ? 1 : 0 : position;
        painter.Draw(Off, opacity: Opacity);
        painter.Draw(On, opacity: Opacity * share);
        var x = 17 * (share * 2 - 1);
        painter.Draw(KnobOff, x, opacity: Opacity);
        painter.Draw(KnobOn, x, opacity: Opacity * share);
    }

    protected override void OnEnable()
    {
        toggle = Node.Get<Toggle>()!;
        toggle.Switched += Slide;
    }

    protected override void OnDisable() => toggle!.Switched -= Slide;

    void Slide(bool on)
    {
        Run.Tweens.Kill(this);
        // The first slide starts at the opposite end, later ones wherever the knob is, so turning
        // back midway makes no jump.
        this.Change(float.IsNaN(position) ? on ? 0 : 1 : position, on ? 1 : 0, .16f, Set, Ease.InOutSine);
    }

    void Set(float value)
    {
        position = value;
        Changed();
    }
}

public static partial class Parts
{
    /// <summary>76 x 42.</summary>
    public static Toggle AddSwitch(this Node parent, string name, float x, float y)
    {
        var toggle = parent.AddArea(name, x, y, 76, 42).Add<Toggle>();
        // Added after the toggle, which OnEnable looks up on the node.
        toggle.Node.Add<SwitchSkin>();
        return toggle;
    }
}
