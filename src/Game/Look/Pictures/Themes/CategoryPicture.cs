/*
 * Maps the number of a category to a drawing and to the daylight that suits it. Both come from one
 * table, so a category's figure and background are chosen in one place. A lit Scene asks for the
 * Daylight first and fills its field with it, then draws the figure, which leads to Paint. The
 * record holds just the id and width, and looks the pair up anew each time.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What stands for a theme of words; ids are those of the list of categories.</summary>
public sealed record CategoryPicture(int Id, float Width) : Figure(Width), IScenic
{
    /// <summary>
    /// The drawings in the table are laid out for a box of 100, so another value here would change
    /// the size of them all.
    /// </summary>
    protected override float Box => 100;

    /// <summary>
    /// Scene finds this through IScenic; a figure without that interface gets Lilac.
    /// </summary>
    public Daylight Daylight => Drawing(Id).Light;

    protected override void Paint(SKCanvas canvas) => Drawing(Id).Draw(canvas);

    /// <summary>
    /// Returns the drawing as a delegate, so asking for the light paints nothing. Ids 1 to 52 have
    /// their own entries. Any other, such as 0, -1 or 53, falls to the last arm and shows a board
    /// at twice its size on Lilac instead of throwing. A new category therefore shows that board
    /// until it gets an entry here.
    /// </summary>
    static (Action<SKCanvas> Draw, Daylight Light) Drawing(int id) => id switch
    {
        1 => (ForestFolk.Fox, Daylight.Honey),
        2 => (Outdoors.Trees, Daylight.Aqua),
        3 => (Household.Sofa, Daylight.Pink),
        4 => (Treats.Pizza, Daylight.Mint),
        5 => (Journeys.Map, Daylight.Sky),
        6 => (Household.Bags, Daylight.Honey),
        7 => (Creatures.Whale, Daylight.Sky),
        8 => (Creatures.Bird, Daylight.Leaf),
        9 => (Pastimes.Ball, Daylight.Mint),
        10 => (Pastimes.Notes, Daylight.Periwinkle),
        11 => (Learning.Satchel, Daylight.Blue),
        12 => (Learning.Planet, Daylight.Lilac),
        13 => (Household.Teapot, Daylight.Honey),
        14 => (Outdoors.Flower, Daylight.Leaf),
        15 => (Household.Shirt, Daylight.Blush),
        16 => (Outdoors.Weather, Daylight.Blue),
        17 => (Household.Helmet, Daylight.Sky),
        18 => (Learning.Palm, Daylight.Aqua),
        19 => (Treats.Cupcake, Daylight.Pink),
        20 => (Places.Barn, Daylight.Leaf),
        21 => (Outdoors.Parasol, Daylight.Sky),
        22 => (Festivals.Tie, Daylight.Mint),
        23 => (Journeys.Balloon, Daylight.Aqua),
        24 => (Festivals.Bouquet, Daylight.Pink),
        25 => (Outdoors.Tent, Daylight.Periwinkle),
        26 => (Pastimes.Rings, Daylight.Honey),
        27 => (Places.City, Daylight.Lilac),
        28 => (Household.Hammer, Daylight.Mint),
        29 => (Household.Chair, Daylight.Blue),
        30 => (Treats.Apple, Daylight.Blush),
        31 => (Journeys.Car, Daylight.Honey),
        32 => (Pastimes.Paints, Daylight.Lilac),
        33 => (Treats.Popcorn, Daylight.Periwinkle),
        34 => (Creatures.Goldfish, Daylight.Mint),
        35 => (FarawayFolk.Monkey, Daylight.Leaf),
        36 => (Outdoors.Snowman, Daylight.Blue),
        37 => (Festivals.Stocking, Daylight.Aqua),
        38 => (Festivals.Pumpkin, Daylight.Periwinkle),
        39 => (Festivals.Turkey, Daylight.Honey),
        40 => (Festivals.Letter, Daylight.Blush),
        41 => (Festivals.Popper, Daylight.Lilac),
        42 => (Creatures.FrogPrince, Daylight.Pink),
        43 => (Creatures.Butterfly, Daylight.Leaf),
        44 => (Learning.Globe, Daylight.Honey),
        45 => (Learning.Flask, Daylight.Periwinkle),
        46 => (Places.BigWheel, Daylight.Sky),
        47 => (Places.Castle, Daylight.Mint),
        48 => (Journeys.PirateShip, Daylight.Aqua),
        49 => (Journeys.Plane, Daylight.Blue),
        50 => (Treats.Toast, Daylight.Sky),
        51 => (Treats.IceLolly, Daylight.Aqua),
        52 => (Learning.Book, Daylight.Mint),
        _ => (canvas => canvas.Placed(0, 0, 2, 0, () => Modes.Board(canvas)), Daylight.Lilac),
    };
}
