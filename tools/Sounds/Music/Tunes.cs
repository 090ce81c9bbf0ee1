/*
 * Composes four looping pieces, each a method that a Recipe bakes on demand. A piece makes a Score
 * of fixed tempo and length, lays its parts by bar number, counted from 0, and returns the score
 * heard in Room.Square. Parts only add to the same Loop, so they may overlap. Chord names must be
 * in Score's table and each bar of a melody must total four beats, or baking throws. Every note
 * draws on the score's one seeded Random, so a change early in a piece shifts the timing and
 * strength of the notes after it.
 */
using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;

namespace Gridlume.Sounds;

/// <summary>
/// Lanterns at dusk, four times. The tunes leave room, and no part plays all the way through. In a level letters sound
/// over the music at any time, so there everything above the middle C keeps to their five notes: D E F# A B.
/// </summary>
static class Tunes
{
    static readonly Instrument Piano = Felt;
    /// <summary>
    /// Harp, Wooden and Bells drop the length they are given, so the beats in their melodies only
    /// decide when the next note comes.
    /// </summary>
    static readonly Instrument Harp = (note, _, strength) => Pluck(note, strength);
    static readonly Instrument Wooden = (note, _, strength) => Mallet(note, strength);
    static readonly Instrument Bells = (note, _, strength) => Bell(note, strength);

    public static IEnumerable<Recipe> All =>
    [
        new("GameBGMusic", Music, Lanterns, Loop: true),
        new("GamePlayBGMusic1", Music, PaperWindows, Loop: true),
        new("GamePlayBGMusic2", Music, RiverAtNight, Loop: true),
        new("GamePlayBGMusicMultiplayer", Music, TwoLanterns, Loop: true),
    ];

    /// <summary>The menus: a tune on the felt piano, then on wood, then a darker turn before it comes home.</summary>
    static Sound Lanterns()
    {
        const string verse = "D D/F# G G Bm A G A";
        // Em, F#m, Gm and A7 bring in G4 or C#4, outside the five notes, so they fit this piece
        // for the menus but not the three for the levels.
        const string answer = "Em A F#m Bm G D/F# Em A7";
        const string turn = "G D/F# Em D G Gm D/F# A";
        const string tune =
            """
            -:1 A4 D5 E5 | F#5:3 E5 | D5:2 B4:2 | A4:3 -:1
            -:1 A4 D5 F#5 | E5:3 D5 | B4:2 A4 B4 | A4:3 -:1
            """;
        const string again =
            """
            -:1 A4 D5 E5 | A5:3 F#5 | E5 D5 B4:2 | A4:2 B4 D5
            F#5:2 D5 F#5 | E5:1.5 F#5:.5 E5 D5 | B4:2 D5 E5 | D5:3 -:1
            """;

        // 44 bars of 4 beats at 70 a minute last 176 * 60 / 70, about 151 seconds. Bar 43 is the
        // last: a part placed later would wrap and sound over the opening.
        var score = new Score(beatsPerMinute: 70, bars: 44);
        // Ground starts each chord half a second early. For bar 0 that lies before the beginning,
        // so Loop puts it at the end of the piece, under the last A.
        score.Ground(0, "D D/F# G A", 0.16);
        // Eight signs make steps of half a beat: over D, "0...2.4." plays D3 at once, E4 on beat 2
        // and A4 on beat 3, counted from 0.
        score.Figure(0, "D D/F# G A", Piano, 0.3, -0.2, "0...2.4.", "0...3.2.");

        score.Ground(4, verse, 0.14);
        score.Roots(4, verse, 0.25);
        score.Figure(4, verse, Piano, 0.24, -0.25, "0.1.3.2.", "0.1.2...", "0.2.3.4.", "0.1.3...");
        score.Melody(4, tune, Piano, 0.5, 0.1);

        score.Ground(12, verse, 0.14);
        score.Roots(12, verse, 0.3);
        score.Figure(12, verse, Harp, 0.24, -0.35, "0.12345.", "0.1.4.2.", "0.123.4.", "0.1.5.3.");
        score.Melody(12, again, Wooden, 0.42, 0.2);
        score.Melody(14, "-:2 F#6 -:1 | -:4 | -:4 | -:2 A5 E6", Bells, 0.12, 0.5);

        score.Ground(20, answer, 0.17);
        score.Roots(20, answer, 0.3);
        score.Figure(20, answer, Piano, 0.23, -0.25, "0.2.3...", "0.1.4.3.");
        score.Melody(20,
            """
            -:.5 G5:.5 F#5 E5 B4 | F#5:2 E5:2 | -:1 A5 F#5 E5 | D5:2 C#5:2
            B4 D5 F#5:2 | E5 D5 A4:2 | G4 B4 D5:2 | E5:2 C#5 -:1
            """, Piano, 0.48, 0.1);

        score.Ground(28, turn, 0.16);
        score.Figure(28, turn, Harp, 0.24, -0.35, "0...2.3.", "0.1...4.");
        // The bass waits four bars, so these are the last four chords of turn and must change with
        // them.
        score.Roots(32, "G Gm D/F# A", 0.3);
        score.Melody(28, "B5:3 A5 | F#5:3 -:1 | G5:2 F#5 E5 | F#5:3 -:1 | B5:2 A5:2 | G5:2 E5:2 | F#5:4 | E5:3 -:1", Wooden, 0.38, 0.2);

        // Only the air over the square and a bell now and then.
        score.Ground(36, "D G D/F# G D G Em A", 0.28);
        score.Melody(36, "-:1 A5:3 | -:3 D6 | -:4 | -:1 F#5 B5:2", Bells, 0.16, 0.4);
        // Repeats the last four chords of the ground above; the final A leads back to the D of bar
        // 0.
        score.Figure(40, "D G Em A", Piano, 0.26, -0.2, "0...4...", "0...3.5.");
        return score.In(Room.Square, 0.35);
    }

    /// <summary>For thinking: harp strings in slow turns, hardly a tune.</summary>
    static Sound PaperWindows()
    {
        const string slow = "D D G G Bm Bm G A";
        const string far = "E E G G D/F# D/F# E A";

        var score = new Score(beatsPerMinute: 64, bars: 40);
        score.Ground(0, slow, 0.17);
        // The two figures take turns by bar. The second has no root and rests for a beat, which
        // thins out the second bar of D D, G G and Bm Bm.
        score.Figure(0, slow, Harp, 0.3, -0.3, "0.1.2.3.", "..4...2.");
        score.Melody(2, "-:2 A5:2 | -:4 | -:4 | -:2 F#5:2 | -:4 | E5:4", Piano, 0.3, 0.3);

        score.Ground(8, far, 0.18);
        score.Figure(8, far, Harp, 0.3, -0.3, "0.1.3.4.", "..5.3...");
        score.Figure(8, far, Piano, 0.25, 0.25, "0.......", "....2...");

        score.Ground(16, slow, 0.15);
        score.Roots(16, slow, 0.25);
        score.Figure(16, slow, Piano, 0.28, -0.2, "0...2.3.", "..4.....");
        score.Melody(16, "-:2 D5 E5 | F#5:4 | -:2 D5 B4 | A4:4 | -:2 F#4 A4 | D5:4 | B4:2 A4:2 | E4:4", Wooden, 0.3, 0.3);

        // Nearly nothing, for a while.
        score.Ground(24, "G G D D E E A A", 0.27);
        score.Melody(24, "-:1 D6:3 | -:4 | -:2 A5:2 | -:4 | -:1 B5:3 | -:4 | -:2 E6:2", Bells, 0.12, 0.4);
        score.Figure(28, "E E A A", Harp, 0.24, -0.3, "0...1...", "..3.....");

        score.Ground(32, far, 0.17);
        score.Roots(32, far, 0.25);
        score.Figure(32, far, Harp, 0.28, -0.3, "0.1.2.4.", "0...3...");
        score.Melody(33, "-:2 B4 D5 | F#5:4 | -:4 | -:2 A5 F#5 | E5:4 | -:4 | D5:2 E5:2", Piano, 0.34, 0.25);
        return score.In(Room.Square, 0.4);
    }

    /// <summary>For thinking, too: wooden bars like small waves, and a piano on the other bank.</summary>
    static Sound RiverAtNight()
    {
        const string bend = "Bm Bm G G D D A A";
        const string bridge = "G D/F# E Bm G D/F# E A";

        var score = new Score(beatsPerMinute: 72, bars: 44);
        score.Ground(0, "Bm Bm G G", 0.17);
        // Sixteen signs make steps of a quarter beat: the first figure falls on the four beats,
        // the second between them, at 0.5, 1.5 and 2.5. Neither has a 0, and Ground leaves roots
        // out, so the roots wait for the bass in bar 4.
        score.Figure(0, "Bm Bm G G", Wooden, 0.22, -0.3, "1...3...2...4...", "..3...2...5.....");

        score.Ground(4, bend, 0.15);
        score.Roots(4, bend, 0.28);
        score.Figure(4, bend, Wooden, 0.22, -0.3, "1.3.2.4.", "1.3...5.");
        score.Melody(6, "-:1 D5:3 | -:4 | -:1 F#5:2 E5 | D5:4 | -:1 E5:2 B4 | A4:4", Piano, 0.34, 0.25);

        score.Ground(12, bend, 0.15);
        score.Roots(12, bend, 0.28);
        score.Figure(12, bend, Wooden, 0.22, -0.3, "1.3.2.4.", "..3.5.4.");
        // Figures take turns by bar, so a rest must be written as a whole bar of points: the harp
        // plays only in bars 13, 15, 17 and 19.
        score.Figure(12, bend, Harp, 0.2, 0.4, "........", "....5.4.", "........", "..5.....");

        score.Ground(20, bridge, 0.18);
        // Roots is not called for the bridge, so the 0 in both figures has to give the bass.
        score.Figure(20, bridge, Piano, 0.3, -0.1, "0.1.3...", "0.2...4.");
        score.Melody(20, "B4:2 D5:2 | F#5:3 E5 | D5:2 B4:2 | A4:4 | B4:2 D5:2 | A5:3 F#5 | E5:4 | -:4", Wooden, 0.3, 0.3);

        // The river runs on alone.
        score.Ground(28, "G G Bm Bm", 0.32);
        score.Melody(28, "-:2 F#6:2 | -:4 | -:1 D6:3 | -:4", Bells, 0.1, 0.4);

        score.Ground(32, bend, 0.15);
        score.Roots(32, bend, 0.28);
        score.Figure(32, bend, Wooden, 0.22, -0.3, "1.3.2.4.", "1.4.3.5.");
        score.Figure(32, bend, Harp, 0.22, 0.35, "0.......", "....4.5.");
        score.Melody(36, "-:2 A4 D5 | F#5:4 | -:2 E5 D5 | B4:4", Piano, 0.34, 0.2);

        score.Ground(40, "G G A A", 0.17);
        score.Figure(40, "G G A A", Wooden, 0.2, -0.3, "1...3...", "..2...4.");
        return score.In(Room.Square, 0.35);
    }

    /// <summary>For matches: the same square on a market night, with a light step.</summary>
    static Sound TwoLanterns()
    {
        const string walk = "D G Bm A D G E A";
        const string lift = "G A D/F# Bm G D/F# E A";

        var score = new Score(beatsPerMinute: 100, bars: 48);
        Sound Brush(double strength) => Paper(0.07, strength, creases: 900);
        // Lays the walking beat under count bars: thumps on beats 0 and 2, at 0.5 and 0.3 since a
        // small letter has 0.6 of the strength, brushes on 1 and 3, and wood on the halves
        // between.
        void Steps(int bar, int count)
        {
            score.Rhythm(bar, count, "X...x...", loud => Thump(loud), 0.5);
            score.Rhythm(bar, count, "..x...x.", Brush, 1, 0.3);
            score.Rhythm(bar, count, ".x.x.x.x", loud => Wood("D6", loud), 0.22, -0.5);
        }

        score.Figure(0, "D G Bm A", Harp, 0.32, -0.25, "0.2.3.2.", "0.2.4.3.");
        score.Rhythm(0, 4, "..x...x.", Brush, 0.8, 0.3);

        Steps(4, 8);
        score.Roots(4, walk, 0.28, beats: 1.5);
        score.Figure(4, walk, Harp, 0.22, -0.3, "0.2.3.2.", "0.2.43..");
        score.Melody(4,
            """
            A4 D5 -:.5 E5:.5 F#5 | D5:2 -:2 | F#5 E5 -:.5 D5:.5 B4 | A4:2 -:2
            A4 D5 -:.5 E5:.5 A5 | F#5:2 -:1 E5 | D5 B4 -:.5 D5:.5 B4 | A4:2 -:2
            """, Wooden, 0.42, 0.2);

        Steps(12, 8);
        score.Roots(12, lift, 0.28, beats: 1.5);
        score.Ground(12, lift, 0.12);
        // Signs 0, 3 and 6 fall on beats 0, 1.5 and 3, just where the melody below moves in its
        // bars of 1.5 + 1.5 + 1, so the two should change together.
        score.Figure(12, lift, Piano, 0.22, -0.2, "0..3..4.", "0..2..3.");
        score.Melody(12, "B4:1.5 D5:1.5 F#5 | E5:3 -:1 | A5:1.5 F#5:1.5 E5 | D5:3 -:1 | B4:1.5 D5:1.5 F#5 | A5:3 F#5 | B5:1.5 A5:1.5 F#5 | E5:3 -:1", Harp, 0.45, 0.25);

        // The steps pause; two bells talk across the square.
        score.Ground(20, "G D/F# E A G D/F# E A", 0.3);
        score.Figure(20, "G D/F# E A", Harp, 0.26, -0.3, "0.2.3.4.");
        score.Figure(24, "G D/F# E A", Harp, 0.3, -0.3, "0.234.32");
        score.Melody(20, "-:2 D6 A5 | -:4 | -:2 B5 F#5 | -:4", Bells, 0.14, 0.5);
        // A bar later and on the other side, so bars 21 and 23 answer 20 and 22.
        score.Melody(21, "-:2 A5 F#5 | -:4 | -:2 E5 A5 | -:4", Bells, 0.14, -0.5);
        score.Rhythm(24, 4, "..x...x.", Brush, 0.8, 0.3);

        // Sixteen bars at once, to bar 43: the steps carry both walk and lift.
        Steps(28, 16);
        score.Roots(28, walk, 0.28, beats: 1.5);
        score.Figure(28, walk, Wooden, 0.2, -0.3, "2.4.3.5.", "2.4.35..");
        score.Figure(28, walk, Piano, 0.2, 0.15, "0...3...", "0..2....");
        score.Melody(30, "-:2 F#5 A5 | E5:3 -:1 | -:4 | -:2 D5 F#5 | B5:2 A5:2 | E5:3 -:1", Harp, 0.42, 0.3);

        score.Roots(36, lift, 0.28, beats: 1.5);
        score.Ground(36, lift, 0.12);
        score.Figure(36, lift, Harp, 0.22, -0.3, "0.2.3.4.", "0.2.4.3.");
        score.Melody(36, "D5:2 B4:2 | E5:3 -:1 | F#5:2 A5:2 | D5:3 -:1 | B4 D5 F#5:2 | A5:3 F#5 | D5:2 B4:2 | E5:3 -:1", Wooden, 0.4, 0.2);

        // The opening's first harp figure returns without the steps, so the end passes smoothly
        // into bar 0.
        score.Figure(44, "D G D A", Harp, 0.3, -0.25, "0.2.3.2.", "0.2.4...");
        score.Rhythm(44, 4, "..x...x.", Brush, 0.8, 0.3);
        score.Ground(44, "D G D A", 0.14);
        return score.In(Room.Square, 0.3);
    }
}
