namespace Gridlume.Sounds;

/// <summary>How loud people hear a sound, in LUFS as broadcasters measure it (ITU-R BS.1770).</summary>
static class Loudness
{
    /// <summary>Of the loudest fifth of a second, about what the ear takes together: right for effects.</summary>
    public static double OfMoment(Sound sound) => Decibels(Blocks(sound, Sound.Rate / 5).Max());

    /// <summary>Of the whole, leaving out its silences: right for music.</summary>
    public static double OfWhole(Sound sound)
    {
        var heard = Blocks(sound, Sound.Rate * 4 / 10).Where(power => Decibels(power) > -70).ToArray();
        var gate = Decibels(heard.Average()) - 10;
        return Decibels(heard.Where(power => Decibels(power) > gate).Average());
    }

    static double Decibels(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    static IEnumerable<double> Blocks(Sound sound, int length)
    {
        float[] left = Weighted(sound.Left), right = Weighted(sound.Right);
        for (var start = 0; start == 0 || start + length <= left.Length; start += length / 4)
        {
            double power = 0;
            for (var i = start; i < Math.Min(start + length, left.Length); i++)
                power += left[i] * left[i] + right[i] * right[i];
            yield return power / length;
        }
    }

    // The standard's two filters for 48 kHz: the head lifts the highs, the ear takes off the lows.
    static float[] Weighted(float[] side) =>
        new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621).Run(
            new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585).Run(side));
}
