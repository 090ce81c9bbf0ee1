/*
 * Recolours a particle spray by difficulty, taking the player's current mode on enabling; it
 * subscribes to nothing, so later changes must come through OnDifficultyChanged.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Gives glints the colour of the difficulty.</summary>
public sealed class ParticleColorChangeHandler(Particles particleToChange) : Component
{
    public void OnDifficultyChanged(DifficultyType difficulty)
    {
        if (ColorOf(difficulty) is not { } color) return;
        // Replaces the grains with two sparks of one colour, 13 and 8, and keeps the spray's other
        // settings.
        particleToChange.Spray = particleToChange.Spray with { Grains = [new Spark(13) { Color = color }, new Spark(8) { Color = color }] };
    }

    protected override void OnEnable() => OnDifficultyChanged(UserProfile.mode);

    static SKColor? ColorOf(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.WithTimer => Palette.WithTimer,
        DifficultyType.Easy => Palette.Easy,
        DifficultyType.Medium => Palette.Medium,
        DifficultyType.Hard => Palette.Hard,
        DifficultyType.Extreme => Palette.Extreme,
        _ => null,
    };
}
