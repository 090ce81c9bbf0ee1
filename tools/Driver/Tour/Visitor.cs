using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A player with a goal: scrolls to the button that he wants, and answers whatever comes between him and it.</summary>
public sealed class Visitor(Session game)
{
    /// <summary>Seconds that he spends on one goal.</summary>
    const double Patience = 30;

    /// <summary>Seconds for which he looks at a screen before he goes on.</summary>
    const double Glance = .3;

    /// <summary>Seconds in which home opens what it has for one who comes back.</summary>
    const double UntilGreeted = .8;

    /// <summary>He leaves a screen by the first of these that he can press; without any, by the back key.</summary>
    static readonly string[] WaysOut =
    [
        "HandButton", "btnHome", "btnNotNow", "btnNo", "btnClose", "CloseBtn", "backButton", "btnOk", "okBtn", "btnGreat",
        "btnNoThanks", "btnContinue", "btnClaim", "btnAccept", "btnGoBack", "btnSkip", "btnSave", "card-2", "btnPlay",
    ];

    /// <summary>The screen that he has come for. All others that lie in front are in his way.</summary>
    string here = "";

    public static string Top => StackManager.Instance.PeekScreenName();

    static bool IsOnPage => Top is "" or "MainScreen" or "GamePlay" or "UpWordScreen" || Top.Contains("Episode") && !Top.Contains("Help");

    /// <summary>One popup keeps the gate closed until its button has been pressed.</summary>
    static bool IsHeard => InputController.CanInput || Top == "P_PreRegisterReward";

    /// <summary>Something stands in front of the whole game, and answers although the gate is closed.</summary>
    bool IsInterrupted => game.Run.IsPaused;

    bool IsHindered => game.Ad() is not null || Top != here && !IsOnPage;

    public void Press(string name)
    {
        Node? button = null;
        Until($"\"{name}\" to press", () => (InputController.CanInput || IsInterrupted) && (button = Uncover(name)) is not null);
        game.Tap(button!);
        game.Wait(Glance);
    }

    /// <summary>Presses a button again and again, as one does who uses up a power.</summary>
    public void PressUntil(string name, string screen)
    {
        Until(screen, sparing: screen, isDone: () =>
        {
            if (Top == here && InputController.CanInput && Uncover(name) is { } button) game.Tap(button);
            return Top == screen;
        });
        Reach(screen);
    }

    /// <summary>Into the one field of the screen.</summary>
    public void Write(string text)
    {
        game.Tap(StackManager.Instance.PeekScreen()!.GetBelow<TextField>()?.Node ?? throw Lost("field to write in"));
        game.Run.Type(text);
        game.Wait(Glance);
    }

    public void Reach(string screen)
    {
        Until(screen, () => Top == screen && InputController.CanInput && game.Ad() is null, sparing: screen);
        here = screen;
        game.Wait(Glance);
    }

    /// <summary>Drags so often, or until the level is won.</summary>
    public void Find(int words)
    {
        here = "GamePlay";
        for (; words > 0 && !UserProfile.Instance.isLevelComplete; words--)
        {
            Until("word to find", () => UserProfile.Instance.isLevelComplete || Top == here && InputController.CanInput && PuzzlePlay.NextWord is not null);
            if (!UserProfile.Instance.isLevelComplete) game.DragWord(PuzzlePlay.NextWord!);
            game.Wait(.1);
        }
    }

    /// <summary>Lets the level's clock run down, faster than it does.</summary>
    public void RunOutOfTime()
    {
        Reach("GamePlay");
        for (var second = 0; Top == here || Top.Contains("Help"); second++)
        {
            if (second > 1000) throw Lost("end of the time");
            if (IsHindered) Leave();
            game.Run.Frame(1);
            game.Frame();
        }
    }

    public void GoHome()
    {
        here = "";
        do
        {
            Until("way home", () => Top == "MainScreen" && InputController.CanInput && game.Ad() is null, leavesPages: true);
            game.Wait(UntilGreeted);
        }
        while (IsHindered);
    }

    public void Close(string screen)
    {
        here = "";
        Until($"way out of {screen}", () => StackManager.Instance.GameWindowStack.All(open => open.Name != screen), leavesPages: true);
    }

    void Until(string what, Func<bool> isDone, string? sparing = null, bool leavesPages = false)
    {
        for (var end = game.Run.Clock.RealTime + Patience; !isDone(); game.Wait(.1))
        {
            if (game.Run.Clock.RealTime > end) throw Lost(what);
            if (game.Ad() is not null || Top != sparing && (IsHindered || leavesPages && Top != "MainScreen")) Leave();
        }
    }

    void Leave()
    {
        if (game.Ad() is not null)
        {
            game.SkipVideo();
            return;
        }
        if (!IsHeard) return;
        var screen = Top;
        game.Wait(Glance);
        if (Top != screen || !IsHeard || game.Ad() is not null) return;

        var buttons = ButtonsOf(StackManager.Instance.PeekScreen()!);
        // Tried out, the combo could win the level for him.
        if (screen == Lesson.Combo.Screen) buttons.RemoveAll(button => button.Name == "HandButton");
        if (HelpGamePlayDrag.instance?.Word is { } taught) game.DragWord(taught);
        else if (screen == "QuitLevelScreen") game.Tap("btnYes");
        else if (WaysOut.SelectMany(name => buttons.Where(button => button.Name == name)).FirstOrDefault() is { } way) game.Tap(way);
        else if (!screen.Contains("Help")) game.Back();
        game.Wait(Glance);
    }

    /// <summary>The button of that name, or inside the node of that name, if it can be pressed once it has been scrolled to.</summary>
    Node? Uncover(string name)
    {
        foreach (var button in game.Run.Root.GetAllBelow<Button>().Where(button => button.Node.Name == name || button.Node.Parent?.Name == name))
        {
            if (!CanPress(button)) ScrollTo(button.Node);
            if (CanPress(button)) return button.Node;
        }
        return null;
    }

    void ScrollTo(Node node)
    {
        for (var above = node.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<ScrollView>() is not { } view) continue;
            var place = view.Content.Position - (node.Middle() - above.Middle());
            view.ScrollTo(place with { X = -place.X });
        }
    }

    List<Node> ButtonsOf(Node screen) => [.. screen.GetAllBelow<Button>().Where(CanPress).Select(button => button.Node)];

    bool CanPress(Button button) => button.Interactable && game.Run.Stage.Hit(button.Node.Middle()) == button;

    TimeoutException Lost(string what) => new($"No {what}. In front is {Top}, with {string.Join(", ", ButtonsOf(game.Run.Root).Select(button => button.Name))}.");
}
