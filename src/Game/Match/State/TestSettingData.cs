/*
 * Holds plain values that cannot change after creation; TestSettings decides which of them apply
 * and which come from RemoteConfig.
 */
namespace Gridlume;

/// <summary>What <see cref="TestSettings"/> stores.</summary>
public sealed record TestSettingData
{
    public bool _isTesterCopy { get; init; }
    /// <summary>
    /// Milliseconds. TestSettings would derive an opponent timeout of 6000 / 1000 - 5 = 1 second
    /// from this default.
    /// </summary>
    public int playerTtl { get; init; } = 6000;
    public int roomTtl { get; init; } = 60_000;
    public float backgroundTimeout { get; init; } = 30;
    public float _gameTime { get; init; }
    public float _opponentWaitTime { get; init; }
    public bool useLocalTimeForGameTime { get; init; }

    /// <summary>Waits for nobody.</summary>
    public bool playWithAI { get; init; }

    public bool useLocalSubmod_multiplayer { get; init; }
    public MultiPlayer_SubMode submode_multiplayer { get; init; }
}
