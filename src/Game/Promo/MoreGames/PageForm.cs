using SkiaSharp;

namespace Gridlume;

/// <summary>How icons lie on a page.</summary>
/// <param name="Window">Where the pages are seen.</param>
/// <param name="Rows">Their names.</param>
public sealed record PageForm(SKRect Window, IReadOnlyList<string> Rows, int Columns, float Side, SKSize Pitch)
{
    public bool HasArrows { get; init; }

    /// <summary>A page that is alone has a dot too.</summary>
    public bool MarksOnlyPage { get; init; }

    public bool HasNames { get; init; }

    /// <summary>Seconds for a page that turns by itself.</summary>
    public float AutomaticTurn { get; init; } = .3f;

    public int Capacity => Rows.Count * Columns;

    /// <summary>The upper left corner of a row's icon.</summary>
    public float Left(int column) => (Window.Width - Side - (Columns - 1) * Pitch.Width) / 2 + column * Pitch.Width;

    /// <summary>Above the first row there is room for the frame's light.</summary>
    public float Top(int row) => 24 + row * Pitch.Height;
}
