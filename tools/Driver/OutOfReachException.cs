namespace Gridlume;

/// <summary>What was to be touched isn't on the screen, or something lies over it.</summary>
public sealed class OutOfReachException(string message) : Exception(message);
