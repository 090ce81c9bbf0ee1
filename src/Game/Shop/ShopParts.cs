using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What the shops and their popups are built of.</summary>
static class ShopParts
{
    /// <summary>The more coins, the grander.</summary>
    public static Treasure TreasureOf(int coins, float width) => new(coins switch
    {
        < 400 => TreasureKind.Handful,
        < 900 => TreasureKind.Stacks,
        < 1200 => TreasureKind.Towers,
        < 2000 => TreasureKind.Purse,
        < 3500 => TreasureKind.Chest,
        _ => TreasureKind.Hoard,
    }, width);

    public static IconKind IconOf(GameDataType power) => power switch
    {
        GameDataType.WordRevealPower => IconKind.Magnifier,
        GameDataType.CharRevealPower => IconKind.Pencil,
        GameDataType.EyePower => IconKind.Eye,
        _ => IconKind.Tap,
    };

    /// <summary>Closes the screen that a component is the root of, also when another one has come to lie over it.</summary>
    public static void CloseItself(this Component screen)
    {
        var stack = StackManager.Instance;
        if (stack.PeekScreen() == screen.Node) screen.GoBack();
        else if (stack.GameWindowStack.Contains(screen.Node)) screen.Node.DestroyFromStack();
    }

    /// <summary>Makes a screen a picture, a sentence and an OK.</summary>
    public static (Label Title, Label Text, Image Picture) AddShopNotice(this Node screen, string title, Picture picture, string text, Action ok)
    {
        var sheet = screen.AddPopup(340, 456).Sheet;
        sheet.AddButton("btnOk", 112, 328, 320, 88, Tone.Gold, "txtOk", 36, ok);
        return (
            sheet.AddTitle(title),
            sheet.AddText("Text", 32, 224, 480, 92, Label.Reading(text, Palette.QuietOnPaper, 25)),
            sheet.AddPicture("Picture", Popup.Width / 2, 140, picture));
    }
}
