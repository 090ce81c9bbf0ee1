/*
 * Builds the node tree of the profile popup and puts the ProfileScreen component on it. Layout
 * makes the sheet, the picture and the input first, then hands the component those nodes that its
 * other methods work with. AddTotals writes the multiplayer results from the wallet as they stand
 * while the screen is built; nothing here updates them later.
 */
namespace Gridlume;

public sealed partial class ProfileScreen
{
    public static Node Layout()
    {
        // The button callbacks capture the variable and not its value, so they can be made before
        // the component exists. It must be assigned before the first press.
        ProfileScreen profile = null!;
        var screen = new Node("ProfileScreen");
        var (_, sheet) = screen.AddPopup(228, 678);
        sheet.AddTitle("txtProfile");

        var stage = sheet.AddSurface("Stage", 32, 68, 480, 188, Field.Warm).Node;
        stage.AddSlab("Frame", 160, 12, 160, 165, Tone.Paper, 80, 5);
        var avatar = stage.AddArea("avatar", 168, 20, PictureSide, PictureSide).Add(new Image());
        stage.AddButton("btnChangeAvatar", 288, 116, 56, Tone.Dusk, GlyphKind.Edit, () => profile.OnChangeAvatarButtonPressed());
        AddTotals(sheet.AddSurface("Totals", 32, 272, 480, 96, (w, h) => new Well(w, h) { OnPaper = true }).Node);

        sheet.AddText("Caption", 36, 386, 160, 30, new("txtNickname", 21, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.Start });
        var field = sheet.AddField("inputField", 32, 422, 480, "txtYourNickname", clear: () => profile.OnClearTextButtonPressed());
        (field.MaxLength, field.Accepts) = (LongestNickname, IsWritable);
        profile = screen.Add(new ProfileScreen
        {
            avatar = avatar,
            inputField = field,
            Hint = sheet.AddText("Hint", 180, 386, 328, 30, new("", 18, Palette.Rose, Fonts.Reading) { Align = Align.End }),
            saveButton = sheet.AddButton("btnSave", 32, 526, 480, 104, Tone.Gold, "txtSave", 44, () => profile.OnSaveButtonPressed()),
            closeButton = sheet.AddClose("btnClose", () => profile.OnCloseButtonPressed()).Node,
        });
        return screen;
    }

    /// <summary>Ties are matches, but don't count for the rate.</summary>
    static void AddTotals(Node well)
    {
        // Four columns of 120 fill the well's width of 480.
        const float column = 120;
        // With 3 won, 1 lost and 2 tied there are 6 matches and a rate of 3 * 100 / 4 = 75%. The
        // division drops fractions, and with none won or lost the rate is 0 instead of a division
        // by zero.
        var (won, lost, tied) = (Wallet.TotalMultiplayerWon, Wallet.TotalMultiplayerLost, Wallet.TotalMultiplayerTied);
        (string Name, string Value, string Caption)[] totals =
        [
            ("totalMultiplayerGame", $"{won + lost + tied}", "txtMatches"),
            ("totalMultiplayerWon", $"{won}", "txtWon"),
            ("totalMultiplayertied", $"{tied}", "txtTied"),
            ("winLossRatio", $"{(won + lost > 0 ? won * 100L / (won + lost) : 0)}%", "txtWinRate"),
        ];
        foreach (var (i, (name, value, caption)) in totals.Index())
        {
            well.AddText(name, i * column + 8, 14, column - 16, 46, Label.Golden(value, 36));
            well.AddText("Caption", i * column + 12, 58, column - 24, 26, new(caption, 18, Palette.QuietOnDusk, Fonts.Reading));
            if (i > 0) well.AddPicture("Line", i * column, 48, new Scrap(2, 48, Palette.Dusk));
        }
    }
}
