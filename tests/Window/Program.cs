using Gridlume;
using Gridlume.WindowTest;

const string Animals = "category-1";

// A newcomer's first evening, played in the real window with a real mouse, and then a match between two windows (only that
// with the argument "match"). Pictures are left in out/window.
var folder = Directory.CreateTempSubdirectory("gridlume-window-").FullName;
var copies = Directory.CreateTempSubdirectory("gridlume-copies-").FullName;
try
{
    if (args is not ["match"])
    {
        FirstLaunch();
        LeaveInTheMiddle();
        ComeBack();
    }
    TwoWindows.Play(copies);
    Console.WriteLine("The game plays in its window.");
    return 0;
}
catch (Exception error) when (error is InvalidOperationException or TimeoutException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
finally
{
    Directory.Delete(folder, recursive: true);
    Directory.Delete(copies, recursive: true);
}

// The privacy question, home, classic, the first theme, the word that its help shows. The first boards are the same for everyone.
void FirstLaunch()
{
    using var game = new RealGame(folder);
    using var twin = new Session(start: Launch.Start);
    var player = new Player(game, twin);
    game.Look("privacy");
    player.Tap("btnAccept");
    player.Tap("btnClassic");
    player.Tap(Animals);
    player.FollowHelp();
    game.Look("first-word");
    game.Close();
    using var reader = new Session(Copy(), Launch.Prepare);
    if (Lesson.Drag.IsDue) throw new InvalidOperationException("The first word was dragged, and its help is still due.");
}

// A level that is made anew for each player: only its save file tells where the words are.
void LeaveInTheMiddle()
{
    using var game = new RealGame(folder);
    using var twin = new Session(Copy(), Launch.Start);
    var player = new Player(game, twin);
    player.Tap("btnClassic");
    player.Tap("Medium");
    player.Tap(Animals);
    twin.WaitForBoard();
    game.Wait(4);
    var words = ReadSave().Words;
    player.Drag(words[0]);
    player.Drag(words[1]);
    game.Look("two-words");
    player.Tap("PauseButton");
    game.Wait(1);
    game.Look("paused");
    game.Close();
    Expect(found: 2);
}

// The same level again, with both words still found; a third one joins them.
void ComeBack()
{
    using var game = new RealGame(folder);
    using var twin = new Session(Copy(), Launch.Start);
    var player = new Player(game, twin);
    player.Tap("btnClassic");
    player.Tap("btnContinue");
    twin.WaitForBoard();
    game.Wait(4);
    game.Look("continued");
    player.Drag(ReadSave().Words[2]);
    game.Close();
    Expect(found: 3);
}

void Expect(int found)
{
    var saved = ReadSave().Found;
    if (saved.Count != found) throw new InvalidOperationException($"{found} words were found, and {saved.Count} are saved.");
}

StoredPuzzle ReadSave()
{
    using var reader = new Session(Copy());
    return UserDataManager.instance.SavedGame.Classic ?? throw new InvalidOperationException("No level was saved.");
}

// The running game's folder belongs to it; others read a copy.
string Copy()
{
    var copy = Path.Combine(copies, Path.GetRandomFileName());
    Directory.CreateDirectory(copy);
    foreach (var file in Directory.GetFiles(folder)) if (Path.GetFileName(file) != ".lock") File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
    return copy;
}
