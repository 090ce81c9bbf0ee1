namespace Gridlume;

/// <summary>More seconds for the word whose time runs out: for a video, or for coins.</summary>
public sealed class TimeOffer : Component
{
    public required Button Video { get; init; }
    public required Button Coins { get; init; }

    /// <summary>Below the clock, and hidden.</summary>
    public static TimeOffer Add(Node head, Action watch, Action pay)
    {
        var offer = head.AddArea("Reward", 456, 88, 160, 50);
        offer.Active = false;
        return offer.Add(new TimeOffer
        {
            Video = offer.AddButton("video_button", 16, 0, 144, 50, Tone.Dusk, watch, 23, 4),
            Coins = offer.AddButton("Coin_button", 0, 0, 160, 50, Tone.Dusk, pay, 23, 4),
        });
    }

    /// <param name="price">None for a video.</param>
    public void Show(int seconds, int? price)
    {
        (Video.Node.Active, Coins.Node.Active) = (price is null, price is not null);
        var button = price is null ? Video.Node : Coins.Node;
        var time = new Label("txtGetExSec2", 21);
        time.Fill(seconds);
        Graphic[] items = price is null ? [new Sign(GlyphKind.Video, 32), time] : [time, new Image(new Icon(IconKind.Coin, 28)), new Label($"{price}", 21)];
        button.Find("Row")?.Destroy();
        button.AddRow("Row", 8, 0, button.Width - 16, 46, items).Gap = 6;
        Node.Active = true;
        Node.Appear();
    }

    public void Hide() => Node.Active = false;
}
