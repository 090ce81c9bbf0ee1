/*
 * Progress against the clock is a single row of levels, so one counter and one key count are
 * handed by reference to the base class, whose helpers move them.
 */
namespace Gridlume;

public sealed class CategoryDetails_WithTimer : CategoryDetails
{
    public int categoryLastUnlockedLevels = 1;
    public int collectedKeys;

    public CategoryDetails_WithTimer() => categoryTotalLevels = totalKeys = Constants.ClassicWithTimerTotalLevels;

    public override bool Advance(DifficultyType difficulty, int level) => Advance(ref categoryLastUnlockedLevels, ref collectedKeys, level);

    protected override bool Raise(DifficultyType difficulty, int level, int keys) =>
        Raise(ref categoryLastUnlockedLevels, ref collectedKeys, level, keys, categoryTotalLevels);

    protected override bool HasNoLevelLeft => categoryLastUnlockedLevels > categoryTotalLevels;

    public override void Exchange(XmlFields fields)
    {
        base.Exchange(fields);
        // CategoryFile recognises a timed list by this very attribute, so a list stored without it
        // is turned away on reading.
        fields.Attribute("lastunlockedLevel", ref categoryLastUnlockedLevels);
        fields.Attribute("collectedKeys", ref collectedKeys);
    }
}
