namespace Gridlume.WindowTest;

/// <summary>A player's data folder that lasts for one story.</summary>
sealed class DataFolder : IDisposable
{
    readonly TemporaryFolder folder = new();

    public string Path => folder.Path;

    /// <summary>Of a player who has been here before today, and is greeted by nothing.</summary>
    /// <param name="unseen">Helps that are still due.</param>
    public static DataFolder OfRegular(params Lesson[] unseen)
    {
        var regular = new DataFolder();
        using var earlier = new Session(regular.Path, now: DateTimeOffset.Now);
        foreach (var lesson in unseen) lesson.Forget();
        return regular;
    }

    /// <summary>A running game's folder belongs to it; others use a copy.</summary>
    public DataFolder Copy()
    {
        var copy = new DataFolder();
        foreach (var file in new DirectoryInfo(Path).GetFiles().Where(file => file.Name != ".lock")) file.CopyTo(copy.folder.File(file.Name));
        return copy;
    }

    /// <summary>Asks a game that has been started on these files.</summary>
    public T Read<T>(Func<T> ask)
    {
        using var copy = Copy();
        using var reader = new Session(copy.Path, Launch.Prepare, DateTimeOffset.Now);
        return ask();
    }

    public void Dispose() => folder.Dispose();
}
