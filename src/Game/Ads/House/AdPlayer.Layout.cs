/*
 * Builds the full-screen card of an ad and the player that runs it. Everything visible hangs below
 * one body node, so Play can hide it with a single switch until the pictures are prepared. Play
 * still has to set the player's callback after Layout returns, and ShowTime then governs the
 * countdown and the close button.
 */
using SkiaSharp;

namespace Gridlume;

public sealed partial class AdPlayer
{
    static AdPlayer Layout(HouseCard card, bool hasReward, float seconds)
    {
        var screen = new Node("Ad").Fill();
        var body = screen.Add("Card").Fill();
        body.Add(new DaySky(card.Sky));
        var deep = card.Sky.Dim(.5f);
        body.AddText("Kind", 48, 132, 544, 40, new(card.Kind, 25, SKColors.White) { Lip = deep.Fade(.5f) });
        var title = new Label(card.Title, 76, SKColors.White) { Foot = 0xFFFFEDBE, Lip = deep, LipDepth = 7.5f, Heft = 1, Outline = deep };
        body.AddText("Title", 32, 168, 576, 108, title);
        var figure = body.AddPicture("Figure", 320, DaySky.Sun, card.Figure with { Width = 372, Shade = .26f }).Node;
        body.AddText("Text", 32, 1004, 576, 48, new(card.Text, 25, SKColors.White) { Lip = 0xFF176B48 });
        body.AddText("Mark", 48, 1058, 544, 32, new("txtAdOwn", 18, 0xFFEFFFF4, Fonts.Reading));

        var reward = body.AddSurface("Reward", 24, 24, 272, 60, (w, h) => new Well(w, h, 30) { OnPaper = true }).Node;
        reward.AddPicture("Gift", 36, 29, new Gift(GiftColor.Rose, 42));
        reward.Active = hasReward;
        // With a reward the countdown sits left of the close button, as both are shown. Without
        // one it is centred at 586, 54, exactly where the button is (556 + 30, 24 + 30), which
        // replaces it at zero.
        var countdown = body.AddPicture("Countdown", hasReward ? 508 : 586, 54, new RingDisc(30)).Node;
        var close = body.AddButton("btnCloseAd", 556, 24, 60, Tone.Dusk, GlyphKind.Close);
        var player = screen.Add(new AdPlayer
        {
            HasReward = hasReward,
            Seconds = seconds,
            Card = body,
            Figure = figure,
            Countdown = countdown,
            Ring = countdown.Add("Ring").Fill().Add(new Ring(27, 6) { Glows = false }),
            SecondsLeft = countdown.AddText("Seconds", 10, 10, 40, 40, new("", 25)),
            RewardIn = reward.AddText("Text", 66, 0, 190, 60, new("txtAdRewardIn", 21) { Align = Align.Start }),
            CloseButton = close.Node,
        });
        // Connected last, because the player needs the button's node before it can exist itself.
        close.Pressed += player.OnCloseButtonPressed;
        return player;
    }
}
