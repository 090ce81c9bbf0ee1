using System.Reflection;

namespace Gridlume.Online;

/// <summary>The files of content/operator, which are built in. A folder laid out the same way overrides them one by one.</summary>
sealed class OperatorFiles(string? overrides)
{
    public const string Objects = "objects";

    static readonly Assembly BuiltIn = typeof(OperatorFiles).Assembly;

    public byte[]? Read(string path)
    {
        if (overrides is not null && new FileInfo(Path.Combine(overrides, path)) is { Exists: true } file)
            return file.Length <= Answer.MaxObjectBytes ? File.ReadAllBytes(file.FullName) : null;

        using var stream = BuiltIn.GetManifestResourceStream(path);
        if (stream is null)
            return null;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public byte[]? ReadObject(string name) => IsPlain(name) ? Read($"{Objects}/{name}") : null;

    /// <summary>The name comes from a player: it must lead to no other folder, and to no hidden file.</summary>
    static bool IsPlain(string name) => name is [not '.', ..] && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '.' or '_' or '-');
}
