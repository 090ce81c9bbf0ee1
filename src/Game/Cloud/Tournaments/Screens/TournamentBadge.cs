using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The player's rank on a screen that ends a level or a match: the points just won fly into it, and a press opens the board. It is
/// there only while a tournament runs.
/// </summary>
public sealed class TournamentBadge : Component
{
    public const float Width = 132, Height = 56;

    const float UntilPoints = 1.5f;

    public required Node EventContainer { get; init; }
    public required Label Rank { get; init; }

    /// <summary>The points are on their way. A screen that would cover them waits.</summary>
    public bool IsAnimating { get; private set; }

    static TournamentController Tournament => TournamentController.Instance;

    /// <summary>By its upper left corner. The points are those of the last <see cref="TournamentController.ScoreUpdate"/>.</summary>
    public static TournamentBadge Add(Node parent, float x, float y)
    {
        TournamentBadge badge = null!;
        var place = parent.AddArea("Tournament", x, y, Width, Height);
        var button = place.AddButton("EventContainer", 0, 0, Width, Height, Tone.Dusk, () => badge.OnLeaderboardButtonPressed()).Node;
        button.AddPicture("Icon", 30, 26, new Icon(IconKind.Crown, 40));
        button.Active = false;
        var rank = button.AddText("Text", 54, 0, Width - 64, Height - 4, Label.Golden("", 25));
        return badge = place.Add(new TournamentBadge { EventContainer = button, Rank = rank });
    }

    public void OnLeaderboardButtonPressed() => this.Press(Tournament.CallLeaderBoard);

    protected override void OnStart()
    {
        if (StoredTournament.IsRunning) Start(checkAndUpdateEventContainer);
    }

    IEnumerator<Wait> checkAndUpdateEventContainer()
    {
        // Without a board there was no rank before the points.
        var hadRank = Tournament.IsLeaderBoardFetch;
        if (!hadRank) yield return Wait.Until(() => Tournament.IsLeaderBoardFetch);
        var (oldRank, points) = (hadRank ? StoredTournament.OldRank : Tournament.GetOurRank(), Tournament.LastPoints);
        EventContainer.Active = true;
        Rank.Value = $"#{oldRank}";
        if (points <= 0) yield break;

        IsAnimating = true;
        yield return Wait.Seconds(UntilPoints);
        var token = Node.AddBadge("TournamentCoin", Width / 2, Height + 56, $"+{points}", 44, Tone.Gold).Node;
        token.Scale = default;
        yield return Wait.Until(token.ScaleTo(1.2f, .4f, Ease.OutBack));
        token.ScaleTo(.6f, .5f, Ease.InSine).After(.2f);
        yield return Wait.Until(token.MoveToWorld(Rank.Node.WorldPosition, .5f, Ease.InSine).After(.2f));
        token.Destroy();
        EventContainer.Swell(1.12f);
        Node.AddBadge("textAdd", Width - 6, Height - 2, $"+{points}", 25, Tone.Gold).Node.Appear();
        if (Tournament.GetOurRank() is var rank && rank != oldRank)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(Clips.rankUpdate, 0);
            yield return Wait.Until(Rank.Node.ScaleTo(0, .2f));
            Rank.Value = $"#{rank}";
            Node.AddSpray(Spray.Burst, Width / 2, Height / 2);
            yield return Wait.Until(Rank.Node.ScaleTo(1, .2f, Ease.OutBack));
        }
        IsAnimating = false;
    }
}
