/*
 * Builds everything around the board of a match and hands the parts to a new HUD_Manager. The
 * order of adding matters: banners go in before the HUD node, which keeps them under the players.
 * GamePlayUI.Instance must exist by then, as the colour button is wired to it.
 */
using Gridlume;

namespace HUD;

public sealed partial class HUD_Manager
{
    const float BottomRow = 1040;

    public static HUD_Manager Add(Node mode, Node foot, GamePlay screen)
    {
        foot.AddButton("PauseButton", 24, BottomRow, 60, Tone.Dusk, GlyphKind.Pause, screen.OnGamePlayPauseButtonPressed);
        // Without chat the counter takes over the emoji button's 60 and the gap of 12, so 376
        // becomes 448.
        var words = TotalWordTextMultiPlayer.Add(foot, 96, BottomRow, GameplayChat.IsOn ? 376 : 448);
        var banners = mode.Add("Banners").Fill();
        var hud = mode.Add("multiplayerHUD").Fill();
        // The own plate comes first because Init pairs plates and players by position.
        HUD_Player[] players = [HUD_Player.Add(hud, isMe: true), HUD_Player.Add(hud, isMe: false)];
        MatchClock.Add(hud, screen.Clock.Alarm);
        var chat = hud.Add(new GameplayChat
        {
            Emoji_UserLeft = GameplayChat.AddBubble(hud, "Emoji_UserLeft", 68, 147, new(88, 70, -6, -48)),
            Emoji_UserRight = GameplayChat.AddBubble(hud, "Emoji_UserRight", 572, 147, new(88, 70, 6, -48)),
        });
        // The tail points at 586, the middle of the emoji button that starts at 556.
        chat.AddPanel(foot, 72, BottomRow - 220, tailX: 586, tailY: BottomRow - 8);
        var colorX = GameplayChat.IsOn ? 484 : 556;
        var colors = foot.AddButton("ColorChangerContainer", colorX, BottomRow, 60, Tone.Dusk, GlyphKind.Cells, chat.OnEmojioff);
        colors.Pressed += GamePlayUI.Instance!.OnColorChangeButttonPressed;
        if (GameplayChat.IsOn)
        {
            var button = foot.AddButton("btnEmoji", 556, BottomRow, 60, 60, Tone.Dusk, chat.OnEmojiBtnPressed);
            button.Node.AddPicture("Icon", 30, 28, new Emoji(EmojiKind.Laughing, 42));
        }
        return hud.Add(new HUD_Manager { players = players, Words = words, Chat = chat, Banners = banners });
    }
}
