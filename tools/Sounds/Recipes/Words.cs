using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;

namespace Gridlume.Sounds;

/// <summary>Selecting and finding words, and the clocks over the board.</summary>
static class Words
{
    /// <summary>Thirteen steps up: any of them sound well together, and over any chord of the music.</summary>
    static readonly string[] Scale = ["D4", "E4", "F#4", "A4", "B4", "D5", "E5", "F#5", "A5", "B5", "D6", "E6", "F#6"];

    public static IEnumerable<Recipe> All =>
    [
        .. Scale.Select((note, i) => new Recipe($"Word_Select_Sound_{i + 1}", Small, () =>
            (Mallet(note, 0.5).Cut(0.75, 0.5) + Overtones(note, 0.5).Cut(0.6, 0.4) + Bell(note, 0.1).Cut(0.5, 0.3)).In(Room.Parlour, 0.2))),

        new("Correct_Word_game_play", Event, () =>
            (Run(0.07, Mallet, "D5", "F#5", "A5") + Bell("D6", 0.45).At(0.21) + Pluck("D4", 0.35)).In(Room.Square, 0.3)),

        new("Correct_Word_gameplay_Last_Word", Event, () =>
            (Run(0.075, Mallet, "D5", "F#5", "A5", "D6", "F#6") + Chord(Bell, 0.4, "D6", "A6").At(0.45)
                + Chord(Pluck, 0.45, "D3", "A3", "F#4", "D5").At(0.45) + Hum("D4", 0.9, 0.25, rise: 0.5, fall: 1.2) + Hum("A4", 0.9, 0.2, rise: 0.5, fall: 1.2))
                .In(Room.Square, 0.4)),

        // The other player's joy, heard from across the square.
        new("Correct_Word_game_play_opponent", Event, () =>
            Run(0.08, Pluck, "A4", "E5").LowPass(1500).In(Room.Square, 0.6)),

        new("Correct_Word_onboard", Small, () =>
            (Bell("A5", 0.3) + Bell("E6", 0.3).At(0.06) + Air(0.35, 900, 3000, 0.12)).In(Room.Square, 0.3)),

        // Two knocks on felt and the head gently shaken: not this one.
        new("Wrong_Word_Sound", Small, () =>
            (Knock("B3", 0.5).Cut(0.2, 0.12) + Thump(0.2) + (Knock("A3", 0.45).Cut(0.28, 0.2) + Thump(0.15)).At(0.12))
                .LowPass(1600).In(Room.Parlour, 0.15)),

        // The next word of the day is laid on the table.
        new("dailychallengewordSound", Event, () =>
            (Paper(0.22, 0.5) + Pluck("E4", 0.45).At(0.16) + Pluck("A4", 0.5).At(0.24) + Mallet("E5", 0.3).At(0.32)).In(Room.Parlour, 0.3)),

        new("RM_WordChange", Event, () =>
            (Paper(0.16, 0.6) + Wood("A4", 0.4).At(0.13) + Mallet("D5", 0.45).At(0.13) + Mallet("A5", 0.4).At(0.2)).In(Room.Parlour, 0.25)),

        // One word left and the time is short: a clock that leans forward.
        new("RM_Timer", Event, () =>
            Run(0.16, Wood, "A5", "D5", "A5", "D5", "A5", "D5").In(Room.Parlour, 0.2) + (Bell("E6", 0.3) + Bell("A5", 0.3).At(0.12)).At(0.96).In(Room.Square, 0.3)),

        new("Clock_Tick", Tick, () =>
        {
            var second = new Sound(Sound.Rate);
            second.Add((Wood("E5", 0.5) + Thump(0.08)).Cut(0.3), 0);
            second.Add((Wood("B4", 0.4) + Thump(0.08)).Cut(0.3), Sound.Rate / 2);
            return second;
        }, Loop: true),

        // The time is up: a low bell, no alarm.
        new("rescueSound", Event, () =>
            (Bell("A4", 0.6) + Mallet("A3", 0.5) + Thump(0.4) + (Bell("E4", 0.6) + Mallet("E3", 0.5) + Thump(0.3)).At(0.32)).In(Room.Square, 0.35)),

        // Wound up by hand, click by click, and running again.
        new("Rescue_Time_Add", Event, () =>
            (Run(0.06, Wood, "D4", "E4", "F#4", "A4", "B4", "D5", "E5", "F#5") + Mallet("A5", 0.5).At(0.52) + Bell("D6", 0.45).At(0.6)).In(Room.Parlour, 0.3)),

        new("Satisfaction_Red_Ribbon_Appear", Event, () =>
            (Air(0.45, 350, 2200, 0.45, peak: 0.7) + Run(0.06, Pluck, "A4", "D5", "F#5", "A5").At(0.28) + Bell("D6", 0.45).At(0.55)).In(Room.Square, 0.3)),

        new("Star_Special_Level", Event, () =>
            (Run(0.05, Bell, "D5", "F#5", "A5", "B5", "D6", "F#6", "A6") * 0.8 + Hum("D5", 0.6, 0.2, rise: 0.4, fall: 1) + Pluck("D4", 0.5)).In(Room.Square, 0.4)),

        // The whole board is done: strings swept upwards into one warm chord.
        new("level_complete_genius", Event, () =>
            (Run(0.045, Pluck, "D3", "A3", "D4", "F#4", "A4", "B4", "D5", "F#5", "A5", "B5", "D6")
                + (Held(1.8, "D3", "A3", "F#4", "A4", "E5") + Chord(Bell, 0.35, "D6", "F#6") + Thump(0.35)).At(0.5)
                + Hum("F#4", 1.2, 0.25, rise: 0.6, fall: 1.4) + Hum("D4", 1.2, 0.25, rise: 0.6, fall: 1.4)).In(Room.Square, 0.4)),

        new("You_Won_gameplay_multiplayer", Event, () =>
            (Stroke("A4", "D5").At(0) + Stroke("A4", "D5").At(0.16) + Stroke("B4", "E5").At(0.32) + Stroke("D5", "F#5").At(0.52)
                + (Stroke("F#5", "A5") + Chord(Bell, 0.45, "D6", "A6") + Chord(Pluck, 0.5, "D3", "A3", "D4") + Thump(0.4)).At(0.8)
                + Hum("D4", 1, 0.3, rise: 0.3, fall: 1.2).At(0.7) + Hum("A4", 1, 0.25, rise: 0.3, fall: 1.2).At(0.7)).In(Room.Square, 0.35)),
    ];

    public static Sound Run(double apart, Func<string, double, Sound> instrument, params string[] notes) =>
        notes.Select((note, i) => instrument(note, 0.45 + 0.15 * i / notes.Length).At(i * apart)).Aggregate((a, b) => a + b);

    public static Sound Chord(Func<string, double, Sound> instrument, double strength, params string[] notes) =>
        notes.Select((note, i) => instrument(note, strength).At(i * 0.012)).Aggregate((a, b) => a + b);

    /// <summary>A held chord on the felt piano.</summary>
    public static Sound Held(double seconds, params string[] notes) =>
        Chord((note, strength) => Felt(note, seconds, strength), 0.4, notes);

    static Sound Knock(string note, double strength) => Mallet(note, strength) + Overtones(note, strength);

    static Sound Stroke(params string[] notes) => Chord(Mallet, 0.55, notes) + Chord(Pluck, 0.3, notes);
}
