namespace Gridlume;

/// <summary>
/// One item of the customisation shop. It shows one of four controls, and a press anywhere on it means that one. But coins are spent only by
/// a press on the price.
/// </summary>
public abstract class ItemTile : Component
{
    protected const float PictureWidth = Tile.Width - 16, PictureHeight = 108;

    const int Columns = 3;
    const float Middle = Tile.Width / 2, ControlY = 144, ColumnPitch = 203.5f, RowPitch = 197;

    public abstract ItemKind Kind { get; }

    public CustomiseItem data { get; private set; } = null!;

    public Picture Picture => PictureOf(data);

    /// <summary>The light of a tile that is in use. It lies under all tiles, and so on a node of its own.</summary>
    Node Light { get; set; } = null!;

    public static ItemTile Add(Node tiles, Node lights, ItemKind kind, CustomiseItem item, Action<Node> pressed)
    {
        var node = tiles.AddArea($"{kind.LowerName}Item_{item.Id}", 0, 0, Tile.Width, Tile.Height);
        Node price = null!;
        node.Add(new Button(() =>
        {
            if (price.Active) price.Hop();
            else pressed(node);
        }));
        node.Add(new SlabSkin(Tone.Paper, 24, 6));
        ItemTile tile = kind.Number switch { 1 => new S_PatternItem(), 2 => new S_FontItem(), 3 => new S_ColorItem(), _ => new S_AvatarItem() };
        node.Add(tile);
        node.AddPicture("Picture", Middle, 8 + PictureHeight / 2, tile.PictureOf(item));
        AddControl(node, "checkOn").AddPicture("Mark", 20, 20, new DoneMark()).Node.Scale = new(1.2f);
        AddControl(node, "checkOff").AddPicture("Mark", 20, 20, new Dent(36, 36, 18));
        node.AddPriceTag("video", Middle - 60, ControlY - 19, 120, 40, Tone.Dusk, ShopParts.VideoPrice());
        price = node.AddCoinButton("coin", Middle - 60, ControlY - 19, 120, 40, item.Coins, () => pressed(node));
        tile.Light = lights.AddPicture("Light", 0, 0, new Aura(Tile.Width, Tile.Height, 24)).Node;
        tile.setData(item);
        return tile;
    }

    /// <summary>Shows an item as the player has it just now.</summary>
    public virtual void setData(CustomiseItem item)
    {
        data = item;
        var shown = ControlFor(item);
        foreach (var name in (string[])["checkOn", "checkOff", "video", "coin"])
        {
            var control = Node.Find(name)!;
            if (name == shown && !control.Active) control.Kindle();
            control.Active = name == shown;
        }
        Light.Active = shown == "checkOn";
    }

    /// <summary>Of the rows that so many tiles take.</summary>
    public static float HeightOf(int tiles) => (tiles + Columns - 1) / Columns * RowPitch;

    public void PlaceAt(int place)
    {
        var (x, y) = (Page.Margin + 24 + place % Columns * ColumnPitch, 24 + place / Columns * RowPitch);
        Node.Place(x, y, Tile.Width, Tile.Height);
        Light.Place(x, y, Tile.Width, Tile.Height);
    }

    protected abstract Picture PictureOf(CustomiseItem item);

    /// <summary>A word of four letters in the player's language, another for each item.</summary>
    protected static string SampleWord(CustomiseItem item)
    {
        var words = LocaleManager.Instance.GetTextFromID("txtSampleWords").Split(' ');
        return words[item.Id % words.Length];
    }

    string ControlFor(CustomiseItem item)
    {
        if (Kind.Owns(item.Id)) return Kind.IsOn(item.Id) ? "checkOn" : "checkOff";
        return item.productType == ProductType.Video ? "video" : "coin";
    }

    static Node AddControl(Node tile, string name) => tile.AddArea(name, Middle - 20, ControlY - 20, 40, 40);
}
