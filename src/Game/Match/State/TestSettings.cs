namespace Gridlume;

/// <summary>The time limits of a match, and switches for testers. Those act only in a development build.</summary>
public sealed class TestSettings
{
#if DEBUG
    const bool IsDebug = true;
#else
    const bool IsDebug = false;
#endif

    /// <summary>What the game ships with. A seat is held a little longer than a player may take to come back.</summary>
    public TestSettingData data { get; set; } = new() { _isTesterCopy = true, playerTtl = (int)Online.Room.HoldSeconds * 1000 };

    public bool IsDevelopmentBuild { get; set; } = IsDebug;

    public static TestSettings instance => Run.Current.State<TestSettings>();

    /// <summary>Off, matches are played on the smallest boards, and by the times stored here.</summary>
    public static bool isTesterCopy => !instance.IsDevelopmentBuild || instance.data._isTesterCopy;

    /// <summary>Milliseconds for which a lost seat is held.</summary>
    public int playerTtl => data.playerTtl;

    /// <summary>Seconds without a sign of life after which the opponent counts as gone.</summary>
    public float opponentTimeout => playerTtl / 1000 - 5;

    public float backgroundTimeout => data.backgroundTimeout;

    public bool playWithAI => IsDevelopmentBuild && data.playWithAI;

    public bool useLocalSubmod_multiplayer => IsDevelopmentBuild && data.useLocalSubmod_multiplayer;

    public MultiPlayer_SubMode submode_multiplayer => data.submode_multiplayer;

    public bool useLocalTimeForGameTime => data.useLocalTimeForGameTime;

    /// <summary>Seconds that a match lasts.</summary>
    public float gameTime =>
        isTesterCopy && !(IsDevelopmentBuild && useLocalTimeForGameTime) ? RemoteConfig.instance.multiplayer_totalTimeForGamePlayPart1 : data._gameTime;

    /// <summary>Seconds for which a search waits for a person. Newcomers wait as long: two friends may both be new.</summary>
    public float opponentWaitTime => isTesterCopy && !playWithAI ? RemoteConfig.instance.multiplayer_opponentWaitTime : data._opponentWaitTime;
}
