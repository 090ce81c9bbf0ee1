using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;
using static Gridlume.Sounds.Words;

namespace Gridlume.Sounds;

/// <summary>The helps in a level. Their lengths follow their animations.</summary>
static class Powers
{
    public static IEnumerable<Recipe> All =>
    [
        // The glass pops up, travels for half a second, then passes over the letters.
        new("Magnify_Glass_Power", Event, () =>
            (Thump(0.35) + Pluck("D4", 0.5) + Mallet("A4", 0.45).At(0.06) + Air(0.45, 500, 1600, 0.2).At(0.1)
                + Run(0.065, Bell, "A5", "B5", "D6", "E6", "F#6", "A6", "B6").At(0.55) * 0.8 + Chord(Pluck, 0.4, "D4", "A4", "D5").At(1.1))
                .In(Room.Square, 0.35)),

        // A pencil circles the letter.
        new("letter_Power", Event, () =>
            (Scratch(0.32, 1700, 2800) + Scratch(0.32, 2800, 1700).At(0.28)
                + (Mallet("D5", 0.4) + Mallet("A5", 0.45).At(0.07) + Bell("D6", 0.35).At(0.14)).At(0.6)).In(Room.Parlour, 0.2)),

        // The pencil flies over the dark board for half a second ...
        new("Night_mode_letter_Trail", Event, () =>
            (Air(0.6, 500, 2600, 0.35, peak: 0.75) + Run(0.06, Bell, "D5", "E5", "F#5", "A5", "B5", "D6", "E6", "F#6") * 0.35 + Hum("A4", 0.3, 0.2, rise: 0.3, fall: 0.4))
                .In(Room.Square, 0.3)),

        // ... and lights up its letter.
        new("Night_Mode_Letter_Display", Event, () =>
            (Puff(0.25, 1800) * 0.35 + Chord(Bell, 0.45, "A5", "D6", "A6") + Pluck("D4", 0.45) + Mallet("D5", 0.4)).In(Room.Square, 0.4)),

        new("Power_Help_Sound", Event, () =>
            (Mallet("A5", 0.4) + Mallet("E5", 0.35).At(0.14) + Mallet("A5", 0.45).At(0.28) + Wood("A5", 0.15)).In(Room.Parlour, 0.3)),

        new("powerAddSound", Event, () =>
            (Pluck("D5", 0.5) + Pluck("A5", 0.55).At(0.07) + Coin("D7", 0.15).At(0.07) + Puff(0.04, 900) * 0.3).In(Room.Parlour, 0.3)),

        // A lid of paper opens or shuts.
        new("Eye_blink_sound", Small, () =>
            (Paper(0.07, 0.5) + Wood("E5", 0.3).At(0.05) + Mallet("B5", 0.3).Cut(0.2, 0.15).At(0.05)).In(Room.Parlour, 0.2)),

        // The word lies open for two seconds.
        new("Eye_Power_Display", Event, () =>
            (Hum("D4", 1, 0.35, rise: 0.3, fall: 0.9) + Hum("A4", 1, 0.3, rise: 0.4, fall: 0.9) + Hum("E5", 1, 0.2, rise: 0.5, fall: 0.9)
                + Run(0.16, Bell, "D6", "A5", "E6", "B5", "F#6") * 0.35).In(Room.Square, 0.35)),
    ];

    /// <summary>Graphite over paper.</summary>
    static Sound Scratch(double seconds, double from, double to) =>
        Air(seconds, from, to, 0.22, peak: 0.35, narrow: 2.5) + Paper(seconds, 0.12, creases: 400);
}
