/*
 * Turns an icon kind into a painted picture by handing the canvas to a static drawing in
 * Valuables, Honours, Powers, Modes or Offers. Figure supplies the scaling, the turn and the
 * shadow, so those drawings need to know just the box of 48 units around the origin.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A small painted object. Glyphs are the signs of one colour.</summary>
public sealed record Icon(IconKind Kind, float Width) : Figure(Width)
{
    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas) => Drawing(Kind)(canvas);

    /// <summary>
    /// Returns the method itself, which Paint then calls with its canvas. A kind without an arm
    /// throws a SwitchExpressionException on drawing, not when the Icon is created.
    /// </summary>
    static Action<SKCanvas> Drawing(IconKind kind) => kind switch
    {
        IconKind.Coin => Valuables.Coin,
        IconKind.Coins => Valuables.Coins,
        IconKind.Key => Valuables.Key,
        IconKind.Heart => Valuables.Heart,
        IconKind.HeartSpent => Valuables.HeartSpent,
        IconKind.Lock => Valuables.Lock,
        IconKind.Star => Honours.Star,
        IconKind.StarUnlit => Honours.StarUnlit,
        IconKind.StarDent => Honours.StarDent,
        IconKind.StarLantern => Honours.StarLantern,
        IconKind.Trophy => Honours.Trophy,
        IconKind.Crown => Honours.Crown,
        IconKind.Magnifier => Powers.Magnifier,
        IconKind.Pencil => Powers.Pencil,
        IconKind.Tap => Powers.Tap,
        IconKind.Eye => Powers.Eye,
        IconKind.Combo => Powers.Combo,
        IconKind.Lantern => Modes.Lantern,
        IconKind.Clock => Modes.Clock,
        IconKind.Moon => Modes.Moon,
        IconKind.Board => Modes.Board,
        IconKind.Cup => Modes.Cup,
        IconKind.Calendar => Modes.Calendar,
        IconKind.Bolt => Modes.Bolt,
        IconKind.Rows => Modes.Rows,
        IconKind.Puzzle => Modes.Puzzle,
        IconKind.Duo => Modes.Duo,
        IconKind.Gaps => Modes.Gaps,
        IconKind.Video => Offers.Video,
        IconKind.NoAds => Offers.NoAds,
        IconKind.WordBook => Offers.WordBook,
        IconKind.Globe => Offers.Globe,
    };
}

/// <summary>
/// The values follow the order of the names, so a name put in the middle shifts the numbers of
/// those after it. The switch goes by name and is not affected.
/// </summary>
public enum IconKind
{
    Coin, Coins, Key, Heart, HeartSpent, Lock,
    Star, StarUnlit, StarDent, StarLantern, Trophy, Crown,
    Magnifier, Pencil, Tap, Eye, Combo,
    Lantern, Clock, Moon, Board, Cup, Calendar, Bolt, Rows, Puzzle, Duo, Gaps,
    Video, NoAds, WordBook, Globe,
}
