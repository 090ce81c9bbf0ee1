namespace Gridlume;

/// <summary>Lights a difficulty's chip while that one is chosen.</summary>
public sealed class DifficutyTabUIHandler(DifficultyType difficulty, ChipSkin chip) : Component
{
    protected override void OnEnable()
    {
        EpisodeScreen.OnDifficultyChange += Show;
        Show(UserProfile.mode);
    }

    protected override void OnDisable() => EpisodeScreen.OnDifficultyChange -= Show;

    /// <summary>The other tab has no difficulty: the chips keep theirs until the player is back.</summary>
    void Show(DifficultyType chosen)
    {
        if (chosen != DifficultyType.WithTimer) chip.IsChosen = chosen == difficulty;
    }
}
