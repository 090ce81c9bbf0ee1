/*
 * Sets only Lying; as Portrait stays null, ShowView shows it in every orientation, and
 * BuiltInMoreGames supplies the games.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The built-in games, always on its side, with arrows for a mouse.</summary>
public sealed class MoreGamesMainMenuOfflineWindows() : BuiltInMoreGames<MoreGamesMainMenuOfflineWindows>(StoreLink.NoConnection)
{
    static readonly PageForm ThreeRows =
        new(SKRect.Create(412, 128, 720, 440), ["TopPart", "TopPart1", "TopPart2"], 6, 100, new(116, 136)) { HasArrows = true };

    /// <summary>
    /// Silences the tap on an icon; the arrows and the store button go through Press instead.
    /// </summary>
    protected override bool IsChoiceHeard => false;

    public static Node Layout()
    {
        var menu = new MoreGamesMainMenuOfflineWindows();
        menu.Lying = MoreGamesView.Lying(menu, menu.AddBody(), MoreGamesView.BesidePages, ThreeRows, ThreeRows);
        return menu.Node;
    }
}
