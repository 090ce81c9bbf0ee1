namespace Gridlume;

/// <summary>The page of one tab. Its tiles are made when it is first shown.</summary>
public sealed class ItemShelf : Component
{
    const float SlideTime = .2f;

    /// <summary>Above the first row and below the last, where the list fades.</summary>
    const float Margins = 44;

    readonly List<ItemTile> tiles = [];

    public required ItemKind Kind { get; init; }
    public required ScrollView Scroll { get; init; }
    public required Node Lights { get; init; }
    public required Node Tiles { get; init; }
    public required Action<Node> Pressed { get; init; }

    public static ItemShelf Add(Node pages, ItemKind kind, Action<Node> pressed)
    {
        var page = pages.Add(new Node($"{kind.LowerName}ContentObject") { Active = false }.Fill());
        var scroll = page.AddScroll("Scroll View", 0, 0, pages.Width, pages.Height);
        scroll.Node.Fill();
        return page.Add(new ItemShelf
        {
            Kind = kind,
            Scroll = scroll,
            Lights = scroll.Content.Add("Lights").Fill(),
            Tiles = scroll.Content.Add("Tiles").Fill(),
            Pressed = pressed,
        });
    }

    /// <param name="side">Where it comes from: 1 the right, -1 the left, 0 nowhere.</param>
    public void Enter(int side)
    {
        if (tiles.Count == 0) Fill();
        Run.Tweens.Kill(Node);
        Node.Active = true;
        Node.X = side * Stage.Width;
        Node.MoveX(0, SlideTime);
    }

    public void Leave(int side)
    {
        Run.Tweens.Kill(Node);
        Node.MoveX(side * Stage.Width, SlideTime).OnEnd(() => Node.Active = false);
    }

    public void Refresh()
    {
        foreach (var tile in tiles) tile.setData(tile.data);
    }

    /// <summary>The player's own avatar leads, and the new ones follow it.</summary>
    static int Rank(ItemTile tile) => tile switch
    {
        S_AvatarItem { IsNew: true } => 1,
        S_AvatarItem when tile.Kind.IsOn(tile.data.Id) => 0,
        _ => 2,
    };

    void Fill()
    {
        foreach (var item in Kind.Items)
        {
            Kind.TakeIfFree(item);
            tiles.Add(ItemTile.Add(Tiles, Lights, Kind, item, Pressed));
        }
        foreach (var (place, tile) in tiles.OrderBy(Rank).Index()) tile.PlaceAt(place);
        Scroll.Content.Height = ItemTile.HeightOf(tiles.Count) + Margins;
    }
}
