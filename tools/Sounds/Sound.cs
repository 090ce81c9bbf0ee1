namespace Gridlume.Sounds;

/// <summary>
/// A piece of stereo sound. Recipes are sums: <c>Bell("D5") + Bell("A5").At(0.1) * 0.5</c>. No operation changes its
/// operands.
/// </summary>
sealed class Sound(float[] left, float[] right)
{
    public const int Rate = Clip.Rate;

    public float[] Left { get; } = left;
    public float[] Right { get; } = right;

    public Sound(int frames) : this(new float[frames], new float[frames]) { }

    /// <summary>The same on both sides.</summary>
    public Sound(float[] middle) : this(middle, middle) { }

    public int Frames => Left.Length;
    public double Seconds => (double)Frames / Rate;

    public static int FramesIn(double seconds) => (int)Math.Round(seconds * Rate);

    public static Sound operator +(Sound a, Sound b)
    {
        var sum = new Sound(Math.Max(a.Frames, b.Frames));
        sum.Add(a, 0);
        sum.Add(b, 0);
        return sum;
    }

    public static Sound operator *(Sound sound, double level) => sound.Each((sample, _) => sample * level);

    /// <summary>The sound after that much silence.</summary>
    public Sound At(double seconds)
    {
        var frames = FramesIn(seconds);
        var later = new Sound(Frames + frames);
        later.Add(this, frames);
        return later;
    }

    /// <summary>-1 is left, 1 is right; both keep the energy of the middle.</summary>
    public Sound Pan(double side)
    {
        var angle = (side + 1) * Math.PI / 4;
        return new(Scaled(Left, Math.Sqrt(2) * Math.Cos(angle)), Scaled(Right, Math.Sqrt(2) * Math.Sin(angle)));
    }

    /// <summary>Follows a curve over time: seconds in, level out.</summary>
    public Sound Shape(Func<double, double> curve) => Each((sample, i) => sample * curve((double)i / Rate));

    public Sound FadeIn(double seconds) => Shape(t => Smooth(t / seconds));

    public Sound FadeOut(double seconds) => Shape(t => Smooth((Seconds - t) / seconds));

    /// <summary>Ends after so many seconds, the last ones fading.</summary>
    public Sound Cut(double seconds, double fade = 0.05)
    {
        var frames = Math.Min(Frames, FramesIn(seconds));
        return new Sound(Left[..frames], Right[..frames]).FadeOut(fade);
    }

    public Sound LowPass(double hz) => Filtered(() => Filter.LowPass(hz));

    public Sound HighPass(double hz) => Filtered(() => Filter.HighPass(hz));

    public Sound In(Room room, double level) => this + room.Answer(this) * level;

    /// <summary>Adds to this very buffer, which must be long enough.</summary>
    public void Add(Sound other, int at)
    {
        for (var i = 0; i < other.Frames; i++)
        {
            Left[at + i] += other.Left[i];
            Right[at + i] += other.Right[i];
        }
    }

    /// <summary>0 to 1 without corners.</summary>
    public static double Smooth(double x) => x <= 0 ? 0 : x >= 1 ? 1 : x * x * (3 - 2 * x);

    Sound Filtered(Func<Filter> filter) => new(filter().Run(Left), filter().Run(Right));

    Sound Each(Func<double, int, double> change) => new(Each(Left, change), Each(Right, change));

    static float[] Each(float[] side, Func<double, int, double> change)
    {
        var result = new float[side.Length];
        for (var i = 0; i < side.Length; i++)
            result[i] = (float)change(side[i], i);
        return result;
    }

    static float[] Scaled(float[] side, double level) => Each(side, (sample, _) => sample * level);
}
