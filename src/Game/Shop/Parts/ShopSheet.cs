namespace Gridlume;

/// <summary>
/// The wide sheet of a shop. Its rows stand one below the other, and the sheet is as high as those that are shown need; if that is
/// more than the canvas has, they scroll.
/// </summary>
public sealed class ShopSheet : Component, IArrange
{
    const float Width = 576, Padding = 24, Head = 48, Foot = 20, Gap = 12, Highest = 948;

    public required Node Body { get; init; }
    public required Label Title { get; init; }
    public required ScrollView Scroll { get; init; }

    /// <summary>Where rows are added. Only their height counts.</summary>
    public Node Rows => Scroll.Content;

    public static ShopSheet Add(Node screen, string title, Action close)
    {
        var body = screen.AddPopupBody();
        var sheet = body.AddSheet("Sheet", (Stage.Width - Width) / 2, 0, Width, Highest).Node;
        var scroll = sheet.AddScroll("Scroll View", 0, Head, Width, 0);
        var shop = sheet.Add(new ShopSheet { Body = body, Title = sheet.AddTitle(title), Scroll = scroll });
        sheet.AddClose("btnClose", close);
        return shop;
    }

    /// <summary>A row that is filled by hand.</summary>
    public Node AddRow(string name, float height) => Rows.AddArea(name, 0, 0, ShopParts.Width, height);

    public void Arrange()
    {
        var y = Gap;
        foreach (var row in Rows.Children)
        {
            if (!row.Active) continue;
            row.Place(Padding, y, row.Width, row.Height);
            y += row.Height + Gap;
        }
        Rows.Height = y;
        var height = Math.Min(Highest, Head + y + Foot);
        // A little below the middle, which leaves room for the title and the purse.
        Node.Place((Stage.Width - Width) / 2, MathF.Round((Stage.Height - height) / 2) + 28, Width, height);
        Scroll.Node.Place(0, Head, Width, height - Head - Foot);
        Scroll.Vertical = Scroll.Range.Y > 0;
    }
}
