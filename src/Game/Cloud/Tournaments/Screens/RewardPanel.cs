using System.Numerics;

namespace Gridlume;

/// <summary>The bubble that tells what is in the gift of a place. One is open at a time, for a few seconds.</summary>
public sealed class RewardPanel : Component
{
    const float Height = 70, ItemWidth = 100, Margin = 12, Reading = 3;

    Node? bubble, openFor;

    /// <summary>The gifts of the first three places differ in color.</summary>
    public static GiftColor ColorOf(int rank) => rank switch { 1 => GiftColor.Rose, 2 => GiftColor.Blue, _ => GiftColor.Green };

    /// <summary>Opens the bubble below a gift, or closes it if it is open there.</summary>
    public void Toggle(Node gift, RewardType tier)
    {
        var wasOpenHere = openFor == gift;
        Close();
        if (wasOpenHere) return;
        (bubble, openFor) = (AddBubble(gift, tier), gift);
        bubble.Scale = default;
        bubble.ScaleTo(1, .3f, Moves.Settle);
        After(.3f + Reading, Close);
    }

    public void Close()
    {
        Cancel(Close);
        bubble?.ScaleTo(0, .15f).OnEnd(bubble.Destroy);
        (bubble, openFor) = (null, null);
    }

    Node AddBubble(Node gift, RewardType tier)
    {
        var width = tier.Items.Count * ItemWidth + 2 * Margin;
        // It grows out of the tip of its tail, and stays on the canvas.
        var tip = Node.Add("RewardPanel");
        tip.CanvasPosition = gift.CanvasPosition - new Vector2(0, gift.Height / 2 - 6);
        var room = Stage.Width / 2 - 32 - width / 2;
        var aside = Math.Clamp(tip.CanvasPosition.X, -room, room) - tip.CanvasPosition.X;
        var paper = tip.AddPicture("BG", aside, 16 + Height / 2, new SpeechBubble(width, Height, -aside, -Height / 2 - 16)).Node;
        foreach (var (index, (kind, count)) in tier.Items.Index())
        {
            var icon = new Image(new Icon(Prize.IconOf(kind), 40) { Shade = .25f });
            paper.AddRow($"{kind}", Margin + index * ItemWidth, 0, ItemWidth, Height - 6, icon, new Label($"{count}", 25, Palette.Ink)).Gap = 8;
        }
        return tip;
    }
}
