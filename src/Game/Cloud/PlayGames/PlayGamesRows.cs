namespace Gridlume;

/// <summary>The reads of the play-games layer within one sync.</summary>
public sealed record PlayGamesRows(CloudCall SavedGame, CloudCall Feats) : IFinish
{
    public bool IsFinished => SavedGame.IsFinished && Feats.IsFinished;
}
