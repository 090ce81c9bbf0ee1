using System.Globalization;
using SkiaSharp;

namespace Gridlume;

/// <summary>The catalogue of all that players can choose for themselves. In each list the item with id n stands at place n.</summary>
public sealed class CustomiseData_Scriptable
{
    public IReadOnlyList<PatternDetails> PatternDataList { get; private init; } = [];
    public IReadOnlyList<FontDetails> FontDataList { get; private init; } = [];
    public IReadOnlyList<ColorDetails> ColorDataList { get; private init; } = [];
    public IReadOnlyList<AvatarDetails> AvatarDataList { get; private init; } = [];

    /// <summary>Reads content/customise.txt, which explains itself.</summary>
    /// <param name="hasVideo">Where no video can be shown, all that isn't free costs coins.</param>
    public static CustomiseData_Scriptable Read(string text, bool hasVideo = true)
    {
        var items = text.Split('\n').Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToLookup(words => words[0], words => words[1..]);
        return new()
        {
            PatternDataList = [.. items["line"].Select(ReadItem<PatternDetails>)],
            FontDataList = [.. items["letters"].Select(ReadItem<FontDetails>)],
            ColorDataList = [.. items["colour"].Select((words, id) => ReadItem<ColorDetails>(words, id) with { Colour = SKColor.Parse(words[^1]) })],
            AvatarDataList = [.. items["avatar"].Select(ReadItem<AvatarDetails>)],
        };

        T ReadItem<T>(string[] words, int id) where T : CustomiseItem, new() =>
            new()
            {
                Id = id,
                productType = TypeOf(words[0], hasVideo),
                Coins = words[0] is "on" or "off" ? 0 : int.Parse(words[1], CultureInfo.InvariantCulture),
            };
    }

    static ProductType TypeOf(string word, bool hasVideo) => word switch
    {
        "on" => ProductType.DefaultOn,
        "off" => ProductType.DefaultOff,
        "video" when hasVideo => ProductType.Video,
        "video" or "coins" => ProductType.Coin,
        _ => throw new FormatException($"An item is on, off, for a video or for coins, not \"{word}\"."),
    };
}
