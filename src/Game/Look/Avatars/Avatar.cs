/*
 * Picks a face and its daylight by id. Paint and Daylight both look the id up in one table, so a
 * face and its light cannot drift apart. The drawings themselves are in the folk classes, all made
 * for the same box.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A face to play under; ids are those of the customisation catalogue.</summary>
public sealed record Avatar(int Id, float Width) : Figure(Width), IScenic
{
    /// <summary>
    /// Ids run from 0 to 38. A new face needs both an arm in Drawing and a higher number here.
    /// </summary>
    public const int Count = 39;

    /// <summary>Shown for an opponent who has no picture.</summary>
    public const int Stranger = -1;

    /// <summary>
    /// The folk draw around 0, 0, so their coordinates run from about -50 to 50 whatever the width
    /// asked for.
    /// </summary>
    protected override float Box => 100;

    /// <summary>
    /// Looking up the light paints nothing, since the table only names the drawing method.
    /// </summary>
    public Daylight Daylight => Drawing(Id).Light;

    protected override void Paint(SKCanvas canvas) => Drawing(Id).Draw(canvas);

    /// <summary>
    /// An id is tied to its arm: renumbering gives another face to whoever holds that id. Stranger,
    /// -1, has no arm of its own and falls to the last one, as does every id outside 0 to 38, so an
    /// unknown id still gets a picture.
    /// </summary>
    static (Action<SKCanvas> Draw, Daylight Light) Drawing(int id) => id switch
    {
        0 => (FableFolk.Lantern, Daylight.Lilac),
        1 => (ForestFolk.Owl, Daylight.Honey),
        2 => (FarawayFolk.Lion, Daylight.Blue),
        3 => (FarmFolk.Rabbit, Daylight.Lilac),
        4 => (FarawayFolk.Penguin, Daylight.Honey),
        5 => (ForestFolk.Frog, Daylight.Blush),
        6 => (ForestFolk.Bear, Daylight.Aqua),
        7 => (FarmFolk.Duck, Daylight.Periwinkle),
        8 => (FarawayFolk.Koala, Daylight.Honey),
        9 => (FarmFolk.Pig, Daylight.Sky),
        10 => (FarmFolk.Dog, Daylight.Leaf),
        11 => (FarawayFolk.Monkey, Daylight.Mint),
        12 => (FarmFolk.Mouse, Daylight.Honey),
        13 => (FarmFolk.Cow, Daylight.Leaf),
        14 => (FarawayFolk.Tiger, Daylight.Aqua),
        15 => (FarmFolk.Sheep, Daylight.Sky),
        16 => (ForestFolk.Hedgehog, Daylight.Mint),
        17 => (ForestFolk.Raccoon, Daylight.Blush),
        18 => (FarawayFolk.Elephant, Daylight.Pink),
        19 => (FarawayFolk.Giraffe, Daylight.Sky),
        20 => (FarmFolk.Horse, Daylight.Leaf),
        21 => (FarmFolk.Hen, Daylight.Aqua),
        22 => (ForestFolk.Deer, Daylight.Mint),
        23 => (FarawayFolk.Sloth, Daylight.Leaf),
        24 => (FarawayFolk.Hippo, Daylight.Honey),
        25 => (FarawayFolk.Crocodile, Daylight.Periwinkle),
        26 => (FarawayFolk.Parrot, Daylight.Mint),
        27 => (FarawayFolk.Walrus, Daylight.Blue),
        28 => (ForestFolk.Bat, Daylight.Honey),
        29 => (ForestFolk.Fox, Daylight.Sky),
        30 => (FarmFolk.Cat, Daylight.Pink),
        31 => (FarawayFolk.Panda, Daylight.Mint),
        32 => (FableFolk.Unicorn, Daylight.Lilac),
        33 => (FableFolk.Dragon, Daylight.Honey),
        34 => (FableFolk.Robot, Daylight.Aqua),
        35 => (FableFolk.Ghost, Daylight.Periwinkle),
        36 => (FableFolk.Visitor, Daylight.Lilac),
        37 => (FableFolk.Octopus, Daylight.Sky),
        38 => (FableFolk.Yeti, Daylight.Blue),
        _ => (FableFolk.Stranger, Daylight.Periwinkle),
    };
}
