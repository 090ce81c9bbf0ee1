/*
 * Plays special levels to their win in one session and counts those that pay nothing or lack
 * words. It goes through the casual chooser first, closes it to get back to the main screen, then
 * through the classic one for each difficulty. Win does the same for both: it starts a level,
 * finds its words, compares the coins and returns to the chooser that the next level starts from.
 */
namespace Gridlume.Bench;

/// <summary>Wins every special casual level, and those of each difficulty of a classic theme. Each has to pay, and none may be short of words.</summary>
static class SpecialWins
{
    public static int Check()
    {
        using var session = new Session();
        session.Wait(1);
        Settings.Set("offline", "true");
        // Unlocks the whole casual road before its chooser opens.
        session.Run.Preferences.SetInt("CasualLastUnlockedLevel", UserProfile.TotalCasualLevels);
        var (profile, won, faulty) = (UserProfile.Instance, 0, 0);

        session.Choose("btnCasual", "EpisodeScreenCasual");
        foreach (var level in Enumerable.Range(1, UserProfile.TotalCasualLevels).Where(level => profile.GetCasualSpecialLevelIndex(level) > 0))
            Win("EpisodeScreenCasual", () => profile.LoadCasualLevel(level, isFromLevelComplete: false, isNormalLevel: false));

        session.Choose("btnClose", "MainScreen");
        session.Choose("btnClassic", "EpisodeScreen");
        foreach (var difficulty in CategoryDetails_WithoutTimer.Difficulties.Append(DifficultyType.WithTimer))
        {
            foreach (var after in SpecialLevels.Before(difficulty))
            {
                // Each time, since the chooser comes back without the timer.
                session.Choose($"{difficulty}", "EpisodeScreen");
                session.Wait(.5);
                Win("EpisodeScreen", () => EpisodeScreen.Instance!.btn_levels("Animals", after, after + 1, isSpecial: true));
            }
        }
        Console.WriteLine($"{won} special levels won, {faulty} unpaid or short of words");
        return faulty == 0 ? 0 : 1;

        void Win(string chooser, Action start)
        {
            // Read before the level starts, so that whatever it pays shows as a difference.
            var before = profile.GetTotalCoin();
            start();
            session.Choose("btnPlay", "GamePlay");
            session.FindWords();
            won++;
            // A level with both faults counts once.
            if (profile.GetTotalCoin() <= before || PuzzlePlay.Mode.Goal < GamePlayData.thisLevelData!.totalWords) faulty++;
            session.GoBackTo(chooser);
        }
    }
}
