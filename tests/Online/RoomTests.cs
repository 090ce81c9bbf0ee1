namespace Gridlume.Tests;

/// <summary>The rules of a room, apart from any socket.</summary>
public class RoomTests
{
    const Marks KeptForAll = Marks.Kept | Marks.ToAll;

    readonly LocalRooms rooms;
    readonly Guest ann;
    double now = 1000;

    public RoomTests()
    {
        rooms = new(() => now);
        ann = new(rooms, "Ann");
        Assert.Equal(["Joined 1"], ann.Heard());
    }

    public static TheoryData<string, Packet[]> Offences => new()
    {
        { "a kind that only the room sends", [new(Kind.Left) { Actor = 1 }] },
        { "no kind", [new((Kind)99)] },
        { "too large", [Event(("a", Packet.MaxBytes))] },
        { "too long a name", [Event((new string('n', 17), 1))] },
        { "too many values", [Event([.. Enumerable.Range(0, 33).Select(n => ($"{n}", 1))])] },
        { "too many bytes", [.. Enumerable.Repeat(Event(("a", 300 * 1024)), 4)] },
        { "too many packets", [.. Enumerable.Repeat(Event(), 509)] },
        { "too many properties", [.. Enumerable.Range(0, 17).Select(n => Event(($"{n}", 1)) with { Kind = Kind.RoomProps })] },
        { "too large properties", [.. Enumerable.Range(0, 2).Select(n => Event(($"{n}", 151 * 1024)) with { Kind = Kind.RoomProps })] },
    };

    [Fact]
    public void The_second_seeker_meets_the_first_and_learns_what_was_kept_and_a_third_gets_another_room()
    {
        ann.Write("grid", "abc");
        ann.Say("fleeting");
        ann.Say("kept", Marks.Kept);
        var bob = new Guest(rooms, "Bob");

        Assert.Equal(["Joined 2", "1 sets grid=abc", "1: kept"], bob.Heard());
        Assert.Equal(["1 sets grid=abc", "Entered 2"], ann.Heard());
        Assert.Equal("Ann"u8.ToArray(), bob.Seat.Players[1].Properties["name"]);
        Assert.Equal("Bob"u8.ToArray(), ann.Seat.Players[2].Properties["name"]);
        Assert.Equal((1, ann.Seat.UserId(2)), (bob.Seat.Master, bob.Seat.UserId(2)));

        bob.Dispose();
        Assert.Equal(["Joined 1"], new Guest(rooms, "Cyd").Heard());
    }

    [Fact]
    public void Nobody_is_seated_in_a_closed_room_or_beside_a_player_who_has_dropped()
    {
        ann.Seat.Send(new(Kind.Close));
        var bob = new Guest(rooms, "Bob");
        Assert.Equal(["Joined 1"], bob.Heard());
        bob.Drop();
        Assert.Equal(["Joined 1"], new Guest(rooms, "Cyd").Heard());
    }

    [Fact]
    public void Both_see_one_order_and_the_room_says_who_sent_what_when()
    {
        var bob = Opponent();
        ann.Say("first", KeptForAll);
        bob.Write("start", "9");
        ann.Write("start", "7");
        now += 2.5;
        bob.Seat.Send(new(Kind.Event) { Actor = 1, Number = 99, Time = -1, Flags = KeptForAll | Marks.Held, Values = Guest.Values("say", "forged") });

        foreach (var guest in new[] { ann, bob })
        {
            Assert.Equal(["1: first", "2 sets start=9", "1 sets start=7", "2: forged"], guest.Heard());
            Assert.Equal((4, 2.5, KeptForAll), (guest.Last!.Number, guest.Last.Time, guest.Last.Flags));
        }
    }

    [Fact]
    public void After_a_drop_that_the_room_never_noticed_each_kept_packet_arrives_once_on_both_sides()
    {
        var bob = Opponent();
        bob.Say("seen", KeptForAll);
        Assert.Equal(["2: seen"], bob.Heard());
        bob.Say("heard, not seen", KeptForAll);
        bob.Say("for Ann", Marks.Kept);
        bob.FallSilent();
        bob.Say("lost", KeptForAll);
        bob.Say("fleeting");
        ann.Write("start", "7");

        bob.Seat.Rejoin();
        bob.Say("while rejoining", KeptForAll);

        Assert.Equal(["Joined 2 Again", "2: heard, not seen", "1 sets start=7", "2: lost", "2: while rejoining"], bob.Heard());
        Assert.Equal(["2: seen", "2: heard, not seen", "2: for Ann", "1 sets start=7", "2: lost", "2: while rejoining"], ann.Heard());
    }

    [Fact]
    public void A_lost_seat_is_held_for_65_seconds_and_the_master_is_one_who_is_there()
    {
        var bob = Opponent();
        ann.Drop();
        now += 64;
        ann.Seat.Rejoin();
        Assert.Equal(["Master 2", "Joined 1 Again"], ann.Heard());
        Assert.Equal(["Left 1 Held", "Master 2", "Entered 1 Again"], bob.Heard());

        bob.Seat.Send(new(Kind.Master) { Actor = 1 });
        ann.Drop();
        bob.Seat.Send(new(Kind.Master) { Actor = 1 });
        now += 65;
        Assert.Equal(["Master 1", "Left 1 Held", "Master 2", "Master 2", "Left 1"], bob.Heard());
        ann.Seat.Rejoin();
        Assert.Equal(["NoSeat"], ann.Heard());
        Assert.False(ann.Seat.CanRejoin);

        bob.Drop();
        now += 65;
        bob.Seat.Rejoin();
        Assert.Equal(["NoRoom"], bob.Heard());
    }

    [Fact]
    public void Who_comes_back_hears_what_the_other_did_before_hearing_that_they_left()
    {
        var bob = Opponent();
        bob.Drop();
        ann.Say("last word", Marks.Kept);
        ann.Dispose();
        bob.Seat.Rejoin();
        Assert.Equal(["Joined 2 Again", "1: last word", "Left 1", "Master 2"], bob.Heard());
    }

    [Fact]
    public void Knowing_the_room_is_not_enough_to_take_a_seat()
    {
        var forged = new Dictionary<string, byte[]>(ann.Last!.Values) { ["ticket"] = new byte[16] };
        using var link = rooms.Open(new(Kind.Rejoin) { Actor = 1, Values = forged });

        Assert.True(link.TryReceive(out var answer) && answer.Kind == Kind.Close && link.IsLost);
        Assert.True(ann.Seat.IsJoined);
    }

    [Theory, MemberData(nameof(Offences), DisableDiscoveryEnumeration = true)]
    public void An_offence_puts_out_only_its_sender(string offence, Packet[] packets)
    {
        var bob = Opponent();
        foreach (var packet in packets[..^1])
            bob.Seat.Send(packet);
        Assert.True(bob.Heard() is [] or [.., not "PutOut"], $"Put out before it was {offence}.");
        bob.Seat.Send(packets[^1]);

        Assert.Equal("PutOut", bob.Heard()[^1]);
        Assert.Equal("Left 2", ann.Heard()[^1]);
        Assert.True(ann.Seat.IsJoined);
        bob.Seat.Rejoin();
        Assert.Equal(["NoSeat"], bob.Heard());
    }

    [Fact]
    public void A_talkative_player_loses_their_oldest_events_but_no_property_and_nothing_of_the_others()
    {
        var bob = Opponent();
        bob.Say("mine", KeptForAll);
        bob.FallSilent();
        ann.Write("grid", "abc");
        for (var n = 1; n <= 30; n++, now += 2)
            ann.Say($"{n}".PadRight(100 * 1024), Marks.Kept);

        bob.Seat.Rejoin();
        Assert.Equal(["Joined 2 Again", "2: mine", "1 sets grid=abc", "1: 29", "1: 30"], bob.Heard());
    }

    static Packet Event(params (string Name, int Size)[] values) =>
        new(Kind.Event) { Values = values.ToDictionary(value => value.Name, value => new byte[value.Size]) };

    Guest Opponent()
    {
        var bob = new Guest(rooms, "Bob");
        Assert.Equal(["Joined 2", "Entered 2"], [.. bob.Heard(), .. ann.Heard()]);
        return bob;
    }
}
