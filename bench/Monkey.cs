/*
 * Plays the game with random input, round after round, in one process and one temporary folder.
 * Each round may begin a level, disturbs the game up to 24 times, sometimes closes and reopens it,
 * and then has to reach the main screen by ordinary taps. Failures travel as exceptions up to
 * Check, which prints the remembered steps and returns 1. The seed feeds both the dice and the
 * first game, and later games draw theirs from the dice, so a failing run is repeated with the
 * same seed and rounds.
 */
using System.Numerics;
using Gridlume.Engine;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>
/// Presses, drags, goes back, leaves and closes the game at the worst moments. After each round a calm player must find home again,
/// with all that he had. If not, the last steps are printed.
/// </summary>
sealed class Monkey(int seed)
{
    const int StepsShown = 25, StepsHome = 30;

    /// <summary>A calm player leaves a screen by the first of these that is there.</summary>
    static readonly string[] WaysOut = ["btnHome", "btnNo", "btnClose", "CloseBtn", "btnNotNow", "btnPlay"];

    readonly Random dice = new(seed);
    readonly Queue<string> steps = [];
    readonly string folder = Directory.CreateTempSubdirectory("gridlume-").FullName;
    Session game = null!;

    static string Top => StackManager.Instance.PeekScreenName();

    /// <summary>
    /// A tuple, so Reopen can compare all four values at once. It reads the game that is running
    /// now.
    /// </summary>
    static (int, int, int, int) Possessions =>
        (UserProfile.Instance.GetTotalCoin(), UserProfile.Instance.GetTotalKey(), Run.Current.Preferences.GetInt("CasualLastUnlockedLevel", 1), UserProfile.Instance.UserProfileData_.TotalPlayedGames);

    /// <summary>
    /// Only buttons that a touch at their middle would really hit; one covered by something else is
    /// left out.
    /// </summary>
    IReadOnlyList<Button> Buttons => [.. game.Run.Root.GetAllBelow<Button>().Where(button => game.Run.Stage.Hit(button.Node.Middle()) == button)];

    public static int Check(int rounds, int seed)
    {
        var monkey = new Monkey(seed);
        try
        {
            monkey.game = new(monkey.folder, seed: seed);
            for (var i = 0; i < rounds; i++) monkey.Play();
            monkey.game.Dispose();
            Console.WriteLine($"{rounds} rounds, and the game can still be played.");
            return 0;
        }
        catch (Exception error)
        {
            Console.WriteLine($"{error.Message}\n{string.Join("\n", monkey.steps)}");
            return 1;
        }
        finally
        {
            // Reopen hands the same folder to every new game, so it goes only when the whole run
            // is over.
            Directory.Delete(monkey.folder, recursive: true);
        }
    }

    void Play()
    {
        if (dice.Next(3) > 0) BeginLevel();
        for (var i = dice.Next(25); i > 0; i--) Disturb();
        if (dice.Next(10) == 0) Reopen();
        GoHome();
        // Errors the game has caught itself would pass unnoticed, so the first one ends the run
        // here.
        if (game.TakeErrors() is [var error, ..]) throw new InvalidOperationException(error);
    }

    /// <summary>Most of the game happens around a level's end.</summary>
    void BeginLevel()
    {
        GameMode[] modes = [GameMode.Classic_WithTimer, GameMode.Classic_WithoutTimer, GameMode.Casual];
        game.OpenLevel(modes[dice.Next(modes.Length)], "Animals");
        Note("a level begins");
        // Either the words are found, or the timer is set to a value below 1, so that the end is
        // near.
        if (dice.Next(2) == 0) game.FindWords();
        else TimerController.Instance.Set(dice.NextSingle());
    }

    void Disturb()
    {
        var run = game.Run;
        // A number whose condition fails, and 10 or 11, does nothing but wait below.
        switch (dice.Next(12))
        {
            case < 5 when Buttons is { Count: > 0 } buttons:
                Press(buttons[dice.Next(buttons.Count)]);
                // Picked from the list made before the first press, so this button may be on its
                // way out already.
                if (dice.Next(4) == 0) Press(buttons[dice.Next(buttons.Count)]);
                break;
            case 5:
                Note("back");
                run.Press(Key.Back);
                break;
            case 6:
                Note("leaves for a second");
                run.Pause(true);
                run.Rest(1);
                run.Pause(false);
                break;
            case 7:
                Note("hitch");
                run.Frame(dice.NextDouble() * 1.5);
                break;
            case 8:
                Note("drag");
                game.Touch(TouchKind.Down, Anywhere());
                game.Frame();
                game.Touch(TouchKind.Move, Anywhere());
                break;
            // FindIndex gives -1 once all words are completed, and then the case doesn't apply.
            case 9 when Top == "GamePlay" && PuzzlePlay.Grid.filledWords.FindIndex(word => !word.isCompleted) is >= 0 and var next:
                Note("word");
                game.DragWord(next);
                break;
        }
        // The product of two random numbers favours short waits: 0.375 s on average, never 1.5 s.
        game.Wait(dice.NextDouble() * dice.NextDouble() * 1.5);
    }

    /// <summary>With luck the finger is still down when the next thing happens.</summary>
    void Press(Button button)
    {
        Note(button.Node.Name);
        game.Touch(TouchKind.Down, button.Node.Middle());
        if (dice.Next(2) == 0) game.Frame();
        // One press in four is not released here; GoHome lifts the finger at the latest.
        if (dice.Next(4) > 0) game.Touch(TouchKind.Up, button.Node.Middle());
    }

    void Reopen()
    {
        Note("closes and comes back");
        game.Frame();
        // Must be read before Dispose, while the old game is still the running one.
        var before = Possessions;
        game.Dispose();
        game = new(folder, seed: dice.Next());
        if (Possessions != before) throw new InvalidOperationException($"The player had {before} and has {Possessions}.");
    }

    void GoHome()
    {
        // A drag or an unreleased press may have left the finger down, which would disturb the
        // calm taps.
        game.Touch(TouchKind.Up, default);
        for (var i = 0; i < StepsHome; i++)
        {
            game.Wait(.5);
            game.WaitFor("way on", () => InputController.CanInput && Buttons.Count > 0);
            if (StackManager.Instance.GameWindowStack.CountBy(screen => screen.Name).Any(screen => screen.Value > 1)) throw new InvalidOperationException("A screen is open twice.");
            if (Top == "MainScreen") return;
            // The level is left by going back; elsewhere the order of WaysOut decides, so btnHome
            // wins over btnClose when both can be hit.
            if (Top == "GamePlay") game.Back();
            else if (WaysOut.Select(name => Buttons.FirstOrDefault(button => button.Node.Name == name)).FirstOrDefault(button => button is not null) is { } way) game.Tap(way.Node);
        }
        throw new InvalidOperationException($"No way leads home from {Top}.");
    }

    /// <summary>
    /// The middle of the stage is zero, so x runs from minus half the width to plus half.
    /// </summary>
    Vector2 Anywhere() => new((dice.NextSingle() - .5f) * Stage.Width, (dice.NextSingle() - .5f) * Stage.Height);

    void Note(string step)
    {
        steps.Enqueue($"{game.Run.Clock.RealTime:0.00} {Top}: {step}");
        // The 26th step pushes out the oldest, so the 25 before a failure remain.
        if (steps.Count > StepsShown) steps.Dequeue();
    }
}
