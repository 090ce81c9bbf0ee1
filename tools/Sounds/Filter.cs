namespace Gridlume.Sounds;

/// <summary>A filter of two poles and two zeros.</summary>
sealed class Filter(double b0, double b1, double b2, double a1, double a2)
{
    double z1, z2;

    public static Filter LowPass(double hz)
    {
        var (cos, alpha) = At(hz);
        return Normal((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double hz)
    {
        var (cos, alpha) = At(hz);
        return Normal((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public float[] Run(float[] side)
    {
        var result = new float[side.Length];
        for (var i = 0; i < side.Length; i++)
            result[i] = (float)Next(side[i]);
        return result;
    }

    double Next(double sample)
    {
        var result = b0 * sample + z1;
        z1 = b1 * sample - a1 * result + z2;
        z2 = b2 * sample - a2 * result;
        return result;
    }

    static (double Cos, double Alpha) At(double hz)
    {
        const double flat = 0.707; // no bump where it begins to cut
        var angle = 2 * Math.PI * hz / Sound.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * flat));
    }

    static Filter Normal(double b0, double b1, double b2, double a0, double a1, double a2) =>
        new(b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
}
