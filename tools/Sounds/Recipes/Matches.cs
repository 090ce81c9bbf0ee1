/*
 * Describes the sounds around a match of two players as recipes, which Recipe.All gathers and
 * Recipe.Bake turns into sound. Most are plain sums of delayed layers with a room around them. Two
 * are computed step by step: a ticking that slows down until a chord ends it, and the loop from
 * Passing, which has to repeat without losing its beat.
 */
using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;
using static Gridlume.Sounds.Words;

namespace Gridlume.Sounds;

/// <summary>Two players: finding each other, counting down, the league's ring.</summary>
static class Matches
{
    /// <summary>
    /// Only the first entry is marked as a loop, so Bake leaves its length alone; the others lose
    /// their silent ends and are faded out.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        // Faces pass by while the game looks for somebody.
        new("find_opponent_Counter", Small, () => Passing(), Loop: true),

        // They slow down, and one stays.
        new("find_opponent_Counter1", Event, () =>
        {
            // One silent frame to start the sum from; + makes room for each later knock.
            var sound = new Sound(1);
            // Start of the next knock, in seconds.
            double at = 0;
            // Eleven knocks pass the test, the last at about 2.03 s.
            for (var i = 0; at < 2.3; i++)
            {
                // The knock is amplified first and then delayed, alternating A4 and E5.
                sound += (Wood(i % 2 == 0 ? "A4" : "E5", 0.4) * 2.2).At(at);
                // Each gap is 13% longer than the one before: 0.11 s at first, about 0.37 s after
                // the last knock.
                at += 0.11 * Math.Pow(1.13, i);
            }
            // By now the time stands at about 2.40 s, where the next knock would have come, so the
            // chord lands in the slowing rhythm.
            return (sound + (Mallet("D5", 0.5) + Mallet("A5", 0.5).At(0.08) + Pluck("D4", 0.5)).At(at)).In(Room.Parlour, 0.3);
        }),

        new("find_opponent_Ding", Event, () => (Bell("D6", 0.5) + Bell("A5", 0.3)).In(Room.Square, 0.35)),
        new("Player_Stand", Event, () => (Air(0.25, 300, 1000, 0.4, peak: 0.8) + (Thump(0.35, 80) + Wood("D4", 0.5) + Pluck("D3", 0.5) + Mallet("D4", 0.4)).At(0.22)).In(Room.Parlour, 0.3)),
        new("Versus", Event, () =>
            (Air(0.35, 300, 2400, 0.45, peak: 0.85) + (Thump(0.7) + Chord(Pluck, 0.6, "D3", "A3", "D4", "A4") + Chord(Mallet, 0.5, "A4", "E5") + Bell("A5", 0.3)).At(0.3)).In(Room.Square, 0.35)),

        // A life is spent on the match.
        new("Energy_bar", Event, () => (Run(0.07, Mallet, "A5", "F#5", "D5") + Air(0.8, 1600, 400, 0.25, peak: 0.3) + Pluck("D4", 0.45).At(0.85)).In(Room.Parlour, 0.3)),

        // Three, two, one ...
        new("Select_Difficulty_Swap_Sound", Event, () => (Mallet("A4", 0.6) + Wood("A5", 0.4) + Thump(0.3)).In(Room.Parlour, 0.25)),
        new("Ready_Sound", Event, () => (Chord(Mallet, 0.6, "D5", "A5") + Bell("D6", 0.4) + Pluck("D4", 0.5) + Thump(0.4)).In(Room.Square, 0.35)),

        // The next board is carried in.
        new("Pic_Change", Event, () =>
            (Air(0.5, 300, 1900, 0.5, peak: 0.5) + Paper(0.45, 0.5) + Wood("A4", 0.4).At(0.4) + Pluck("E4", 0.5).At(0.4) + Pluck("A4", 0.5).At(0.47)).In(Room.Parlour, 0.3)),

        // Both players hear it, so it praises the game and not the winner.
        new("Level_Complete_Multiplayer", Event, () =>
            (Run(0.1, Mallet, "A4", "D5", "E5", "A5") + (Chord(Pluck, 0.5, "D3", "A3", "E4", "A4") + Bell("D6", 0.4) + Hum("D4", 0.8, 0.3, rise: 0.2, fall: 1)).At(0.42)).In(Room.Square, 0.4)),

        // The ring fills or empties for half a second.
        new("Bar_Up", Event, () => (Run(0.06, Mallet, "D4", "E4", "F#4", "A4", "B4", "D5", "E5", "F#5") * 0.7 + Air(0.55, 400, 1600, 0.2, peak: 0.8)).In(Room.Parlour, 0.25)),
        new("Bar_Down", Event, () => (Run(0.06, Mallet, "F#5", "E5", "D5", "B4", "A4", "F#4", "E4", "D4") * 0.7 + Air(0.55, 1600, 400, 0.2, peak: 0.2)).LowPass(2500).In(Room.Parlour, 0.25)),

        new("Level_up_star_change", Event, () => (Pluck("D4", 0.5) + Run(0.06, Bell, "D5", "A5", "D6", "F#6") + Thump(0.3)).In(Room.Square, 0.35)),
        new("Level_Down_star_change", Event, () => (Run(0.13, Mallet, "A4", "E4", "D4") + Felt("D3", 0.8, 0.4).At(0.26)).LowPass(1800).In(Room.Square, 0.35)),
    ];

    /// <summary>
    /// Sixteen even steps that alternate between left and right, with a higher knock on every
    /// fourth.
    /// </summary>
    static Sound Passing()
    {
        // A multiple of four keeps both the sides and the accents regular across the seam.
        string[] steps = ["D4", "A4", "E5", "A4", "F#4", "B4", "E5", "B4", "E4", "A4", "D5", "A4", "F#4", "A4", "E5", "B4"];
        // 16 steps of 0.14 s make 2.24 s. The last one starts at 2.10 s, so the first follows on
        // the beat.
        var loop = new Loop(steps.Length * 0.14);
        // The pan is -0.5 for even steps and 0.5 for odd ones. The mallet may last 0.4 s, longer
        // than a step, so neighbours overlap and the last ones reach past the end of the loop.
        for (var i = 0; i < steps.Length; i++)
            loop.Add((Mallet(steps[i], 0.35).Cut(0.4, 0.3) + Wood(i % 4 == 0 ? "A5" : "E5", 0.15)).Pan(i % 2 - 0.5), i * 0.14);
        // The echo is added through the loop. Sound.In would append almost a second of Parlour to
        // the 2.24 s and break the beat.
        return loop.In(Room.Parlour, 0.25);
    }
}
