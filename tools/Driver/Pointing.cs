using System.Numerics;

namespace Gridlume;

/// <summary>Where a finger goes, in points of the canvas.</summary>
public static class Pointing
{
    public static Vector2 Middle(this Node node) => node.ToCanvas((new Vector2(.5f) - node.Pivot) * node.Size);

    public static void Touch(this Run run, TouchKind kind, Vector2 point)
    {
        var stage = run.Stage;
        run.Touch(kind, point.X * stage.Scale + stage.Window.Width / 2f, stage.Window.Height / 2f - point.Y * stage.Scale);
    }
}
