namespace Gridlume.WindowTest;

/// <summary>A newcomer finds a first word, leaves another level in the middle, and comes back to it.</summary>
static class FirstEvening
{
    const string Animals = "category-1";

    public static void Play()
    {
        using var folder = new DataFolder();
        FirstLaunch(folder);
        if (folder.Read(() => Lesson.Drag.IsDue)) throw new InvalidOperationException("The first word was dragged, and its help is still due.");
        LeaveInTheMiddle(folder);
        ExpectSaved(folder, words: 2);
        ComeBack(folder);
        ExpectSaved(folder, words: 3);
    }

    static void FirstLaunch(DataFolder folder)
    {
        using var player = new Player(folder);
        player.Game.Look("privacy");
        player.Tap("btnAccept", "btnClassic", Animals);
        player.Twin.WaitForHelp(Lesson.Drag.Screen);
        player.Wait(3);
        player.Game.Look("first-help");
        player.Drag(HelpGamePlayDrag.instance!.Word!);
        player.Wait(1);
        player.Game.Look("first-word");
        player.Game.Close();
    }

    static void LeaveInTheMiddle(DataFolder folder)
    {
        using var player = new Player(folder);
        player.Tap("btnClassic", "Medium", Animals);
        player.FindWords(2);
        player.Tap("PauseButton");
        player.Wait(1);
        player.Game.Look("paused");
        player.Game.Close();
    }

    static void ComeBack(DataFolder folder)
    {
        using var player = new Player(folder);
        player.Tap("btnClassic", "btnContinue");
        player.FindWords(1);
        player.Game.Look("continued");
        player.Game.Close();
    }

    static void ExpectSaved(DataFolder folder, int words)
    {
        var saved = folder.Read(() => UserDataManager.instance.SavedGame.Classic?.Found.Count ?? 0);
        if (saved != words) throw new InvalidOperationException($"{words} words were found, and {saved} are saved.");
    }
}
