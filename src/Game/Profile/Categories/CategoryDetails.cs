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

    /// <summary>What unlocking costs.</summary>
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

public sealed class CategoryDetails_WithTimer : CategoryDetails
{
    public int categoryLastUnlockedLevels = 1;
    public int collectedKeys;

    public CategoryDetails_WithTimer() => categoryTotalLevels = totalKeys = 40;

    public override bool Advance(DifficultyType difficulty, int level) => Advance(ref categoryLastUnlockedLevels, ref collectedKeys, level);

    protected override bool Raise(DifficultyType difficulty, int level, int keys) =>
        Raise(ref categoryLastUnlockedLevels, ref collectedKeys, level, keys, categoryTotalLevels);

    protected override bool HasNoLevelLeft => categoryLastUnlockedLevels > categoryTotalLevels;

    public override void Exchange(XmlFields fields)
    {
        base.Exchange(fields);
        fields.Attribute("lastunlockedLevel", ref categoryLastUnlockedLevels);
        fields.Attribute("collectedKeys", ref collectedKeys);
    }
}

public sealed class CategoryDetails_WithoutTimer : CategoryDetails
{
    public static readonly IReadOnlyList<DifficultyType> Difficulties = [DifficultyType.Easy, DifficultyType.Medium, DifficultyType.Hard, DifficultyType.Extreme];

    public int lastUnlockedLevelEasy = 1;
    public int lastUnlockedLevelMedium = 1;
    public int lastUnlockedLevelHard = 1;
    public int lastUnlockedLevelExtreme = 1;
    public int collectedKeysEasy;
    public int collectedKeysMedium;
    public int collectedKeysHard;
    public int collectedKeysExtreme;
    public bool isEasyModeCompleted;
    public bool isMediumModeCompleted;
    public bool isHardModeCompleted;
    public bool isExtremeModeCompleted;

    /// <summary>Its levels and keys are those of all four difficulties.</summary>
    public CategoryDetails_WithoutTimer() => categoryTotalLevels = totalKeys = 80;

    public override bool Advance(DifficultyType difficulty, int level) => difficulty switch
    {
        DifficultyType.Easy => Advance(ref lastUnlockedLevelEasy, ref collectedKeysEasy, level),
        DifficultyType.Medium => Advance(ref lastUnlockedLevelMedium, ref collectedKeysMedium, level),
        DifficultyType.Hard => Advance(ref lastUnlockedLevelHard, ref collectedKeysHard, level),
        DifficultyType.Extreme => Advance(ref lastUnlockedLevelExtreme, ref collectedKeysExtreme, level),
        _ => false,
    };

    protected override bool Raise(DifficultyType difficulty, int level, int keys) => difficulty switch
    {
        DifficultyType.Easy => Raise(ref lastUnlockedLevelEasy, ref collectedKeysEasy, level, keys, LevelsOfDifficulty),
        DifficultyType.Medium => Raise(ref lastUnlockedLevelMedium, ref collectedKeysMedium, level, keys, LevelsOfDifficulty),
        DifficultyType.Hard => Raise(ref lastUnlockedLevelHard, ref collectedKeysHard, level, keys, LevelsOfDifficulty),
        DifficultyType.Extreme => Raise(ref lastUnlockedLevelExtreme, ref collectedKeysExtreme, level, keys, LevelsOfDifficulty),
        _ => false,
    };

    public int LevelsOfDifficulty => categoryTotalLevels / 4;

    internal override bool HasLevels => LevelsOfDifficulty > 0;

    /// <summary>Where it is lost how far the player was, all levels are open.</summary>
    internal override void Read(XmlFields fields)
    {
        lastUnlockedLevelEasy = lastUnlockedLevelMedium = lastUnlockedLevelHard = lastUnlockedLevelExtreme = UserProfile.TotalLevel;
        Exchange(fields);
    }

    /// <summary>The last level of a difficulty opens one more, which there isn't.</summary>
    int LevelAfterLast => LevelsOfDifficulty + 1;

    protected override bool HasNoLevelLeft =>
        lastUnlockedLevelEasy + lastUnlockedLevelMedium + lastUnlockedLevelHard + lastUnlockedLevelExtreme >= 4 * LevelAfterLast;

    public override bool Complete(DifficultyType difficulty)
    {
        ref var isCompleted = ref IsCompleted(difficulty);
        var isNews = !isCompleted && LastUnlockedLevel(difficulty) == LevelAfterLast;
        isCompleted |= isNews;
        return isNews;
    }

    ref bool IsCompleted(DifficultyType difficulty)
    {
        switch (difficulty)
        {
            case DifficultyType.Medium: return ref isMediumModeCompleted;
            case DifficultyType.Hard: return ref isHardModeCompleted;
            case DifficultyType.Extreme: return ref isExtremeModeCompleted;
            default: return ref isEasyModeCompleted;
        }
    }

    /// <summary>Of a difficulty; 1 where it has no levels here.</summary>
    public int LastUnlockedLevel(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => lastUnlockedLevelEasy,
        DifficultyType.Medium => lastUnlockedLevelMedium,
        DifficultyType.Hard => lastUnlockedLevelHard,
        DifficultyType.Extreme => lastUnlockedLevelExtreme,
        _ => 1,
    };

    public override void Exchange(XmlFields fields)
    {
        base.Exchange(fields);
        fields.Attribute("lastunlockedLevelEasy", ref lastUnlockedLevelEasy);
        fields.Attribute("lastunlockedLevelMedium", ref lastUnlockedLevelMedium);
        fields.Attribute("lastunlockedLevelHard", ref lastUnlockedLevelHard);
        fields.Attribute("lastunlockedLevelExtreme", ref lastUnlockedLevelExtreme);
        fields.Attribute("collectedKeysEasy", ref collectedKeysEasy);
        fields.Attribute("collectedKeysMedium", ref collectedKeysMedium);
        fields.Attribute("collectedKeysHard", ref collectedKeysHard);
        fields.Attribute("collectedKeysExtreme", ref collectedKeysExtreme);
        fields.Attribute("isEasyModeCompleted", ref isEasyModeCompleted);
        fields.Attribute("isMediumModeCompleted", ref isMediumModeCompleted);
        fields.Attribute("isHardModeCompleted", ref isHardModeCompleted);
        fields.Attribute("isExtremeModeCompleted", ref isExtremeModeCompleted);
    }
}
