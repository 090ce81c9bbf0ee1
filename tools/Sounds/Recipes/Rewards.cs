/*
 * Describes the sounds for coins, gifts, ranks and finished levels as recipes, which Recipe.All
 * gathers and Recipe.Bake renders, trims and brings to their loudness. Entries are sums of delayed
 * layers, with Run and Chord from Words spreading an instrument over several notes. The helpers
 * below the list hold the figures that recur, such as a shower of coins, a stamp or a closing
 * cadence. They return dry sound, and each entry adds its room last, so that all its layers share
 * one echo. Faces uses Coins as well.
 */
using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;
using static Gridlume.Sounds.Words;

namespace Gridlume.Sounds;

/// <summary>Coins, gifts, stars, ranks, and how levels end.</summary>
static class Rewards
{
    /// <summary>
    /// At binds before *, and * before +, so a factor behind a layer scales that layer alone: in
    /// BoxOpenSound the 0.8 touches only the run of bells. At on a bracket moves everything in it,
    /// so times inside count from the start of the bracket. In ModeComplete_Result the third Finale
    /// starts at 2.0 s, its chord falls at 2.44 s, and the bells follow at 2.7 s. Unlock needs at
    /// least two notes, because its bells take the last two.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        new("CoinCollectSound", Event, () => Coins(9, 0.055).In(Room.Parlour, 0.2)),
        new("CoinCollect", Event, () => Coins(12, 0.05).In(Room.Parlour, 0.2)),
        new("Coin_Purchased_Sound", Event, () => Coins(6, 0.06).In(Room.Parlour, 0.2)),
        new("Player_Coin_mix", Event, () => (Coins(16, 0.05) + Pluck("D4", 0.4).At(0.8) + Bell("D6", 0.35).At(0.8)).In(Room.Square, 0.25)),

        new("KeyCollect", Event, () =>
            (Coin("B6", 0.35) + Coin("F#6", 0.3).At(0.05) + Coin("A6", 0.35).At(0.13) + Wood("D5", 0.4).At(0.26) + Wood("A4", 0.5).At(0.32) + Mallet("A5", 0.4).At(0.36))
                .In(Room.Parlour, 0.25)),

        // A purchase has arrived.
        new("IntroSound", Event, () =>
            (Air(0.35, 350, 1700, 0.35, peak: 0.7) + Run(0.08, Mallet, "A4", "D5", "F#5").At(0.2) + Chord(Pluck, 0.5, "D4", "A4", "D5").At(0.46) + Bell("A5", 0.4).At(0.46))
                .In(Room.Square, 0.35)),

        new("badgesound", Event, () => Stamp("D5").In(Room.Parlour, 0.25)),
        new("a_sale", Event, () => (Stamp("A4") + Bell("A5", 0.35).At(0.09) + Bell("E6", 0.3).At(0.17)).In(Room.Square, 0.25)),

        new("GiftBounceSound", Small, () =>
            (Bounce("D4", 0.5) + Bounce("E4", 0.35).At(0.2) + Bounce("F#4", 0.22).At(0.33)).In(Room.Parlour, 0.2)),

        // The lid comes off and light comes out.
        new("BoxOpenSound", Event, () =>
            (Wood("D4", 0.5) + Paper(0.4, 0.5).At(0.05) + Air(0.5, 400, 2600, 0.35, peak: 0.7).At(0.1) + Run(0.055, Bell, "A5", "D6", "F#6", "A6").At(0.45) * 0.8
                + Chord(Pluck, 0.45, "D4", "A4", "F#5").At(0.5)).In(Room.Square, 0.35)),

        new("Purchased_popup_Magic", Event, () =>
            (Run(0.06, Bell, "F#6", "D6", "B5", "A5", "B5", "D6", "F#6", "A6") * 0.7 + Hum("D5", 0.6, 0.25, rise: 0.4, fall: 0.9) + Pluck("D4", 0.4).At(0.42)).In(Room.Square, 0.4)),

        new("cardFlipSound", Small, () =>
            (Air(0.16, 700, 2400, 0.4) + Paper(0.14, 0.6) + Wood("E5", 0.35).At(0.13) + Puff(0.03, 1200).At(0.13) * 0.4).In(Room.Parlour, 0.15)),

        new("doubleRewardSound", Event, () =>
            (Run(0.07, Mallet, "D5", "A5") + Run(0.07, Mallet, "F#5", "D6").At(0.2) + Chord(Bell, 0.35, "D6", "A6").At(0.38) + Coins(5, 0.06).At(0.3) * 0.5).In(Room.Square, 0.3)),

        new("rewardAnimationSound", Event, () =>
            (Pluck("D4", 0.5) + Run(0.08, Mallet, "D5", "E5", "A5") + Bell("D6", 0.4).At(0.26)).In(Room.Square, 0.35)),

        new("giftGreenSound", Event, () =>
            (Air(0.4, 300, 1400, 0.35, peak: 0.7) + Bounce("D4", 0.5).At(0.3) + Run(0.07, Pluck, "A4", "D5", "F#5").At(0.35)).In(Room.Square, 0.3)),

        new("GiftBoxRewardSound", Event, () =>
            (Paper(0.3, 0.5) + Run(0.05, Pluck, "D4", "F#4", "A4", "D5", "F#5", "A5").At(0.1) + Chord(Bell, 0.4, "D6", "F#6").At(0.42) + Thump(0.35).At(0.4)).In(Room.Square, 0.35)),

        new("RewardSound", Event, () => (Bounce("A4", 0.35) + Mallet("D5", 0.5) + Mallet("A5", 0.5).At(0.08) + Coin("D7", 0.12).At(0.08)).In(Room.Parlour, 0.3)),

        new("Green_Check_mark", Event, () => (Scratchy(0.07) + Scratchy(0.13).At(0.08) + Mallet("A5", 0.4).At(0.1) + Mallet("D6", 0.4).At(0.17)).In(Room.Parlour, 0.3)),

        new("Star_Sound", Event, () => (Pluck("D5", 0.5) + Bell("A5", 0.4).At(0.03) + Bell("D6", 0.25).At(0.11)).In(Room.Square, 0.3)),

        new("categoryUnlockSound", Event, () => Unlock("D5", "F#5", "A5", "D6").In(Room.Square, 0.35)),
        new("modeUnLock", Event, () => Unlock("A4", "D5", "E5", "A5").In(Room.Square, 0.35)),

        new("RankChange", Small, () => (Paper(0.06, 0.4) + Wood("E5", 0.4) + Mallet("E5", 0.2).Cut(0.15, 0.1)).In(Room.Parlour, 0.15)),
        new("rankUpdate", Event, () => (Run(0.07, Wood, "D5", "E5", "F#5", "A5") + Mallet("D6", 0.45).At(0.3) + Bell("A5", 0.3).At(0.3)).In(Room.Parlour, 0.3)),
        new("OtherRank", Event, () => (Stamp("A4") + Mallet("E5", 0.45).At(0.08) + Mallet("A5", 0.45).At(0.16)).In(Room.Square, 0.25)),
        new("FirstRankSound", Event, () =>
            (Stamp("D5") + Run(0.08, Mallet, "D5", "F#5", "A5").At(0.06) + Chord(Bell, 0.45, "D6", "F#6", "A6").At(0.32) + Chord(Pluck, 0.5, "D3", "A3", "D4").At(0.32)).In(Room.Square, 0.4)),
        new("Ranking_Shown", Event, () => (Run(0.05, Wood, "A4", "B4", "D5", "E5", "F#5") * 0.6 + Paper(0.35, 0.4) + Pluck("D4", 0.4).At(0.28) + Pluck("A4", 0.4).At(0.34)).In(Room.Parlour, 0.25)),

        // How levels end: four notes that rise, once or more.
        new("LevelComplete_Result", Event, () => Finale("D4", "A4", "D5", "F#5", "A5").In(Room.Square, 0.4)),
        new("SpecialLevelComplete_Result", Event, () => (Finale("D4", "B4", "E5", "F#5", "B5") + Run(0.06, Bell, "D6", "E6", "F#6", "A6").At(0.8) * 0.5).In(Room.Square, 0.4)),
        new("CategoryComplete_Result", Event, () => (Finale("G3", "B4", "D5", "G5", "B5") + Finale("D4", "A4", "D5", "F#5", "D6").At(1.1)).In(Room.Square, 0.4)),
        new("ModeComplete_Result", Event, () =>
            (Finale("G3", "B4", "D5", "G5", "B5") + Finale("A3", "C#5", "E5", "A5", "C#6").At(1.0) + Finale("D4", "A4", "D5", "F#5", "D6").At(2.0)
                + Run(0.05, Bell, "D6", "E6", "F#6", "A6", "B6").At(2.7) * 0.5).In(Room.Square, 0.4)),

        // Lost, but the lights stay on.
        new("LevelFail_Result", Event, () => Rest("F#5", "E5", "B4", "A4").In(Room.Square, 0.4)),
        new("LevelFailOfCWT_Result", Event, () => (Run(0.25, Wood, "A4", "E4") * 0.7 + Rest("E5", "D5", "A4", "F#4").At(0.45)).In(Room.Square, 0.4)),
    ];

    /// <summary>
    /// A shower of coins that grows louder, wanders between the sides and is slightly uneven in
    /// time. The count must be at least 1, since Aggregate throws on an empty sequence. The result
    /// has no room yet; the caller adds it.
    /// </summary>
    public static Sound Coins(int count, double apart)
    {
        // The 7 in the index below is the length of this table. With fewer notes the index would
        // run past the end, with more the added ones would never sound.
        string[] notes = ["D7", "F#7", "A6", "E7", "B6", "D7", "A7"];
        // Steps of 3 through 7 notes reach each note once before any returns: D7, E7, A7, A6, D7,
        // F#7, B6 (D7 is in the table twice). Strength climbs from 0.25 towards 0.45 without
        // reaching it, and the pan cycles through -0.5, 0 and 0.5. Odd coins come late by a tenth
        // of their own start time, so the unevenness grows: 0.05 s apart, coin 1 starts at 0.055 s
        // and coin 15 at 0.825 s instead of 0.75 s. From coin 11 on, an odd coin even falls behind
        // the next one, which does no harm to a sum.
        return Enumerable.Range(0, count)
            .Select(i => Coin(notes[i * 3 % 7], 0.25 + 0.2 * i / count).Pan(0.5 * (i % 3 - 1)).At(i * apart * (1 + 0.1 * (i % 2))))
            .Aggregate((a, b) => a + b);
    }

    /// <summary>
    /// One blow: all four layers start at once, and only the wood and the mallet follow the note.
    /// Callers put what comes after it at 0.06 s or later, so that the blow is heard first.
    /// </summary>
    static Sound Stamp(string note) => Thump(0.3, 90) + Wood(note, 0.5) + Mallet(note, 0.4) + Paper(0.08, 0.3);

    /// <summary>
    /// The strength drives both layers, so a falling series sounds like a box coming to rest:
    /// GiftBounceSound uses 0.5, 0.35 and 0.22 at 0, 0.2 and 0.33 s. Only the mallet is cut, to
    /// 0.25 s at most, of which the last 0.15 s fade.
    /// </summary>
    static Sound Bounce(string note, double strength) => Thump(strength, 90) + Mallet(note, strength).Cut(0.25, 0.15);

    /// <summary>
    /// One stroke of a pen. Green_Check_mark draws its tick with two, a short one of 0.07 s and a
    /// longer one of 0.13 s that starts at 0.08 s.
    /// </summary>
    static Sound Scratchy(double seconds) => Air(seconds, 1800, 2700, 0.5, narrow: 2.5);

    /// <summary>A key turns, and a door opens on a chord.</summary>
    static Sound Unlock(params string[] notes) =>
        Wood("D5", 0.4) + Wood("A4", 0.5).At(0.09) + Coin("A6", 0.12).At(0.09) + Air(0.4, 300, 1500, 0.3, peak: 0.7).At(0.15)
        + (Chord(Pluck, 0.5, notes) + Chord(Bell, 0.25, notes[^2..]) + Hum(notes[0], 0.5, 0.25, rise: 0.2, fall: 0.9)).At(0.42);

    /// <summary>
    /// Made for four notes: the run places them at 0, 0.11, 0.22 and 0.33 s, and the chord enters
    /// at 0.44 s, just where a fifth would fall. With more notes the run would go on into the
    /// chord. The bell repeats the last note and the hum the first, so the order matters and an
    /// empty list throws. The ground lasts 1.6 s and carries over into a Finale that follows after
    /// 1.0 or 1.1 s.
    /// </summary>
    static Sound Finale(string ground, params string[] notes) =>
        Felt(ground, 1.6, 0.45) + Run(0.11, Mallet, notes) + (Chord(Pluck, 0.4, notes) + Bell(notes[^1], 0.4) + Hum(notes[0], 0.7, 0.25, rise: 0.2, fall: 1)).At(0.44);

    /// <summary>
    /// The notes come 0.26 s apart, each 0.04 weaker: four of them start at 0, 0.26, 0.52 and 0.78
    /// s with strengths 0.42, 0.38, 0.34 and 0.30. Each is held for 0.9 s, so all four overlap at
    /// the end. The low D3 enters together with the third note. It and the hum on A3 stay the same
    /// whatever notes are passed, so these must suit both. An empty list throws, and a twelfth note
    /// would get a strength below zero.
    /// </summary>
    static Sound Rest(params string[] notes) =>
        notes.Select((note, i) => Felt(note, 0.9, 0.42 - 0.04 * i).At(i * 0.26)).Aggregate((a, b) => a + b)
        + Felt("D3", 2, 0.35).At(0.52) + Hum("A3", 0.9, 0.25, rise: 0.5, fall: 1.2).At(0.4);
}
