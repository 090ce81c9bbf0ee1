namespace Gridlume;

/// <summary>How far the player is in a category of classic levels. There are two for each: with and without a clock.</summary>
public abstract class CategoryDetails : IXmlRecord
{
    public int categoryId = 1;
    public string categoryName = "";

    /// <summary>Place in the list, 1 on top.</summary>
    public int orderId = 1;

    public bool isCategoryUnlocked;
    public int categoryTotalLevels;
    public int totalKeys;

    /// <summary>What unlocking cost when the record was made. Nobody pays by it: the price is that of <see cref="RemoteConfig"/>.</summary>
    public int requiredKeys;

    /// <summary>Until when a video keeps the category open, as <see cref="StoredTime"/>; "0" when none does.</summary>
    public string unlockTimer = "0";

    public bool isUnlockedThroughVideo;
    public bool isCategoryCompleted;

    public bool IsOpenForGood => isCategoryUnlocked && !isUnlockedThroughVideo;

    /// <summary>A level was won. The last open one opens the next and gives a key.</summary>
    /// <returns>Whether it took the player further.</returns>
    public abstract bool Advance(DifficultyType difficulty, int level);

    /// <summary>There is a level to play in each of its difficulties.</summary>
    internal virtual bool HasLevels => categoryTotalLevels > 0;

    internal virtual void Read(XmlFields fields) => Exchange(fields);

    /// <summary>Takes over how far another machine has come, if that is further. What it finished there was rewarded there.</summary>
    public bool RaiseTo(DifficultyType difficulty, int level, int keys)
    {
        if (!Raise(difficulty, level, keys))
            return false;
        Complete();
        Complete(difficulty);
        return true;
    }

    protected abstract bool Raise(DifficultyType difficulty, int level, int keys);

    protected static bool Raise(ref int lastUnlocked, ref int ownKeys, int level, int keys, int levels)
    {
        if (Math.Min(level, levels + 1) <= lastUnlocked)
            return false;
        lastUnlocked = Math.Min(level, levels + 1);
        ownKeys = Math.Max(ownKeys, Math.Min(keys, levels));
        return true;
    }

    /// <summary>All its levels are won.</summary>
    protected abstract bool HasNoLevelLeft { get; }

    /// <summary>Notes whether all levels are won. Answers whether that is news.</summary>
    public bool Complete()
    {
        var isNews = !isCategoryCompleted && HasNoLevelLeft;
        isCategoryCompleted |= isNews;
        return isNews;
    }

    /// <summary>The same for the levels of one difficulty, where there are several.</summary>
    public virtual bool Complete(DifficultyType difficulty) => false;

    protected static bool Advance(ref int lastUnlocked, ref int keys, int level)
    {
        if (level < lastUnlocked)
            return false;
        lastUnlocked++;
        keys++;
        return true;
    }

    public virtual void Exchange(XmlFields fields)
    {
        fields.Attribute("cId", ref categoryId);
        fields.Attribute("name", ref categoryName);
        fields.Attribute("oId", ref orderId);
        fields.Attribute("isUnlocked", ref isCategoryUnlocked);
        fields.Attribute("totalLevels", ref categoryTotalLevels);
        fields.Attribute("totalKeys", ref totalKeys);
        fields.Attribute("requiredKeys", ref requiredKeys);
        fields.Attribute("unlockTimer", ref unlockTimer);
        fields.Attribute("isUnlockedThroughVideo", ref isUnlockedThroughVideo);
        fields.Attribute("isCategoryCompleted", ref isCategoryCompleted);
    }
}
