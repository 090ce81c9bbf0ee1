using SkiaSharp;

namespace Gridlume;

/// <summary>One player on the board: place, picture, name, the gift of a winning place, and points. Winners and the player are lit.</summary>
public sealed class LeaderboardRow : Component
{
    public const float Width = 592, Height = 84, Pitch = 92;

    static readonly BoardColor[] Metals =
    [
        BoardColor.White with { Top = 0xFFFFF8DC, Bottom = 0xFFFFE29A, Edge = 0xFFD99A3A },
        BoardColor.White with { Top = 0xFFFBFCFF, Bottom = 0xFFDCE3F8, Edge = 0xFF8F9ED0 },
        BoardColor.White with { Top = 0xFFFFF6EC, Bottom = 0xFFFBD5B4, Edge = 0xFFC07A48 },
    ];

    Node? face;

    public required LeaderboardData Data { get; init; }

    public required leaderBoard Screen { get; init; }

    /// <summary>The cloud on this device has no other people in it.</summary>
    string Caption => Data.IsOwn ? LocaleManager.Instance.GetTextFromID("txt_you")
        : AWSManager.IsLocal ? LocaleManager.Instance.GetTextFromID("txtComputerRival")
        : Data.UserName;

    /// <summary>Dresses the row for a rank.</summary>
    public void SetDesignAsPerRank(int rank)
    {
        face?.Destroy();
        face = Node.Add("Face", fresh => Draw(fresh.Place(0, 0, Width, Height), rank));
    }

    void Draw(Node row, int rank)
    {
        var wins = rank <= TournamentRankDetails.Places;
        var isLit = wins || Data.IsOwn;
        var (middle, ink) = isLit ? (39f, Palette.Ink) : (42f, Palette.Cream);
        if (Data.IsOwn) row.AddPicture("Aura", Width / 2, Height / 2, new Aura(Width, Height, 24));
        Picture ground = isLit ? new Sheet(Width, Height, 24, 6) { Color = wins ? Metals[rank - 1] : BoardColor.White } : new Well(Width, Height);
        row.AddPicture("Ground", Width / 2, Height / 2, ground);

        var place = row.AddPicture("Rank", 42, middle, wins ? new Medal(rank, 62) { Shade = .3f } : new Disc(isLit ? 0xFFF0DDB8 : Palette.Dusk.Fade(.4f))).Node;
        if (!wins) place.AddText("Text", 2, 0, 44, 48, new($"{rank}", 25, isLit ? Palette.Ink : Palette.QuietOnDusk));

        var portrait = row.AddPortrait("Avtar", 84, middle - 31, 58, Data.AvtarId, Data.IsOwn ? Tone.Blue : Tone.Paper);
        if (Data.IsOwn) AddPencil(portrait);
        row.AddText("UserName", 162, middle - 20, 250, 40, Label.Plain(Caption, 25, ink)).Align = Align.Start;
        row.AddText("Score", 478, middle - 20, 90, 40, new($"{Data.Score}", 30, ink) { Align = Align.End });
        if (!wins) return;
        var gift = row.AddPicture("Reward", 446, middle - 1, new Gift(RewardPanel.ColorOf(rank), 54) { Shade = .3f }).Node;
        gift.Add(new Button(() => Screen.OnRewardPressed(gift, rank)));
    }

    void AddPencil(Portrait portrait)
    {
        portrait.Node.Add(new LeaderboardAvtar { Avtar = portrait });
        portrait.Node.Add(new Button(Screen.OnChangeAvatarButtonPressed));
        portrait.Node.AddSlab("Pencil", 38, 38, 30, 32, Tone.Dusk, 10, 2).Node.AddPicture("Icon", 15, 15, new Icon(IconKind.Pencil, 22) { Shade = .2f });
    }

    sealed record Disc(SKColor Color) : Surface(48, 48)
    {
        public override void Draw(SKCanvas canvas) => canvas.Dot(0, 0, Width / 2, Color);
    }
}
