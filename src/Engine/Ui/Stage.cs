using System.Numerics;
using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>
/// The canvas, always 640 x 1136 units, as large as the window allows and centred in it. Draws the scene and finds what is touched.
/// </summary>
public sealed class Stage : IDisposable
{
    public const float Width = 640, Height = 1136;

    /// <summary>New images come when a window that is being resized has stood still for this long.</summary>
    const double Settled = .2;

    readonly Run run;
    readonly Renderer renderer;
    bool isChanged = true, isAllChanged = true;
    double resizedAt = double.NegativeInfinity;
    SKSizeI window = new((int)Width, (int)Height);
    GRRecordingContext? card;

    internal Stage(Run run)
    {
        this.run = run;
        Images = new(run.Log);
        renderer = new(run, this);
    }

    public Bakery Images { get; }

    /// <summary>Something that is seen has changed since the last frame was drawn.</summary>
    public bool IsChanged => isChanged || HasSettled;

    /// <summary>Something has changed since then, seen or not: a screen that is made under a cover is laid out like any other.</summary>
    internal bool NeedsLayout { get => field || IsChanged; private set; }

    /// <summary>The button that was pressed last.</summary>
    public Node? Selected { get => field.Live(); set; }

    /// <summary>The text field that typed text goes to.</summary>
    public TextField? Focus { get => field.Live(); internal set; }

    /// <summary>Pixels in one canvas unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The window is changing its shape: until it stands still, pictures are stretched instead of made anew.</summary>
    public bool IsResizing { get; private set; }

    bool HasSettled => IsResizing && run.Clock.RealTime - resizedAt >= Settled;

    /// <summary>The window in pixels.</summary>
    public SKSizeI Window => window;

    /// <summary>Tests and tools mostly play without one, and then nothing is ever drawn.</summary>
    public bool HasWindow => !double.IsNegativeInfinity(resizedAt);

    /// <summary>Has the next frame drawn anew as a whole.</summary>
    public void Redraw() => isAllChanged = isChanged = true;

    public void Resize(int width, int height)
    {
        var isFirst = !HasWindow;
        if (width <= 0 || height <= 0 || window.Width == width && window.Height == height && !isFirst) return;
        window = new(width, height);
        Scale = Math.Min(width / Width, height / Height);
        if (isFirst) Images.Scale = Scale;
        (resizedAt, IsResizing) = (run.Clock.RealTime, !isFirst);
        Redraw();
    }

    /// <summary>A pixel of the window as a point of the canvas.</summary>
    public Vector2 FromPixel(float x, float y) => new((x - window.Width / 2f) / Scale, (window.Height / 2f - y) / Scale);

    /// <summary>Draws what has changed on a canvas that still holds the last picture. Answers whether there was anything.</summary>
    /// <param name="always">Draws everything, on whatever canvas.</param>
    public bool Draw(SKCanvas canvas, bool always = false)
    {
        if (HasSettled)
        {
            (Images.Scale, IsResizing) = (Scale, false);
            Redraw();
        }
        // Frames end with it. A game that rests has none, and may have opened a screen as it was left.
        if (NeedsLayout && run.IsResting) Arrange(run.Root);
        NeedsLayout = false;
        if (!isChanged && !always) return false;
        var everything = isAllChanged || always || IsResizing;
        isAllChanged = isChanged = false;
        Images.Sweep(run.Clock.RealTime);
        card = canvas.Context;
        renderer.Draw(canvas, everything);
        return true;
    }

    /// <summary>All that is seen now, so that it can fade although it is gone already. A game without a window has no picture.</summary>
    public SKImage? Capture()
    {
        if (!HasWindow) return null;
        var info = new SKImageInfo(window.Width, window.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        // What a graphics card shows stays on it.
        using var surface = card is null ? SKSurface.Create(info) : SKSurface.Create(card, true, info);
        if (surface is null) return null;
        Draw(surface.Canvas, always: true);
        Redraw();
        return surface.Snapshot();
    }

    /// <summary>The parts of the window, in pixels, that were drawn last.</summary>
    public IReadOnlyList<SKRectI> DrawnAreas => renderer.Areas;

    /// <summary>
    /// Makes the pictures of a tree that is still asleep, on pool threads, so that it can appear without a hitch. A game without a
    /// window has none to make.
    /// </summary>
    public Task Prepare(Node tree)
    {
        if (!HasWindow) return Task.CompletedTask;
        Arrange(tree, asleepToo: true);
        renderer.Look(tree);
        return Images.PrepareMissing();
    }

    /// <summary>The same for one picture.</summary>
    public Task Prepare(Picture picture) => HasWindow && Images.Get(picture) is null ? Images.PrepareMissing() : Task.CompletedTask;

    /// <summary>The frontmost thing that can be touched at a point of the canvas.</summary>
    public ITouch? Hit(Vector2 point)
    {
        ITouch? hit = null;
        var layer = int.MinValue;
        Search(run.Root, 0);
        return hit;

        // Front to back within a layer; a higher layer wins over all below it.
        void Search(Node node, int at)
        {
            if (!node.Active || !node.Touchable || node.Opacity <= 0 || node.Clips && !node.Covers(point)) return;
            at = node.Layer ?? at;
            for (var i = node.ChildList.Count - 1; i >= 0; i--) Search(node.ChildList[i], at);
            if (at <= layer) return;
            foreach (var component in node.Components)
            {
                if (component is not ITouch touch || !component.IsRunning || !touch.IsAt(point)) continue;
                (hit, layer) = (touch, at);
                return;
            }
        }
    }

    public void Dispose()
    {
        renderer.Dispose();
        Images.Dispose();
    }

    /// <summary>A node looks different, seen or not.</summary>
    internal void Changed(Node node, bool isShown)
    {
        // Where all is drawn anew anyway, or nothing ever is, no list of changes is kept.
        if (!isAllChanged) renderer.Add(node);
        isChanged |= isShown;
        NeedsLayout = true;
    }

    /// <summary>Places what layout groups place, from the leaves upwards.</summary>
    internal void Arrange(Node node, bool asleepToo = false)
    {
        for (var i = 0; i < node.ChildList.Count; i++)
            if (node.ChildList[i].Active) Arrange(node.ChildList[i], asleepToo);
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is IArrange arrange && (node.Components[i].IsRunning || asleepToo)) run.Guard(arrange, static a => a.Arrange());
    }
}
