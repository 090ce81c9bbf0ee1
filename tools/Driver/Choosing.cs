using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Finds the way between screens, as a player who waits until each of them answers.</summary>
public static class Choosing
{
    /// <summary>Taps as soon as presses count, and waits until the screen that it leads to answers.</summary>
    public static void Choose(this Session session, string button, string leadsTo)
    {
        session.WaitFor($"\"{button}\" to press", () => InputController.CanInput && session.TryGet(button) is not null);
        session.Tap(button);
        session.WaitForScreen(leadsTo);
    }

    public static void WaitForScreen(this Session session, string screen) =>
        session.WaitFor($"\"{screen}\"", () => StackManager.Instance.PeekScreenName() == screen && InputController.CanInput);

    /// <summary>Wins the special level behind a star.</summary>
    public static void PlaySpecial(this Session session, string star)
    {
        session.Choose(star, "SpecialLevelNotification");
        session.Choose("btnPlay", "GamePlay");
        session.WinLevel();
    }

    /// <summary>Leaves the top screen for the casual map, and shows the stars that it otherwise hides.</summary>
    public static void OpenMapWithStars(this Session session, int lastUnlocked)
    {
        session.Run.Preferences.SetInt("CasualLastUnlockedLevel", lastUnlocked);
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("EpisodeScreenCasual", 0);
        EpisodeScreenCasual.Instance!.Road.ShowsSpecials = true;
    }

    /// <summary>Leaves the level by its pause screen.</summary>
    public static void LeaveLevel(this Session session, string leadsTo)
    {
        session.Choose("PauseButton", "GamePauseScreen");
        session.Choose("btnHome", leadsTo);
    }

    /// <summary>From a won level, past its result and whatever opens over that.</summary>
    public static void GoBackTo(this Session session, string chooser)
    {
        session.WaitFor("result", () => StackManager.Instance.PeekScreenName() != "GamePlay");
        while (StackManager.Instance.PeekScreenName() != chooser)
        {
            session.WaitFor("open gate", () => InputController.CanInput);
            session.Back();
        }
        session.WaitForScreen(chooser);
    }
}
