using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class UpdateTests : IDisposable
{
    const string Page = "https://store.example/gridlume";

    readonly RecordingPlatform device = new();
    readonly Session first;
    Session session;

    public UpdateTests() => session = first = device.Start();

    static string Top => StackManager.Instance.PeekScreenName();

    public void Dispose()
    {
        if (session != first) session.Dispose();
        first.Dispose();
    }

    [Theory]
    [InlineData("1.2.10", "1.3.0", true)]
    [InlineData("1.3.0", "1.2.10", false)]
    [InlineData("1.2.10", "1.2.10", false)]
    [InlineData("1.0.0", "1.0.0.0", false)]
    [InlineData("1.0.0", "2", true)]
    [InlineData("1.0.0", "2.0b", false)]
    [InlineData("1.0.0", "", false)]
    public void Versions_are_compared_number_by_number(string version, string other, bool isOlder) =>
        Assert.Equal(isOlder, InAppUpdateController.IsOlder(version, other));

    [Fact]
    public void A_required_version_is_offered_twice_and_then_insisted_on_but_never_without_a_page()
    {
        Settings.Set("storePage", Page);
        session.Run.Preferences.SetInt("GoogleUpdateAppAccess", 0);
        InAppUpdateController.Instance.SetGameUpdatePreference("99.0");
        session.Wait(1);
        Assert.Equal("MainScreen", Top);

        Assert.Equal([StoreSheet.Update, StoreSheet.Update, "InappUpdatePopup"], [Greeting(2), Greeting(3), Greeting(4)]);
        session.Wait(5);
        Assert.Equal(("InappUpdatePopup", null), (Top, session.TryGet("btnClose")));
        session.Tap("btnUpdate");
        session.Wait(1);
        Assert.Equal([Page], device.Opened);

        Settings.Set("storePage", "no address");
        Assert.Equal("MainScreen", Greeting(5));
    }

    [Fact]
    public void A_newer_version_is_offered_every_fifth_session()
    {
        Settings.Set("storePage", Page);
        Settings.Set("storeVersion", "99.0");
        Assert.Equal([StoreSheet.Update, "MainScreen", StoreSheet.Update], [Greeting(2), Greeting(6), Greeting(7)]);
    }

    /// <summary>What is in front at the start of a session. The player tries to close it.</summary>
    string Greeting(int number)
    {
        session.Close();
        session = device.Start(first.Folder);
        // These tests set the operator's constants themselves.
        DataBaseManager.Instance.Enabled = false;
        session.Run.Preferences.SetInt("currentSessionCount", number);
        session.Wait(1);
        var top = Top;
        if (top != "MainScreen") session.Back();
        session.Wait(.5);
        return top;
    }
}
