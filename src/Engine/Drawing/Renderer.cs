using System.Numerics;
using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>
/// Draws the scene on a canvas that keeps its pixels: after the first time, only the areas in which something changed are drawn
/// again. To know them, what has changed is first drawn on nothing, which tells how far it reaches.
/// </summary>
sealed class Renderer(Run run, Stage stage) : IDisposable
{
    /// <summary>Each area costs a walk through the scene, so that many become one.</summary>
    const int MostAreas = 5;

    const int MostRounds = 3;

    readonly Painter painter = new(stage.Images);
    readonly Bands bands = new();
    readonly SKPaint veil = new();
    readonly List<ILooksBehind> onlookers = [];
    readonly List<Node> changed = [];
    readonly List<SKRectI> areas = [];
    readonly List<(Node Node, SKMatrix Matrix, float Opacity)> raised = [];
    SKNoDrawCanvas nowhere = new(1, 1);
    SKRectI area, window;
    Graphic? front, cover;

    /// <summary>Where the drawing of an area stops, and whether it has got there.</summary>
    (ILooksBehind? At, bool IsReached) stop;

    public IReadOnlyList<SKRectI> Areas => areas;

    /// <summary>The node, or something on it, looks different.</summary>
    public void Add(Node node)
    {
        if (node.IsMarked) return;
        node.IsMarked = true;
        changed.Add(node);
    }

    /// <param name="everything">The canvas doesn't hold the last picture, or nothing of that is right any more.</param>
    public void Draw(SKCanvas canvas, bool everything)
    {
        SetWindow();
        FindAreas(everything);
        // What a graphic draws may differ from what it showed when it was measured: then pictures are missing still. One that differs
        // each time must not keep the frame for ever.
        for (var round = 0; round < MostRounds; round++)
        {
            stage.Images.BakeMissing();
            ShowOnlookers(canvas);
            foreach (var part in areas) DrawArea(canvas, part);
            if (!stage.Images.IsMissingSome) return;
        }
    }

    /// <summary>Has the pictures of a tree made, though it is asleep.</summary>
    public void Look(Node tree)
    {
        SetWindow();
        painter.Canvas = nowhere;
        foreach (var component in tree.Components)
            if (component is Graphic graphic) Draw(graphic);
        foreach (var child in tree.ChildList) Look(child);
    }

    public void Dispose()
    {
        painter.Dispose();
        bands.Dispose();
        veil.Dispose();
        nowhere.Dispose();
    }

    void SetWindow()
    {
        var (size, scale) = (stage.Window, stage.Scale);
        painter.Window = SKRect.Create(-size.Width / 2f / scale, -size.Height / 2f / scale, size.Width / scale, size.Height / scale);
        if (window.Size == size) return;
        window = SKRectI.Create(size);
        nowhere.Dispose();
        nowhere = new(size.Width, size.Height);
    }

    void FindAreas(bool everything)
    {
        areas.Clear();
        onlookers.Clear();
        painter.Canvas = nowhere;
        painter.Measures = true;
        var newFront = FindCover(run.Root);
        if (everything || newFront != front)
        {
            front = cover = newFront;
            FindCovered(run.Root, front is not null);
            nowhere.Save();
            StandIn(null);
            Measure(run.Root);
            nowhere.Restore();
            areas.Add(window);
        }
        else
        {
            cover = null;
            foreach (var node in changed)
                if (node.Parent is null or { IsShown: true }) Remeasure(node);
        }
        foreach (var node in changed) node.IsMarked = false;
        changed.Clear();
        painter.Measures = false;
    }

    /// <summary>What has changed is drawn again where it was and where it is now.</summary>
    void Remeasure(Node node)
    {
        AddArea(node.Reach);
        if (node.IsDoomed)
        {
            node.Reach = SKRectI.Empty;
            return;
        }
        nowhere.Save();
        StandIn(node.Parent);
        Measure(node);
        nowhere.Restore();
        AddArea(node.Reach);
        for (var parent = node.Parent; parent is not null; parent = parent.Parent) parent.Reach = Painter.Join(parent.Reach, node.Reach);
    }

    void AddArea(SKRectI part)
    {
        part.Intersect(window);
        if (part.IsEmpty) return;
        for (var i = areas.Count - 1; i >= 0; i--)
        {
            if (areas.Count < MostAreas && !areas[i].IntersectsWith(part)) continue;
            part.Union(areas[i]);
            areas.RemoveAt(i);
            // It has grown, and may touch those that it missed before.
            i = areas.Count;
        }
        areas.Add(part);
    }

    /// <summary>Stands the canvas at a node's pivot; at the middle of the window without one.</summary>
    void StandIn(Node? node)
    {
        if (node is null)
        {
            painter.Canvas.Translate(window.Width / 2f, window.Height / 2f);
            painter.Canvas.Scale(stage.Scale);
            return;
        }
        StandIn(node.Parent);
        Enter(node);
    }

    void Enter(Node node)
    {
        var canvas = painter.Canvas;
        var origin = node.LocalOrigin;
        canvas.Translate(origin.X + node.Shift.X, -origin.Y - node.Shift.Y);
        if (node.Rotation != 0) canvas.RotateDegrees(-node.Rotation);
        if (node.Scale != Vector2.One) canvas.Scale(node.Scale.X, node.Scale.Y);
    }

    /// <summary>From a node's pivot to its middle.</summary>
    static Vector2 Middle(Node node) => new Vector2(.5f - node.Pivot.X, node.Pivot.Y - .5f) * node.Size;

    /// <summary>Notes what stands behind the cover, also what is switched off: it may come back before the cover goes.</summary>
    /// <returns>Whether what is drawn after the node is covered, too.</returns>
    bool FindCovered(Node node, bool isCovered)
    {
        isCovered = isCovered && !node.Components.Contains(front!);
        foreach (var child in node.ChildList) isCovered = FindCovered(child, isCovered);
        return node.IsCovered = isCovered;
    }

    /// <summary>Finds out how far a node and all below it reach.</summary>
    void Measure(Node node)
    {
        node.Reach = SKRectI.Empty;
        if (!node.Active || node.Opacity <= 0 || node.Scale == default) return;
        var canvas = painter.Canvas;
        canvas.Save();
        Enter(node);
        var middle = Middle(node);
        canvas.Translate(middle.X, middle.Y);
        painter.Reach = SKRectI.Empty;
        DrawGraphics(node);
        var reach = painter.Reach;
        canvas.Translate(-middle.X, -middle.Y);
        for (var i = 0; i < node.ChildList.Count; i++)
        {
            Measure(node.ChildList[i]);
            reach = Painter.Join(reach, node.ChildList[i].Reach);
        }
        node.Reach = reach;
        canvas.Restore();
    }

    /// <summary>The canvas serves for that, since each of them will fill it anyway.</summary>
    void ShowOnlookers(SKCanvas canvas)
    {
        foreach (var onlooker in onlookers)
        {
            if (!onlooker.WantsToLook || canvas.Surface is not { } surface) continue;
            DrawArea(canvas, window, before: onlooker);
            if (!stage.Images.IsMissingSome) run.Guard((onlooker, surface), static it => it.onlooker.Look(it.surface));
        }
    }

    void DrawArea(SKCanvas canvas, SKRectI part, ILooksBehind? before = null)
    {
        (area, cover, stop) = (part, front, (before, false));
        var count = canvas.Save();
        canvas.ClipRect(part);
        canvas.Clear(SKColors.Black);
        var isShared = Bands.AreWorthIt(canvas, part);
        painter.Canvas = isShared ? bands.Begin(part) : canvas;
        DrawScene();
        if (isShared) bands.End(canvas, part);
        canvas.RestoreToCount(count);
        stop = default;
    }

    void DrawScene()
    {
        var canvas = painter.Canvas;
        StandIn(null);
        raised.Clear();
        DrawNode(run.Root, 1, true);
        raised.Sort(static (a, b) => a.Node.Layer!.Value.CompareTo(b.Node.Layer!.Value));
        for (var i = 0; i < raised.Count; i++)
        {
            canvas.Save();
            canvas.SetMatrix(raised[i].Matrix);
            DrawNode(raised[i].Node, raised[i].Opacity, true);
            canvas.Restore();
        }
    }

    /// <param name="above">Opacity of the parents, for what is drawn apart from them.</param>
    void DrawNode(Node node, float above, bool raisedNow = false)
    {
        var opacity = node.Opacity * (raisedNow ? above : 1);
        if (stop.IsReached || !node.Active || opacity <= 0 || !node.Reach.IntersectsWith(area)) return;
        var canvas = painter.Canvas;
        if (node.Layer is not null && !raisedNow)
        {
            raised.Add((node, canvas.TotalMatrix, above));
            return;
        }
        var count = canvas.Save();
        if (opacity < 1) BeginLayer(node.Reach, opacity);
        Enter(node);
        var (size, middle) = (node.Size, Middle(node));
        if (node.Clips) canvas.ClipRect(SKRect.Create(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y), antialias: true);
        canvas.Translate(middle.X, middle.Y);
        DrawGraphics(node);
        canvas.Translate(-middle.X, -middle.Y);
        for (var i = 0; i < node.ChildList.Count; i++) DrawNode(node.ChildList[i], above * node.Opacity);
        canvas.RestoreToCount(count);
    }

    /// <summary>What is half visible fades as a whole, so that its back doesn't shine through its front. Each pixel of that costs.</summary>
    void BeginLayer(SKRectI reach, float opacity)
    {
        var (canvas, matrix) = (painter.Canvas, painter.Canvas.TotalMatrix);
        veil.Color = SKColors.White.WithAlpha((byte)(opacity * 255 + .5f));
        canvas.ResetMatrix();
        canvas.SaveLayer(reach, veil);
        canvas.SetMatrix(matrix);
    }

    void DrawGraphics(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Graphic { IsRunning: true } graphic) continue;
            if (graphic == cover) cover = null;
            stop.IsReached |= graphic == stop.At;
            if (cover is not null || stop.IsReached) continue;
            if (painter.Measures && !node.IsCovered && graphic is ILooksBehind { WantsToLook: true } onlooker) onlookers.Add(onlooker);
            Draw(graphic);
        }
    }

    void Draw(Graphic graphic) => run.Guard((graphic, painter), static g => g.graphic.Draw(g.painter));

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
}
