namespace Gridlume;

/// <summary>One loaded ad. A banner is shown and hidden at will; any other is shown once, in front of the game.</summary>
public interface IAd : IDisposable
{
    string ResponseId { get; }
    string Adapter { get; }
    bool CanShow { get; }

    /// <summary>It covers the game. A banner does so when it is tapped.</summary>
    event Action? Opened;

    /// <summary>Comes after the game has resumed, and after the reward.</summary>
    event Action? Closed;

    event Action? FailedToShow;

    void Show(Action? earned = null);

    void Hide();
}
