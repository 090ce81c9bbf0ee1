namespace Gridlume.Online;

/// <summary>
/// The rules of a room for two. It has no thread, socket or clock, and never reads a payload:
/// it stamps who sent what when, and gives both players one order. Times are seconds on any clock that doesn't go back.
/// </summary>
public sealed class Room(Guid id, double madeAt)
{
    public const int Seats = 2;
    public const double HoldSeconds = 65;

    /// <summary>What a packet costs beside its size.</summary>
    const int Postage = 2 * 1024;

    readonly List<Member> members = [];
    readonly RoomLog log = new();
    int master = 1;
    bool isClosed;
    double time;

    /// <summary>Whether a seeker would be seated. Nobody is put beside a player who isn't there.</summary>
    public bool IsOpen => !isClosed && members.Count < Seats && members.All(member => member.Link is not null);

    /// <summary>Nobody is here or can come back.</summary>
    public bool IsOver => members.Count > 0 && members.All(member => member.IsGone);

    /// <summary>Seats a seeker, or one who shows a ticket. On false the link has been told nothing.</summary>
    public bool Join(IPeer link, Packet hello, double now)
    {
        Tick(now);
        return hello.Kind switch
        {
            Kind.Seek => Admit(link, hello),
            Kind.Rejoin => Readmit(link, hello),
            _ => false,
        };
    }

    public void Receive(IPeer link, byte[] bytes, double now)
    {
        Tick(now);
        if (MemberOn(link) is not { } sender)
            return;

        if (sender.Allowance.TrySpend(bytes.Length + Postage, time) && Packet.Read(bytes) is { } packet && Obey(sender, packet))
            return;
        Tell(sender, Packet.Dismiss(Dismissal.PutOut));
        Remove(sender);
    }

    /// <summary>The link's connection has ended. Its seat is held.</summary>
    public void Lose(IPeer link, double now)
    {
        Tick(now);
        if (MemberOn(link) is { } member)
        {
            member.LostAt = time;
            Disconnect(member);
        }
    }

    /// <summary>Gives up the seats that have been held for long enough.</summary>
    public void Tick(double now)
    {
        time = Math.Max(time, now - madeAt);
        foreach (var member in members)
        {
            if (member is { Link: null, IsGone: false } && time - member.LostAt >= HoldSeconds)
                Remove(member);
        }
    }

    bool Admit(IPeer link, Packet hello)
    {
        if (!IsOpen)
            return false;

        var newcomer = new Member(members.Count + 1, Ticket.New(id), hello.Values) { Link = link };
        members.Add(newcomer);
        Welcome(newcomer, Marks.None, lastSeen: 0);
        TellOthers(newcomer, newcomer.Entered);
        return true;
    }

    bool Readmit(IPeer link, Packet hello)
    {
        if (Ticket.Of(hello) is not { } ticket || members.Find(member => member.Ticket.Matches(ticket)) is not { IsGone: false } member)
            return false;

        // The game may know of the drop before the room does. What is still on its way over the old link is sent again.
        member.Link?.HangUp();
        member.Link = link;
        Welcome(member, Marks.Again, hello.Number);
        TellOthers(member, new(Kind.Entered) { Actor = member.Actor, Flags = Marks.Again });
        KeepMasterPresent();
        return true;
    }

    void Welcome(Member member, Marks flags, int lastSeen)
    {
        var others = members.FindAll(other => other != member);
        foreach (var other in others)
            Tell(member, other.Entered);
        Tell(member, new(Kind.Master) { Actor = master });
        Tell(member, new(Kind.Joined) { Actor = member.Actor, Flags = flags, Number = member.Heard, Values = member.Ticket.Values });
        foreach (var missed in log.After(lastSeen, member.Actor))
            member.Link!.Deliver(missed);

        // Last, as it happened: what a player did before leaving still counts.
        foreach (var absent in others.Where(other => other.Link is null))
            Tell(member, absent.Left);
    }

    /// <summary>False for what no game would send.</summary>
    bool Obey(Member sender, Packet packet)
    {
        switch (packet.Kind)
        {
            case Kind.Event:
                Relay(sender, packet with { Flags = packet.Flags & (Marks.ToAll | Marks.Kept) });
                return true;
            case Kind.RoomProps when log.HasSpaceFor(sender.Actor, packet.Values):
                Relay(sender, packet with { Flags = Marks.ToAll | Marks.Kept });
                return true;
            case Kind.Master:
                MakeMaster(IsPresent(packet.Actor) ? packet.Actor : master);
                return true;
            case Kind.Close:
                isClosed = true;
                return true;
            case Kind.Leave:
                Remove(sender);
                return true;
            default:
                return false;
        }
    }

    void Relay(Member sender, Packet sent)
    {
        var packet = sent with { Actor = sender.Actor, Number = sent.IsKept ? log.NextNumber : 0, Time = time };
        var bytes = packet.ToBytes();
        if (packet.IsKept)
        {
            sender.Heard++;
            log.Keep(packet, bytes);
        }
        foreach (var member in members)
        {
            if (member != sender || packet.Flags.HasFlag(Marks.ToAll))
                member.Link?.Deliver(bytes);
        }
    }

    void Remove(Member member)
    {
        member.IsGone = true;
        Disconnect(member);
    }

    void Disconnect(Member member)
    {
        member.Link?.HangUp();
        member.Link = null;
        TellOthers(member, member.Left);
        KeepMasterPresent();
    }

    void KeepMasterPresent()
    {
        if (!IsPresent(master) && members.Find(member => member.Link is not null) is { } heir)
            MakeMaster(heir.Actor);
    }

    void MakeMaster(int actor)
    {
        master = actor;
        foreach (var member in members)
            Tell(member, new(Kind.Master) { Actor = actor });
    }

    bool IsPresent(int actor) => members.Exists(member => member.Actor == actor && member.Link is not null);

    Member? MemberOn(IPeer link) => members.Find(member => member.Link == link);

    void Tell(Member member, Packet packet) => member.Link?.Deliver((packet with { Time = time }).ToBytes());

    void TellOthers(Member except, Packet packet)
    {
        foreach (var member in members.Where(member => member != except))
            Tell(member, packet);
    }

    sealed class Member(int actor, Ticket ticket, IReadOnlyDictionary<string, byte[]> properties)
    {
        public int Actor => actor;

        public Ticket Ticket => ticket;

        /// <summary>The sender is limited, and not what waits for the receiver: else a flood would put out the honest player.</summary>
        public Allowance Allowance { get; } = new(capacity: 1024 * 1024, regainedPerSecond: 64 * 1024);

        public IPeer? Link { get; set; }

        public double LostAt { get; set; }

        public bool IsGone { get; set; }

        /// <summary>How many kept packets have come from this seat.</summary>
        public int Heard { get; set; }

        public Packet Entered => new(Kind.Entered) { Actor = actor, Values = properties };

        public Packet Left => new(Kind.Left) { Actor = actor, Flags = IsGone ? Marks.None : Marks.Held };
    }
}
