namespace Gridlume;

/// <summary>What the screen, the pause and the reports need to know of a mode.</summary>
public sealed record ModeFacts
{
    public const float UsualBoardTop = 150;

    public IconKind Icon { get; init; } = IconKind.Board;
    public SkyColor Sky { get; init; } = SkyColor.Dusk;

    /// <summary>The board's place on the canvas, while there is no banner.</summary>
    public float BoardTop { get; init; } = UsualBoardTop;
    public float BoardHeight { get; init; } = 716;

    /// <summary>Has the pause button, the theme and the word counter at the top. A mode without brings a head of its own.</summary>
    public bool HasHeader { get; init; } = true;

    /// <summary>The clock stands where others name the theme, and leaves the purse its place.</summary>
    public bool HasClockInBanner { get; init; }

    /// <summary>What the level is called at its end, in place of theme and number.</summary>
    public string? Title { get; init; }
    public bool ShowsLevel { get; init; } = true;
    public bool HasSpecialLevels { get; init; }

    public ModePowers Powers { get; init; } = new();

    /// <summary>False for a first level that is to be met without a banner.</summary>
    public bool AllowsBanner { get; init; } = true;

    /// <summary>The level stands still while it is paused or the window is left.</summary>
    public bool Waits { get; init; } = true;

    /// <summary>The pause screen offers to begin the level anew.</summary>
    public bool CanReplay { get; init; } = true;

    /// <summary>What the pause screen calls its way home.</summary>
    public string LeaveCaption { get; init; } = "txtLeaveLevelBtn";

    /// <summary>Words that are found in quick succession earn a kind word.</summary>
    public bool Praises { get; init; } = true;

    /// <summary>A word found here shows that the player knows how to drag in any direction.</summary>
    public bool TeachesDrag { get; init; } = true;
}
