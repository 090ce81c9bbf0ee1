using Quillmoor.Controllers;

namespace Gridlume.Tests.Menus;

/// <summary>From the home screen to a classic level and back.</summary>
public sealed class ChooserTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("gridlume-").FullName;

    static UserProfile Profile => UserProfile.Instance;

    static (GameMode, DifficultyType, string, int) Played => (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category, UserProfile.CurrentLevel);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    Session Open()
    {
        var session = new Session(folder);
        session.Wait(1);
        Tap(session, "btnClassic");
        session.WaitFor("chooser", () => session.TryGet("EpisodeScreen") is not null);
        return session;
    }

    /// <summary>As soon as presses count.</summary>
    static void Tap(Session session, string name)
    {
        session.WaitFor("open gate", () => InputController.CanInput);
        session.Tap(name);
    }

    static void Play(Session session, string theme)
    {
        Tap(session, theme);
        session.WaitFor("level", () => GamePlayData.instance is not null && InputController.CanInput);
    }

    /// <summary>Leaves the level for the chooser, as the pause screen does.</summary>
    static void Leave(Session session)
    {
        Profile.isHomeScreenFromPaused = true;
        StackManager.Instance.DeSpawnUIScreen();
        Profile.isHomeScreenFromPaused = false;
        session.Wait(.1);
    }

    [Fact]
    public void A_newcomer_begins_with_an_easy_starter_board()
    {
        using var session = Open();
        Play(session, "category-1");
        Assert.Equal((GameMode.Classic_WithoutTimer, DifficultyType.Easy, "Animals", 1), Played);
        Assert.True(Profile.isResourceLevel);
        Leave(session);
        Assert.Equal("EpisodeScreen", StackManager.Instance.PeekScreenName());
        session.Back();
        Assert.Equal("MainScreen", StackManager.Instance.PeekScreenName());
    }
}
