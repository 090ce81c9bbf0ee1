using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>Plays every level of the modes with a road of their own to its win, one after the other as "Next" leads. None may be short of words.</summary>
static class ModeLevels
{
    /// <summary>The endless roads repeat their last levels before this one.</summary>
    const int Endless = 150;

    sealed record Road(string Name, int Levels, Action<UserProfile> Open);

    static readonly Road[] Roads =
    [
        new("rush", UserProfile.TotalRushLevels, profile => profile.LoadRushModeLevel(1, isFromLevelComplete: false)),
        new("rising rows", UserProfile.TotalUpWardTimerLevels, profile => profile.LoadUpWord_TimerLevel(1, isFromLevelComplete: false)),
        .. Enumerable.Range(1, 3).Select(size => new Road($"rising rows without a timer, size {size}", 24, profile =>
        {
            profile.upword_wot_grid_id = size;
            Enter(GameMode.UpWord_NoTimer, CSVManager.Instance.Getpword_witoutTimerCategory());
        })),
        .. new[] { "UpperLower", "FillInTheBlanks", "FindTheWord" }.Select(twist => new Road(twist, Endless, _ =>
        {
            UserProfile.CurrentSpecialMode = twist;
            Enter(GameMode.ExtraMode, CSVManager.Instance.GetExtraModeCategory());
        })),
    ];

    public static int Check() => Roads.AsParallel().Sum(Play) == 0 ? 0 : 1;

    static void Enter(GameMode mode, string theme)
    {
        (UserProfile.CurrentGameMode, UserProfile.category, UserProfile.CurrentLevel) = (mode, theme, 1);
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("GamePlay", 0);
    }

    /// <returns>How many levels were short of words.</returns>
    static int Play(Road road)
    {
        using var session = new Session();
        session.Wait(1);
        // Nothing is to come between the levels.
        Settings.Set("offline", "true");
        road.Open(UserProfile.Instance);
        var shortOnes = 0;
        for (var level = 1; level <= road.Levels; level++)
        {
            session.WaitFor("new board", () => !UserProfile.Instance.isLevelComplete);
            session.WaitForBoard();
            if (PuzzlePlay.Mode is not RisingMode && PuzzlePlay.Mode.Goal < GamePlayData.thisLevelData!.totalWords) shortOnes++;
            session.WinLevel();
            if (UserProfile.Instance.CompleteLevelSpelCnt < PuzzlePlay.Mode.Goal) shortOnes++;
            if (level < road.Levels) GoOn(session);
        }
        Console.WriteLine($"{road.Name}: {road.Levels} levels won, {shortOnes} short of words");
        return shortOnes;
    }

    /// <summary>Past the result, and whatever opens over it.</summary>
    static void GoOn(Session session)
    {
        while (StackManager.Instance.PeekScreenName() != "GamePlay")
        {
            session.Wait(2);
            session.WaitFor("open gate", () => InputController.CanInput);
            if (StackManager.Instance.PeekScreenName() == "LevelComplete") session.Tap("btnNextLevel");
            else session.Back();
            session.Wait(.3);
        }
    }
}
