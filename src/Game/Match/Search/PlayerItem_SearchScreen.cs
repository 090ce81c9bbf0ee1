/*
 * Builds one of the two cards of the search screen and changes it as the search goes on. Add fills
 * in the player's own name and picture at once, while the other card gets a reel of faces and a
 * searching text instead. Reveal then swaps those for the opponent's name, picture and colour, and
 * ShowCoins fades in the bet, which is built invisible.
 */
using Gridlume;
using MULTI_PLAYER;
using SkiaSharp;

namespace PlayerSearch;

/// <summary>A player's card on the string. The opponent's stays dark until they are found.</summary>
public sealed class PlayerItem_SearchScreen : Component
{
    /// <summary>
    /// The window leaves a margin of 10 on either side: 10 + 216 + 10 = 236.
    /// </summary>
    const float Width = 236, Height = 300, Window = 216;

    public required bool isMe { get; init; }
    public required SlabSkin Card { get; init; }
    public required Image dp { get; init; }
    public required Label nameTxt { get; init; }
    public required Label findingText { get; init; }
    public required Node ComputerTag { get; init; }

    /// <summary>The player's bet, on the card's lower edge.</summary>
    public required Node Coins { get; init; }
    public required Label coinCounter { get; init; }

    public static PlayerItem_SearchScreen Add(Node screen, bool isMe)
    {
        var card = screen.AddSlab(isMe ? "userLeft" : "userRight", isMe ? 40 : 364, 186, Width, Height, isMe ? Tone.Blue : Tone.Dusk, 32, 8);
        var node = card.Node;
        if (!isMe) FaceReel.Add(node, 10, 10, Window);
        var bet = node.AddPurse("Coins", 58, Height + 8, 120, IconKind.Coin, "");
        bet.Node.Opacity = 0;
        // The name and the searching text take up the same rectangle, so only one of them may have
        // something to show at a time. The opponent's name stays empty until Reveal.
        var item = new PlayerItem_SearchScreen
        {
            isMe = isMe,
            Card = card,
            dp = node.AddArea("dp", 10, 10, Window, Window).Add(new Image()),
            nameTxt = node.AddText("Name", 16, 228, Width - 32, 60, Label.Plain("", isMe ? 36 : 30)),
            findingText = node.AddText("txtSearching", 16, 228, Width - 32, 60, new(isMe ? "" : "txtOpponent", 25)),
            ComputerTag = node.AddComputerTag(Width / 2, Window + 6, 30),
            Coins = bet.Node,
            coinCounter = bet.Count,
        };
        node.AddPicture("Peg", Width / 2, -6, new Peg());
        if (isMe) item.Show(LocaleManager.Instance.GetTextFromID("txt_you"), UserProfile.Instance.GetProfilePicture(false));
        return node.Add(item);
    }

    public void ShowSearching() => findingText.setTextWithID("txtSearching");

    public void Reveal(GamePlayer player)
    {
        Show(player.ShortName, UserProfile.Instance.GetProfilePicture(!isMe));
        // Only the opponent's card has a reel. Where Find gives null, the whole assignment is
        // skipped, so the searching text isn't switched off either; on the player's own card that
        // text is empty.
        Node.Find("Reel")?.Active = findingText.Node.Active = false;
        (Card.Tone, ComputerTag.Active) = (Tone.Rose, player.isAI);
        Node.Swell(1.08f);
        Node.AddSpray(Spray.Sparkle, Width / 2, Window / 2, Window, Window);
        PlayerStartanimatorSounds.onPlayer_Stand();
    }

    public void ShowCoins(int bet)
    {
        coinCounter.Value = $"{bet}";
        Coins.FadeTo(1, .25f);
    }

    void Show(string name, Figure face)
    {
        nameTxt.Value = name;
        // The face is scaled to 94% of the window, about 203 of 216, and its corners are rounded
        // by 22 like the reel's pane.
        dp.Picture = new Scene(face with { Width = Window * .94f }, Window, Window) { Corner = 22 };
    }

    sealed record Peg() : Surface(16, 42)
    {
        public override float Spill => 8;

        public override void Draw(SKCanvas canvas)
        {
            using var peg = Shape.Rect(Box, 5);
            canvas.Shadow(peg, 2, 2, .4f);
            canvas.Solid(peg, Hue.Bread, 1.6f, .6f, .3f);
            canvas.Trace("M-7 -3H7", Hue.Bark.Main.Fade(.7f), 2);
        }
    }
}
