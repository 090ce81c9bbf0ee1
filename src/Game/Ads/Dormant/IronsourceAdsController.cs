namespace Gridlume;

/// <summary>The place of a second ad network. The game has one only.</summary>
public sealed class IronsourceAdsController : Component;
