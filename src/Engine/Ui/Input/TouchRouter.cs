using System.Numerics;

namespace Gridlume.Engine;

/// <summary>Finds out what a touch means and hands it on.</summary>
sealed class TouchRouter(Run run)
{
    const float DragDistance = 10;

    readonly Pointer pointer = new();
    ITouch? touched, hovered;
    IDrag? dragged;
    Vector2 hoveredAt;
    bool decided, isInWindow;

    public Pointer Pointer => pointer;

    public void Handle(TouchEvent touch)
    {
        if (touch.Kind != TouchKind.Leave) pointer.Position = touch.Position;
        switch (touch.Kind)
        {
            case TouchKind.Down: Down(); break;
            case TouchKind.Move when pointer.IsDown: Move(); break;
            case TouchKind.Up when pointer.IsDown: Up(); break;
            // Only a mouse moves without being down.
            case TouchKind.Move: isInWindow = true; break;
            case TouchKind.Leave: isInWindow = false; break;
        }
    }

    /// <summary>
    /// The wheel is for the list under the pointer, and for a sideways strip only where no list is around it. Beside them it scrolls
    /// the list in front. What goes sideways is for the strip only.
    /// </summary>
    public void Wheel(Vector2 position, float steps, float sideways)
    {
        var under = ViewsAround(run.Stage.Hit(position)).ToList();
        if (Math.Abs(sideways) > Math.Abs(steps))
        {
            under.Find(view => view.Horizontal)?.Wheel(sideways);
            return;
        }
        var view = under.Find(view => view.Vertical) ?? under.FirstOrDefault() ?? run.Root.GetAllBelow<ScrollView>().LastOrDefault(IsInFront);
        view?.Wheel(steps);
    }

    /// <summary>Finds what can be pressed under the pointer, anew when either has moved.</summary>
    public void Hover()
    {
        if (!isInWindow && hovered is null || hoveredAt == pointer.Position && !run.Stage.IsChanged && isInWindow) return;
        hoveredAt = pointer.Position;
        var under = !isInWindow || dragged is not null ? null : pointer.IsDown ? touched : run.Stage.Hit(pointer.Position);
        if (under is { ShowsHand: false }) under = null;
        if (under == hovered) return;
        (hovered as Button).Live()?.IsHovered = false;
        hovered = under;
        (hovered as Button)?.IsHovered = true;
        run.Platform.ShowHand(hovered is not null);
    }

    static IEnumerable<ScrollView> ViewsAround(ITouch? touch)
    {
        for (var node = (touch as Component)?.Node; node is not null; node = node.Parent)
            if (node.Get<ScrollView>() is { IsRunning: true } view) yield return view;
    }

    bool IsInFront(ScrollView view) =>
        view.Vertical && ViewsAround(run.Stage.Hit(view.Node.ToCanvas((new Vector2(.5f) - view.Node.Pivot) * view.Node.Size))).Contains(view);

    void Down()
    {
        if (pointer.IsDown) Up();
        (pointer.Start, pointer.IsDown, pointer.IsTaken, decided) = (pointer.Position, true, false, false);
        touched = run.Stage.Hit(pointer.Position);
        foreach (var view in ViewsAround(touched)) pointer.IsTaken |= view.Catch();
        if (touched != run.Stage.Focus) run.Stage.Focus?.Leave();
        if (touched is Component) run.Guard((touched, pointer), static t => t.touched.TouchDown(t.pointer));
    }

    void Move()
    {
        if (!decided && Vector2.Distance(pointer.Position, pointer.Start) > DragDistance) Decide();
        if (dragged is Component { IsRunning: true }) run.Guard((dragged, pointer), static t => t.dragged.Drag(t.pointer));
        else if (touched is Component { IsRunning: true }) run.Guard((touched, pointer), static t => t.touched.TouchMove(t.pointer));
    }

    void Up()
    {
        pointer.IsDown = false;
        pointer.IsTaken |= !IsTouchable((touched as Component)?.Node);
        if (dragged is Component { IsRunning: true }) run.Guard((dragged, pointer), static t => t.dragged.DragEnd(t.pointer));
        else if (touched is Component { IsRunning: true }) run.Guard((touched, pointer), static t => t.touched.TouchUp(t.pointer));
        (touched, dragged) = (null, null);
    }

    static bool IsTouchable(Node? node)
    {
        for (; node is not null; node = node.Parent)
            if (!node.Touchable) return false;
        return true;
    }

    void Decide()
    {
        decided = true;
        for (var node = (touched as Component)?.Node; node is not null; node = node.Parent)
        {
            if (node.Get<IDrag>() is not { } drag || drag is not Component { IsRunning: true } || !drag.WantsDrag(pointer.Position - pointer.Start)) continue;
            pointer.IsTaken = true;
            if (touched is Component { IsRunning: true } && touched != drag) run.Guard((touched, pointer), static t => t.touched!.TouchUp(t.pointer));
            dragged = drag;
            run.Guard((dragged, pointer), static t => t.dragged.DragBegin(t.pointer));
            return;
        }
    }
}
