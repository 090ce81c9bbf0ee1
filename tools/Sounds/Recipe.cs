namespace Gridlume.Sounds;

/// <summary>How a clip is made and how loud it shall be.</summary>
/// <param name="Loudness">In LUFS: of the loudest moment, for music of the whole.</param>
sealed record Recipe(string Name, double Loudness, Func<Sound> Make, bool Loop = false)
{
    /// <summary>What happens in the game.</summary>
    public const double Event = -16;

    /// <summary>What is heard all the time: taps, letters.</summary>
    public const double Small = -20;

    /// <summary>Goes on under all that.</summary>
    public const double Music = -24;

    /// <summary>A clock that wants to be noticed, no more.</summary>
    public const double Tick = -27;

    public static IEnumerable<Recipe> All => [.. Touches.All, .. Words.All, .. Powers.All, .. Rewards.All, .. Matches.All, .. Faces.All, .. Tunes.All];

    public bool IsMusic => Loudness == Music;

    public Sound Bake()
    {
        Instruments.Seed(Name);
        var sound = Make();
        if (!Loop)
            sound = Trim(sound);
        return sound * Math.Pow(10, (Loudness - Measure(sound)) / 20);
    }

    public double Measure(Sound sound) => IsMusic ? Sounds.Loudness.OfWhole(sound) : Sounds.Loudness.OfMoment(sound);

    /// <summary>Begins with the sound itself and ends where nobody hears it any more.</summary>
    static Sound Trim(Sound sound)
    {
        double peak = sound.Left.Concat(sound.Right).Max(Math.Abs);
        bool Heard(int i, double share) => Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])) > peak * share;
        int first = 0, last = sound.Frames - 1;
        while (!Heard(first, 0.01))
            first++;
        while (!Heard(last, 0.003))
            last--;
        return new Sound(sound.Left[first..last], sound.Right[first..last]).FadeOut(Math.Min(0.15, sound.Seconds / 4));
    }
}
