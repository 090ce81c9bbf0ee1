/*
 * Gives tests a session in tester mode and the gestures to work its panels. Start fills in the
 * settings once the session exists, then lets 1.5 seconds of the game pass. TapEach and Write move
 * the game's clock on, while Await and AwaitText poll with the clock standing still.
 */
using System.Diagnostics;

namespace Gridlume.Tests;

static class TesterPlay
{
    /// <summary>At home, as after a start with "--tester".</summary>
    public static Session Start(FileServer? server = null, string? folder = null)
    {
        var game = new Session(folder, options => Session.AtHome(options with { IsForTesters = true }));
        Settings.Set("testerFolders", "ann, bob");
        Settings.Set("testServer", server?.Address ?? "");
        Settings.Set("testSounds", $"{server?.Address}/sounds/");
        game.Wait(1.5);
        return game;
    }

    public static void TapEach(this Session game, params string[] buttons)
    {
        foreach (var button in buttons)
        {
            game.Tap(button);
            // Lets what the tap has opened appear before the next button is looked for.
            game.Wait(.8);
        }
    }

    public static void Write(this Session game, string field, string text)
    {
        game.Tap(field);
        // Emptied first, so that the field ends up with the typed text alone.
        game.Get(field).Get<TextField>()!.Value = "";
        game.Run.Type(text);
        game.Run.Press(Key.Enter);
        game.Frame();
    }

    /// <summary>The network takes real time, and none of the game's.</summary>
    public static void Await(this Session game, Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            // Fails after 60 seconds with the texts on screen instead of hanging.
            Assert.True(waited.Elapsed.TotalSeconds < 60, $"On screen: {string.Join(" | ", game.Texts)}");
            game.Run.Frame(0);
        }
    }

    public static void AwaitText(this Session game, string text) => game.Await(() => game.Sees(text));
}
