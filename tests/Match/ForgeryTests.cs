using GamePlayLogic;
using Gridlume.Online;
using MPLR_Integration;
using MULTI_PLAYER;
using static MULTI_PLAYER.PhotonSubEventCode;
using WordCompleteEvent = MPLR_Integration.WordCompleteEvent;

namespace Gridlume.Tests;

/// <summary>A is honest. B's game sends what no honest one would.</summary>
public class ForgeryTests
{
    static RoomClient Client => RoomClient.instance;

    [Fact]
    public void No_forged_event_or_property_changes_the_match()
    {
        using var duel = new Duel();
        duel.Search(grids: 3);
        duel.WaitForBoards();
        duel.A.Find(1);
        var end = duel.A.Ask(() => MatchTimer.instance.gameEndTime);
        duel.B.Do(ForgeEverything);
        duel.Wait(10);
        Assert.Equal((States.IsPlaying, (1, 0), end), (duel.A.State, duel.A.Score, duel.A.Ask(() => MatchTimer.instance.gameEndTime)));
        Assert.Equal(1, duel.A.Ask(() => RoomManager.instance.currentGridNumber));

        duel.A.Find();
        duel.WaitForResults();
        // Nor is anybody taken into a rematch unasked.
        duel.B.Do(() => Array.ForEach([RematchRequestAccepted, Ready_ToStartRematchGamePlay, StartRematchOpponentScreen], code => MyPhotonEvents.SendToOthers(code, true)));
        duel.Wait(5);
        Assert.Equal((States.OnWinnerScreenShown, 60), (duel.A.State, duel.A.Coins));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(35)]
    public void Who_puts_out_a_player_that_was_never_away_too_long_has_left(int dropped)
    {
        using var duel = new Duel();
        duel.Search();
        duel.WaitForBoards();
        duel.B.Find(2);
        // Less time is given to a game that is minimised, not to one that once was.
        duel.A.Game.Run.Pause(true);
        duel.Wait(2);
        duel.A.Game.Run.Pause(false);
        duel.Wait(3);
        duel.A.Line.Cut(dropped);
        duel.Wait(dropped + 4);
        duel.B.Do(GamePlayer_Manager.OnOpponentTimeOut);
        duel.WaitFor("result", () => duel.A.State == States.OnWinnerScreenShown);
        Assert.Equal(60, duel.A.Coins);
    }

    [Fact]
    public void A_bad_card_gets_defaults_and_a_bad_grid_costs_nothing()
    {
        using var duel = new Duel();
        using var forger = new Seat(duel.Rooms, Table(
            (PlayerCard.NickName, "<size=900>\n" + new string('W', 500)), (PlayerCard.League, 77), (PlayerCard.Picture, new byte[] { 0x89, 80, 78, 71, 1, 2 })));
        duel.A.Tap("btnMultiplayer");
        duel.A.Tap("Playbutton");
        duel.Wait(4);
        Assert.True(duel.A.Sees("<size=900>WWWWWWWWWW..."));
        Assert.Equal((10, Avatar.Stranger), duel.A.Ask(() => (GamePlayer_Manager.GetOpponent_Vs2Player.League, ((Avatar)UserProfile.Instance.OtherPlayerDP).Id)));

        while (forger.TryReceive(out _)) { }
        forger.Send(new(Kind.RoomProps) { Values = Table(("R1", (byte)0), ("mpsm", (byte)1), ("gst", 20.0), ("gD", 180.0), ("g1", "no grid")) });
        duel.Wait(1);
        Assert.Equal((States.OnHomeScreen, 50, 5), (duel.A.State, duel.A.Coins, duel.A.Lives));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_begins_and_wins_a_match_before_the_other_player_can(bool isRematch)
    {
        using var duel = new Duel();
        duel.Search();
        if (isRematch)
        {
            duel.WaitForBoards();
            duel.A.Find();
            duel.WaitForResults();
            duel.B.Tap("rematchButton");
            duel.Wait(1);
        }
        else
        {
            duel.WaitFor("countdown", () => duel.A.State == States.GamePlayCountDownStarted);
        }
        duel.B.Do(() =>
        {
            RoomManager.instance.AddGamePlayStartTime(Client.Time);
            foreach (var word in RoomManager.instance.Ledger!.Grids[0].gameGrid_!.Words)
                MyPhotonEvents.SendToAll(PhotonSubEventCode.WordCompleteEvent, true, "wce", new WordCompleteEvent { word = word });
        });
        if (isRematch) duel.A.Tap("rematchButton");
        duel.WaitForBoards();
        duel.Wait(3);
        Assert.Equal((States.IsPlaying, (0, 0)), (duel.A.State, duel.A.Score));
    }

    [Fact]
    public void Snatching_the_masters_role_again_and_again_makes_nobody_flood_the_room()
    {
        using var duel = new Duel();
        duel.Search();
        duel.WaitForBoards();
        duel.B.Game.Run.Pause(true);
        duel.Wait(6);
        var answers = 0;
        duel.A.Do(() => Client.OnMasterChange += () => answers += Client.IsMaster ? 1 : 0);
        for (var i = 0; i < 100; i++)
        {
            duel.B.Do(() => Client.SetMaster(Client.Me));
            duel.Wait(.04);
        }
        Assert.InRange(answers, 1, 6);
    }

    [Theory]
    [InlineData(3, 15, 24)]
    [InlineData(15, 3, 1)]
    [InlineData(15, 15, 24)]
    public void The_oddest_grid_that_is_taken_can_be_played(int rows, int columns, int count)
    {
        var letters = string.Concat(Enumerable.Range(0, rows * columns).Select(i => (char)('A' + i * i / 7 % 26)));
        var words = Enumerable.Range(0, letters.Length)
            .Where(cell => cell % columns < columns - 1)
            .Select(cell => new PlacedWord(letters.Substring(cell, columns - cell % columns), cell / columns, cell % columns, WordDirection.Left_to_Right));
        var carrier = new GamePlayDataCarrier { category = null!, gameGrid_ = new(rows, columns, letters, [.. words.DistinctBy(word => word.Text).Take(count)]) };
        using var duel = new Duel();
        using var forger = new Seat(duel.Rooms, Table());
        while (forger.TryReceive(out _)) { }
        forger.Send(new(Kind.RoomProps) { Values = Table(("R1", (byte)0), ("mpsm", (byte)1), ("gst", -100.0), ("gD", 3600.0), ("g1", carrier)) });
        duel.A.Tap("btnMultiplayer");
        duel.A.Tap("Playbutton");
        duel.WaitFor("board", () => duel.A.Ask(() => MatchPlay.IsBoardOpen));
        duel.A.Find();
        duel.WaitFor("result", () => duel.A.State == States.OnWinnerScreenShown);
        Assert.Equal((60, (count, 0)), (duel.A.Coins, duel.A.Score));
    }

    static Dictionary<string, byte[]> Table(params (string Key, object Value)[] values) =>
        values.ToDictionary(entry => entry.Key, entry => MySerializer.GetDataBytes(entry.Value));

    static void ForgeEverything()
    {
        var ledger = RoomManager.instance.Ledger!;
        var (taken, open) = (ledger.Finds[0].Word, PlacedWord.Of(MatchPlay.OpenWords[0]));
        WordCompleteEvent[] words =
        [
            new() { word = taken, score = 99 },
            new() { word = open with { Row = 99 } },
            new() { word = open, gridNumber = -1 },
            new() { word = ledger.Grids[1].gameGrid_!.Words[0], gridNumber = 2 },
            new(),
        ];
        foreach (var word in words) MyPhotonEvents.SendToOthers(PhotonSubEventCode.WordCompleteEvent, true, "wce", word);
        MyPhotonEvents.SendToOthers(AI_WordCompleteEvent, true, "wce", new WordCompleteEvent { word = open });
        MyPhotonEvents.SendToOthers(new PhotonEventData(PlayerLeft, false, "leavG", Client.Other!.Actor, Client.Other.UserId) { senderActor = Client.Other.Actor });
        MyPhotonEvents.SendToOthers(PhotonSubEventCode.Emoji, true, "Emoji", 999);
        foreach (var code in Enum.GetValues<PhotonSubEventCode>().Except([I_M_KickedOut]))
        {
            MyPhotonEvents.SendToOthers(code, true);
            MyPhotonEvents.SendToOthers(new PhotonEventData(code, true) { data = null! });
        }
        foreach (var kind in Enum.GetValues<PhotonEventCode>()) Client.Raise((byte)kind, [1, 2, 3], toAll: false, isKept: false);
        Client.Raise((byte)PhotonEventCode.PlayerStream, [0, 99, 0, 0, 0], toAll: false, isKept: false);
        RoomManager.instance.AddGamePlayStartTime(Client.Time - 1);
        Client.Write(new() { ["R1"] = (byte)0, ["g1"] = 7 });
        Client.Write(new() { ["R1"] = (byte)1 });
    }
}
