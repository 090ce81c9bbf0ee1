/*
 * Measures one drag step without drawing: Step selects the run of cells from a fixed start to a
 * fixed point, spells it, and looks it up among the words. Time runs this through BenchmarkDotNet.
 */
using System.Runtime.CompilerServices;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Running;
using GamePlayLogic;

namespace Gridlume.Bench;

/// <summary>What one movement of the finger costs before anything is drawn.</summary>
[MemoryDiagnoser]
public class DragStep
{
    static readonly WORD[] Words =
    [
        .. from text in new[] { "CROCODILE", "ELEPHANT", "DOLPHIN", "GIRAFFE", "MONKEY", "RABBIT", "HORSE", "TIGER", "ZEBRA", "BEAR", "LION", "OWL" }
           select new WORD(text, default, WordDirection.Left_to_Right),
    ];

    readonly DragGeometry board = new(13, 11, 58, 55);
    /// <summary>
    /// Reused by each step, so that this buffer adds nothing to the measured garbage; a run may
    /// have at most 13 cells.
    /// </summary>
    readonly char[] letters = new char[13];

    public static int Time()
    {
        // BenchmarkDotNet builds and starts code of its own, which a natively compiled program
        // can't. The count of validation errors is returned, so 0 means none.
        if (RuntimeFeature.IsDynamicCodeSupported) return BenchmarkRunner.Run<DragStep>().ValidationErrors.Length;
        Console.WriteLine("This one needs the runtime: start it with \"dotnet run\".");
        return 1;
    }

    [Benchmark]
    public WordMatch? Step()
    {
        var run = board.Select(new Cell(2, 1), 330, 290, out _);
        // Letters follow from the position alone: row 2, column 1 gives 'A' + 3 = 'D'.
        for (var i = 0; i < run.Length; i++)
            letters[i] = (char)('A' + run[i].Row + run[i].Column);
        return WordMatch.Find(letters.AsSpan(0, run.Length), Words);
    }
}
