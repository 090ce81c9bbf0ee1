using System.Globalization;
using SkiaSharp;

namespace Gridlume;

/// <summary>How an item comes to a player who doesn't own it.</summary>
public enum ProductType
{
    /// <summary>Theirs from the start, and in use.</summary>
    DefaultOn,
    DefaultOff,
    Video,
    Coin,
}

/// <param name="Coins">The price, also that of a <see cref="ProductType.Video"/> item while no video can be shown.</param>
/// <param name="Colour">Of a colour item.</param>
/// <param name="SizePercent">Of a letter style: how large its letters are set.</param>
public sealed record CustomiseItem(int Id, ProductType productType, int Coins, SKColor Colour = default, int SizePercent = 100);

/// <summary>All that players can choose for themselves. In each list the item with id n stands at place n.</summary>
public sealed class CustomiseData
{
    public IReadOnlyList<CustomiseItem> PatternDataList { get; private init; } = [];
    public IReadOnlyList<CustomiseItem> FontDataList { get; private init; } = [];
    public IReadOnlyList<CustomiseItem> ColorDataList { get; private init; } = [];
    public IReadOnlyList<CustomiseItem> AvatarDataList { get; private init; } = [];

    /// <summary>Reads content/customise.txt, which explains itself.</summary>
    public static CustomiseData Read(string text)
    {
        var items = text.Split('\n').Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToLookup(words => words[0], words => words[1..]);
        return new()
        {
            PatternDataList = [.. items["line"].Select(ReadItem)],
            FontDataList = [.. items["letters"].Select((words, id) => ReadItem(words, id) with { SizePercent = int.Parse(words[^1], CultureInfo.InvariantCulture) })],
            ColorDataList = [.. items["colour"].Select((words, id) => ReadItem(words, id) with { Colour = SKColor.Parse(words[^1]) })],
            AvatarDataList = [.. items["avatar"].Select(ReadItem)],
        };
    }

    /// <summary>The same items where no video can be shown: all that isn't free costs coins.</summary>
    public CustomiseData WithoutVideos()
    {
        return new()
        {
            PatternDataList = ForCoins(PatternDataList),
            FontDataList = ForCoins(FontDataList),
            ColorDataList = ForCoins(ColorDataList),
            AvatarDataList = ForCoins(AvatarDataList),
        };

        static IReadOnlyList<CustomiseItem> ForCoins(IReadOnlyList<CustomiseItem> items) =>
            [.. items.Select(item => item.productType == ProductType.Video ? item with { productType = ProductType.Coin } : item)];
    }

    static CustomiseItem ReadItem(string[] words, int id) => words[0] switch
    {
        "on" => new(id, ProductType.DefaultOn, 0),
        "off" => new(id, ProductType.DefaultOff, 0),
        "video" => new(id, ProductType.Video, int.Parse(words[1], CultureInfo.InvariantCulture)),
        "coins" => new(id, ProductType.Coin, int.Parse(words[1], CultureInfo.InvariantCulture)),
        var word => throw new FormatException($"An item is on, off, for a video or for coins, not \"{word}\"."),
    };
}
