using Gridlume.Online;

namespace Gridlume.Tests;

public class LogCaptureTests : CloudStory
{
    IEnumerable<CloudRow> Rows => Sent(Op.Put, Tables.Exceptions).Select(request => request.Values);

    [Fact]
    public void An_error_is_sent_once_without_who_had_it_and_marked_when_the_game_goes_on()
    {
        Game.Sync();
        var message = $"Can't read\n{Game.Folder}/x of {Environment.UserName} on {Environment.MachineName} {new string('é', 9000)}";
        for (var frame = 0; frame < 60; frame++) Fail(message);
        Game.Run.Log.Warning("No error");

        var text = Assert.Single(Rows).Text("LogString")!;
        // In a container a user may have no name.
        var user = Environment.UserName == "" ? "" : "?";
        Assert.StartsWith($"InvalidOperationException: Can't read ~/x of {user} on ? é", text);
        Assert.InRange(System.Text.Encoding.UTF8.GetByteCount(text), 8191, 8192);

        Open("PersonalizeOfferLegal");
        Game.Back();
        var mark = Assert.Single(Sent(Op.Set, Tables.Exceptions));
        Assert.Equal(("1", "true"), (mark.Key, mark.Values.Text("Accessible")));
    }

    [Fact]
    public void An_error_from_before_the_start_waits_in_a_file_until_it_has_arrived()
    {
        Fail("Early");
        Refuse(request => request.Table == Tables.Exceptions);
        Game.Wait(9);
        Assert.True(Game.Run.Files.Exists(LogCapture.FileName));

        Recover();
        On("home").Wait(9);
        Assert.Equal(("true", 1, false), (Rows.Last().Text("IsLaunchIssue"), Rows.Last().Number("QueryId"), Game.Run.Files.Exists(LogCapture.FileName)));
    }

    [Fact]
    public void Offline_an_error_is_dropped_and_uses_no_number()
    {
        Game.Sync();
        Settings.Set("offline", "true");
        Fail("Unheard");
        Settings.Set("offline", "");
        Fail("Heard");
        Assert.Equal(1, Assert.Single(Rows).Number("QueryId"));
    }

    [Fact]
    public void An_error_in_reporting_an_error_is_not_reported_in_its_turn()
    {
        Game.Sync();
        Server.Meddle = (_, _) =>
        {
            Fail($"While reporting {Rows.Count()}");
            throw new InvalidOperationException("Unsendable");
        };
        Fail("First");
        Recover();
        Assert.Contains("First", Assert.Single(Rows).Text("LogString"));
    }

    void Fail(string message)
    {
        Game.Run.Log.Exception(new InvalidOperationException(message));
        Game.TakeErrors();
    }
}
