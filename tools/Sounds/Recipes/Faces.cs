/*
 * Describes the clips for the pictures as recipes: a name, a target loudness and a function that
 * mixes notes and noises into a Sound. Recipe.All gathers the list, and no sound is computed until
 * Recipe.Bake calls the function. Inside a mix, At delays a layer by some seconds, + lays layers
 * over each other, and In comes last, so that the whole mix echoes in one room.
 */
using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;
using static Gridlume.Sounds.Words;

namespace Gridlume.Sounds;

/// <summary>The little pictures that two players send each other.</summary>
static class Faces
{
    /// <summary>
    /// Bake scales the finished mix to its target, so the strengths in here balance the layers
    /// against each other rather than set the final volume. In laughingClip the six whistles start
    /// 0.13 s apart, from 0 to 0.65 s; the count must not exceed the tables in Low and High.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        // Comes with every one of them, so it leaves room.
        new("Chat_sound", Small, () => (Whistle(0.07, 0.5, "D4", "D5") + Puff(0.02, 1500) * 0.4 + Mallet("D5", 0.2).Cut(0.15, 0.1).At(0.05)).In(Room.Parlour, 0.2)),

        new("laughingClip", Event, () =>
            Enumerable.Range(0, 6).Select(i => Whistle(0.1, 0.5 - 0.03 * i, Low(i), High(i), Low(i)).At(0.13 * i)).Aggregate((a, b) => a + b).In(Room.Parlour, 0.25)),

        // A snap of the fingers and an easy bass.
        new("coolClip", Event, () => (Bass("D3", 0.2, 0.7) + Bass("A3", 0.15, 0.6).At(0.24) + Bass("B3", 0.5, 0.7).At(0.42) + Wood("B5", 0.5).At(0.24) + Wood("B5", 0.5).At(0.72)).In(Room.Parlour, 0.25)),

        // Stamping and grumbling, more comic than cross.
        new("angryClip", Event, () => (Thump(0.8, 70) + Thump(0.8, 62).At(0.16) + Thump(0.9, 55).At(0.32) + Held(0.4, "D3", "E3") + Held(0.6, "D3", "E3").At(0.32)).LowPass(1600).In(Room.Parlour, 0.2)),

        // Every playground knows this tune.
        new("teasingClip", Event, () => (Toot("A5", 0.17) + Toot("F#5", 0.17).At(0.2) + Toot("B5", 0.17).At(0.4) + Toot("A5", 0.17).At(0.6) + Toot("F#5", 0.3).At(0.8)).In(Room.Parlour, 0.25)),

        new("cryingClip", Event, () => (Whistle(0.42, 0.5, "F#5", "A5", "D5") + Whistle(0.42, 0.45, "E5", "F#5", "B4").At(0.48) + Whistle(0.6, 0.4, "D5", "E5", "A4").At(0.96)).In(Room.Square, 0.25)),

        new("likeClip", Event, () => (Wood("D5", 0.5) + Mallet("D5", 0.5) + Mallet("A5", 0.55).At(0.1) + Bell("D6", 0.3).At(0.1)).In(Room.Parlour, 0.3)),

        // A kiss, and a heart that beats twice.
        new("loveKissingClip", Event, () =>
            (Whistle(0.09, 0.6, "A5", "A6") + Puff(0.015, 5000).At(0.085) * 0.5 + Thump(0.5).At(0.3) + Thump(0.4).At(0.48) + Chord(Bell, 0.35, "F#5", "A5", "D6").At(0.3)).In(Room.Square, 0.3)),

        new("victoryClip", Event, () => (Run(0.11, Mallet, "D5", "D5", "D5") + (Chord(Mallet, 0.6, "F#5", "A5") + Chord(Pluck, 0.5, "D4", "A4")).At(0.36) + Bell("D6", 0.4).At(0.36)).In(Room.Square, 0.3)),

        new("richClip", Event, () => (Rewards.Coins(10, 0.07) + Bell("A5", 0.4).At(0.72)).In(Room.Parlour, 0.25)),

        // Slow steps of somebody important.
        new("bossClip", Event, () => (Step("D3", "D4").At(0) + Step("A3", "A4").At(0.3) + Step("B3", "B4").At(0.6) + Step("D3", "D5").At(0.9)).In(Room.Square, 0.3)),

        // A cork, and what was under it.
        new("champagneBottleClip", Event, () =>
            (Whistle(0.05, 0.8, "A4", "A5") + Thump(0.6, 140) + Puff(0.03, 4000) * 0.7 + Paper(1.1, 0.35, creases: 500).At(0.06) + Air(1, 3500, 5000, 0.12, peak: 0.15).At(0.05)).In(Room.Parlour, 0.25)),

        new("cheersGlassClip", Event, () => (Glass("A6", 0.6) + Glass("D7", 0.5).At(0.015) + Glass("F#6", 0.2).At(0.09)).In(Room.Parlour, 0.3)),
    ];

    /// <summary>
    /// Where laugh number i starts and ends. Only 0 to 5 are valid, any other index throws.
    /// </summary>
    static string Low(int i) => ((string[])["B4", "B4", "A4", "A4", "F#4", "E4"])[i];

    /// <summary>
    /// The top of laugh number i, read with the same index as Low, so both tables must keep the
    /// same length: i = 4 goes F#4, D5, F#4.
    /// </summary>
    static string High(int i) => ((string[])["F#5", "F#5", "E5", "E5", "D5", "B4"])[i];

    /// <summary>
    /// The sum is as long as its longer layer, so a mallet that rings on past the whistle is not
    /// cut off and may sound into the next note.
    /// </summary>
    static Sound Toot(string note, double seconds) => Whistle(seconds, 0.5, note, note) + Mallet(note, 0.3);

    /// <summary>
    /// All three layers start together. The last step in bossClip sets its notes two octaves apart
    /// instead of one.
    /// </summary>
    static Sound Step(string low, string high) => Felt(low, 0.35, 0.6) + Pluck(high, 0.4) + Thump(0.4);

    /// <summary>
    /// The coin follows the bell at 0.6 of its strength: 0.5 gives 0.3.
    /// </summary>
    static Sound Glass(string note, double strength) => Bell(note, strength) + Coin(note, strength * 0.6);
}
