using Gridlume;

namespace MULTI_PLAYER;

/// <summary>When the match ends: one moment of the room's clock, fixed by whoever begins to play first. Nothing stops or moves it.</summary>
public sealed class MatchTimer : MatchService<MatchTimer>
{
    double ownStart;

    public event Action? OnMatchTimeUp;

    public double matchTime => RoomManager.instance.Ledger?.Duration ?? TestSettings.instance.gameTime;

    /// <summary>Until the room has passed the first start on, the own one serves.</summary>
    public double gameEndTime => RoomManager.instance.Ledger?.EndTime ?? ownStart + matchTime;

    /// <summary>Seconds that are left.</summary>
    public double MatchTimerValue => Math.Max(0, gameEndTime - Client.Time);

    public static void OnStateChange(States left, States entered)
    {
        if (entered != States.IsPlaying) return;
        instance.ownStart = Client.Time;
        if (RoomManager.instance.GetGamePlayStartTime() == 0) RoomManager.instance.AddGamePlayStartTime(Client.Time);
    }

    internal void RaiseTimeUp() => OnMatchTimeUp.Raise();
}
