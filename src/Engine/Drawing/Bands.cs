using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>
/// Shares a large area among the cores, where there is no graphics card: what is drawn on it is noted down once, and then carried out
/// for one band of rows after the other, by whichever core is free. Only the notes leave the game's thread.
/// </summary>
sealed class Bands : IDisposable
{
    /// <summary>Less than this is soon drawn by one core, and without garbage. What a finger drags over a board stays below it.</summary>
    const int FewestPixels = 400_000;

    /// <summary>More than there are cores, since some bands are much more work than others.</summary>
    static readonly int Count = 2 * Math.Min(Environment.ProcessorCount, 8);

    readonly SKPictureRecorder recorder = new();

    public static bool AreWorthIt(SKCanvas canvas, SKRectI area) =>
        area.Width * area.Height >= FewestPixels && Environment.ProcessorCount > 1 && canvas is { Context: null, Surface: not null };

    /// <summary>The canvas that takes the notes.</summary>
    public SKCanvas Begin(SKRectI area) => recorder.BeginRecording(area);

    /// <summary>Carries out what was noted. Returns when all bands are drawn.</summary>
    public void End(SKCanvas canvas, SKRectI area)
    {
        using var notes = recorder.EndRecording();
        using var pixels = canvas.Surface!.PeekPixels();
        using var bitmap = new SKBitmap();
        bitmap.InstallPixels(pixels);
        SharedWork.Do(Count, band =>
        {
            // A surface for each band would make ten times the garbage, in every frame.
            using var part = new SKCanvas(bitmap);
            part.ClipRect(area with { Top = TopOf(band), Bottom = TopOf(band + 1) });
            notes.Playback(part);
        });

        int TopOf(int band) => area.Top + area.Height * band / Count;
    }

    public void Dispose() => recorder.Dispose();
}
