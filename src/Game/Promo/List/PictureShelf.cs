namespace Gridlume;

/// <summary>One kind of picture that each promoted game has: where they come from, where they lie, and how old they are.</summary>
/// <param name="Source">Their folder in the object store.</param>
sealed record PictureShelf(string Folder, string Source, Func<SpotAdDetails, string> NameOf)
{
    readonly List<SpotAdUpdateTime> stamps = [];

    /// <summary>The names that nobody waits for any longer in this run.</summary>
    public HashSet<string> Settled { get; } = [];

    string StampFile => $"SpotAdDateAndTime_{Folder}.csv";

    public string FileOf(string name) => $"{Folder}/{name}";

    public Artwork? Load(string name) => PromoCache.Picture(FileOf(name));

    public bool Has(SpotAdDetails game) => PromoCache.Has(FileOf(NameOf(game)));

    public string? StampOf(SpotAdDetails game) => stamps.Find(stamp => stamp.GameId == game.GameId)?.UpdateDateAndTime;

    public IEnumerator<Wait> ReadStamps() => PromoCache.ReadText(StampFile, text => stamps.AddRange(SpotAdUpdateTime.Read(text)));

    /// <summary>The game's picture counts as that of its row.</summary>
    public void Stamp(SpotAdDetails game)
    {
        var stamp = new SpotAdUpdateTime(game.GameId, game.UpdateDateAndTime ?? "");
        var place = stamps.FindIndex(old => old.GameId == game.GameId);
        if (place < 0) stamps.Add(stamp);
        else stamps[place] = stamp;
    }

    public void WriteStamps() => PromoCache.WriteText(StampFile, SpotAdUpdateTime.Write(stamps));
}
