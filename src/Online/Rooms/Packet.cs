using System.Collections.ObjectModel;
using System.Text;

namespace Gridlume.Online;

/// <summary>All that travels between a game and its room. The room writes actor, number and time itself, whatever a game sent.</summary>
public sealed record Packet(Kind Kind)
{
    public const int MaxBytes = 320 * 1024;
    public const int MaxValues = 32;
    public const int MaxNameLength = 16;

    /// <summary>The seat that the packet is from or about: 1 for whoever made the room, 2 for the other.</summary>
    public int Actor { get; init; }

    public Marks Flags { get; init; }

    /// <summary>A kept packet's place in the room's order, from 1.</summary>
    public int Number { get; init; }

    /// <summary>Seconds since the room was made.</summary>
    public double Time { get; init; }

    public IReadOnlyDictionary<string, byte[]> Values { get; init; } = ReadOnlyDictionary<string, byte[]>.Empty;

    internal bool IsKept => Kind == Kind.RoomProps || Kind == Kind.Event && Flags.HasFlag(Marks.Kept);

    public static Packet Dismiss(Dismissal why) => new(Kind.Close) { Number = (int)why };

    public byte[] ToBytes()
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write((byte)Kind);
        writer.Write((byte)Actor);
        writer.Write((byte)Flags);
        writer.Write(Number);
        writer.Write(Time);
        writer.Write7BitEncodedInt(Values.Count);
        foreach (var (name, value) in Values)
        {
            WriteBlock(writer, Encoding.UTF8.GetBytes(name));
            WriteBlock(writer, value);
        }
        return bytes.ToArray();
    }

    /// <summary>Null for bytes that are not exactly one packet within the limits.</summary>
    public static Packet? Read(byte[] bytes)
    {
        if (bytes.Length > MaxBytes)
            return null;

        using var reader = new BinaryReader(new MemoryStream(bytes));
        try
        {
            var packet = new Packet((Kind)reader.ReadByte())
            {
                Actor = reader.ReadByte(),
                Flags = (Marks)reader.ReadByte(),
                Number = reader.ReadInt32(),
                Time = reader.ReadDouble(),
                Values = ReadValues(reader),
            };
            return Enum.IsDefined(packet.Kind) && double.IsFinite(packet.Time) && Remaining(reader) == 0 ? packet : null;
        }
        catch (Exception error) when (error is EndOfStreamException or FormatException)
        {
            return null;
        }
    }

    static Dictionary<string, byte[]> ReadValues(BinaryReader reader)
    {
        var values = new Dictionary<string, byte[]>();
        for (var left = ReadCount(reader, MaxValues); left > 0; left--)
        {
            var name = ReadBlock(reader, MaxNameLength);
            if (!Ascii.IsValid(name) || !values.TryAdd(Encoding.ASCII.GetString(name), ReadBlock(reader, MaxBytes)))
                throw new FormatException();
        }
        return values;
    }

    static void WriteBlock(BinaryWriter writer, byte[] block)
    {
        writer.Write7BitEncodedInt(block.Length);
        writer.Write(block);
    }

    static byte[] ReadBlock(BinaryReader reader, int maxLength) => reader.ReadBytes(ReadCount(reader, maxLength));

    /// <summary>Checked against what is left, before anything of that size is made.</summary>
    static int ReadCount(BinaryReader reader, int max)
    {
        var count = reader.Read7BitEncodedInt();
        return count >= 0 && count <= max && count <= Remaining(reader) ? count : throw new FormatException();
    }

    static long Remaining(BinaryReader reader) => reader.BaseStream.Length - reader.BaseStream.Position;
}
