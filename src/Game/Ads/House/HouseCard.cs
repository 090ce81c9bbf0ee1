using SkiaSharp;

namespace Gridlume;

/// <summary>What one of the game's own ads says. The words are ids of texts.</summary>
/// <param name="Kind">The line above the title.</param>
/// <param name="Mode">The mode that it praises, if any.</param>
public sealed record HouseCard(string Kind, string Title, string Text, Figure Figure, SKColor Sky, GameMode? Mode = null)
{
    static readonly SKColor Noon = 0xFF3F9DF0, Dawn = 0xFFF2688E, Evening = 0xFF8A63E8, Lagoon = 0xFF22AFC6;

    public static readonly IReadOnlyList<HouseCard> All =
    [
        Praise(GameMode.RushMode, "txtRush", "txtAdRush", IconKind.Bolt, Evening),
        Praise(GameMode.UpWord_NoTimer, "txtRisingRows", "txtAdRising", IconKind.Rows, Noon),
        Praise(GameMode.Multiplayer, "txtTwoPlayers", "txtAdTwoPlayers", IconKind.Duo, Lagoon),
        Praise(GameMode.DailyPuzzle, "txtDailyPuzzle", "txtAdDaily", IconKind.Calendar, Noon),
        Praise(GameMode.Casual, "txtCasual", "txtAdCasual", IconKind.Cup, Dawn),
        Tip("txtAdRareTitle", "txtAdRare", IconKind.Magnifier, Dawn),
        Tip("txtAdPairsTitle", "txtAdPairs", IconKind.Eye, Evening),
        Tip("txtAdEdgesTitle", "txtAdEdges", IconKind.Pencil, Lagoon),
        // Themes that every language has.
        Theme(7, "txtAdOcean", Lagoon),
        Theme(10, "txtAdMusic", Evening),
        Theme(4, "txtAdFood", Dawn),
        Theme(1, "txtAdAnimals", Noon),
    ];

    static HouseCard Praise(GameMode mode, string title, string text, IconKind icon, SKColor sky) =>
        new("txtAdKindMode", title, text, new Icon(icon, 1), sky, mode);

    static HouseCard Tip(string title, string text, IconKind icon, SKColor sky) => new("txtAdKindTip", title, text, new Icon(icon, 1), sky);

    static HouseCard Theme(int id, string text, SKColor sky) => new("txtAdKindTheme", $"Category_Name_{id}", text, new CategoryPicture(id, 1), sky);
}
