namespace Gridlume;

/// <summary>An empty data folder, or the copy of another, that goes when it is disposed. The lock of a game that runs there isn't copied.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("gridlume-").FullName;

    public TemporaryFolder(string? original = null)
    {
        foreach (var file in original is null ? [] : Directory.GetFiles(original, "*", SearchOption.AllDirectories))
        {
            if (file.EndsWith(".lock")) continue;
            var copy = file.Replace(original!, Path);
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(copy)!);
            System.IO.File.Copy(file, copy);
        }
    }

    public string File(string name) => System.IO.Path.Combine(Path, name);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
