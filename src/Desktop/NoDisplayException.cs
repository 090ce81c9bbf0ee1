namespace Gridlume.Desktop;

/// <summary>There is nothing to open a window on.</summary>
sealed class NoDisplayException(string message) : Exception(message);
