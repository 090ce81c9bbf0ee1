using Gridlume;
using static Gridlume.ModesForLevel;

namespace Gridlume.Tools;

/// <summary>One stair of the curve: what a board of a size asks of the player.</summary>
/// <param name="Words">The length of each word.</param>
/// <param name="Directions">Arrows: the ways in which words may run.</param>
/// <param name="Cross">Words that cross the longest one. These may run in any direction.</param>
/// <param name="Swap">Decoys with two letters swapped.</param>
/// <param name="Cut">Decoys that lack their beginning or end.</param>
/// <param name="Time">For timed levels: 1 is a minute, 3 up to a minute and a half.</param>
public sealed record Stair(string Size, string Words, string Directions, int Cross = 0, int Swap = 0, int Cut = 0, int Time = 1)
{
    public int WordCount => Words.Split(' ').Length;
}

/// <summary>
/// The difficulty of the whole game, to be read and tuned here. Every staircase begins where a new player smiles. Levels climb it in
/// waves: five stairs up, then a breather some stairs down. Filler letters are those that no word has, so words stand out of a board
/// unless decoys hide them.
/// </summary>
public static class Curve
{
    const string Plain = "→↓";
    const string Slanted = "→↓↘";

    // A third of the words takes the hard ways that a level allows (←↑↙↖), and a third the middling ones (←↑↗↖). Were there only one
    // such way, most words would lie side by side in it.
    const string Climbing = "→↓↘↗↙";
    const string Upward = "→↓↘↗↙↑";
    const string Backward = "→↓↘↗↙↑←";

    /// <summary>Every arrow, in the order of <see cref="WordDirection"/>.</summary>
    public const string All = "→↓←↑↘↙↗↖";

    static readonly Stair[] Size5x5 =
    [
        new("5x5", "4 4 3", Plain),
        new("5x5", "4 4 4", Plain),
        new("5x5", "4 4 3", Slanted),
        new("5x5", "4 4 4 3", Plain, Cross: 1),
        new("5x5", "4 4 4", Climbing),
        new("5x5", "4 4 4 3", Slanted, Cross: 1),
    ];

    static readonly Stair[] Size5x7 =
    [
        new("5x7", "5 4 4", Plain),
        new("5x7", "5 4 4 4", Plain),
        new("5x7", "5 5 4 4", Plain),
        new("5x7", "5 4 4 3", Slanted),
        new("5x7", "5 4 4 4 3", Slanted),
        new("5x7", "5 5 4 4 3", Slanted, Cross: 1),
        new("5x7", "5 4 4 4 3", Climbing),
        new("5x7", "5 5 4 4 4", Climbing, Cross: 1),
        new("5x7", "5 5 4 4 3", Upward, Cross: 1),
        new("5x7", "5 5 4 4 3", Climbing, Cross: 1, Cut: 1),
        new("5x7", "5 5 4 4 4 3", Upward, Cross: 2),
        new("5x7", "5 5 4 4 4", Backward, Cross: 1),
        new("5x7", "5 5 4 4 3", All, Cross: 1, Swap: 1),
        new("5x7", "5 5 4 4 4 3", All, Cross: 2),
    ];

    static readonly Stair[] Size6x6 =
    [
        new("6x6", "5 4 4", Plain),
        new("6x6", "5 5 4 4", Plain),
        new("6x6", "5 4 4 4", Slanted),
        new("6x6", "5 5 4 4 3", Slanted, Cross: 1),
        new("6x6", "5 5 4 4", Climbing, Cut: 1),
        new("6x6", "5 5 4 4 4", Climbing, Cross: 1),
        new("6x6", "5 5 4 4 4", Upward, Cross: 1),
        new("6x6", "5 5 5 4 4 3", Upward, Cross: 2),
    ];

    static readonly Stair[] Size6x8 =
    [
        new("6x8", "6 5 5 4", Plain),
        new("6x8", "6 5 5 4 4", Plain),
        new("6x8", "6 5 5 4 4", Slanted, Cross: 1),
        new("6x8", "6 5 5 4 4 4", Slanted, Cross: 1),
        new("6x8", "6 5 5 4 4", Climbing),
        new("6x8", "6 6 5 5 4 4", Climbing, Cross: 1),
        new("6x8", "6 5 5 5 4 4", Upward, Cross: 2),
        new("6x8", "6 6 5 5 4 4 3", Upward, Cross: 2),
    ];

    static readonly Stair[] Size7x7 =
    [
        new("7x7", "6 5 5 4", Plain),
        new("7x7", "6 5 5 4 4", Plain),
        new("7x7", "6 5 5 4 4", Slanted, Cross: 1),
        new("7x7", "6 6 5 5 4", Climbing),
        new("7x7", "6 5 5 4 4 4", Climbing, Cross: 1),
        new("7x7", "6 6 5 5 4", Upward, Cross: 1),
        new("7x7", "6 6 5 5 4 4", Backward, Cross: 1),
        new("7x7", "6 6 5 5 4 4 3", Backward, Cross: 2),
        new("7x7", "6 5 5 5 4 4", All, Cross: 2),
    ];

    static readonly Stair[] Size7x9 =
    [
        new("7x9", "6 5 5 4 4", Plain),
        new("7x9", "6 6 5 5 4 4", Plain),
        new("7x9", "7 6 5 5 4", Slanted, Cross: 1),
        new("7x9", "6 6 5 5 4 4", Slanted, Cross: 1),
        new("7x9", "7 6 5 5 5 4 4", Slanted, Cross: 1),
        new("7x9", "7 6 6 5 5 4", Climbing, Cross: 1),
        new("7x9", "7 6 6 5 5 4 4", Climbing, Cross: 1),
        new("7x9", "7 6 6 5 5 4 4", Upward, Cross: 1),
        new("7x9", "7 6 6 5 5 4 4 4", Upward, Cross: 2),
        new("7x9", "7 6 6 5 5 5 4", Backward, Cross: 2),
        new("7x9", "7 6 6 5 5 5 4 4", Backward, Cross: 2),
        new("7x9", "7 6 6 5 5 4 4", All, Cross: 2),
        new("7x9", "7 6 6 5 5 5 4 4", All, Cross: 2),
        new("7x9", "7 6 5 5 5 4 4 4 3", All, Cross: 3),
    ];

    static readonly Stair[] Size8x8 =
    [
        new("8x8", "7 6 6 5 4", Slanted),
        new("8x8", "7 6 5 5 4 4", Slanted, Cross: 1),
        new("8x8", "7 6 6 5 5 4", Climbing, Cross: 1),
        new("8x8", "7 6 5 5 5 4 4", Climbing, Cross: 1),
        new("8x8", "8 6 6 5 5 4", Upward, Cross: 1),
        new("8x8", "7 6 6 5 5 4 4", Backward, Cross: 1),
        new("8x8", "8 7 6 5 5 4 4", Backward, Cross: 2),
        new("8x8", "7 6 6 5 5 5 4 4", All, Cross: 2),
    ];

    static readonly Stair[] Size9x9 =
    [
        new("9x9", "7 7 6 6 5 5", Slanted, Cross: 1),
        new("9x9", "7 7 6 6 5 5 4", Climbing, Cross: 1),
        new("9x9", "8 7 6 6 5 5 4", Upward, Cross: 1),
        new("9x9", "7 7 6 6 5 5 4 4", Backward, Cross: 1),
        new("9x9", "8 7 6 6 5 5 5 4", Backward, Cross: 2),
        new("9x9", "8 7 7 6 6 5 5 4", All, Cross: 2),
        new("9x9", "8 7 6 6 6 5 5 4 4", All, Cross: 2),
    ];

    static readonly Stair[] Size9x11 =
    [
        new("9x11", "7 7 7 6 6 5 5", Slanted, Cross: 1),
        new("9x11", "8 7 7 6 6 5 4", Slanted, Cross: 1),
        new("9x11", "8 7 7 6 6 5 5", Climbing, Cross: 1),
        new("9x11", "8 7 7 6 6 5 5 4", Climbing, Cross: 1),
        new("9x11", "8 7 7 6 6 5 5 5", Upward, Cross: 2),
        new("9x11", "8 7 7 6 6 5 5 4", Backward, Cross: 1),
        new("9x11", "8 7 7 6 6 6 5 5 4", Backward, Cross: 2),
        new("9x11", "8 7 7 6 6 5 5 5", All, Cross: 2),
        new("9x11", "9 7 7 6 6 6 5 5 4", All, Cross: 2),
        new("9x11", "8 7 7 6 6 6 5 5 4", All, Cross: 2),
        new("9x11", "8 7 7 6 6 6 5 5 5 4", All, Cross: 3),
        new("9x11", "9 7 7 6 6 6 5 5 4", All, Cross: 2),
        new("9x11", "8 7 7 6 6 6 5 5 5 4", All, Cross: 3),
        new("9x11", "8 7 7 6 6 6 5 5 5 4 4", All, Cross: 3),
    ];

    static readonly Stair[] Size10x10 =
    [
        new("10x10", "8 7 7 6 6 6 5", Climbing, Cross: 1),
        new("10x10", "8 7 7 6 6 5 5 4", Upward, Cross: 2),
        new("10x10", "8 8 7 6 6 5 5 4", Backward, Cross: 2),
        new("10x10", "8 7 7 6 6 6 5 5 4", Backward, Cross: 2),
        new("10x10", "9 7 7 6 6 5 5 5", All, Cross: 2),
        new("10x10", "8 7 7 6 6 6 5 5 4", All, Cross: 3),
    ];

    static readonly Stair[] Size11x13 =
    [
        new("11x13", "8 8 8 7 7 7 7 6 6", Climbing, Cross: 1),
        new("11x13", "9 8 8 7 7 7 7 6 6", Climbing, Cross: 2),
        new("11x13", "9 8 8 8 7 7 7 6 6", Upward, Cross: 2),
        new("11x13", "8 8 8 7 7 7 6 6 5 5", Upward, Cross: 2),
        new("11x13", "9 8 8 7 7 6 6 6 5 5", Backward, Cross: 2),
        new("11x13", "9 8 8 7 7 7 6 6 5 5", All, Cross: 2),
        new("11x13", "9 8 8 7 7 6 6 6 5 5 5", All, Cross: 3),
        new("11x13", "10 8 8 7 7 7 6 6 6 5 5", All, Cross: 2),
        new("11x13", "9 8 8 7 7 7 6 6 6 5 5", All, Cross: 3),
        new("11x13", "9 8 8 7 7 7 6 6 6 5 5 5", All, Cross: 3),
        new("11x13", "10 8 8 7 7 7 6 6 6 5 5 5", All, Cross: 3),
        new("11x13", "9 9 8 8 7 7 6 6 6 5 5 5", All, Cross: 4),
        new("11x13", "9 8 8 7 7 7 6 6 6 5 5 5", All, Cross: 4),
        new("11x13", "10 9 8 8 7 7 7 6 6 6 5 5", All, Cross: 4),
    ];

    /// <summary>Against the clock a board must be readable: fewer words, only cut decoys, larger boards as peaks.</summary>
    static readonly Stair[] Timed =
    [
        new("5x7", "5 4 4", Plain),
        new("5x7", "5 4 4 4", Plain),
        new("5x7", "5 5 4 4", Slanted),
        new("5x7", "5 4 4 4 3", Slanted, Cross: 1),
        new("7x9", "6 5 5 4 4", Plain, Cut: 3, Time: 2),
        new("7x9", "6 6 5 5 4", Slanted, Cut: 3, Time: 2),
        new("7x9", "6 6 5 5 4 4", Slanted, Cross: 1, Cut: 4, Time: 2),
        new("7x9", "7 6 5 5 4 4", Climbing, Cross: 1, Cut: 4, Time: 2),
        new("9x11", "7 7 6 6 5 5", Slanted, Cut: 4, Time: 3),
        new("9x11", "8 7 6 6 5 5 4", Slanted, Cross: 1, Cut: 5, Time: 3),
        new("9x11", "8 7 6 6 5 5 4", Climbing, Cross: 1, Cut: 5, Time: 3),
        new("9x11", "8 7 7 6 6 5 5 4", Climbing, Cross: 1, Cut: 6, Time: 3),
        new("9x11", "8 7 7 6 6 5 5 4", Upward, Cross: 1, Cut: 6, Time: 3),
        new("9x11", "8 7 7 6 6 5 5 4", Backward, Cross: 1, Cut: 6, Time: 3),
    ];

    /// <summary>Classic levels of a theme: 20 of each difficulty, 40 against the clock.</summary>
    public static readonly (ModesForLevel Mode, int Levels, Stair[] Stairs)[] Classic =
    [
        (Easy, 20, Size5x7),
        (Medium, 20, EverMoreHidden(Size7x9)),
        (Hard, 20, Hidden(Size9x11)),
        (Extreme, 20, Hidden(Size11x13)),
        (WithTimer, 40, Timed),
    ];

    /// <summary>How many stairs a player of each type climbs in all: one who struggles, most of us, one who flies through.</summary>
    public static readonly int[] StairsByPlayer = [8, 11, 14];

    /// <summary>
    /// Special levels of a classic theme, each with its twist: 0 upper and lower case, 1 fill the blanks, 2 find the word. The twist is
    /// the difficulty, so the boards are among the first of theirs. Find the word shows letter boxes, for at most 6 words of 6 letters,
    /// and has no decoys: without a list to compare, nobody could tell them from the words.
    /// </summary>
    public static readonly (ModesForLevel Mode, (int Twist, Stair Stair)[] Levels)[] ClassicSpecial =
    [
        (Easy,
        [
            (0, new("5x7", "5 4 4 4", Plain)),
            (1, new("5x7", "5 5 4 4", Plain)),
            (2, new("5x7", "5 4 4 3", Plain)),
        ]),
        (Medium,
        [
            (1, new("7x9", "6 6 5 5 4 4", Slanted)),
            (2, new("7x9", "6 5 5 4 4", Slanted)),
            (0, new("7x9", "7 6 5 5 4 4", Slanted, Cross: 1)),
        ]),
        (Hard,
        [
            (2, new("9x11", "6 6 5 5 4", Slanted)),
            (0, Hidden(Size9x11[0])),
            (1, Hidden(Size9x11[2])),
            (2, new("9x11", "6 6 5 5 5 4", Climbing)),
        ]),
        (Extreme,
        [
            (1, Hidden(Size11x13[0])),
            (0, Hidden(Size11x13[2])),
            (2, new("11x13", "6 6 6 5 5 5", Climbing)),
            (1, Hidden(Size11x13[4])),
        ]),
        (WithTimer,
        [
            (0, new("5x7", "5 4 4 4", Plain)),
            (1, new("7x9", "6 5 5 4 4", Slanted, Time: 2)),
            (2, new("7x9", "6 5 5 4 4", Slanted, Time: 2)),
            (0, new("9x11", "7 7 6 6 5 5", Slanted, Time: 3)),
        ]),
    ];

    /// <summary>
    /// Boards of the modes that go by size. They are handed out in turn, so each list begins gently, and after its last comes the first.
    /// </summary>
    public static readonly (ModesForLevel Mode, Stair[] Stairs)[] Boards =
    [
        (Easy, Size5x5),
        (Easy, Size5x7[..8]),
        (Medium, EverMoreHidden(Size5x7[3..9])),
        (Easy, Size6x6[..5]),
        (Medium, EverMoreHidden(Size6x6)),
        (Medium, EverMoreHidden(Size6x8)),
        (Easy, Size7x7[..6]),
        (Medium, EverMoreHidden(Size7x7[1..7])),
        (Hard, Hidden(Size7x7[2..])),
        (Medium, EverMoreHidden(Size7x9[..6])),
        (Hard, Hidden(Size7x9[2..11])),
        (Medium, EverMoreHidden(Size8x8[..6])),
        (Extreme, Hidden(Size8x8)),
        (Extreme, Hidden(Size9x9)),
        (Hard, Hidden(Size9x11[..6])),
        (Hard, Hidden(Size10x10)),
        (Hard, Hidden(Size11x13[..6])),
    ];

    static readonly string[] FindDirections = [Plain, Slanted, Plain, Slanted, Climbing];

    /// <summary>The same for boards with a twist.</summary>
    public static readonly (ModesForLevel Mode, Stair[] Stairs)[] TwistedBoards =
    [
        (Easy, Size6x6[..6]),
        (Easy, Size7x7[..6]),
        (Medium, EverMoreHidden(Size7x7[..6])),
        (Medium, EverMoreHidden(Size8x8[..5])),
        (Hard, Hidden(Size8x8[1..6])),
        (Hard, Hidden(Size9x9[..5])),
        (EXTM2, Find("5x5", "4 4 3", "4 4 4", "4 4 4 3", "4 4 4", "4 4 4 3")),
        (EXTM2, Find("6x6", "5 4 4", "5 5 4 3", "5 4 4 4", "5 5 4 4", "5 5 4 4 3")),
        (EXTM2, Find("7x7", "6 5 5 4", "5 5 5 4 4", "6 5 5 4 4", "6 5 5 4 4 3", "6 6 5 5 4 4")),
    ];

    /// <summary>Every word has a decoy: one with swapped letters, or a cut one where that finds no place.</summary>
    static Stair Hidden(Stair stair) => stair with { Swap = stair.WordCount, Cut = stair.WordCount };

    static Stair[] Hidden(Stair[] stairs) => [.. stairs.Select(Hidden)];

    /// <summary>More words have a decoy with every stair, the harmless cut ones first. The last quarter is hidden in full.</summary>
    static Stair[] EverMoreHidden(Stair[] stairs) =>
    [
        .. stairs.Select((stair, i) =>
        {
            var share = Math.Min(1, (i + 1) / (.75 * stairs.Length));
            return stair with { Swap = (int)(stair.WordCount * share * share), Cut = (int)Math.Ceiling(stair.WordCount * share) };
        }),
    ];

    static Stair[] Find(string size, params string[] words) =>
        [.. words.Zip(FindDirections, (lengths, directions) => new Stair(size, lengths, directions))];

    /// <summary>
    /// Modes that are one long road over boards of growing size. The wave tells, level by level, how far to go: 2 is the largest board
    /// reached so far, 0 the one two sizes below. Each wave reaches a size further, up to the last; then the sizes ebb and flow.
    /// </summary>
    public static readonly (string File, int Levels, string Wave, (ModesForLevel Mode, string Size)[] Sizes)[] Roads =
    [
        ("casual", 500, "001012012",
            [(Easy, "5x5"), (Easy, "5x7"), (Medium, "6x6"), (Medium, "6x8"), (Hard, "7x7"), (Hard, "7x9"), (Extreme, "8x8"), (Extreme, "9x9")]),
        ("casual-special", 56, "0212", [(Easy, "6x6"), (Easy, "7x7")]),
        ("rush", 300, "01012", [(Easy, "5x5"), (Medium, "6x6"), (Hard, "7x7"), (Extreme, "8x8")]),
        ("rising", 300, "01012", [(Easy, "5x7"), (Medium, "7x9"), (Hard, "9x11")]),
        ("extra-upperlower", 120, "01012", [(Easy, "7x7"), (Medium, "8x8"), (Hard, "9x9")]),
        ("extra-fill", 120, "01012", [(Easy, "6x6"), (Medium, "7x7"), (Hard, "8x8")]),
        ("extra-find", 120, "01012", [(EXTM2, "5x5"), (EXTM2, "6x6"), (EXTM2, "7x7")]),
    ];

    /// <summary>The three boards of a match between two players.</summary>
    public static readonly (ModesForLevel Mode, string Size)[][] Matches =
    [
        [(Easy, "5x5"), (Easy, "6x6"), (Easy, "7x7")],
        [(Easy, "5x7"), (Easy, "6x6"), (Medium, "7x7")],
        [(Easy, "6x6"), (Medium, "6x8"), (Easy, "7x7")],
        [(Easy, "6x6"), (Medium, "7x7"), (Medium, "8x8")],
        [(Easy, "5x5"), (Medium, "6x8"), (Medium, "7x9")],
        [(Medium, "6x6"), (Easy, "7x7"), (Medium, "8x8")],
    ];
}
