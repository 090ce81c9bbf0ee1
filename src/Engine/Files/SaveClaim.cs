using System.Text;

namespace Gridlume.Engine;

/// <summary>
/// A game's hold on its folder: a lock that keeps other games out, and a mark by which it knows the folder again. A drive may come late,
/// be away for a while, or be another one when it is back, and no game may write over saves that it hasn't read.
/// </summary>
sealed class SaveClaim(string path) : IDisposable
{
    /// <summary>How a folder looks whose saves are older than the marks.</summary>
    const string Unmarked = "";

    readonly string own = Guid.NewGuid().ToString("N");
    FileStream? key;

    /// <summary>The mark of the folder that this game is built on. None: there was nothing to read.</summary>
    string? known;

    string MarkFile => Path.Combine(path, ".mark");

    /// <summary>Comes before the first read.</summary>
    public void Recognise() => known = Find();

    /// <summary>One game at a time writes into a folder. The claim ends with the process, however it ends.</summary>
    /// <exception cref="SaveRefusedException">Another game has it.</exception>
    public void Take()
    {
        if (key is not null) return;
        OwnFolder.Make(path);
        if (OperatingSystem.IsWindows() && File.Exists(MarkFile) && new FileInfo(MarkFile).IsReadOnly) AllowWriting();
        var file = Path.Combine(path, ".lock");
        if (new FileInfo(file).LinkTarget is not null) File.Delete(file);
        try
        {
            key = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception e) when (DiskFile.IsTrouble(e) && File.Exists(file))
        {
            try
            {
                // A read-only disk or backup lets a lock be read, another game doesn't.
                key = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
            }
            catch (IOException)
            {
                throw new SaveRefusedException(SaveProblem.UsedElsewhere, "Another game has the folder.");
            }
        }
    }

    /// <summary>
    /// Windows replaces no read-only file, and from some backups all files come back as such. The mark tells: where it may be written,
    /// nothing is touched, as there may be files of others in the folder.
    /// </summary>
    void AllowWriting()
    {
        var all = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in new DirectoryInfo(path).EnumerateFiles("*", all))
        {
            try
            {
                file.IsReadOnly = false;
            }
            catch (Exception e) when (DiskFile.IsTrouble(e))
            {
                // A read-only disk stays what it is, and the first save tells the player.
            }
        }
    }

    /// <summary>Comes before every write. The first one puts this game's own mark into the folder.</summary>
    /// <exception cref="SaveRefusedException">The folder is another game's, or holds saves that this game doesn't know.</exception>
    /// <exception cref="IOException">The folder can't be used now.</exception>
    public void Confirm()
    {
        Take();
        var found = Find();
        if (found == own) return;
        if (found != known)
        {
            throw found is null
                ? new DirectoryNotFoundException("The folder is away.")
                : new SaveRefusedException(SaveProblem.Unreadable, "The folder holds other saves than it did when the game began.");
        }
        PutMark();
        known = own;
    }

    public void Dispose() => key?.Dispose();

    /// <summary>It isn't flushed, which would delay the first save: this game ends with the power, and the next one has a mark of its own.</summary>
    void PutMark()
    {
        var next = MarkFile + ".next";
        // What lies there may be a link, which writing would follow.
        File.Delete(next);
        File.WriteAllText(next, own);
        File.Move(next, MarkFile, overwrite: true);
    }

    string? Find()
    {
        if (DiskFile.Read(MarkFile) is { } mark) return Encoding.UTF8.GetString(mark);
        return SaveDisk.HasSaves(path) ? Unmarked : null;
    }
}

/// <summary>Nothing that this game has will ever be saved in its folder.</summary>
sealed class SaveRefusedException(SaveProblem problem, string message) : IOException(message)
{
    public SaveProblem Problem => problem;
}
