namespace Gridlume.Sounds;

delegate Sound Instrument(string note, double seconds, double strength);

/// <summary>A piece of music in four-four time that leads back into itself.</summary>
sealed class Score(double beatsPerMinute, int bars)
{
    public const int Bar = 4;

    /// <summary>From the root up, as the left and the right hand lie on the keys.</summary>
    static readonly Dictionary<string, string[]> Chords = new()
    {
        ["D"] = ["D3", "A3", "E4", "F#4", "A4", "D5"],
        ["D/F#"] = ["F#2", "A3", "D4", "E4", "A4", "D5"],
        ["E"] = ["E3", "B3", "D4", "F#4", "A4", "B4"],
        ["Em"] = ["E3", "B3", "D4", "G4", "B4", "D5"],
        ["F#m"] = ["F#3", "C#4", "E4", "A4", "C#5", "E5"],
        ["G"] = ["G2", "D3", "B3", "D4", "F#4", "A4"],
        ["Gm"] = ["G2", "D3", "A#3", "D4", "E4", "G4"],
        ["A"] = ["A2", "E3", "B3", "D4", "E4", "A4"],
        ["A7"] = ["A2", "E3", "G3", "C#4", "E4", "B4"],
        ["Bm"] = ["B2", "F#3", "A3", "D4", "F#4", "A4"],
    };

    readonly double second = beatsPerMinute / 60;
    readonly Loop loop = new(bars * Bar * 60 / beatsPerMinute);
    readonly Random hand = new(3);

    /// <summary>Notes with their beats: "F#5:2 E5 -:1 | A4:4". One without a number lasts a beat, a dash is silence.</summary>
    public void Melody(int bar, string notes, Instrument instrument, double strength, double side = 0)
    {
        foreach (var measure in notes.Split((char[])['|', '\n']))
        {
            double beat = 0;
            foreach (var word in measure.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var parts = word.Split(':');
                var beats = parts.Length > 1 ? double.Parse(parts[1]) : 1;
                if (parts[0] != "-")
                    Play(bar * Bar + beat, parts[0], beats, instrument, strength * Swell(parts[0]), side);
                beat += beats;
            }
            if (beat != Bar)
                throw new FormatException($"\"{measure}\" has {beat} beats.");
            bar++;
        }
    }

    /// <summary>
    /// Plays chord after chord, a bar each, by a figure: one sign for each even part of the bar, a number for the chord's
    /// note counted from its root, a point for silence. Several figures take turns.
    /// </summary>
    public void Figure(int bar, string chords, Instrument instrument, double strength, double side, params string[] figures)
    {
        foreach (var (i, chord) in chords.Split(' ').Index())
        {
            var figure = figures[i % figures.Length];
            var step = (double)Bar / figure.Length;
            for (var part = 0; part < figure.Length; part++)
            {
                // The first of the bar leads, and every note sounds on until the chord changes.
                if (figure[part] != '.')
                    Play((bar + i) * Bar + part * step, Chords[chord][figure[part] - '0'], Bar - part * step, instrument, strength * (part == 0 ? 1 : 0.8), side);
            }
        }
    }

    /// <summary>The chords as a soft ground, without their roots.</summary>
    public void Ground(int bar, string chords, double strength)
    {
        foreach (var (i, chord) in chords.Split(' ').Index())
        {
            foreach (var note in (int[])[1, 2, 3])
                Play((bar + i) * Bar, Chords[chord][note], Bar, (name, seconds, loud) => Instruments.Hum(name, seconds, loud, rise: 1.4, fall: 1.8), strength, 0, early: 0.5);
        }
    }

    public void Roots(int bar, string chords, double strength, double beats = 3.5)
    {
        foreach (var (i, chord) in chords.Split(' ').Index())
            Play((bar + i) * Bar, Chords[chord][0].Replace('3', '2'), beats, Instruments.Bass, strength, 0);
    }

    /// <summary>The same pattern in every bar: a sign other than a point is a beat, a capital letter a strong one.</summary>
    public void Rhythm(int bar, int count, string pattern, Func<double, Sound> instrument, double strength, double side = 0)
    {
        for (var i = 0; i < count * pattern.Length; i++)
        {
            var sign = pattern[i % pattern.Length];
            if (sign != '.')
                Add(bar * Bar + (double)Bar * i / pattern.Length, instrument(strength * (char.IsUpper(sign) ? 1 : 0.6) * Touch), side);
        }
    }

    public Sound In(Room room, double level) => loop.In(room, level);

    /// <summary>A tune grows a little as it rises.</summary>
    static double Swell(string note) => Math.Pow(Instruments.Hertz(note) / Instruments.Hertz("D5"), 0.25);

    double Touch => 0.9 + 0.2 * hand.NextDouble();

    void Play(double beat, string note, double beats, Instrument instrument, double strength, double side, double early = 0) =>
        Add(beat - early * second, instrument(note, beats / second, strength * Touch), side);

    /// <summary>Nobody plays on the dot: each note comes up to a hundredth of a second late.</summary>
    void Add(double beat, Sound sound, double side) =>
        loop.Add(sound.Pan(side), beat / second + 0.01 * hand.NextDouble());
}
