using SkiaSharp;

namespace Gridlume;

/// <summary>
/// What screens are built of. Each method adds one thing and hands back the component that makes it what it is; its node is
/// there too. Places are counted from the parent's upper left corner, downwards, as the layouts are drawn.
/// </summary>
public static partial class Parts
{
    /// <summary>An empty rectangle that other things are added to.</summary>
    public static Node AddArea(this Node parent, string name, float x, float y, float width, float height) =>
        parent.Add(name).Place(x, y, width, height);

    /// <summary>A picture around a point.</summary>
    public static Image AddPicture(this Node parent, string name, float x, float y, Picture picture)
    {
        var (width, height) = (picture.Size.Width, picture.Size.Height);
        return parent.AddArea(name, x - width / 2, y - height / 2, width, height).Add(new Image(picture));
    }

    /// <summary>A surface that is made for its place, and made anew when that changes: <c>(w, h) => new Well(w, h)</c>.</summary>
    public static Panel AddSurface(this Node parent, string name, float x, float y, float width, float height, Func<float, float, Picture> skin) =>
        parent.AddArea(name, x, y, width, height).Add(new Panel(skin));

    /// <summary>Text in a rectangle, becoming smaller rather than leaving it.</summary>
    public static Label AddText(this Node parent, string name, float x, float y, float width, float height, Label label) =>
        parent.AddArea(name, x, y, width, height).Add(label);
}
