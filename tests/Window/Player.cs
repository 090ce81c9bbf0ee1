using System.Diagnostics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume.WindowTest;

/// <summary>
/// Plays the real game by looking at a twin: the same game without a window, with the same files and the same seed, which does the
/// same steps at the same time and tells where everything is.
/// </summary>
sealed class Player : IDisposable
{
    const int Seed = 1;

    /// <summary>Seconds that the real game may lag behind on a busy machine.</summary>
    const double Patience = 1.5;

    readonly DataFolder folder, twinFolder;
    readonly Stopwatch watch;

    public Player(DataFolder folder)
    {
        (this.folder, twinFolder) = (folder, folder.Copy());
        Game = new(folder.Path, "--seed", $"{Seed}");
        Twin = new(twinFolder.Path, Launch.Start, DateTimeOffset.Now, Seed);
        watch = Stopwatch.StartNew();
    }

    public RealGame Game { get; }

    public Session Twin { get; }

    public void Tap(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            var readySince = Twin.Run.Clock.RealTime;
            Twin.WaitFor($"\"{button}\"", atMost: 40, condition: () =>
            {
                var now = Twin.Run.Clock.RealTime;
                if (Twin.TryGet(button) is null || !InputController.CanInput) readySince = now;
                return now - readySince >= Patience;
            });
            Wait(0);
            TapNow(button);
        }
    }

    public void TapNow(string button)
    {
        var node = Twin.Get(button);
        Game.Click(node.Middle());
        Twin.Tap(node);
    }

    /// <summary>Closes the real game, which must have earned and spent what the twin has.</summary>
    public void CloseAndCompare()
    {
        Game.Close();
        var expected = Belongings.Now;
        var saved = folder.Read(() => Belongings.Now);
        if (saved != expected) throw new InvalidOperationException($"The player has {saved}, and should have {expected}.");
    }

    public void FindWords(int count = int.MaxValue)
    {
        Twin.WaitForBoard();
        Wait(Patience);
        for (; count > 0 && NextWord() is { } word; count--) Drag(word);
        Wait(Patience);
    }

    public void Drag(WORD word)
    {
        Game.Drag(PuzzlePlay.Middle(word.First), PuzzlePlay.Middle(word.Last), steps: 4);
        Twin.DragWord(word);
        if (!word.isCompleted) throw new InvalidOperationException($"{word.Text} was not taken.");
    }

    /// <summary>Turns to another window for a while. The next press brings the player back.</summary>
    public void TurnTo(RealGame other, double seconds)
    {
        other.Activate();
        Twin.Run.Pause(true);
        Game.Wait(seconds);
        Twin.Run.Rest(seconds);
        Twin.Run.Pause(false);
    }

    /// <summary>Lets time pass for both, and the one that is behind catch up.</summary>
    public void Wait(double seconds)
    {
        Twin.Wait(Math.Max(0, -Lead) + seconds);
        Game.Wait(Math.Max(0, Lead));
    }

    public void Dispose()
    {
        Game.Dispose();
        Twin.Dispose();
        twinFolder.Dispose();
    }

    readonly record struct Belongings(int Coins, int Reveals, int Levels)
    {
        public static Belongings Now => new(
            UserProfile.Instance.GetTotalCoin(),
            UserProfile.Instance.GetPowerCount(GameDataType.WordRevealPower),
            Run.Current.Preferences.GetInt("TotalCompletedLevels"));
    }

    /// <summary>Seconds that the twin is ahead.</summary>
    double Lead => Twin.Run.Clock.RealTime - watch.Elapsed.TotalSeconds;

    WORD? NextWord()
    {
        Twin.WaitFor("word to find", () => UserProfile.Instance.isLevelComplete || PuzzlePlay.NextWord is not null && InputController.CanInput, atMost: 30);
        Wait(Patience / 2);
        return UserProfile.Instance.isLevelComplete ? null : PuzzlePlay.NextWord;
    }
}
