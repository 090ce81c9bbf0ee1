namespace Gridlume;

/// <summary>The counters of one category. Each has the name that it has in the file and in the cloud.</summary>
public sealed class AggregateCategoryData : IXmlRecord
{
    /// <summary>In the order of the file. Names stay as they are, "Loast" too.</summary>
    public static readonly IReadOnlyList<string> Counters =
    [
        "UpWordTimerPlayed", "UpWordNoTimerPlayed", "RushModePlayed", "CasualPlayed", "MixedCasePlayed", "LoastLettersPlayed",
        "HiddenWordsPlayed", "ClassicTimerPlayed", "ClassicEasyPlayed", "ClassicMediumPlayed", "ClassicHardPlayed", "ClassicExtremePlayed",
        "ClassicWithTimerCompleted", "ClassicWithoutTimerCompleted",
        "CasualCoinSpent", "ClassicTimerCoinSpent", "ClassicEasyCoinSpent", "ClassicMediumCoinSpent", "ClassicHardCoinSpent",
        "ClassicExtremeCoinSpent", "MixedCaseCoinSpent",
        "MixedCaseMagnifyUsed", "MixedCaseTapUsed", "MixedCaseHintUsed",
        "LostLettersCoinSpent", "LostLettersMagnifyUsed", "LostLettersTapUsed", "LostLettersHintUsed",
        "HiddenWordsCoinSpent", "HiddenWordsMagnifyUsed", "HiddenWordsTapUsed", "HiddenWordsHintUsed",
        "CasualMagnifyUsed", "CasualTapUsed",
        "ClassicTimerMagnifyUsed", "ClassicTimerTapUsed", "ClassicEasyMagnifyUsed", "ClassicEasyTapUsed", "ClassicMediumMagnifyUsed",
        "ClassicMediumTapUsed", "ClassicHardMagnifyUsed", "ClassicHardTapUsed", "ClassicExtremeMagnifyUsed", "ClassicExtremeTapUsed",
        "CasualHintUsed", "ClassicTimerHintUsed", "ClassicEasyHintUsed", "ClassicMediumHintUsed", "ClassicHardHintUsed", "ClassicExtremeHintUsed",
        "EyePowerUsed",
    ];

    /// <summary>The cloud has no counters for the tap power.</summary>
    public static IEnumerable<string> CloudCounters => Counters.Where(name => !name.EndsWith("TapUsed"));

    readonly Dictionary<string, int> counts = Counters.ToDictionary(name => name, _ => 0);

    /// <summary>The category's id; below 0 casual levels and the extra modes, 0 all that has none.</summary>
    public int CategoryId;

    public int this[string counter]
    {
        get => counts[counter];
        set => counts[counter] = counts.ContainsKey(counter) ? value : throw new ArgumentException($"There is no counter \"{counter}\".");
    }

    public void Exchange(XmlFields fields)
    {
        fields.Attribute("CategoryId", ref CategoryId);
        foreach (var name in Counters)
        {
            var count = counts[name];
            fields.Attribute(name, ref count);
            counts[name] = count;
        }
    }
}
