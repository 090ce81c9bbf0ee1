using SkiaSharp;

namespace Gridlume;

/// <summary>Where levels lie on a page of the map, from its upper left corner. The way winds upwards in rows of three.</summary>
static class MapWay
{
    public const int LevelsOnPage = 12;
    public const float PageHeight = 775;

    const int Columns = 3;
    const float RowPitch = PageHeight * Columns / LevelsOnPage, ColumnPitch = 198, Left = 122;

    /// <summary>From 1.</summary>
    public static int PageOf(int level) => (level - 1) / LevelsOnPage + 1;

    public static SKPoint Slot(int level) => Place((level - 1) % LevelsOnPage);

    /// <summary>The string that leads into a level, as seen from that level. The first one comes in from beyond the edge.</summary>
    public static Bend Into(int level)
    {
        if (level == 1) return new(new(-ColumnPitch, 18), new(-112, 44));
        // Every second row begins alike, so few different strings have to be drawn.
        var place = (level - 2) % (2 * Columns) + 1;
        var from = Place(place - 1) - Place(place);
        var isClimbing = place % Columns == 0;
        var outwards = Math.Sign(Place(place).X - Stage.Width / 2);
        return new(from, isClimbing ? new(outwards * 92, from.Y / 2) : new(from.X / 2, from.Y / 2 + 26));
    }

    static SKPoint Place(int place)
    {
        var (row, step) = Math.DivRem(place, Columns);
        var column = row % 2 == 0 ? step : Columns - 1 - step;
        return new(Left + column * ColumnPitch, PageHeight - RowPitch * (row + .5f) + (column == 1 ? 16 : -8));
    }
}

/// <summary>A curve from a point to the origin, pulled towards a second point.</summary>
public readonly record struct Bend(SKPoint From, SKPoint Pull)
{
    public SKPoint Middle => At(.5f);

    public SKPoint At(float share)
    {
        var (start, pull) = ((1 - share) * (1 - share), 2 * share * (1 - share));
        return new(From.X * start + Pull.X * pull, From.Y * start + Pull.Y * pull);
    }
}
