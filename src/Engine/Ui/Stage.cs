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
    readonly List<(Node Node, SKMatrix Matrix, float Opacity)> raised = [];
    readonly Painter painter;
    Graphic? cover;
    double resizedAt = double.NegativeInfinity;
    SKSizeI window = new((int)Width, (int)Height);

    internal Stage(Run run)
    {
        this.run = run;
        Images = new(run.Log);
        painter = new(Images);
    }

    public Bakery Images { get; }

    /// <summary>Something that is seen has changed since the last frame was drawn.</summary>
    public bool IsChanged { get; set; } = true;

    /// <summary>The button that was pressed last.</summary>
    public Node? Selected { get => field.Live(); set; }

    /// <summary>The text field that typed text goes to.</summary>
    public TextField? Focus { get => field.Live(); internal set; }

    /// <summary>Pixels in one canvas unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The window is changing its shape: until it stands still, pictures are stretched instead of made anew.</summary>
    public bool IsResizing { get; private set; }

    /// <summary>The window in pixels.</summary>
    public SKSizeI Window => window;

    public void Resize(int width, int height)
    {
        var isFirst = double.IsNegativeInfinity(resizedAt);
        if (width <= 0 || height <= 0 || window.Width == width && window.Height == height && !isFirst) return;
        window = new(width, height);
        Scale = Math.Min(width / Width, height / Height);
        if (isFirst) Images.Scale = Scale;
        (resizedAt, IsResizing, IsChanged) = (run.Clock.RealTime, !isFirst, true);
    }

    /// <summary>A pixel of the window as a point of the canvas.</summary>
    public Vector2 FromPixel(float x, float y) => new((x - window.Width / 2f) / Scale, (window.Height / 2f - y) / Scale);

    /// <summary>Draws the scene if it has changed. Answers whether it did.</summary>
    public bool Draw(SKCanvas canvas, bool always = false)
    {
        if (IsResizing && run.Clock.RealTime - resizedAt >= Settled)
            (Images.Scale, IsResizing, IsChanged) = (Scale, false, true);
        if (!IsChanged && !always) return false;
        IsChanged = false;
        Images.Sweep(run.Clock.RealTime);
        DrawScene(canvas);
        if (!Images.IsMissingSome) return true;
        Images.BakeMissing();
        DrawScene(canvas);
        return true;
    }

    /// <summary>
    /// Makes the pictures of a tree that is still asleep, on pool threads, so that it can appear without a hitch. A game without a
    /// window has none to make.
    /// </summary>
    public Task Prepare(Node tree)
    {
        if (double.IsNegativeInfinity(resizedAt)) return Task.CompletedTask;
        using var nowhere = new SKNoDrawCanvas(window.Width, window.Height);
        painter.Canvas = nowhere;
        Arrange(tree, asleepToo: true);
        Look(tree);
        return Images.PrepareMissing();

        void Look(Node node)
        {
            foreach (var component in node.Components)
                if (component is Graphic graphic) run.Guard((graphic, painter), static g => g.graphic.Draw(g.painter));
            foreach (var child in node.ChildList) Look(child);
        }
    }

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
            if (at <= layer || !node.Covers(point)) return;
            foreach (var component in node.Components)
            {
                if (component is not ITouch touch || !component.IsRunning) continue;
                (hit, layer) = (touch, at);
                return;
            }
        }
    }

    public void Dispose()
    {
        painter.Dispose();
        Images.Dispose();
    }

    /// <summary>Places what layout groups place, from the leaves upwards.</summary>
    internal void Arrange(Node node, bool asleepToo = false)
    {
        for (var i = 0; i < node.ChildList.Count; i++)
            if (node.ChildList[i].Active) Arrange(node.ChildList[i], asleepToo);
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is IArrange arrange && (node.Components[i].IsRunning || asleepToo)) run.Guard(arrange, static a => a.Arrange());
    }

    void DrawScene(SKCanvas canvas)
    {
        painter.Canvas = canvas;
        painter.Window = SKRect.Create(-window.Width / 2f / Scale, -window.Height / 2f / Scale, window.Width / Scale, window.Height / Scale);
        canvas.Clear(SKColors.Black);
        canvas.Save();
        canvas.Translate(window.Width / 2f, window.Height / 2f);
        canvas.Scale(Scale);
        raised.Clear();
        cover = FindCover(run.Root);
        DrawNode(run.Root, 1, true);
        raised.Sort(static (a, b) => a.Node.Layer!.Value.CompareTo(b.Node.Layer!.Value));
        for (var i = 0; i < raised.Count; i++)
        {
            canvas.Save();
            canvas.SetMatrix(raised[i].Matrix);
            DrawNode(raised[i].Node, raised[i].Opacity, true);
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>The frontmost graphic that hides all that is drawn before it.</summary>
    static Graphic? FindCover(Node node)
    {
        if (!node.Active || node.Opacity < 1 || node.Layer is not null) return null;
        for (var i = node.ChildList.Count - 1; i >= 0; i--)
            if (FindCover(node.ChildList[i]) is { } found) return found;
        for (var i = node.Components.Count - 1; i >= 0; i--)
            if (node.Components[i] is Graphic { IsRunning: true, Covers: true } graphic) return graphic;
        return null;
    }

    /// <param name="above">Opacity of the parents, for what is drawn apart from them.</param>
    void DrawNode(Node node, float above, bool raisedNow = false)
    {
        var opacity = node.Opacity * (raisedNow ? above : 1);
        if (!node.Active || opacity <= 0 || node.Scale == default) return;
        var canvas = painter.Canvas;
        if (node.Layer is not null && !raisedNow)
        {
            raised.Add((node, canvas.TotalMatrix, above));
            return;
        }
        var count = canvas.Save();
        var origin = node.LocalOrigin;
        canvas.Translate(origin.X + node.Shift.X, -origin.Y - node.Shift.Y);
        if (node.Rotation != 0) canvas.RotateDegrees(-node.Rotation);
        if (node.Scale != Vector2.One) canvas.Scale(node.Scale.X, node.Scale.Y);
        if (opacity < 1)
        {
            // A layer of its own, so that what lies behind something half visible doesn't shine through it.
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(opacity * 255 + .5f)) };
            canvas.SaveLayer(paint);
        }
        var size = node.Size;
        var middle = new Vector2((.5f - node.Pivot.X) * size.X, (node.Pivot.Y - .5f) * size.Y);
        if (node.Clips) canvas.ClipRect(SKRect.Create(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y), antialias: true);
        canvas.Translate(middle.X, middle.Y);
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Graphic { IsRunning: true } graphic) continue;
            if (graphic == cover) cover = null;
            if (cover is null) run.Guard((graphic, painter), static g => g.graphic.Draw(g.painter));
        }
        canvas.Translate(-middle.X, -middle.Y);
        for (var i = 0; i < node.ChildList.Count; i++) DrawNode(node.ChildList[i], above * node.Opacity);
        node.IsCovered = cover is not null;
        canvas.RestoreToCount(count);
    }
}
