using MULTI_PLAYER;

namespace AI2P;

/// <summary>Holds the computer opponent, while there is one.</summary>
public sealed class AI2PlayerManager : MatchService<AI2PlayerManager>
{
    /// <summary>The computer takes the seat: its id and name.</summary>
    public event Action<string, string>? OnAIActivated;

    internal void Announce(AI2Player.Data computer) => OnAIActivated.Raise(computer.userId, computer.nikName);
}
