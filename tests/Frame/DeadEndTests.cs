using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>The player is never left before an empty window.</summary>
public sealed class DeadEndTests
{
    static string Top => StackManager.Instance.PeekScreenName();

    [Fact]
    public void Back_between_two_levels_does_not_close_the_puzzle()
    {
        using var game = new Session();
        game.Wait(1);
        game.Choose("btnCasual", "GamePlay");
        game.WinLevel();
        game.WaitForScreen("LevelComplete");
        game.Wait(3);
        game.Tap("btnNextLevel");
        game.WaitFor("end of the result", () => Top == "GamePlay");

        // A long frame outlasts the time for which the press has closed the gate.
        game.Run.Press(Key.Back);
        game.Run.Frame(2);

        game.WaitForBoard();
    }

    [Fact]
    public void A_popup_that_is_fading_cannot_close_the_screen_below_it_too()
    {
        using var game = new Session();
        game.Wait(1);
        game.Choose("btnExtraMode", "EpisodeExtraMode");
        game.Choose("btn-info", "GiftBoxInfo");
        game.Wait(1);
        var close = game.Get("btnClose").Middle();
        game.Tap("btnClose");
        game.WaitFor("end of the popup", () => Top != "GiftBoxInfo");

        // While the player is away the gate opens, and the popup doesn't fade on.
        game.Run.Rest(1);
        game.Touch(TouchKind.Down, close);
        game.Touch(TouchKind.Up, close);
        game.Wait(1);

        Assert.NotEqual("", Top);
    }
}
