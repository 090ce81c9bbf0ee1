using SkiaSharp;

namespace Gridlume;

/// <summary>One of the papers that a player can have the board made of.</summary>
/// <param name="Dot">Colour of the dots between the cells.</param>
public sealed record BoardColor(SKColor Top, SKColor Bottom, SKColor Edge, SKColor Ink, SKColor Dot)
{
    public static readonly BoardColor Purple = new(0xFFF8F3FF, 0xFFE3D5FF, 0xFFA082E0, 0xFF32196E, 0xFFCDB8F5);
    public static readonly BoardColor Green = new(0xFFF3FCF3, 0xFFCFF0DA, 0xFF74BE97, 0xFF113F36, 0xFFA9DDBE);
    public static readonly BoardColor Red = new(0xFFFFF5F2, 0xFFFFD9D8, 0xFFDB8792, 0xFF591431, 0xFFF5B9BC);
    public static readonly BoardColor Blue = new(0xFFF2FAFF, 0xFFCDE7FD, 0xFF74AEDD, 0xFF123463, 0xFFA8D2F3);
    public static readonly BoardColor White = new(0xFFFFFBF1, 0xFFFDF0D8, 0xFFD3AE7E, Palette.Ink, 0xFFE9D2A8);
    public static readonly BoardColor Night = new(0xFF33237A, 0xFF281A63, 0xFF150C3B, 0xFFF6EBD8, 0xFF54409F) { IsNight = true };

    /// <summary>Those that a player chooses from, in their order there.</summary>
    public static readonly BoardColor[] Choices = [Purple, Green, Red, Blue, White];

    public bool IsNight { get; private init; }

    /// <summary>The paper's colour at a height of the board: 0 at its top, 1 at its bottom.</summary>
    public SKColor At(float share) => Palette.Mix(Top, Bottom, share);
}
