using SkiaSharp;

namespace Gridlume;

/// <summary>The downloaded games with their names, always on its side, with arrows for a mouse.</summary>
public sealed class MoreGamesMainMenu_Windows : MoreGamesVariant<MoreGamesMainMenu_Windows>
{
    static readonly PageForm SevenAcross = new(SKRect.Create(412, 88, 720, 496), ["Toppart", "Toppart1", "Toppart2", "Toppart3"], 7, 76, new(100, 114))
    {
        HasArrows = true,
        HasNames = true,
    };

    public static Node Layout()
    {
        var menu = new MoreGamesMainMenu_Windows();
        menu.Lying = MoreGamesView.Lying(menu, menu.AddBody(), MoreGamesView.BesidePages, SevenAcross, SevenAcross with { Columns = 5, Pitch = new(136, 114) });
        return menu.Node;
    }
}
