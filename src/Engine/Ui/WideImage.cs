namespace Gridlume.Engine;

/// <summary>A picture drawn as wide as its node, whatever its own width: its ends stay as they are. Changing the width costs nothing.</summary>
/// <param name="end">Length of each end.</param>
public sealed class WideImage(Picture picture, float end) : Graphic
{
    Picture picture = picture;

    public Picture Picture { get => picture; set => Set(ref picture, value); }

    public override void Draw(Painter painter) => painter.DrawWide(picture, Node.Width, end, opacity: Opacity);
}
