using System.Numerics;
using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>The rows of the board. The player's own travels from where it stood at the last visit, and the others step aside.</summary>
public sealed class LeaderboardRows : Component, IUpdate
{
    /// <summary>Where the first row rests, and where a copy of the player's stays while the row itself is further down.</summary>
    public const float Top = 168, PinnedAt = 1024;

    const int MostRows = 50;
    const string PinnedRow = "OutsidePlayercontent";

    /// <summary>Room above the first row, for its glow.</summary>
    const float Head = 16;

    /// <summary>The list fades over this height before it reaches the pinned row.</summary>
    const float Fading = 56;

    readonly List<Node> others = [];
    List<(LeaderboardData Row, int Rank)>? seen;
    Routine? journey;
    LeaderboardRow? own;
    float ownPlace;
    bool isPinned = true;

    public required ScrollView View { get; init; }

    /// <summary>Holds the pinned copy.</summary>
    public required Node BottomPanel { get; init; }

    Node Content => View.Content;

    public static LeaderboardRows Add(Node parent, Backdrop sky)
    {
        const float width = Stage.Width + 2 * Page.Margin;
        var view = parent.AddScroll("DragContent", -Page.Margin, Top - Head, width, Stage.Height - Top + Head);
        parent.AddArea("Veil", -Page.Margin, Top - Head, width, Head - 4).Add(new SkyVeil(sky));
        var bottom = parent.AddArea("BottomPanel", -Page.Margin, PinnedAt, width, Stage.Height - PinnedAt);
        bottom.AddArea("Veil", 0, -Fading, width, Fading + 1).Add(new SkyVeil(sky) { IsAtFoot = true });
        bottom.Active = false;
        return view.Node.Add(new LeaderboardRows { View = view, BottomPanel = bottom });
    }

    /// <summary>Seconds for a move of so many places.</summary>
    public static float TravelTime(int places) => places switch { < 3 => .3f, < 30 => places * .1f, _ => .65f };

    /// <summary>The player's row is on its way to its place.</summary>
    public bool IsTravelling => journey is { IsFinished: false };

    /// <summary>Shows the first fifty, and the player wherever they stand. A later board takes the place of the one that is shown.</summary>
    public void Show(IEnumerable<LeaderboardData> board, leaderBoard screen)
    {
        var shown = LeaderboardData.Ranked(board).Where((entry, index) => index < MostRows || entry.Row.IsOwn).ToList();
        if (seen?.SequenceEqual(shown) ?? false) return;
        var isFirst = seen is null;
        seen = shown;
        Clear();
        foreach (var (row, rank) in shown.Where(entry => !entry.Row.IsOwn)) others.Add(AddRow(Content, "user-content", row, rank, screen).Node);
        Content.Height = Head + shown.Count * LeaderboardRow.Pitch + Stage.Height - PinnedAt - LeaderboardRow.Pitch;
        var below = Head + shown.Count * LeaderboardRow.Pitch + 24;
        if (AWSManager.IsLocal) AddNote(below, "txtOnThisDevice", "txtLocalBoardInfo");
        else if (others.Count == 0) AddNote(below, "txtFirstOnBoard", "txtFirstOnBoardInfo");

        var place = shown.FindIndex(entry => entry.Row.IsOwn);
        if (place < 0)
        {
            Arrange(shown.Count);
            return;
        }
        var (data, newRank) = shown[place];
        var oldRank = StoredTournament.SeeRank(newRank);
        own = AddRow(Content, "player-container", data, oldRank, screen);
        AddRow(BottomPanel, PinnedRow, data, newRank, screen);
        isPinned = oldRank == newRank;
        Arrange(isPinned ? place : Math.Clamp(oldRank - 1, 0, others.Count));
        // Who is reading further up or down isn't disturbed for nothing.
        if (isFirst || !isPinned) journey = Start(ShowOwnRow(place, oldRank, newRank));
    }

    public void Update()
    {
        // The copy stands at the foot of a tall window, too: rows that reach below it would jump in when it goes.
        var overhang = ExtraTallDeviceController.Overhang;
        var pinnedAt = PinnedAt + overhang;
        BottomPanel.Y = -pinnedAt - BottomPanel.Height / 2;
        BottomPanel.Active = own is not null && isPinned && Top + ownPlace * LeaderboardRow.Pitch - Content.Y > pinnedAt + 1;
        Node.Height = (BottomPanel.Active ? pinnedAt : Stage.Height + overhang) - Top + Head;
    }

    void Clear()
    {
        foreach (var row in Content.Children.ToArray()) row.Destroy();
        BottomPanel.Find(PinnedRow)?.Destroy();
        others.Clear();
        own = null;
    }

    static LeaderboardRow AddRow(Node parent, string name, LeaderboardData data, int rank, leaderBoard screen)
    {
        var row = parent.AddArea(name, Page.Margin + 24, 0, LeaderboardRow.Width, LeaderboardRow.Height).Add(new LeaderboardRow { Data = data, Screen = screen });
        row.SetDesignAsPerRank(rank);
        return row;
    }

    void AddNote(float y, string title, string text)
    {
        Content.AddRow("Note", Page.Margin + 24, y, 592, 40, new Sign(GlyphKind.Info, 28, Palette.Haze), new Label(title, 25));
        Content.AddText("NoteText", Page.Margin + 72, y + 44, 496, 90, Label.Reading(text, Palette.QuietOnDusk)).VerticalAlign = Align.Start;
    }

    /// <param name="place">Of the player's row, from 0. Between two places, the row that is being passed is on its way too.</param>
    void Arrange(float place)
    {
        ownPlace = place;
        if (own is not null) Put(own.Node, place);
        foreach (var (index, row) in others.Index()) Put(row, index + Math.Clamp(index + 1 - place, 0, 1));

        static void Put(Node row, float at) => row.Y = -Head - at * LeaderboardRow.Pitch - LeaderboardRow.Height / 2;
    }

    /// <summary>The scroll offset that has the player's row in the middle.</summary>
    Vector2 Centered => new(0, Head + (ownPlace + .5f) * LeaderboardRow.Pitch - Node.Height / 2);

    IEnumerator<Wait> ShowOwnRow(int place, int oldRank, int newRank)
    {
        yield return Wait.Seconds(.7f);
        View.ScrollTo(Centered, .25f);
        if (oldRank == newRank) yield break;

        var row = own!.Node;
        View.Enabled = false;
        yield return Wait.Seconds(.6f);
        yield return Wait.Until(row.ScaleTo(1.05f, .2f, Moves.Settle));
        yield return Wait.Until(this.Change(ownPlace, place, TravelTime(Math.Abs(oldRank - newRank)), Travel, Ease.InOutSine));
        yield return Wait.Until(row.ScaleTo(1, .2f, Ease.InSine));
        own.SetDesignAsPerRank(newRank);
        row.AddSpray(Spray.Bursting(FlashOf(newRank)) with { Count = 28 }, 42, LeaderboardRow.Height / 2);
        row.AddSpray(Spray.Sparkle, LeaderboardRow.Width / 2, LeaderboardRow.Height / 2, LeaderboardRow.Width, LeaderboardRow.Height);
        UIAudioController.Instance.OnPlayAudioOneShot(newRank == 1 ? Clips.FirstRankSound : Clips.OtherRank, newRank == 1 ? .2f : 0);
        if (newRank < oldRank) yield return Wait.Seconds(.5f);
        View.Enabled = true;
    }

    void Travel(float place)
    {
        if (MathF.Round(place) != MathF.Round(ownPlace)) UIAudioController.Instance.PlaySoundClip(Clips.RankChange);
        Arrange(place);
        View.ScrollTo(Centered);
    }

    static SKColor FlashOf(int rank) => (rank switch { 1 => Tone.Gold, 2 => Tone.Silver, 3 => Tone.Bronze, _ => Tone.Blue }).Face.Main;
}
