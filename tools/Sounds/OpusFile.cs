/*
 * Encodes a stereo sound into an Ogg Opus file. Write puts out two header pages, from Head and
 * Comments, then cuts the sound into packets of a fiftieth of a second and gathers up to 50 of
 * them in a page. WritePage frames each page and seals it with a checksum from the Checksums
 * table. The skip in the head and the running frame count of the pages must agree, as a player
 * finds the sound's beginning and end by them.
 */
using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace Gridlume.Sounds;

/// <summary>Writes Ogg Opus that any player can open.</summary>
static class OpusFile
{
    const int PacketFrames = Sound.Rate / 50;

    /// <summary>So long the decoder needs to forget how it began.</summary>
    const int Run = 4 * PacketFrames;

    static readonly uint[] Checksums = [.. Enumerable.Range(0, 256).Select(i => Checksum((uint)i << 24))];

    /// <param name="loop">The end leads into the beginning, and is encoded so.</param>
    public static void Write(string path, Sound sound, int bitrate, bool loop)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        using var encoder = OpusCodecFactory.CreateEncoder(Sound.Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitrate;
        encoder.UseVBR = true;
        encoder.Complexity = 10;
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;

        // What comes before and after is encoded too and then skipped: silence, or the loop's other end.
        var before = loop ? Run : 0;
        // The encoder's output lags by Lookahead, so the player has to drop that as well as the
        // lead-in.
        var skip = before + encoder.Lookahead;
        using var file = File.Create(path);
        WritePage(file, 0, 0, first: true, last: false, [Head(skip)]);
        WritePage(file, 1, 0, first: false, last: false, [Comments(loop)]);

        var samples = new float[PacketFrames * 2];
        var packet = new byte[4000];
        var page = new List<byte[]>();
        var number = 2;
        var end = skip + sound.Frames;
        for (var start = 0; start < end; start += PacketFrames)
        {
            for (var i = 0; i < PacketFrames; i++)
            {
                var at = start + i - before;
                // Adding one length keeps the remainder from going negative: in a loop of 5000
                // frames, -1 becomes 4999 and 5000 becomes 0. This holds while the loop is no
                // shorter than Run.
                if (loop)
                    at = (at + sound.Frames) % sound.Frames;
                var heard = at >= 0 && at < sound.Frames;
                samples[2 * i] = heard ? sound.Left[at] : 0;
                samples[2 * i + 1] = heard ? sound.Right[at] : 0;
            }
            var length = encoder.Encode(samples, PacketFrames, packet, packet.Length);
            // The range makes a copy, which the page needs because the next round writes over
            // packet.
            page.Add(packet[..length]);
            var next = start + PacketFrames;
            if (page.Count == 50 || next >= end)
            {
                // The last page names end, not the full packets: with 960 frames to a packet, a
                // skip of 1000 and a sound of 2000, four packets hold 3840 but the page says 3000,
                // so just 2000 are heard.
                WritePage(file, number++, Math.Min(next, end), first: false, last: next >= end, page);
                page.Clear();
            }
        }
    }

    static byte[] Head(int skip)
    {
        var head = new byte[19];
        "OpusHead"u8.CopyTo(head);
        head[8] = 1; // version
        head[9] = 2; // channels
        BinaryPrimitives.WriteUInt16LittleEndian(head.AsSpan(10), (ushort)skip);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(12), Sound.Rate);
        return head;
    }

    /// <summary>Who wrote the file, and whether it loops: each text after its length.</summary>
    static byte[] Comments(bool loop) =>
        [.. "OpusTags"u8, 8, 0, 0, 0, .. "Gridlume"u8, .. loop ? (byte[])[1, 0, 0, 0, 8, 0, 0, 0, .. "LOOP=YES"u8] : [0, 0, 0, 0]];

    /// <param name="frames">How many the file holds up to this page's end.</param>
    static void WritePage(Stream file, int number, long frames, bool first, bool last, List<byte[]> packets)
    {
        // A packet's size is a row of 255s and a last byte below 255: 600 gives 255, 255, 90.
        // Exactly 255 gives 255, 0, or the packet would seem to run on into the next.
        byte[] sizes = [.. packets.SelectMany(packet => Enumerable.Repeat((byte)255, packet.Length / 255).Append((byte)(packet.Length % 255)))];
        var header = new byte[27];
        "OggS"u8.CopyTo(header);
        header[5] = (byte)((first ? 2 : 0) | (last ? 4 : 0));
        BinaryPrimitives.WriteInt64LittleEndian(header.AsSpan(6), frames);
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(14), 1); // the stream's own number
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(18), number);
        // One byte holds the number of sizes, so more than 255 throw here instead of writing a
        // wrong count.
        header[26] = checked((byte)sizes.Length);
        byte[] page = [.. header, .. sizes, .. packets.SelectMany(packet => packet)];
        // Taken over the whole page while the checksum's own four bytes are still zero, and only
        // then put in at 22.
        var checksum = page.Aggregate(0u, (sum, value) => sum << 8 ^ Checksums[sum >> 24 ^ value]);
        BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(22), checksum);
        file.Write(page);
    }

    /// <summary>
    /// Divides bit by bit from the top: whenever a 1 is shifted out, the polynomial is mixed into
    /// the rest.
    /// </summary>
    static uint Checksum(uint value)
    {
        for (var bit = 0; bit < 8; bit++)
            value = value << 1 ^ (value >> 31) * 0x04C11DB7;
        return value;
    }
}
