namespace Gridlume.Bench;

/// <summary>The game has done what it must never do.</summary>
sealed class Fault(string message) : Exception(message);
