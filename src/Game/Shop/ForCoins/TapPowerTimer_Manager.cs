namespace Gridlume;

/// <summary>Marks the box that counts down to the free taps. The power shop writes the time itself.</summary>
public sealed class TapPowerTimer_Manager : Component;
