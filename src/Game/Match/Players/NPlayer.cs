using System.Buffers.Binary;

namespace MULTI_PLAYER;

/// <summary>
/// A player's presence in the room. The own one tells twice a second that it is still there, and its score when that has changed; the
/// other one listens. No screen shows that score: the match is counted from its words.
/// </summary>
public sealed class NPlayer(RoomMember owner) : MatchListener, IUpdate
{
    const float BetweenStamps = .5f, InactiveAfter = 1;

    /// <summary>A flag and the score, and then a time stamp if the flag is 1.</summary>
    const int Unstamped = 5, Stamped = 9;

    double lastSendTime = double.NegativeInfinity;
    int sentScore;

    public RoomMember Owner => owner;

    public string ownerUID => owner.UserId;

    public bool isMe => owner == Client.Me;

    public int userScore { get; private set; }

    /// <summary>When its owner was last heard of.</summary>
    public double lastReponseTime { get; private set; }

    public static IEnumerable<NPlayer> AllNPlayers => NPlayerManager.instance.Node.GetAllBelow<NPlayer>();

    public static NPlayer? GetOpponent() => AllNPlayers.FirstOrDefault(player => !player.isMe);

    public static bool HasPlayer(string userId) => AllNPlayers.Any(player => player.ownerUID == userId);

    public static void OnUserScoreUpdated(string userId, int score) => AllNPlayers.FirstOrDefault(player => player.ownerUID == userId)?.userScore = score;

    public void Update()
    {
        if (isMe) Write();
        else if (Now - lastReponseTime > InactiveAfter) NPlayerManager.instance.ReportInactive(this, Now - lastReponseTime);
    }

    protected override void OnWake()
    {
        lastReponseTime = Now;
        Client.Heard += Read;
    }

    protected override void OnDestroy() => Client.Heard -= Read;

    protected override void OnState(States entered)
    {
        if (entered is States.PreparingForRematch or States.OpponentScreenForRematch) userScore = 0;
    }

    void Write()
    {
        var isStamped = Now - lastSendTime >= BetweenStamps;
        if (!isStamped && userScore == sentScore || !Client.IsLinked || Client.IsOffline) return;
        var bytes = new byte[isStamped ? Stamped : Unstamped];
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(1), sentScore = userScore);
        if (isStamped)
        {
            (bytes[0], lastSendTime) = (1, Now);
            BinaryPrimitives.WriteSingleLittleEndian(bytes.AsSpan(Unstamped), (float)Now);
        }
        Client.Raise((byte)PhotonEventCode.PlayerStream, bytes, toAll: false, isKept: false);
    }

    void Read(RoomEvent heard)
    {
        if (heard.Code != (byte)PhotonEventCode.PlayerStream || heard.Sender != owner.Actor || heard.Content.Length < Unstamped) return;
        if (heard.Content[0] == 1) lastReponseTime = Now;
        if (StatesManager.currentState is >= States.IsPlaying and <= States.OnPreWinnerScreen)
            userScore = BinaryPrimitives.ReadInt32LittleEndian(heard.Content.AsSpan(1));
    }
}
