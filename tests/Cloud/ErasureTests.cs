using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class ErasureTests : CloudStory
{
    const string Request = "PersonalizeDataDeleteRequest", Info = "PersonalizeDataDeleteInfo", Notice = "PersonalizeDeleteNotice", Error = "GDPRConnectionError";

    static bool IsPending => Stored.Has("DataEraseEndDate");

    static DateTimeOffset Deadline => DateTimeOffset.FromUnixTimeSeconds(long.Parse(GDPRController.UserGDPR_Data.DeleteReqTime));

#if !DEBUG
    [Fact]
    public void The_deadline_is_a_week_after_the_servers_day_in_24_hours()
    {
        Server.Ahead = TimeSpan.FromDays(1);
        AskToErase();
        Assert.True(Game.Sees("June 9, 2026 11:59 PM UTC"));
        Assert.Equal("2026-06-09 23:59:00", Assert.Single(Sent(Op.Set, Tables.Erasures)).Values.Text("Delete_Time"));
    }
#endif

    [Fact]
    public async Task A_request_leads_home_greets_the_next_launch_and_can_be_taken_back()
    {
        AskToErase();
        Assert.Equal((Info, true), (Top, RowOf(Tables.Profile)!.Flag("delete_request_status")));
        Game.Back();
        Assert.Equal(("MainScreen", true), (Top, MainScreen.instance!.Node.Touchable));
        var deadline = Deadline;

        On("home").Wait(2);
        Assert.Equal((Notice, false), (Top, GPGSHelper.Instance.isLoggedIn()));
        Game.Back();
        Assert.Equal("GameQuitScreen", Top);
        Game.Wait(1);
        Game.Back();

        // The second step of taking it back fails; the first one decides.
        Refuse(request => request.Op == Op.Delete);
        Press("btnCancelErase");
        Game.Sync();
        Assert.Equal((false, false, "NULL"), (IsPending, GDPRController.UserGDPR_Data.DeleteReqStatus, RowOf(Tables.Profile)!.Text("delete_request_timestamp")));
        Assert.DoesNotContain(StackManager.Instance.GameWindowStack, screen => screen.Name == Notice);
        Quit();
        Assert.Equal(0, await EraseDue(deadline.UtcDateTime.AddDays(1)));
    }

    [Fact]
    public void The_notice_waits_for_a_popup_that_greets_the_player_first()
    {
        AskToErase();
        On("home");
        StackManager.Instance.SpawnUIScreen("GameQuitScreen");
        Game.Wait(3);
        Assert.Equal("GameQuitScreen", Top);
        Game.Back();
        Game.Wait(1);
        Assert.Equal(Notice, Top);
    }

    [Fact]
    public void A_request_is_taken_back_also_by_a_press_before_the_cloud_has_started()
    {
        AskToErase();
        On("home").WaitForScreen(Notice);
        InputController.Instance.EnableInput();
        Game.Run.Root.GetBelow<PersonalizeDeleteNotice>()!.OnEraseCancelButtonClick();
        Game.Wait(.35);
        Assert.Equal((Notice, false), (Top, AWSManager.Instance.isAWSAvailable));
        Game.Sync();
        Assert.False(IsPending);
    }

    [Theory]
    [InlineData(Op.Time, "")]
    [InlineData(Op.Set, Tables.Profile)]
    [InlineData(Op.Set, Tables.Erasures)]
    public void A_failure_is_told_at_once_and_nothing_is_pending(Op op, string table)
    {
        Refuse(request => request.Op == op && request.Table == table);
        AskToErase();
        Assert.Equal((Error, false), (Top, IsPending));
        Recover();
        Press("btnOk");
        Press("btnErase");
        Assert.Equal(Info, Top);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Who_keeps_their_data_while_the_server_is_away_keeps_it_and_the_server_hears_of_it_later(bool playsAlone)
    {
        AskToErase();
        var deadline = Deadline;
        Refuse(_ => true);
        On("home", Monday.AddMinutes(1)).WaitForScreen(Notice);
        Press("btnCancelErase", wait: 3);
        Assert.True(Game.Sees("The server localhost doesn't answer") && !IsPending);
        if (playsAlone) On("home", Monday.AddMinutes(1), Alone).Sync();
        Recover();
        On("home", Monday.AddMinutes(2)).Sync();
        Assert.False(RowOf(Tables.Profile)!.Flag("delete_request_status"));
        Assert.Equal(0, await EraseDue(deadline.UtcDateTime.AddDays(1)));
    }

    [Fact]
    public void A_server_that_says_nothing_at_all_keeps_nobody_from_learning_that_their_data_stays()
    {
        AskToErase();
        CloudLink.Current.Use(new SilentCloud());
        Press("btnCancelErase", wait: 6);
        Assert.True(Game.Sees("The server localhost doesn't answer") && Top != Info);
    }

    [Fact]
    public async Task An_order_that_was_told_as_failed_is_taken_back()
    {
        Server.Meddle = (request, answer) => answer() is var given && request.Table == Tables.Erasures ? Outcome.Failed : given;
        AskToErase();
        Assert.Equal(Error, Top);
        Recover();
        Game.Wait(30);
        Assert.Equal(0, await EraseDue(Monday.UtcDateTime.AddDays(30)));
    }

    [Fact]
    public async Task Whoever_asked_alone_or_plays_on_after_the_servers_deadline_is_erased_there_too()
    {
        On("home", start: Session.AtHome);
        AskToErase();
        var deadline = Deadline;
        On("home", Monday.AddMinutes(1)).Sync();
        Assert.True(RowOf(Tables.Profile)!.Flag("delete_request_status"));
        // The device's clock is slow.
        Assert.Equal(1, await EraseDue(deadline.UtcDateTime));
        Game.Wait(32);
        Assert.NotNull(RowOf(Tables.Profile));
        Assert.Equal(1, await EraseDue(deadline.UtcDateTime));
    }

    [Fact]
    public void Nobody_takes_another_code_while_this_ones_erasure_is_pending()
    {
        On("brother").Sync();
        var brother = AWSManager.Instance.Code;
        On("home");
        AskToErase();
        Game.Back();
        Open("PlayerCode");
        Press("btnSignIn");
        Assert.Equal(Info, Top);

        // Nor before the server knows that it is taken back.
        Refuse(request => request is { Op: Op.Set, Table: Tables.Profile });
        Press("btnCancelErase", wait: 3);
        Game.Run.Root.GetBelow<TextField>()!.Value = brother.Grouped;
        Press("btnSignIn");
        Assert.Equal(("PlayerCode", true), (Top, Game.Sees("We couldn't reach our server")));
    }

    [Theory]
    [InlineData(-30)]
    [InlineData(100_000)]
    public void A_server_whose_clock_is_far_off_sets_no_deadline(int days)
    {
        Server.Ahead = TimeSpan.FromDays(days);
        AskToErase();
        Assert.Equal((Error, false), (Top, IsPending));
    }

    [Fact]
    public void Silence_can_be_left_or_is_given_up_on_and_a_second_press_asks_nothing()
    {
        Game.Sync();
        var silent = new SilentCloud();
        CloudLink.Current.Use(silent);
        Open(Request);
        Press("btnErase");
        Press("btnClose", wait: 46);
        Assert.Equal(("MainScreen", false), (Top, GDPRController.UserGDPR_Data.DeleteReqStatus));

        silent.Asked.Clear();
        Open(Request);
        Press("btnErase");
        Game.Run.Root.GetBelow<PersonalizeDataDeleteRequest>()!.OnEraseMyDataClick();
        Game.Wait(43);
        Assert.Equal((Request, 1), (Top, silent.Asked.Count(op => op == Op.Time)));
        Game.Wait(2);
        Assert.Equal(Error, Top);
    }

    [Fact]
    public void An_order_that_is_confirmed_after_it_was_given_up_on_erases_nothing()
    {
        Game.Sync();
        var slow = new SilentCloud();
        CloudLink.Current.Use(slow);
        Open(Request);
        Press("btnErase");
        slow.Confirm(Monday);
        Game.Wait(.1);
        slow.Confirm(Monday);
        Game.Wait(45);
        Assert.Equal(Error, Top);
        slow.Confirm(Monday);
        Game.Wait(.1);
        Assert.False(IsPending);
    }

    [Fact]
    public void Past_the_deadline_nothing_is_uploaded_and_a_game_that_is_still_open_starts_anew()
    {
        var machine = new RecordingPlatform();
        On("home", start: options => Server.Start(options with { Platform = machine }));
        AskToErase();
        Assert.False(machine.IsRestarting);
        Game.Run.Pause(true);
        Game.Run.Rest((Deadline - Game.Run.Clock.Now).TotalSeconds + 1);
        Server.Requests.Clear();
        Game.Run.Pause(false);
        UserProfile.Instance.UpdateTotalCoin(5, CoinType.freeCoins);
        Game.Wait(3);
        Quit();
        Assert.Equal((0, true), (Server.Requests.Count, machine.IsRestarting));
    }

    [Fact]
    public void The_wipe_takes_the_cloud_of_this_device_along()
    {
        On("alone", start: Session.AtHome);
        AskToErase();
        var (deadline, identity) = (Deadline, AWSManager.Instance.UniqueId);
        Assert.True(File.Exists(Path.Combine(Game.Folder, LocalCloud.FileName)));

        On("alone", deadline.AddMinutes(1), Session.AtHome);
        Assert.Empty(Directory.GetFiles(Game.Folder, LocalCloud.FileName + "*"));
        Assert.NotEqual(identity, AWSManager.Instance.UniqueId);
    }

    void AskToErase()
    {
        Game.Sync();
        Open("PersonalizeOfferLegal");
        Press("btnDataRequest");
        Press("btnErase");
    }

    sealed class SilentCloud : ICloud
    {
        readonly Queue<TaskCompletionSource<Answer>> waiting = [];

        public List<Op> Asked { get; } = [];

        public Task Idle => Task.CompletedTask;

        public Task<Answer> Send(Request request)
        {
            Asked.Add(request.Op);
            waiting.Enqueue(new());
            return waiting.Last().Task;
        }

        /// <summary>At last it says yes to all that it was asked.</summary>
        public void Confirm(DateTimeOffset now)
        {
            while (waiting.TryDequeue(out var next)) next.SetResult(new(Outcome.Ok) { Time = now.UtcDateTime });
        }

        public void Dispose() { }
    }
}
