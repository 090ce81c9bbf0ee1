using SkiaSharp;

namespace Gridlume;

/// <summary>The hour of the evening: colours of the sky from its top to the ground, and of the light over the horizon.</summary>
/// <param name="Afterglow">From its middle outwards.</param>
public sealed record SkyColor(SKColor[] Air, SKColor[] Afterglow, float Stars = 1)
{
    /// <summary>The game's own sky: menus, and levels without a difficulty.</summary>
    public static readonly SkyColor Dusk = new([0xFF140D3A, 0xFF261760, 0xFF41288C, 0xFF5D33A2, 0xFF7A3AA4], [0xFFFF8A4A, 0xFFF2557A, 0xFFB23FB0]);

    public static readonly SkyColor Easy = new([0xFF110E3C, 0xFF1F1C66, 0xFF343092, 0xFF40459E, 0xFF4658A4], [0xFF6FD8AE, 0xFF3FA8B0, 0xFF3F78C4]);
    public static readonly SkyColor Medium = new([0xFF110E40, 0xFF1F1B6A, 0xFF34309A, 0xFF4444B2, 0xFF4E56BE], [0xFF7CC4FF, 0xFF5A8CF0, 0xFF5A62DC]);
    public static readonly SkyColor Hard = new([0xFF170D3B, 0xFF2C195F, 0xFF4C2988, 0xFF6E3594, 0xFF8E3F90], [0xFFFFA03E, 0xFFF8743E, 0xFFC84880]);
    public static readonly SkyColor Extreme = new([0xFF180C38, 0xFF2F165C, 0xFF50247F, 0xFF732C8C, 0xFF922F84], [0xFFFF6A62, 0xFFEC3A70, 0xFFB02E90]);

    /// <summary>Behind the night board.</summary>
    public static readonly SkyColor Night = new([0xFF0A0726, 0xFF120C3E, 0xFF1C1456, 0xFF28196C, 0xFF33207E], [0xFF8A6AE8, 0xFF5A48C8, 0xFF4030A0], 1.8f);

    /// <summary>Blue and rose, the colours of the two players.</summary>
    public static readonly SkyColor Match = new([0xFF120D40, 0xFF211A6C, 0xFF3A2F9C, 0xFF5A3BB0, 0xFF7440B0], [0xFFFF7D9C, 0xFFB06AE0, 0xFF4C7DF0]);

    /// <summary>The hour at which levels of a difficulty are played.</summary>
    public static SkyColor Of(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => Easy,
        DifficultyType.Medium => Medium,
        DifficultyType.Hard => Hard,
        DifficultyType.Extreme => Extreme,
        _ => Dusk,
    };
}
