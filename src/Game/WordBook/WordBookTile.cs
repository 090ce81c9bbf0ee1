/*
 * Builds one theme's tile for a list, with a glow behind it that Light fades in and out. Add reads
 * the theme once, so its keys, price and lock stay as they were when the tile was made.
 */
namespace Gridlume;

/// <summary>A theme in the word book, with its keys; a locked one shows its price.</summary>
public sealed class WordBookTile : Component
{
    const float Width = 136, Height = 145;

    public required CategoryDetails_WithTimer Theme { get; init; }
    public required Button Button { get; init; }
    public required Node Glow { get; init; }

    public static WordBookTile Add(Node list, string name, float x, float y, CategoryDetails_WithTimer theme)
    {
        var isOpen = theme.isCategoryUnlocked;
        // The glow is a child of the list and not of the tile, so it can lie behind it. It starts
        // transparent and waits for Light.
        var glow = list.AddPicture("Glow", x + Width / 2, y + Height / 2, new Aura(Width, Height, 24, 8)).Node;
        glow.Opacity = 0;
        glow.ToBack();
        var button = list.AddButton(name, x, y, Width, Height, isOpen ? Tone.Paper : Tone.Dusk, null, 24, 6);
        var tile = button.Node;
        tile.AddPicture("icon", Width / 2, 46, new Scene(new CategoryPicture(theme.categoryId, 66), Width - 16, 76) { Lit = isOpen });
        tile.AddText("category-title", 8, 86, Width - 16, 26, new($"Category_Name_{theme.categoryId}", 18) { MinSize = 11 });
        var status = isOpen
            ? new Label($"{theme.collectedKeys}/{theme.totalKeys}", 16, Palette.QuietOnPaper, Fonts.Bold)
            : new Label($"{RemoteConfig.instance.category_unlock_required_coins}", 16);
        tile.AddRow("key-container", 8, 110, Width - 16, 24, new Image(new Icon(isOpen ? IconKind.Key : IconKind.Coin, 20) { Shade = .15f }), status).Gap = 5;
        if (!isOpen) tile.AddPicture("img-lock", Width - 23, 25, new Icon(IconKind.Lock, 30) { Shade = .3f });
        return tile.Add(new WordBookTile { Theme = theme, Button = button, Glow = glow });
    }

    public void Light(bool isLit)
    {
        // Stops a fade that is still running, so that two quick calls don't pull the opacity both
        // ways.
        Run.Tweens.Kill(Glow);
        Glow.FadeTo(isLit ? 1 : 0, .24f);
        if (isLit) Node.Find("icon")!.Swell(1.08f);
    }
}
