/*
 * Keeps counters per category id in one list and writes the whole list to XML after a change.
 * Spent coins and used powers go through Count, which joins the game mode and the kind of use into
 * a counter name. Subtract takes off what was reported and drops an entry with nothing left to
 * report. GetAggregatedData hands out the live entry, so who changes it directly must call
 * UpdateAggregateClassInXML afterwards.
 */
namespace Gridlume;

/// <summary>
/// How the player plays each category: what the cloud has not been told yet. An entry goes once it was told.
/// </summary>
public sealed class AggregateData : IXmlRecord
{
    const string FileName = "AggregatedData";

    public readonly List<AggregateCategoryData> CategoryData = [];

    internal static AggregateData Open() => XmlToClass.Open(FileName, () =>
    {
        var data = new AggregateData();
        data.GetAggregatedData(0);
        return data;
    });

    public void Exchange(XmlFields fields) => fields.Elements("CategoryData", CategoryData);

    /// <summary>The entry of a category; a missing one is made.</summary>
    public AggregateCategoryData GetAggregatedData(int categoryId)
    {
        // A new entry is only in memory until the next save.
        if (CategoryData.Find(entry => entry.CategoryId == categoryId) is not { } entry)
            CategoryData.Add(entry = new() { CategoryId = categoryId });
        return entry;
    }

    public void UpdateSpentCoinData(int coins) => Count("CoinSpent", coins);

    public void UpdatePowerUsedData(GameDataType power)
    {
        switch (power)
        {
            case GameDataType.WordRevealPower: Count("MagnifyUsed", 1); break;
            case GameDataType.TapRevealPower: Count("TapUsed", 1); break;
            case GameDataType.CharRevealPower: Count("HintUsed", 1); break;
            // The eye power has one counter for all modes, so it bypasses Count and saves by
            // itself.
            case GameDataType.EyePower: Current["EyePowerUsed"]++; UpdateAggregateClassInXML(); break;
        }
    }

    public void UpdateAggregateClassInXML() => XmlToClass.ClassToXml(this, FileName);

    /// <summary>The cloud has been told these counts. What was counted meanwhile stays.</summary>
    public void Subtract(AggregateCategoryData entry, IReadOnlyDictionary<string, int> told)
    {
        // Subtracts instead of setting to 0: with 5 counted and 3 told, 2 stay for the next
        // report.
        foreach (var (counter, count) in told)
            entry[counter] -= count;
        // Tap counters aren't among these, so an entry with only tap counts left goes too.
        if (AggregateCategoryData.CloudCounters.All(counter => entry[counter] == 0))
            Remove(entry);
        else
            UpdateAggregateClassInXML();
    }

    public void Remove(AggregateCategoryData entry)
    {
        CategoryData.Remove(entry);
        UpdateAggregateClassInXML();
    }

    AggregateCategoryData Current => GetAggregatedData(Categories.CurrentId);

    void Count(string what, int number)
    {
        // The result must be a prefix that gives a name in Counters: Easy without a timer and
        // "CoinSpent" give "ClassicEasyCoinSpent". An unknown name throws.
        var mode = UserProfile.CurrentGameMode switch
        {
            GameMode.Classic_WithTimer => "ClassicTimer",
            GameMode.Classic_WithoutTimer when UserProfile.mode is >= DifficultyType.Easy and <= DifficultyType.Extreme => $"Classic{UserProfile.mode}",
            GameMode.Casual => "Casual",
            GameMode.ExtraMode => UserProfile.CurrentSpecialMode switch
            {
                "UpperLower" => "MixedCase",
                "FillInTheBlanks" => "LostLetters",
                "FindTheWord" => "HiddenWords",
                _ => null,
            },
            _ => null,
        };
        var entry = Current;
        // Modes without a prefix, such as rush, add nothing, though the category's entry is still
        // made and saved.
        if (mode is not null)
            entry[mode + what] += number;
        UpdateAggregateClassInXML();
    }
}
