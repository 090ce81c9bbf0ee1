using SkiaSharp;

namespace Gridlume;

/// <summary>A large lantern on a string that can be kindled. A number or a letter stands on its paper.</summary>
public sealed class GreatLantern : Graphic
{
    readonly PaperLantern dark, bright;
    readonly Aura aura;
    readonly Label text;
    float light;

    internal GreatLantern(float width, Label text)
    {
        this.text = text;
        (dark, bright) = (new(width, false), new(width) { Shade = 0 });
        aura = new(width * .75f, width * .73f, width * .24f, width * .054f);
    }

    public string Text { get => text.Value; set => text.Value = value; }

    public bool IsLit
    {
        get => light > 0;
        set
        {
            Run.Current.Tweens.Kill(this);
            Light = value ? 1 : 0;
        }
    }

    /// <summary>0 dark, 1 lit, and a little more as it flares up.</summary>
    float Light
    {
        get => light;
        set
        {
            Set(ref light, value);
            text.Color = Palette.Mix(Tone.Unlit.Ink, Tone.Light.Ink, Math.Min(1, value));
            text.Lip = new SKColor(0xFFFFF6CF).Fade(.8f * Math.Min(1, value));
        }
    }

    public Tween Kindle(float delay = 0)
    {
        this.Change(0, 1.3f, .12f, value => Light = value, Ease.OutSine).After(delay);
        return this.Change(1.3f, 1, .24f, value => Light = value, Ease.InOutSine).After(delay + .12f);
    }

    public override void Draw(Painter painter)
    {
        if (light < 1)
            painter.Draw(dark, opacity: Opacity);
        painter.Draw(aura, opacity: Opacity * Math.Min(1, light), scale: Math.Max(1, light * .3f + .7f));
        painter.Draw(bright, opacity: Opacity * Math.Min(1, light));
    }
}

public static partial class Parts
{
    /// <summary>340 wide in a countdown, 116 to 200 for rounds. It hangs from above the window, and can be dropped by its <see cref="Hanging"/>.</summary>
    public static GreatLantern AddLantern(this Node parent, string name, float x, float y, float width, string text, bool lit = false)
    {
        var hanging = parent.AddHanging(name, x, y, new SKSize(width, width), tie: .5f);
        var thing = hanging.Node.Find("Thing")!;
        var label = thing.AddText("Text", 0, 0, width, width, new(text, width * .56f, Tone.Unlit.Ink));
        return thing.Add(new GreatLantern(width, label) { IsLit = lit });
    }
}
