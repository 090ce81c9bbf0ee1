namespace Gridlume;

/// <summary>A category that belongs to a time of the year, and stands on top of the list then.</summary>
/// <param name="Place">In the list, for the rest of the year.</param>
sealed record Season(string Name, int Place)
{
    /// <summary>Where two seasons meet, the first of these is moved first.</summary>
    public static IReadOnlyList<Season> All(bool isTimed) =>
    [
        new("Halloween", 49),
        new("MothersDay", 33),
        new("FathersDay", 42),
        new("Christmas", 51),
        new("Valentine", isTimed ? 40 : 37),
        new(Categories.OnTop, 50),
    ];

    /// <summary>The preference that notes its first move to the top of a list.</summary>
    public string MovedKey(bool isTimed) => (isTimed, Name) switch
    {
        (true, _) => $"is{Name}ChangeDoneWT",
        (false, "ThanksGiving") => "isThanksGivingCatChangeDoneWOT",
        (false, _) => $"is{Name}ChangeDoneWOT",
    };
}
