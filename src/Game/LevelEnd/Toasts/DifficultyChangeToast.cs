namespace Gridlume;

/// <summary>Tells a tester that the game now takes him for a better or a worse player.</summary>
public sealed class DifficultyChangeToast : Toast
{
    public static void Show(DynamicDifficulty.PlayerType type) =>
        Show<DifficultyChangeToast>(nameof(DifficultyChangeToast), new GlyphTile(GlyphKind.Chart, Palette.Medium), "txtDifficultyChanged", $"PLAYER : {type}");
}
