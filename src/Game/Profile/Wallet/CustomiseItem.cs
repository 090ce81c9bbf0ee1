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

/// <summary>Something that players can choose for themselves.</summary>
public abstract record CustomiseItem
{
    public int Id { get; init; }

    public ProductType productType { get; init; }

    /// <summary>The price, also that of a <see cref="ProductType.Video"/> item while no video can be shown.</summary>
    public int Coins { get; init; }
}

public sealed record PatternDetails : CustomiseItem
{
    public LinePattern OriginalPattern => (LinePattern)Id;
}

public sealed record FontDetails : CustomiseItem
{
    public LetterStyle Style => LetterStyle.All[Id];
}

public sealed record ColorDetails : CustomiseItem
{
    public SKColor Colour { get; init; }
}

public sealed record AvatarDetails : CustomiseItem
{
    public Avatar AvatarImage(float width) => new(Id, width);
}
