/*
 * Composes a sixteen-bar loop and stores it as a one-sided WAV in a zip archive. AddTo bakes
 * Market through a Recipe, replaces the archive's entry and hands the filtered sound to WriteWave,
 * which thins it and turns it into 16-bit numbers. Market lays its parts into one Score, whose
 * Loop wraps whatever rings past the last bar.
 */
using System.IO.Compression;
using static Gridlume.Sounds.Instruments;

namespace Gridlume.Sounds;

/// <summary>The menus during the sample sale: a stroll over the lantern market.</summary>
static class SaleTune
{
    const string Entry = "WeekendSale/ThemeSound.wav";

    /// <summary>A sale's music is a plain WAV file, so it has one side and every third sample, to stay small.</summary>
    const int Thinning = 3;

    /// <summary>Writes the tune into the sale's archive, in place of the last.</summary>
    public static int AddTo(string archive)
    {
        var sound = new Recipe("ThemeSound", Recipe.Music, Market, Loop: true).Bake();
        using var zip = ZipFile.Open(archive, ZipArchiveMode.Update);
        // CreateEntry does not replace an entry of the same name, so the old one goes first; a
        // missing one is no error.
        zip.GetEntry(Entry)?.Delete();
        using var file = new BinaryWriter(zip.CreateEntry(Entry, CompressionLevel.SmallestSize).Open());
        // Thinning folds sounds above half the new rate back as false tones, so the highs are
        // lowered before it, not after.
        WriteWave(file, sound.LowPass(6000).LowPass(6000));
        return 0;
    }

    static Sound Market()
    {
        const string stalls = "D Bm G A D Bm E A";
        const string square = "G D/F# G A Bm G E A";

        var score = new Score(beatsPerMinute: 92, bars: 16);
        score.Rhythm(0, 16, "..x...x.", loud => Wood("D6", loud), 0.16);
        score.Roots(0, $"{stalls} {square}", 0.28, beats: 1.5);
        score.Figure(0, $"{stalls} {square}", (note, _, strength) => Pluck(note, strength), 0.24, 0, "0.2.3.2.", "0.23.4.2");
        score.Ground(8, square, 0.12);
        score.Melody(0,
            """
            F#5 A5 -:.5 F#5:.5 E5 | D5:1.5 B4:.5 D5:2 | B4 D5 -:.5 E5:.5 D5 | E5:3 -:1
            F#5 A5 -:.5 B5:.5 A5 | F#5:1.5 E5:.5 D5:2 | B4 E5 -:.5 F#5:.5 E5 | A4:3 -:1
            """, (note, _, strength) => Mallet(note, strength), 0.42);
        score.Melody(8,
            """
            B4:1.5 D5:.5 B5:2 | A5:1.5 F#5:.5 D5:2 | B4 D5 E5 D5 | E5:3 -:1
            F#5:1.5 A5:.5 B5:2 | D5 E5 D5 B4 | E5:2 F#5 E5 | E5:2 -:2
            """, Felt, 0.48);
        score.Melody(11, "-:2 A5 E6 | -:4 | -:4 | -:4 | -:2 E6 A5", (note, _, strength) => Bell(note, strength), 0.12);
        return score.In(Room.Square, 0.28);
    }

    static void WriteWave(BinaryWriter file, Sound sound)
    {
        const int rate = Sound.Rate / Thinning;
        // Typed short because BinaryWriter takes a field's width from its type: these fields have
        // two bytes, the rates four.
        const short wholeNumbers = 1, sides = 1, bytes = 2;
        var frames = sound.Frames / Thinning;
        file.Write("RIFF"u8);
        // The size counts what follows its own field: 4 bytes of WAVE, 24 for the format and 8 for
        // the data's head make 36.
        file.Write(36 + frames * bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write(wholeNumbers);
        file.Write(sides);
        file.Write(rate);
        file.Write(rate * bytes);
        file.Write(bytes);
        file.Write((short)(bytes * 8));
        file.Write("data"u8);
        file.Write(frames * bytes);
        // Stops at frames * Thinning so the count matches the header: 10 frames give 3 numbers,
        // from 0, 3 and 6.
        for (var i = 0; i < frames * Thinning; i += Thinning)
            file.Write((short)(Math.Clamp((sound.Left[i] + sound.Right[i]) / 2, -1, 1) * short.MaxValue));
    }
}
