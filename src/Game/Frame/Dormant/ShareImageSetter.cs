using System.Numerics;

namespace Gridlume;

/// <summary>Gives a share button its sign, which differs from system to system.</summary>
public sealed class ShareImageSetter(Image SetImg, Picture RegulerImg, Vector2 RegulerImg_pos = default) : Component
{
    protected override void OnEnable() => (SetImg.Picture, SetImg.Node.Position) = (RegulerImg, RegulerImg_pos);
}
