using System.Buffers.Binary;
using Concentus;

namespace Gridlume.Engine;

/// <summary>Reads WAV files as other programs write them: any usual width of sample, any rate, one side or more.</summary>
static class Wave
{
    /// <summary>Coarse samples grow up to 48 times when they are read, so a file's size alone is no limit.</summary>
    const int LongestSeconds = 300;

    public static short[] Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("no WAV file");
        ReadOnlySpan<byte> format = [];
        for (file = file[12..]; file.Length >= 8;)
        {
            var name = file[..4];
            // A file that was cut short, or written before its length was known, is read as far as it goes.
            var size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[4..]), file.Length - 8);
            var body = file.Slice(8, size);
            if (name.SequenceEqual("fmt "u8))
                format = body;
            else if (name.SequenceEqual("data"u8))
                return Read(format, body);
            file = file[Math.Min(file.Length, 8 + size + (size & 1))..];
        }
        throw new InvalidDataException("a WAV file without sound");
    }

    static short[] Read(ReadOnlySpan<byte> format, ReadOnlySpan<byte> data)
    {
        if (format.Length < 16)
            throw new InvalidDataException("a WAV file without a format");
        int Number(ReadOnlySpan<byte> at) => BinaryPrimitives.ReadUInt16LittleEndian(at);
        int kind = Number(format), sides = Number(format[2..]), width = Number(format[14..]) / 8;
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        if (kind == 0xFFFE && format.Length >= 26)
            kind = Number(format[24..]);
        if ((kind, width) is not ((1, >= 1 and <= 4) or (3, 4)) || sides == 0 || rate is < 4000 or > 400_000)
            throw new InvalidDataException($"a WAV file of an unknown kind: {kind}, {width * 8} bits, {sides} sides, {rate} Hz");

        var frames = data.Length / (sides * width);
        if (frames / rate > LongestSeconds)
            throw new InvalidDataException($"a WAV file of more than {LongestSeconds} seconds");

        var samples = new short[frames * 2];
        for (var i = 0; i < samples.Length; i++)
        {
            var side = Math.Min(i % 2, sides - 1);
            samples[i] = Sample(data.Slice((i / 2 * sides + side) * width, width), kind);
        }
        return rate == Clip.Rate ? samples : Resample(samples, rate);
    }

    static short Sample(ReadOnlySpan<byte> bytes, int kind) => kind switch
    {
        3 => (short)(Math.Clamp(BinaryPrimitives.ReadSingleLittleEndian(bytes), -1, 1) * short.MaxValue),
        _ when bytes.Length == 1 => (short)(bytes[0] - 128 << 8),
        _ => BinaryPrimitives.ReadInt16LittleEndian(bytes[^2..]),
    };

    static short[] Resample(short[] samples, int rate)
    {
        using var resampler = ResamplerFactory.CreateResampler(2, rate, Clip.Rate, quality: 5);
        resampler.SkipZeroes();
        var result = new short[(int)((long)samples.Length / 2 * Clip.Rate / rate) * 2];
        // The silence after the end pushes the last of the sound out.
        short[] source = [.. samples, .. new short[(resampler.InputLatency + 1) * 2]];
        int from = 0, to = 0;
        while (from < source.Length && to < result.Length)
        {
            int taken = (source.Length - from) / 2, given = (result.Length - to) / 2;
            resampler.ProcessInterleaved(source.AsSpan(from), ref taken, result.AsSpan(to), ref given);
            (from, to) = (from + taken * 2, to + given * 2);
        }
        return result;
    }
}
