using System.Numerics;

namespace Gridlume.Sounds;

/// <summary>An echoing place: soft noise that dies away, its high part first.</summary>
sealed class Room
{
    /// <summary>A small wooden room, for touches and words.</summary>
    public static readonly Room Parlour = new(seconds: 0.9, bright: 8000, seed: 1);

    /// <summary>An open square at dusk, for joys and music.</summary>
    public static readonly Room Square = new(seconds: 2.6, bright: 6500, seed: 2);

    readonly Sound answer;

    /// <param name="seconds">Until the echo has died to a thousandth.</param>
    /// <param name="bright">Up to how many hertz the echo reaches at first.</param>
    Room(double seconds, double bright, int seed) =>
        answer = new Sound(Side(seconds, bright, seed), Side(seconds, bright, seed + 100)).HighPass(220);

    public Sound Answer(Sound sound) => new(Convolve(sound.Left, answer.Left), Convolve(sound.Right, answer.Right));

    static float[] Side(double seconds, double bright, int seed)
    {
        var random = new Random(seed);
        var side = new float[Sound.FramesIn(seconds * 1.1)];
        double first = 0, second = 0, energy = 0;
        for (var i = 0; i < side.Length; i++)
        {
            var t = (double)i / Sound.Rate;
            var open = 1 - Math.Exp(-2 * Math.PI * bright * Math.Exp(-2.2 * t / seconds) / Sound.Rate);
            first += open * (random.NextDouble() * 2 - 1 - first);
            second += open * (first - second);
            side[i] = (float)(second * Math.Exp(-6.9 * t / seconds) * Sound.Smooth(t / 0.018));
            energy += side[i] * side[i];
        }
        var scale = (float)(1 / Math.Sqrt(energy));
        return [.. side.Select(sample => sample * scale)];
    }

    static float[] Convolve(float[] a, float[] b)
    {
        var length = a.Length + b.Length - 1;
        var size = (int)BitOperations.RoundUpToPowerOf2((uint)length);
        // One transform for both: a is the real part, b the imaginary one.
        var pair = new Complex[size];
        for (var i = 0; i < a.Length; i++)
            pair[i] = a[i];
        for (var i = 0; i < b.Length; i++)
            pair[i] += new Complex(0, b[i]);
        Transform(pair);

        var product = new Complex[size];
        for (var i = 0; i < size; i++)
        {
            var here = pair[i];
            var mirrored = Complex.Conjugate(pair[(size - i) & (size - 1)]);
            // Conjugated, so that the same transform leads back.
            product[i] = Complex.Conjugate((here + mirrored) * (here - mirrored) / new Complex(0, 4));
        }
        Transform(product);

        var result = new float[length];
        for (var i = 0; i < length; i++)
            result[i] = (float)(product[i].Real / size);
        return result;
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    static void Transform(Complex[] data)
    {
        var size = data.Length;
        var bits = BitOperations.Log2((uint)size);
        for (var i = 0; i < size; i++)
        {
            var mirrored = Reverse(i, bits);
            if (mirrored > i)
                (data[i], data[mirrored]) = (data[mirrored], data[i]);
        }
        var turns = new Complex[Math.Max(1, size / 2)];
        for (var i = 0; i < turns.Length; i++)
            turns[i] = Complex.FromPolarCoordinates(1, -2 * Math.PI * i / size);
        for (var half = 1; half < size; half *= 2)
        {
            var stride = size / 2 / half;
            for (var start = 0; start < size; start += 2 * half)
            {
                for (var i = 0; i < half; i++)
                {
                    var odd = data[start + half + i] * turns[i * stride];
                    data[start + half + i] = data[start + i] - odd;
                    data[start + i] += odd;
                }
            }
        }
    }

    static int Reverse(int value, int bits)
    {
        var result = 0;
        for (var i = 0; i < bits; i++, value >>= 1)
            result = result << 1 | value & 1;
        return result;
    }
}
