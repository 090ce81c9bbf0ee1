/*
 * Shows one player of a match and follows that player's score. Add builds the plate with
 * placeholders, Init binds it to a player and fills it, and from then on score events change it.
 * The event is static and reaches both plates, so each compares the id with the one that Init
 * stored.
 */
using Gridlume;
using MULTI_PLAYER;

namespace HUD;

/// <summary>One player's plate above the board: picture, name and score.</summary>
public sealed class HUD_Player : Component
{
    const float Width = 238, Height = 76;

    /// <summary>
    /// Empty until Init has run, which is what ties score events to this plate.
    /// </summary>
    string userId = "";
    int score;

    public required bool isMe { get; init; }
    public required Label nameText { get; init; }
    public required Label scoreText { get; init; }
    public required Portrait dp_Image { get; init; }
    public required Node ComputerTag { get; init; }

    /// <summary>The own plate stands on the left, and the other one is its mirror image.</summary>
    public static HUD_Player Add(Node hud, bool isMe)
    {
        // Text starts at 88 beside the left portrait, or at 18 when the portrait is on the right.
        // There the score box starts at 96 and is 54 wide, so it ends at 150 like the name box.
        var (color, align, textX) = isMe ? (MatchMode.OwnColor, Align.Start, 88) : (MatchMode.OpponentsColor, Align.End, 18);
        var plate = hud.AddSurface(isMe ? "Me" : "Opponent", isMe ? 24 : 378, 16, Width, Height, (w, h) => new Well(w, h) { OnPaper = true }).Node;
        var name = plate.AddText("Name", textX, 6, 132, 26, Label.Plain("", 18, Palette.QuietOnDusk, Fonts.Bold));
        name.Align = align;
        return plate.Add(new HUD_Player
        {
            isMe = isMe,
            nameText = name,
            dp_Image = plate.AddPortrait("Portrait", isMe ? 0 : Width - Height, 0, Height, Avatar.Stranger, isMe ? Tone.Blue : Tone.Rose),
            scoreText = plate.AddText("Score", isMe ? textX : textX + 78, 26, 54, 50, new("0", 44, color.Lit(.35f)) { Foot = color, Align = align }),
            ComputerTag = plate.AddComputerTag(58, Height + 2),
        });
    }

    /// <summary>
    /// Can be called again when a countdown starts: it overwrites id, score and texts without the
    /// swelling of a gained point.
    /// </summary>
    public void Init(GamePlayer player)
    {
        (userId, score) = (player.userId, player.score);
        nameText.Value = isMe ? LocaleManager.Instance.GetTextFromID("txt_you") : player.ShortName;
        scoreText.Value = $"{score}";
        dp_Image.ShowFace(isMe ? UserProfile.Instance.GetProfilePicture(false) : UserProfile.Instance.OtherPlayerDP);
        ComputerTag.Active = player.isAI;
    }

    public void OnPlayerScoreUpdated(string id, int newScore)
    {
        if (id != userId) return;
        // Compared before the next line stores the new score. A drop, say from 4 to 3, is shown
        // but doesn't swell.
        if (newScore > score) scoreText.Node.Swell(1.4f);
        scoreText.Value = $"{score = newScore}";
    }

    protected override void OnEnable() => GamePlayer.OnScoreUpdate += OnPlayerScoreUpdated;

    /// <summary>
    /// A static event would otherwise keep this plate alive and go on calling it after it is gone.
    /// </summary>
    protected override void OnDisable() => GamePlayer.OnScoreUpdate -= OnPlayerScoreUpdated;
}
