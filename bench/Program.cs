/*
 * Starts one of the bench's runs by its name, or lists them all. The table holds each run's usage,
 * its purpose and the function to call, and serves both the list and the choice. The first
 * argument selects the run and the later ones are its numbers, read by Number only when the run
 * starts. The exit code is 0 if all is well, 1 after failures and 2 for arguments that fit
 * nothing.
 */
using Gridlume.Bench;
using Gridlume.Desktop;

// Stands before the choice of a run, so it also takes effect in the processes that the runs start.
NativeHeap.Share();

// Each run answers with the number of its failures. Those that are marked "window" need a screen; a virtual one will do.
(string Usage, string Tells, Func<int> Run)[] runs =
[
    ("boards [count]", "boards of every table, theme and language are sound", () => Boards.Check(Number(1, 100_000))),
    ("levels", "no level is short of words or repeats them, and each is read quickly", () => Levels.Check(10_000)),
    ("modes", "every level of the modes with a road can be won", ModeLevels.Check),
    ("daily", "sixty days of daily puzzles, across a change of the clocks", DailyDays.Check),
    ("special", "every special level is won and paid", SpecialWins.Check),
    ("matches [pairs] [seed]", "two games agree on a match over bad lines", () => Matches.Check(Number(1, 300), Number(2, 1))),
    ("meetings [count] [seed]", "two who search at the same time meet, also over bad lines", () => Meetings.Check(Number(1, 120), Number(2, 1))),
    ("monkey [minutes] [seed]", "presses at the worst moments break nothing", () => Monkey.Check(Number(1, 15), Number(2, 1))),
    ("growth [levels] [matches]", "a long game takes no more memory than a short one", () => Growth.Check(Number(1, 300), Number(2, 50))),
    ("saves [kills] [damages]", "progress survives kills and damaged files", () => Saves.Check(Number(1, 200), Number(2, 1000))),
    ("purchases [kills]", "what is paid is delivered, once", () => Purchases.Check(Number(1, 200))),
    ("machines [stories] [seed]", "a player's two machines lose nothing, whatever becomes of the server", () => Machines.Check(Number(1, 500), Number(2, 1))),
    ("grid", "time to make the largest board", Boards.Time),
    ("sync", "what a sync costs the game's thread", SyncFrames.Time),
    ("cloud", "requests that a server answers in a second", () => CloudLoad.Check().Result),
    ("rooms [count]", "time from player to player in many rooms", () => RoomLoad.Check(Number(1, 4000)).Result),
    ("seats [seconds]", "one address that drops full seats neither fills a server nor slows it", () => DroppedSeats.Check(Number(1, 120)).Result),
    ("first-frame", "window: time to the first picture, against a bare window", FirstFrame.Compare),
    ("tour", "window: every change of screen, memory, and home at rest", TourFrames.Time),
    ("drag", "window: frames while dragging over the largest board", DragFrames.Time),
    ("rising", "window: frames of the rising rows", ModeFrames.Rising),
    ("powers", "window: frames of reveals on the largest board", ModeFrames.Powers),
    ("chooser", "window: frames of the way to a theme", ChooserFrames.Time),
    ("map", "window: frames of a scrolling level map", MapFrames.Time),
    ("promotion", "window: frames of the other games' pictures", PromotionFrames.Time),
    ("shops", "window: frames of the shops", ShopFrames.Time),
    ("word-book", "window: frames of a word book with ten thousand words", WordBookFrames.Time),
    ("drag-step", "one movement of the finger, by BenchmarkDotNet", DragStep.Time),
];

// The first match wins, and the child commands need exactly the arguments shown. For a run, the
// first word of its usage is compared. Find gives an empty tuple when no name fits; its Run is
// null, so the choice falls through to List. Failures are cut to 1 because some systems keep only
// the low eight bits of an exit code, where 256 would look like success.
return args switch
{
    // What the runs start as processes of their own.
    ["first-frame-show", var what] => FirstFrame.Show(what),
    ["purchases-play", var folder, var seed] => Purchases.Play(folder, int.Parse(seed)),
    ["dealings-play", var name, var folder] => Dealing.Play(name, folder),
    ["rooms-play", var count] => RoomLoad.Play(int.Parse(count)).Result,
    ["seats-drop", var server, var seconds] => DroppedSeats.Play(server, int.Parse(seconds)).Result,
    ["saves-play", var folder] => Saves.Play(folder),
    ["saves-open", var folder] => Saves.Open(folder),
    [var name, ..] when Array.Find(runs, run => run.Usage.Split(' ')[0] == name).Run is { } run => Math.Min(run(), 1),
    _ => List(),
};

// Index 0 is the run's name. "matches 50 7" plays 50 pairs from seed 7, and "matches" alone takes
// 300 and 1. An argument that is no number throws.
int Number(int index, int otherwise) => args.Length > index ? int.Parse(args[index]) : otherwise;

int List()
{
    Console.WriteLine("Usage: dotnet run -c Release --project bench -- RUN");
    foreach (var (usage, tells, _) in runs) Console.WriteLine($"  {usage,-28}{tells}");
    // Asking for the list is no error, but a wrong name is, and 2 tells it apart from a run that
    // failed.
    return args.Length == 0 ? 0 : 2;
}
