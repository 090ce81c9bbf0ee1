/*
 * Keeps four separate rows of progress, one for each difficulty, inside one category without a
 * clock. Advance and Raise pick the counter and key count of the given difficulty and pass them by
 * reference to the base class, which holds the rules for moving them. Complete then compares the
 * counters with the number of levels and notes what is finished. All four rows share
 * categoryTotalLevels, of which each has a quarter.
 */
namespace Gridlume;

public sealed class CategoryDetails_WithoutTimer : CategoryDetails
{
    public static readonly IReadOnlyList<DifficultyType> Difficulties =
        [DifficultyType.Easy, DifficultyType.Medium, DifficultyType.Hard, DifficultyType.Extreme];

    /// <summary>
    /// Each counter is the number of the highest open level, so 1 means that nothing is won yet.
    /// </summary>
    public int lastUnlockedLevelEasy = 1;
    public int lastUnlockedLevelMedium = 1;
    public int lastUnlockedLevelHard = 1;
    public int lastUnlockedLevelExtreme = 1;
    public int collectedKeysEasy;
    public int collectedKeysMedium;
    public int collectedKeysHard;
    public int collectedKeysExtreme;
    /// <summary>
    /// Complete only ever turns these on, so a finished difficulty is news once.
    /// </summary>
    public bool isEasyModeCompleted;
    public bool isMediumModeCompleted;
    public bool isHardModeCompleted;
    public bool isExtremeModeCompleted;

    /// <summary>Its levels and keys are those of all four difficulties.</summary>
    public CategoryDetails_WithoutTimer() => categoryTotalLevels = totalKeys = Constants.ClassicWithoutTimerTotalLevels;

    public override bool Advance(DifficultyType difficulty, int level) => difficulty switch
    {
        DifficultyType.Easy => Advance(ref lastUnlockedLevelEasy, ref collectedKeysEasy, level),
        DifficultyType.Medium => Advance(ref lastUnlockedLevelMedium, ref collectedKeysMedium, level),
        DifficultyType.Hard => Advance(ref lastUnlockedLevelHard, ref collectedKeysHard, level),
        DifficultyType.Extreme => Advance(ref lastUnlockedLevelExtreme, ref collectedKeysExtreme, level),
        _ => false,
    };

    /// <summary>
    /// The limit is the quarter that belongs to the difficulty, not the total. With 20 levels each,
    /// a counter at 5 raised to level 30 with 25 keys ends at 21 and 20 keys.
    /// </summary>
    protected override bool Raise(DifficultyType difficulty, int level, int keys) => difficulty switch
    {
        DifficultyType.Easy => Raise(ref lastUnlockedLevelEasy, ref collectedKeysEasy, level, keys, LevelsOfDifficulty),
        DifficultyType.Medium => Raise(ref lastUnlockedLevelMedium, ref collectedKeysMedium, level, keys, LevelsOfDifficulty),
        DifficultyType.Hard => Raise(ref lastUnlockedLevelHard, ref collectedKeysHard, level, keys, LevelsOfDifficulty),
        DifficultyType.Extreme => Raise(ref lastUnlockedLevelExtreme, ref collectedKeysExtreme, level, keys, LevelsOfDifficulty),
        _ => false,
    };

    /// <summary>
    /// Whole-number division: a total of 3 gives 0, and HasLevels then makes CategoryFile refuse or
    /// mend the record.
    /// </summary>
    public int LevelsOfDifficulty => categoryTotalLevels / 4;

    internal override bool HasLevels => LevelsOfDifficulty > 0;

    /// <summary>Where it is lost how far the player was, all levels are open.</summary>
    internal override void Read(XmlFields fields)
    {
        // Has to come before Exchange, which fills the same fields by reference; afterwards it
        // would wipe out what was read.
        lastUnlockedLevelEasy = lastUnlockedLevelMedium = lastUnlockedLevelHard = lastUnlockedLevelExtreme = UserProfile.TotalLevel;
        Exchange(fields);
    }

    /// <summary>The last level of a difficulty opens one more, which there isn't.</summary>
    int LevelAfterLast => LevelsOfDifficulty + 1;

    /// <summary>
    /// With 20 levels each, four counters at 21 give 84, which is 4 * 21. The sum proves that all
    /// four are finished only while no counter exceeds LevelAfterLast, since 22 + 21 + 21 + 20 is
    /// 84 as well.
    /// </summary>
    protected override bool HasNoLevelLeft =>
        lastUnlockedLevelEasy + lastUnlockedLevelMedium + lastUnlockedLevelHard + lastUnlockedLevelExtreme >= 4 * LevelAfterLast;

    public override bool Complete(DifficultyType difficulty)
    {
        // A reference to the field itself, so that setting it below changes the record and not a
        // copy.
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
            // Other difficulties land here too, but LastUnlockedLevel gives 1 for them, which is
            // below LevelAfterLast as long as there are levels, so Complete leaves the easy flag
            // alone.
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
        // None of these names may become plain "lastunlockedLevel", or CategoryFile would take the
        // list for one with a clock.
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
