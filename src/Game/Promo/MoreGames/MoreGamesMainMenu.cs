/*
 * Sets both Portrait and Lying, which lets ShowView swap them as the device turns; the games,
 * their pictures and the way to the store come from the defaults of the base classes.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The downloaded games, upright or on its side as the device is held.</summary>
public sealed class MoreGamesMainMenu : MoreGamesVariant<MoreGamesMainMenu>
{
    static readonly PageForm ThreeRows = new(SKRect.Create(0, 548, Stage.Width, 492), ["TopPart", "BottomPart", "BottomPart1"], 4, 128, new(154.67f, 152))
    {
        MarksOnlyPage = true,
        AutomaticTurn = .4f,
    };

    static readonly PageForm OneRow = new(SKRect.Create(3, 446, 1130, 166), ["TopPart"], 8, 112, new(138, 130)) { MarksOnlyPage = true };

    public static Node Layout()
    {
        var menu = new MoreGamesMainMenu();
        var body = menu.AddBody();
        menu.Portrait = MoreGamesView.Upright(menu, body, ThreeRows);
        menu.Lying = MoreGamesView.Lying(menu, body, SKRect.Create(272, 98, 592, 356), OneRow, OneRow);
        // Each tab has pages of its own, so each gets its own handler; the upright view gets none.
        menu.Lying[MoreGamesTab.Parent].Pages.Node.Add<IconSizeHandler>();
        menu.Lying[MoreGamesTab.Child].Pages.Node.Add<IconSizeHandler>();
        return menu.Node;
    }
}
