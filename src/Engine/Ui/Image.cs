namespace Gridlume.Engine;

/// <summary>A picture in its natural size, around the middle of its node.</summary>
public sealed class Image : Graphic
{
    Picture? picture;

    public Image(Picture? picture = null) => this.picture = picture;

    public Picture? Picture { get => picture; set => Set(ref picture, value); }

    public override void Draw(Painter painter)
    {
        if (picture is not null) painter.Draw(picture, opacity: Opacity);
    }
}
