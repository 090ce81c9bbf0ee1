namespace Gridlume;

/// <summary>A picture of a promoted game that has no pixels yet. A <see cref="RawImage"/> has them made when it comes into view.</summary>
/// <param name="Read">Slow, and safe on any thread. None if the file has gone or is damaged.</param>
public sealed record Artwork(Func<Photo?> Read)
{
    public static Artwork Of(Picture drawing) => new(() => Photo.Of(drawing, 2));
}
