namespace MULTI_PLAYER;

/// <summary>Something that follows the match while it is enabled: its states, and the events that the players send each other.</summary>
public abstract class MatchListener : Component
{
    protected static RoomClient Client => RoomClient.instance;

    /// <summary>Real seconds since the game started. A match doesn't wait for a game that stands still.</summary>
    protected double Now => Run.Clock.RealTime;

    protected virtual void OnState(States entered) { }

    protected virtual void OnEvent(PhotonSubEventCode code, PhotonEventData record) { }

    protected override void OnEnable()
    {
        StatesManager.OnStateChanged += OnStateChanged;
        MyPhotonEvents.OnPhotonEvent += OnEvent;
    }

    protected override void OnDisable()
    {
        StatesManager.OnStateChanged -= OnStateChanged;
        MyPhotonEvents.OnPhotonEvent -= OnEvent;
    }

    /// <summary>Until something holds, but no longer than some real seconds.</summary>
    protected Wait Within(double seconds, Func<bool> condition)
    {
        var end = Now + seconds;
        return Wait.Until(() => condition() || Now >= end);
    }

    protected Wait RealSeconds(double seconds) => Within(seconds, static () => false);

    protected float Between(float least, float most) => least + (most - least) * Run.Random.NextSingle();

    protected TItem AnyOf<TItem>(IReadOnlyList<TItem> items) => items[Run.Random.Next(items.Count)];

    void OnStateChanged(States left, States entered) => OnState(entered);
}
