/*
 * Sets only Portrait, so ShowView finds no Lying and keeps the upright view whatever the
 * orientation; the games and the check for a connection come from BuiltInMoreGames.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The built-in games, always upright.</summary>
public sealed class MoreGamesMainMenu1() : BuiltInMoreGames<MoreGamesMainMenu1>("NoInternetAvaliable")
{
    static readonly PageForm FourRows = new(
        SKRect.Create(0, 540, Stage.Width, 568), ["TopPart", "BottomPart", "BottomPart1", "BottomPart2"], 4, 116, new(152, 135))
    {
        AutomaticTurn = .4f,
    };

    public static Node Layout()
    {
        var menu = new MoreGamesMainMenu1();
        menu.Portrait = MoreGamesView.Upright(menu, menu.AddBody(), FourRows);
        return menu.Node;
    }
}
