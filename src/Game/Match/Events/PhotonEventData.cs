namespace MULTI_PLAYER;

/// <summary>Who is to hear an event.</summary>
public enum Receivers : byte { Others, All, Master, Sender }

/// <summary>One thing that a player tells. Of a received one, sender and time are the room's word, and the rest is the sender's.</summary>
public sealed class PhotonEventData
{
    public Receivers targetReceivers;
    public int senderActor = -1;
    public PhotonSubEventCode eCode;
    public bool Sender_IsMe;

    /// <summary>By the room's clock.</summary>
    public double sentTime;

    /// <summary>1: the room keeps it for whoever comes, or comes back, later.</summary>
    public byte catched;

    public Dictionary<string, object> data = [];

    public PhotonEventData() { }

    /// <param name="prefix">Each value is stored under this and its place, from 0.</param>
    public PhotonEventData(PhotonSubEventCode code, bool addToCache, string prefix = "", params ReadOnlySpan<object> values)
    {
        (eCode, catched) = (code, (byte)(addToCache ? 1 : 0));
        (senderActor, sentTime) = (RoomClient.instance.Me.Actor, addToCache ? RoomClient.instance.Time : 0);
        for (var i = 0; i < values.Length; i++) data[$"{prefix}{i}"] = values[i];
    }

    /// <summary>Whatever the sender put there, or nothing: ask for its type.</summary>
    public object? this[string key] => data.GetValueOrDefault(key);
}
