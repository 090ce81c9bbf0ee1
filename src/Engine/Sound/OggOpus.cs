using System.Buffers.Binary;
using Concentus;

namespace Gridlume.Engine;

/// <summary>Reads stereo Opus from an Ogg file, exact to the sample at both ends.</summary>
static class OggOpus
{
    const int PageHeader = 27;
    const int LargestPage = PageHeader + 255 + 255 * 255;
    const int LargestPacketFrames = Clip.Rate * 120 / 1000;
    const int BlendFrames = Clip.Rate * 5 / 1000;

    // The managed decoder everywhere: one sound on every machine, whatever library it happens to have.
    static OggOpus() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public static int CountFrames(Func<Stream> open)
    {
        using var stream = open();
        var skipped = ReadSkip(Packets(stream).First());
        stream.Seek(-Math.Min(stream.Length, LargestPage), SeekOrigin.End);
        var tail = new byte[stream.Length - stream.Position];
        stream.ReadExactly(tail);
        // The last page says how many frames the file has up to its end.
        var page = tail.AsSpan().LastIndexOf("OggS"u8);
        return (int)BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(page + 6)) - skipped;
    }

    /// <summary>All samples, a packet's worth at a time. Each block is valid until the next one is asked for.</summary>
    public static IEnumerable<ArraySegment<short>> Decode(Func<Stream> open)
    {
        var total = 2 * CountFrames(open);
        using var stream = open();
        using var packets = Packets(stream).GetEnumerator();
        packets.MoveNext();
        var position = -2 * ReadSkip(packets.Current);
        packets.MoveNext();
        var loops = packets.Current.AsSpan().IndexOf("LOOP=YES"u8) > 0;

        using var decoder = OpusCodecFactory.CreateDecoder(Clip.Rate, 2);
        var decoded = new short[LargestPacketFrames * 2];
        var before = new short[BlendFrames * 2];
        while (position < total)
        {
            if (!packets.MoveNext())
                throw new InvalidDataException("the file breaks off");
            var length = 2 * decoder.Decode(packets.Current, decoded, LargestPacketFrames);
            var from = Math.Clamp(-position, 0, length);
            var to = Math.Clamp(total - position, from, length);
            var lead = Math.Min(from, before.Length);
            before.AsSpan(lead).CopyTo(before);
            decoded.AsSpan(from - lead, lead).CopyTo(before.AsSpan(before.Length - lead));
            if (loops)
                Blend(decoded.AsSpan(from..to), total - position - from, before);
            position += length;
            yield return new(decoded, from, to - from);
        }
    }

    /// <summary>
    /// Lets a loop go on without a click. Its file begins with a copy of its end, which isn't played but leads into the first sample. The
    /// last 5 ms fade into that copy.
    /// </summary>
    /// <param name="untilEnd">Samples from the block's first one to the end of the loop.</param>
    static void Blend(Span<short> block, int untilEnd, short[] before)
    {
        for (var i = Math.Max(0, untilEnd - before.Length); i < block.Length; i++)
        {
            var left = untilEnd - i;
            block[i] = (short)((block[i] * left + before[^left] * (before.Length - left)) / before.Length);
        }
    }

    /// <summary>How many decoded frames lie before the first one that is meant to be heard.</summary>
    static int ReadSkip(ReadOnlySpan<byte> head) =>
        head.Length >= 19 && head.StartsWith("OpusHead"u8) && head[9] == 2
            ? BinaryPrimitives.ReadUInt16LittleEndian(head[10..])
            : throw new InvalidDataException("no stereo Opus");

    /// <summary>Each packet is valid until the next one is asked for.</summary>
    static IEnumerable<ArraySegment<byte>> Packets(Stream stream)
    {
        var header = new byte[PageHeader];
        var sizes = new byte[255];
        var packet = new byte[LargestPage];
        var length = 0;
        while (stream.ReadAtLeast(header, PageHeader, throwOnEndOfStream: false) == PageHeader)
        {
            if (!header.AsSpan().StartsWith("OggS"u8))
                throw new InvalidDataException("no Ogg page");
            int pieces = header[^1];
            stream.ReadExactly(sizes, 0, pieces);
            for (var i = 0; i < pieces; i++)
            {
                stream.ReadExactly(packet, length, sizes[i]);
                length += sizes[i];
                if (sizes[i] == 255)
                    continue; // the packet goes on in the next piece
                yield return new(packet, 0, length);
                length = 0;
            }
        }
    }
}
