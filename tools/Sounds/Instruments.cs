namespace Gridlume.Sounds;

/// <summary>One way in which a struck thing swings: its pitch as a multiple of the note's, how loud, how long it lasts.</summary>
readonly record struct Mode(double Ratio, double Level, double Seconds);

/// <summary>
/// What the game's sounds are played on. A note is its name, "F#5"; strength from 0 to 1 makes it louder and brighter.
/// The whole game is in D major, and what sounds by chance together keeps to its five notes D E F# A B.
/// </summary>
static class Instruments
{
    [ThreadStatic] static Random? random;

    static Random Random => random ??= new(1);

    /// <summary>Makes what follows on this thread the same each time.</summary>
    public static void Seed(string name) => random = new(name.Aggregate(7, (hash, letter) => hash * 31 + letter));

    public static double Hertz(string note)
    {
        var key = "C D EF G A B".IndexOf(note[0]) + (note[1] == '#' ? 1 : 0);
        return Hertz(key + 12 * (note[^1] - '0' + 1));
    }

    /// <summary>Numbered as on a keyboard with 60 for the C in the middle.</summary>
    public static double Hertz(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);

    /// <summary>A wooden bar under a felt head.</summary>
    public static Sound Mallet(string note, double strength = 0.6)
    {
        var hz = Hertz(note);
        var last = 1.5 * Math.Pow(440 / hz, 0.5);
        return Ring(hz, 0.003,
            new(1, 1, last), new(2, 0.05, last * 0.6), new(3.99, 0.28 * strength, last * 0.22),
            new(9.7, 0.07 * strength * strength, last * 0.06)) * strength
            + Puff(0.02, 1400) * (0.25 * strength);
    }

    /// <summary>
    /// For a mallet's note below what a laptop can play: from these the ear hears the pitch all the same. They fade out up the scale,
    /// and from 500 Hz there are none.
    /// </summary>
    public static Sound Overtones(string note, double strength)
    {
        var hz = Hertz(note);
        var need = Math.Clamp((500 - hz) / 200, 0, 1);
        return Ring(hz, 0.003, new(2, 0.9, 1.1), new(3, 0.6, 0.7), new(4, 0.25, 0.4)) * (strength * need);
    }

    /// <summary>A small hand bell; two almost equal pitches make it shimmer.</summary>
    public static Sound Bell(string note, double strength = 0.5)
    {
        var hz = Hertz(note);
        var last = 2.6 * Math.Pow(880 / hz, 0.4);
        return Ring(hz, 0.002,
            new(1, 0.8, last), new(1.0018, 0.35, last * 0.8), new(2, 0.22, last * 0.6), new(3, 0.24 * strength, last * 0.4),
            new(4.17, 0.12 * strength, last * 0.2), new(5.43, 0.08 * strength, last * 0.12)) * strength;
    }

    /// <summary>A harp's string under a soft finger.</summary>
    public static Sound Pluck(string note, double strength = 0.6)
    {
        var hz = Hertz(note);
        var last = 2.4 * Math.Pow(330 / hz, 0.5);
        var modes = new Mode[16];
        for (var n = 1; n <= modes.Length; n++)
        {
            var level = Math.Abs(Math.Sin(Math.PI * n * 0.29)) / Math.Pow(n, 1.5) * Math.Pow(0.6 + 0.35 * strength, n - 1);
            modes[n - 1] = new(n * (1 + 0.00006 * n * n), level, last / (1 + 0.3 * (n - 1)));
        }
        return Ring(hz, 0.0015, modes) * (1.1 * strength) + Puff(0.008, 2500) * (0.1 * strength);
    }

    /// <summary>A piano with felt between hammers and strings, held for so many seconds.</summary>
    public static Sound Felt(string note, double seconds, double strength = 0.5)
    {
        var hz = Hertz(note);
        var last = 7 * Math.Pow(262 / hz, 0.6);
        var dull = Math.Clamp(0.62 + 0.26 * Math.Log2(hz / 262) - 0.5 * strength, 0.2, 1.5);
        var modes = new List<Mode>();
        for (var n = 1; n <= 14; n++)
        {
            var ratio = n * Math.Sqrt(1 + 0.00035 * n * n);
            var level = Math.Exp(-dull * (n - 1)) * Math.Abs(Math.Sin(Math.PI * n * 0.13)) / Math.Sin(Math.PI * 0.13) / Math.Sqrt(n);
            // Two strings a little apart: a quick first part and a long singing one.
            modes.Add(new(ratio * 0.99985, level * 0.6, last * 0.3 / Math.Sqrt(n)));
            modes.Add(new(ratio * 1.00015, level * 0.4, last / Math.Sqrt(n)));
        }
        var even = 1.1 / Math.Sqrt(modes.Sum(mode => mode.Level));
        var held = modes.Select(mode => mode with { Level = mode.Level * even });
        return (Ring(hz, 0.006, [.. held]).Cut(seconds + 0.3, fade: 0.3) + Puff(0.035, 350) * 0.35) * strength;
    }

    /// <summary>A round low string, held for so many seconds.</summary>
    public static Sound Bass(string note, double seconds, double strength = 0.5) =>
        (Ring(Hertz(note), 0.02, new(1, 1, 5), new(2, 0.35, 2.5), new(3, 0.12, 1.2), new(4, 0.05, 0.7)) * strength)
            .Cut(seconds + 0.15, fade: 0.15);

    /// <summary>Many quiet voices that hum one note, coming and going slowly.</summary>
    public static Sound Hum(string note, double seconds, double strength = 0.3, double rise = 1.2, double fall = 2)
    {
        var hz = Hertz(note);
        var sound = new Sound(Sound.FramesIn(seconds + fall));
        foreach (var side in (float[][])[sound.Left, sound.Right])
        {
            for (var overtone = 1; overtone <= 6; overtone++)
            {
                for (var voice = 0; voice < 4; voice++)
                {
                    var apart = Math.Pow(2, (Random.NextDouble() - 0.5) * 14 / 1200);
                    var level = strength * 0.12 / Math.Pow(overtone, 1.7);
                    Swing(side, hz * overtone * apart, level, double.PositiveInfinity, Random.NextDouble());
                }
            }
        }
        return sound.Shape(t => Sound.Smooth(t / rise) * Sound.Smooth((seconds + fall - t) / fall));
    }

    /// <summary>A small block of wood, tapped.</summary>
    public static Sound Wood(string note, double strength = 0.6) =>
        Ring(Hertz(note), 0.0007, new(1, 1, 0.13), new(2.57, 0.45 * strength, 0.07), new(4.9, 0.2 * strength, 0.04)) * strength
        + Puff(0.006, 3500) * (0.35 * strength);

    /// <summary>A soft knock on something big.</summary>
    public static Sound Thump(double strength = 0.6, double hz = 62)
    {
        var side = new float[Sound.FramesIn(0.35)];
        double phase = 0;
        for (var i = 0; i < side.Length; i++)
        {
            var t = (double)i / Sound.Rate;
            phase += hz * (1 + 1.1 * Math.Exp(-t / 0.018)) / Sound.Rate;
            side[i] = (float)(Math.Sin(2 * Math.PI * phase) * Math.Exp(-t / 0.06) * Sound.Smooth(t / 0.002));
        }
        return new Sound(side).FadeOut(0.05) * strength + Puff(0.015, 700) * (0.3 * strength);
    }

    /// <summary>Metal discs that touch.</summary>
    public static Sound Coin(string note, double strength = 0.5) =>
        Ring(Hertz(note), 0.0008,
            new(1, 0.7, 0.5), new(1.003, 0.4, 0.35), new(2.76, 0.35 * strength, 0.16), new(5.4, 0.2 * strength, 0.07)) * strength
        + Puff(0.003, 9000) * (0.25 * strength);

    /// <summary>Paper that moves: many tiny creases at random.</summary>
    public static Sound Paper(double seconds, double strength = 0.5, double creases = 160)
    {
        var sound = new Sound(Sound.FramesIn(seconds + 0.05));
        for (var i = 0; i < creases * seconds; i++)
        {
            var loud = Math.Pow(Random.NextDouble(), 3);
            var crease = Puff(0.002 + 0.012 * Random.NextDouble(), 1500 + 6000 * Random.NextDouble());
            sound.Add((crease * loud).Pan(Random.NextDouble() - 0.5), Sound.FramesIn(Random.NextDouble() * (seconds - 0.01)));
        }
        return sound.HighPass(900).Shape(t => Math.Sin(Math.PI * Math.Clamp(t / seconds, 0, 1))) * (1.6 * strength);
    }

    /// <summary>Moving air: its pitch goes from one frequency to another, loudest at a share of the way.</summary>
    public static Sound Air(double seconds, double from, double to, double strength = 0.5, double peak = 0.5, double narrow = 2)
    {
        var sound = new Sound(Sound.FramesIn(seconds));
        foreach (var side in (float[][])[sound.Left, sound.Right])
        {
            double low = 0, band = 0;
            for (var i = 0; i < side.Length; i++)
            {
                var share = (double)i / side.Length;
                var pull = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, share) / Sound.Rate);
                var high = Random.NextDouble() * 2 - 1 - low - band / narrow;
                band += pull * high;
                low += pull * band;
                var swell = share < peak ? share / peak : (1 - share) / (1 - peak);
                side[i] = (float)(band * Sound.Smooth(swell) * strength);
            }
        }
        return sound;
    }

    /// <summary>Somebody whistles, gliding evenly from note to note.</summary>
    public static Sound Whistle(double seconds, double strength, params string[] notes)
    {
        var side = new float[Sound.FramesIn(seconds)];
        double phase = 0;
        for (var i = 0; i < side.Length; i++)
        {
            var place = (double)i / side.Length * (notes.Length - 1);
            var from = (int)place;
            var glide = Sound.Smooth(place - from);
            var hz = Hertz(notes[from]) * Math.Pow(Hertz(notes[Math.Min(from + 1, notes.Length - 1)]) / Hertz(notes[from]), glide);
            phase += hz * (1 + 0.006 * Math.Sin(2 * Math.PI * 5.5 * i / Sound.Rate)) / Sound.Rate;
            side[i] = (float)(Math.Sin(2 * Math.PI * phase) + 0.18 * Math.Sin(4 * Math.PI * phase) + 0.05 * Math.Sin(6 * Math.PI * phase));
        }
        return new Sound(side).FadeIn(0.03).FadeOut(Math.Min(0.08, seconds / 3)) * (0.6 * strength);
    }

    /// <summary>A breath of noise below a frequency, gone after so many seconds.</summary>
    public static Sound Puff(double seconds, double below)
    {
        var side = new float[Sound.FramesIn(seconds * 2)];
        for (var i = 0; i < side.Length; i++)
        {
            var t = (double)i / Sound.Rate;
            side[i] = (float)((Random.NextDouble() * 2 - 1) * Math.Exp(-3 * t / seconds) * Sound.Smooth(t / 0.0007));
        }
        return new Sound(side).LowPass(below).FadeOut(seconds * 0.4);
    }

    static Sound Ring(double hz, double attack, params Mode[] modes)
    {
        var side = new float[Sound.FramesIn(modes.Max(mode => mode.Seconds))];
        foreach (var mode in modes)
            Swing(side, hz * mode.Ratio, mode.Level, mode.Seconds, 0);
        return new Sound(side).FadeIn(attack).FadeOut(0.02);
    }

    /// <summary>Adds a sine that has died to a thousandth after so many seconds. The phase is a share of a turn.</summary>
    static void Swing(float[] side, double hz, double level, double seconds, double phase)
    {
        if (hz > 16000)
            return;
        var keep = Math.Exp(-6.9 / (seconds * Sound.Rate));
        var (sin, cos) = Math.SinCos(2 * Math.PI * hz / Sound.Rate);
        var (y, x) = Math.SinCos(2 * Math.PI * phase);
        (sin, cos, x, y) = (sin * keep, cos * keep, x * level, y * level);
        var length = (int)Math.Min(side.Length, seconds * Sound.Rate);
        for (var i = 0; i < length; i++)
        {
            side[i] += (float)y;
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
    }
}
