using System.Numerics;

namespace Gridlume;

/// <summary>Puts its node where it stands beside an offer of a video, whenever it is shown.</summary>
public sealed class UISetterWithoutVideoAds(Vector2 withAdsPos) : Component
{
    protected override void OnEnable() => Node.Position = withAdsPos;
}
