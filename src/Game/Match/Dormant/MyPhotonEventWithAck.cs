/*
 * Send adds a tracker that listens for the event's return, raises the event, and lets TrackerEnum
 * wait; the listener hears true once it is back, or false when the time has run out.
 */
namespace MULTI_PLAYER;

/// <summary>Sends an event to the others, and tells whether the room has confirmed it in time. It isn't sent again.</summary>
public sealed class MyPhotonEventWithAck : MatchListener
{
    readonly PhotonEventData sent;
    bool isAcknowledged;

    MyPhotonEventWithAck(PhotonEventData sent) => this.sent = sent;

    public static void Send(PhotonEventData record, float secondsToWait, Action<bool> listener)
    {
        var tracker = MyPhotonEvents.instance.Node.Add(new MyPhotonEventWithAck(record));
        MyPhotonEvents.Send(record, Receivers.All, PhotonEventCode.EventToOthersWithAck);
        tracker.Start(tracker.TrackerEnum(secondsToWait, listener));
    }

    protected override void OnWake() => MyPhotonEvents.instance.OnAcknowledged += OnAcknowledged;

    protected override void OnDestroy() => MyPhotonEvents.instance.OnAcknowledged -= OnAcknowledged;

    /// <summary>
    /// Code and time together tell this event from others. MyPhotonEvents raises this before it
    /// writes the room's time into a record, so sentTime is still the sender's.
    /// </summary>
    void OnAcknowledged(PhotonEventData record) => isAcknowledged |= (record.eCode, record.sentTime) == (sent.eCode, sent.sentTime);

    IEnumerator<Wait> TrackerEnum(float seconds, Action<bool> listener)
    {
        yield return Within(seconds, () => isAcknowledged);
        Destroy();
        listener(isAcknowledged);
    }
}
