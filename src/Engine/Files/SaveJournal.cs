using System.Security.Cryptography;

namespace Gridlume.Engine;

/// <summary>New contents of a file, or none to delete it. <see cref="Afresh"/>: nothing older of it stays.</summary>
sealed record SaveChange(byte[]? Contents, bool Afresh)
{
    public SaveChange(byte[]? contents) : this(contents, contents is null) { }

    /// <summary>This change on top of one that isn't on disk yet.</summary>
    public SaveChange After(SaveChange? earlier) => earlier is { Afresh: true } ? this with { Afresh = true } : this;
}

/// <summary>The file that makes many changes one: it is there whole, so all of them count, or it doesn't count.</summary>
static class SaveJournal
{
    static ReadOnlySpan<byte> Mark => "GLJ1"u8;

    public static void Write(string file, IReadOnlyDictionary<string, SaveChange> changes)
    {
        using var buffer = new MemoryStream();
        var writer = new BinaryWriter(buffer);
        writer.Write(Mark);
        writer.Write(changes.Count);
        foreach (var (name, change) in changes)
        {
            writer.Write(name);
            writer.Write(change.Afresh);
            writer.Write(change.Contents?.Length ?? -1);
            writer.Write(change.Contents ?? []);
        }
        writer.Write(SHA256.HashData(buffer.GetBuffer().AsSpan(0, (int)buffer.Length)));
        DiskFile.WriteThrough(file + ".next", buffer.GetBuffer().AsSpan(0, (int)buffer.Length));
        File.Move(file + ".next", file, overwrite: true);
    }

    /// <summary>Nothing when there is no journal, or it is torn, or it is none that this game would write.</summary>
    /// <exception cref="IOException">There is one, and it can't be read.</exception>
    public static Dictionary<string, SaveChange> Read(string file)
    {
        var bytes = DiskFile.Read(file) ?? [];
        var end = bytes.Length - SHA256.HashSizeInBytes;
        if (end < Mark.Length || !bytes.AsSpan().StartsWith(Mark) || !SHA256.HashData(bytes.AsSpan(0, end)).AsSpan().SequenceEqual(bytes.AsSpan(end)))
            return [];
        try
        {
            return ReadChanges(new(new MemoryStream(bytes, Mark.Length, end - Mark.Length)));
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            return [];
        }
    }

    /// <summary>The sum has no secret in it: it shows that the journal is whole, not who wrote it.</summary>
    static Dictionary<string, SaveChange> ReadChanges(BinaryReader reader)
    {
        var changes = new Dictionary<string, SaveChange>();
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var name = reader.ReadString();
            var afresh = reader.ReadBoolean();
            var length = reader.ReadInt32();
            if (!SaveFolder.IsName(name) || length > reader.BaseStream.Length - reader.BaseStream.Position)
                throw new FormatException();
            changes[name] = new SaveChange(length < 0 ? null : reader.ReadBytes(length), afresh);
        }
        return changes;
    }
}
