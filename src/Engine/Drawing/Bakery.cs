using System.Collections.Concurrent;
using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>A picture as pixels. Its left and upper edge fall on whole pixels.</summary>
public sealed record BakedPicture(SKImage Image, float Scale, float CentreX, float CentreY) : IDisposable
{
    internal double LastUsed { get; set; }

    public int Bytes => Image.Info.BytesSize;

    public void Dispose() => Image.Dispose();
}

/// <summary>
/// Keeps still pictures as images at the window's resolution. Baking is slow beside drawing, so what a frame lacks is baked on all
/// cores at once, and what the next screens show is best baked beforehand with <see cref="Stage.Prepare"/>.
/// </summary>
public sealed class Bakery(Log log) : IDisposable
{
    /// <summary>Seconds for which a picture that isn't drawn is kept: in any case, and while there is room.</summary>
    const double AlwaysKept = 2, KeptUnused = 300;

    /// <summary>Bytes for all pictures at one pixel a unit. A larger window needs more for the same pictures.</summary>
    const long Budget = 28 << 20;

    /// <summary>Threads that bake beforehand. The other cores stay free for frames and sound.</summary>
    static readonly int Helpers = Math.Max(1, Environment.ProcessorCount / 2);

    readonly ConcurrentDictionary<(Picture, float), Lazy<BakedPicture>> images = new();
    readonly HashSet<Picture> missing = [];
    readonly ConcurrentQueue<Exception> failures = new();
    double time, lastSweep;

    /// <summary>Pixels in one canvas unit.</summary>
    public float Scale { get; set; } = 1;

    public bool IsMissingSome => missing.Count > 0;

    /// <summary>What is being made on pool threads.</summary>
    public Task Preparing { get; private set; } = Task.CompletedTask;

    /// <summary>The baked picture, or null if it must first be made by <see cref="BakeMissing"/>.</summary>
    public BakedPicture? Get(Picture picture)
    {
        var key = (picture, Scale);
        if (!images.TryGetValue(key, out var image) || !image.IsValueCreated)
        {
            missing.Add(picture);
            return null;
        }
        image.Value.LastUsed = time;
        return image.Value;
    }

    public void BakeMissing()
    {
        if (IsMissingSome) BakeAtOnce([.. missing]);
        missing.Clear();
    }

    /// <summary>Makes what is missing on pool threads, for a screen that may come next.</summary>
    public Task PrepareMissing()
    {
        if (!IsMissingSome) return Task.CompletedTask;
        var list = missing.ToArray();
        missing.Clear();
        var baking = Task.Run(() => Parallel.ForEach(list, new ParallelOptions { MaxDegreeOfParallelism = Helpers }, Bake));
        Preparing = Preparing.IsCompleted ? baking : Task.WhenAll(Preparing, baking);
        return baking;
    }

    /// <summary>Drops what has not been drawn for long and, where room is short, the oldest of the rest. Once a second at the most.</summary>
    public void Sweep(double now)
    {
        time = now;
        while (failures.TryDequeue(out var failure)) log.Exception(failure);
        if (now - lastSweep < 1) return;
        lastSweep = now;
        var room = (long)(Budget * Scale * Scale);
        foreach (var (key, image) in images)
        {
            if (!image.IsValueCreated) continue;
            var unused = now - image.Value.LastUsed;
            if (unused >= KeptUnused || unused >= AlwaysKept && key.Item2 != Scale) Drop(key);
            else room -= image.Value.Bytes;
        }
        if (room < 0) MakeRoom(-room);
    }

    /// <summary>Memory is short: only what was drawn just now is kept.</summary>
    public void DropUnused()
    {
        foreach (var (key, image) in images)
            if (image.IsValueCreated && image.Value.LastUsed < time) Drop(key);
    }

    public void Dispose()
    {
        foreach (var image in images.Values)
            if (image.IsValueCreated) image.Value.Dispose();
        images.Clear();
    }

    /// <summary>Drops those that weren't drawn for the longest time, until so many bytes are free.</summary>
    void MakeRoom(long bytes)
    {
        var unused = images.Where(entry => entry.Value.IsValueCreated && time - entry.Value.Value.LastUsed >= AlwaysKept);
        foreach (var (key, image) in unused.OrderBy(entry => entry.Value.Value.LastUsed))
        {
            if (bytes <= 0) return;
            bytes -= image.Value.Bytes;
            Drop(key);
        }
    }

    void Drop((Picture, float) key)
    {
        if (images.TryRemove(key, out var image)) image.Value.Dispose();
    }

    void BakeAtOnce(Picture[] pictures) => SharedWork.Do(pictures.Length, i => Bake(pictures[i]));

    void Bake(Picture picture)
    {
        var scale = Scale;
        _ = images.GetOrAdd((picture, scale), _ => new(() =>
        {
            var image = Bake(picture, scale * picture.Detail);
            if (picture.Detail < 1) image = Enlarge(image, picture, scale);
            image.LastUsed = time;
            return image;
        })).Value;
    }

    /// <summary>A picture that fails leaves a hole, not a broken game.</summary>
    BakedPicture Bake(Picture picture, float scale)
    {
        var (size, x, y) = Measure(picture, scale);
        using var surface = Open(picture, size);
        surface.Canvas.Translate(x, y);
        surface.Canvas.Scale(scale);
        try
        {
            picture.Draw(surface.Canvas);
        }
        catch (Exception failure)
        {
            failures.Enqueue(failure);
        }
        var kept = picture.IsOpaque ? SKRectI.Create(size) : Drawn(surface);
        return new(surface.Snapshot(kept), scale, x - kept.Left, y - kept.Top);
    }

    /// <summary>What is soft is drawn small and enlarged once, since every frame that did it would pay for it.</summary>
    static BakedPicture Enlarge(BakedPicture small, Picture picture, float scale)
    {
        var (size, x, y) = Measure(picture, scale);
        var by = scale / small.Scale;
        var area = SKRect.Create(x - small.CentreX * by, y - small.CentreY * by, small.Image.Width * by, small.Image.Height * by);
        // The small one is trimmed already, so the large one needs no second surface to be trimmed into.
        var kept = picture.IsOpaque ? SKRectI.Create(size) : SKRectI.Intersect(SKRectI.Ceiling(area, outwards: true), SKRectI.Create(size));
        using var surface = Open(picture, kept.Size);
        surface.Canvas.Translate(-kept.Left, -kept.Top);
        surface.Canvas.DrawImage(small.Image, area, new SKSamplingOptions(SKFilterMode.Linear));
        small.Dispose();
        return new(surface.Snapshot(), scale, x - kept.Left, y - kept.Top);
    }

    /// <summary>The pixels that a picture may need, and where among them its middle is.</summary>
    static (SKSizeI Size, float X, float Y) Measure(Picture picture, float scale)
    {
        var margin = picture.IsOpaque ? 0 : (int)MathF.Ceiling(picture.Spill * scale) + 1;
        var (width, height) = (picture.Size.Width * scale, picture.Size.Height * scale);
        return (new(Pixels(width), Pixels(height)), margin + width / 2, margin + height / 2);

        // A hair's breadth more than a whole pixel is that pixel.
        int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length - .01f) + 2 * margin);
    }

    /// <summary>Of the platform's own colour type, as the window's pixels are: blending others is many times slower.</summary>
    static SKSurface Open(Picture picture, SKSizeI size) =>
        SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, picture.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul))
        ?? throw new InvalidOperationException($"No memory for {size.Width} x {size.Height} pixels.");

    /// <summary>
    /// What is worth keeping of a picture. A rim of clear pixels stays, so that it can be turned and scaled without hard edges.
    /// </summary>
    static SKRectI Drawn(SKSurface surface)
    {
        using var map = surface.PeekPixels();
        var pixels = map.GetPixelSpan<uint>();
        var (left, right, top, bottom) = (map.Width, 0, map.Height, 0);
        for (var y = 0; y < map.Height; y++)
        {
            var row = pixels.Slice(y * map.RowBytes / sizeof(uint), map.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        return bottom == 0
            ? new(0, 0, map.Width, map.Height)
            : new(Math.Max(left - 1, 0), Math.Max(top - 1, 0), Math.Min(right + 1, map.Width), Math.Min(bottom + 1, map.Height));
    }
}
