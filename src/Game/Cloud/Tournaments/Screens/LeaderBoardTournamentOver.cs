/*
 * Shows the podium with its three gifts, either as an invitation or as the news of a lost
 * tournament. Layout chooses between them by the waiting result and stores the choice in
 * IsInvitation, which OnEnable and OnDisable follow. On opening, the result is taken or the
 * invitation is recorded; after an invitation closes, the player is asked for a nickname if the
 * tournament is still open. Pressing a gift toggles a bubble with the reward of that place.
 */
namespace Gridlume;

/// <summary>One popup for two moments: it invites to a running tournament, and tells who hasn't won that it is over.</summary>
public sealed class LeaderBoardTournamentOver : Component
{
    public required RewardPanel RewardPanel { get; init; }

    /// <summary>Those of the first three places.</summary>
    public required IReadOnlyList<Node> Gifts { get; init; }

    /// <summary>
    /// A lost result brings its own tiers, so the gifts show what was played for then; an
    /// invitation shows the controller's present rewards.
    /// </summary>
    public required TournamentRewardDetail Tiers { get; init; }

    public required bool IsInvitation { get; init; }

    public static Node Layout()
    {
        var tournament = TournamentController.Instance;
        // Only a lost result counts here. With a won one, or none, the popup becomes an
        // invitation, and a won result is left untaken.
        var result = tournament.PeekResult() is { IsWon: false } lost ? lost : null;
        var isInvitation = result is null;
        // The invitation needs 68 more for its timer. The button hangs from the bottom edge, at
        // 488 there and at 420 otherwise, so it clears the timer that begins at 440.
        var height = isInvitation ? 620 : 552;

        LeaderBoardTournamentOver popup = null!;
        var screen = new Node("LeaderBoardTournamentOver");
        var (body, sheet) = screen.AddPopup((Stage.Height - height) / 2, height);
        sheet.AddTitle(isInvitation ? "txtTournamentName" : "txtTournamentOver");
        sheet.AddClose("btnClose", () => popup.OnCloseButtonPressed());
        var podium = sheet.AddSurface("Podium", 32, 72, 480, 232, (w, h) => Field.Warm(w, h)).Node;
        // Built in the order of rank, so the gift of a place is found at its number less one. Each
        // handler captures its own rank, and reads popup only when pressed, after it has been set
        // below.
        var gifts = Enumerable.Range(1, TournamentRankDetails.Places).Select(rank => AddStep(podium, rank, () => popup.OnRewardPressed(rank))).ToList();
        sheet.AddText("txt_Descp", 32, 316, 480, 90, Label.Reading(isInvitation ? "txtTournamentCompeteDesc" : "txtTournamentOverDesc", Palette.Ink, 25))
            .Fill(TournamentRankDetails.Places);
        if (isInvitation) Tournament_TxtTimer.AddCapsule(sheet, 272, 440, onPaper: true);
        sheet.AddButton("btnClaim", 32, height - 132, 480, 96, Tone.Gold, isInvitation ? "txtTournamentJoin" : "txtOk", 36, () => popup.OnClaimButtonPressed());
        popup = screen.Add(new LeaderBoardTournamentOver
        {
            RewardPanel = body.Add("Bubbles").Fill().Add<RewardPanel>(),
            Gifts = gifts,
            Tiers = result?.Tiers ?? tournament.Rewards,
            IsInvitation = isInvitation,
        });
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    /// <summary>The claim itself was made before the popup opened.</summary>
    public void OnClaimButtonPressed() => OnCloseButtonPressed();

    /// <param name="id">The place.</param>
    public void OnRewardPressed(int id) => this.Press(() => RewardPanel.Toggle(Gifts[id - 1], Tiers.For(id)));

    protected override void OnEnable()
    {
        // News of an end leaves both marks of an invitation untouched.
        if (!IsInvitation)
        {
            TournamentController.Instance.TakeResult();
            return;
        }
        StoredTournament.IsInvited = true;
        Run.Preferences.SetInt("LeaderBoardTournamentOver", 1);
    }

    protected override void OnDisable()
    {
        // Reached by the close button and the claim button alike. The tournament may have ended
        // while the popup stood open, hence the last check.
        if (IsInvitation && !Run.IsEnding && TournamentController.Instance.IsOpen) TournamentController.AskForNickname(thenShowBoard: false);
    }

    /// <summary>A gift on its step of the podium: the winner in the middle, highest.</summary>
    static Node AddStep(Node podium, int rank, Action pressed)
    {
        // Gives the middle of the step, its height and its tone. Middles lie 148 apart and steps
        // are 136 wide, which leaves gaps of 12.
        var (x, height, tone) = rank switch { 1 => (240, 100, Tone.Gold), 2 => (92, 78, Tone.Silver), _ => (388, 62, Tone.Bronze) };
        var top = podium.Height - 16 - height;
        var step = podium.AddSlab($"Step_{rank}", x - 68, top, 136, height, tone, 18, 6).Node;
        step.AddText("Text", 0, 0, 136, height - 6, new($"{rank}", rank == 1 ? 44 : 36));
        var side = rank == 1 ? 104 : 88;
        // Lifted by less than half its side, the gift overlaps its step by 7 percent of that side,
        // about 7 for the winner's 104, and so seems to stand on it.
        var gift = podium.AddPicture($"btnReward_{rank}", x, top - side * .43f, new Gift(RewardPanel.ColorOf(rank), side) { Shade = .3f }).Node;
        gift.Add(new Button(pressed));
        return gift;
    }
}
