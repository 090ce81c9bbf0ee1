/*
 * Brings a session to the list of classic themes as different players find it: a newcomer, an old
 * player, one on the timed list, and one with a level left unfinished. Open sets up the progress
 * and taps the classic button; Timed and Below go on from there. Open and Timed also serve the
 * help shots.
 */
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Where a classic level is chosen.</summary>
static class ChooserShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["chooser"] = session => Open(session, lastPlayed: 7),
        ["chooser-newcomer"] = session => Open(session),
        ["chooser-timed"] = Timed,
        ["chooser-below"] = Below,
        ["continue"] = Continue,
    };

    /// <param name="lastPlayed">The theme at which an old player stopped; a newcomer has none.</param>
    public static void Open(Session session, int lastPlayed = 0)
    {
        session.Wait(1);
        // A newcomer's 0 skips all of this, and the session's progress stays as it was.
        if (lastPlayed > 0)
        {
            session.Run.Preferences.SetInt("LastPlayedCategory", lastPlayed);
            int[] won = [20, 0, 5, 3, 0, 0, 11, 7, 0, 0];
            for (var i = 0; i < won.Length; i++)
            {
                CategoryLocks.Open(i + 1);
                // The next level after those won is open: 20 won gives 21, and none won gives 1.
                // Index i holds theme i + 1.
                UserProfile.Instance.CatDetailsList_WithoutTimer[i].lastUnlockedLevelEasy = won[i] + 1;
            }
            // Index 8 is the ninth theme. Its unlocking by video has 19.3 hours left, which is 19
            // hours and 18 minutes.
            var sports = UserProfile.Instance.CatDetailsList_WithTimer[8];
            (sports.isUnlockedThroughVideo, sports.unlockTimer) = (true, StoredTime.Write(TrustedClock.UtcNow.AddHours(19.3)));
        }
        session.Tap("btnClassic");
        session.Wait(3);
    }

    /// <summary>The end of the list.</summary>
    static void Below(Session session)
    {
        Open(session, lastPlayed: 7);
        session.Drag([new(0, -400), new(0, 300)]);
        session.Wait(2);
    }

    public static void Timed(Session session)
    {
        Open(session, lastPlayed: 7);
        session.Tap("WithTimer");
        session.Wait(1);
    }

    /// <summary>The player left a level in the middle, and comes back.</summary>
    static void Continue(Session session)
    {
        session.OpenLevel(GameMode.Classic_WithoutTimer);
        session.FindWords(1);
        // The level's screen is closed without a win, so its one found word is what there is to
        // come back to.
        StackManager.Instance.DeSpawnUIScreen();
        StackManager.Instance.SpawnUIScreen("MainScreen");
        session.Wait(1);
        session.Tap("btnClassic");
        session.Wait(3);
    }
}
