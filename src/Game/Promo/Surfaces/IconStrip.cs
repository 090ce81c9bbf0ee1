/*
 * Builds a scrolling row of game icons from the promotion's list, for the strips derived from it.
 * AddStrip has to come first, since it creates the window that OnStart fills. Each scroll then
 * works out anew which icons are in view.
 */
namespace Gridlume;

/// <summary>One row of icons: the games tab as it was when the strip started.</summary>
public abstract class IconStrip(string question) : PromoSurface(question)
{
    protected const float Pitch = 105, RowHeight = 100;

    const float Side = 80;

    public ScrollView ScrollRect { get; private set; } = null!;

    public Node Content => ScrollRect.Content;

    /// <summary>A game that is listed twice is shown twice.</summary>
    protected virtual bool Repeats => false;

    protected Node AddStrip(string name, float height = RowHeight)
    {
        var band = AddBand(name, height);
        ScrollRect = band.AddIconWindow("ScrollRect", 0, 0, Stage.Width, RowHeight);
        ScrollRect.Node.AnchorMin = ScrollRect.Node.AnchorMax = new(.5f, 0);
        ScrollRect.Node.Position = new(0, RowHeight);
        ScrollRect.Scrolled += _ => ShowThoseInView();
        return band;
    }

    protected override void OnStart()
    {
        var games = Repeats ? Promotion.ParentGameList : Promotion.ParentGameList.DistinctBy(game => game.GameId);
        Content.Active = false;
        // Each icon stands in the middle of its slot: the third, at place 2, starts at 2 * 105 +
        // (105 - 80) / 2 = 222.5.
        foreach (var (place, game) in games.Index())
            Content.AddGameIcon(game.GameId, place * Pitch + (Pitch - Side) / 2, 9, Side, Promotion.LoadSpotAdIcon(game.IconName), OnGameIconClick);
        Content.Width = Content.Children.Count * Pitch;
        // Nothing has been scrolled yet, so the first check is made by hand.
        ShowThoseInView();
        Content.Active = true;
    }

    void ShowThoseInView()
    {
        foreach (var icon in Content.Children) icon.Get<RawImage>()!.IsInView = ScrollRect.Node.Covers(icon.CanvasPosition, Pitch);
    }
}
