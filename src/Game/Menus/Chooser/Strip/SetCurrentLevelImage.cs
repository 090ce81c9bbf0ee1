using SkiaSharp;

namespace Gridlume;

/// <summary>The light around the next level of a strip, in the colour of the difficulty.</summary>
public sealed class SetCurrentLevelImage : Component
{
    public required Image imgToSet { get; init; }

    public static SetCurrentLevelImage Add(Node parent, DifficultyType difficulty)
    {
        var image = parent.AddPicture("currentLevel", 0, 0, new Halo(ColorOf(difficulty)));
        return image.Node.Add(new SetCurrentLevelImage { imgToSet = image, Enabled = difficulty != DifficultyType.WithTimer });
    }

    public static SKColor ColorOf(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => Palette.Easy,
        DifficultyType.Medium => Palette.Medium,
        DifficultyType.Hard => Palette.Hard,
        DifficultyType.Extreme => Palette.Extreme,
        _ => Palette.WithTimer,
    };

    public void OnDifficultyChanged(DifficultyType difficulty)
    {
        if (CategoryDetails_WithoutTimer.Difficulties.Contains(difficulty)) imgToSet.Picture = new Halo(ColorOf(difficulty));
    }

    protected override void OnEnable()
    {
        EpisodeScreen.OnDifficultyChange += OnDifficultyChanged;
        OnDifficultyChanged(UserProfile.mode);
    }

    protected override void OnDisable() => EpisodeScreen.OnDifficultyChange -= OnDifficultyChanged;

    sealed record Halo(SKColor Color) : Surface(76, 80)
    {
        public override float Spill => 16;

        public override void Draw(SKCanvas canvas)
        {
            canvas.Haze(Box, 24, Color.Fade(.8f), 5);
            using var pen = Brush.Pen(Color.Lit(.7f), 3);
            canvas.DrawRoundRect(Box, 24, 24, pen);
        }
    }
}
