using Gridlume;
using Quillmoor.Controllers;

namespace Gridlume.WindowTest;

/// <summary>
/// Plays the real game by looking at a twin: the same game without a window, which does the same steps and tells where everything is.
/// </summary>
sealed class Player(RealGame game, Session twin)
{
    /// <summary>Seconds that the real game may lag behind on a busy machine.</summary>
    const double Patience = 2;

    public void Tap(string button)
    {
        twin.WaitFor(button, () => twin.TryGet(button) is not null && InputController.CanInput, atMost: 20);
        twin.Wait(1);
        var node = twin.Get(button);
        game.Wait(Patience);
        game.Click(node.Middle());
        twin.Tap(node);
    }

    /// <summary>Finds the word that the first help shows, on a board that the twin has, too.</summary>
    public void FollowHelp()
    {
        twin.WaitForHelp(Lesson.Drag.Screen);
        game.Wait(2 * Patience);
        game.Look("first-help");
        var word = HelpGamePlayDrag.instance!.Word!;
        Drag(new(word.Text, word.First, word.Last));
    }

    /// <summary>Finds a word of the real game's own board, which is as large as the twin's.</summary>
    public void Drag(StoredWord word)
    {
        twin.Frame();
        game.Drag(PuzzlePlay.Middle(word.First), PuzzlePlay.Middle(word.Last));
        game.Wait(1);
    }
}
