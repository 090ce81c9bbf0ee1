/*
 * Builds the settings popup: a scrolling list of switches and links, with the version and the
 * player's id below the sheet. RowList sets the positions of the visible rows, so rows are added
 * without working out a y, and their order here is their order on screen. Some links are shown or
 * hidden for good while the tree is built; the rows for ads and privacy go to the component, whose
 * SetOnStartUI decides on them later.
 */
using SkiaSharp;

namespace Gridlume;

public sealed partial class SettingsScreen
{
    /// <summary>
    /// The texts outside the sheet are placed from its lower edge, 140 + 872 = 1012, so the version
    /// stands at 1028 and the id at 1054.
    /// </summary>
    const float Top = 140, Height = 872;

    public static Node Layout()
    {
        // Assigned near the end; the callbacks read it only when they are pressed.
        SettingsScreen settings = null!;
        var screen = new Node("SettingsScreen");
        var (body, sheet) = screen.AddPopup(Top, Height);
        var list = sheet.AddSheetScroll("scrollContent", 46, Height - 66).Content;
        list.Add<RowList>();
        sheet.AddTitle("txtSettings");
        sheet.AddClose("btnClose", () => settings.OnCloseButtonPressed());

        // More rows follow, so every switch gets a line. RowList hides the line of whichever
        // visible row comes last.
        list.AddSettingSwitches(0, isWholeList: false);
        var emoji = list.AddSwitchRow("tEmoji", 0, GlyphKind.Smile, 0xFFE9A21B, "txtChatEmojis");
        // With nothing stored the default of 1 applies, and the emojis are on.
        emoji.Governs(screen.Run.Preferences.GetInt(EmojiKey, 1) == 1, on => settings.OnEmojiBtnPressed(on), closedFor: 1);

        var language = Link("btnLanguage", GlyphKind.Globe, 0xFFF2783C, "txtLanguage", () => settings.OnLanguagesButtonPressed());
        Link("btnProfile", GlyphKind.Person, 0xFFF05A7C, "txtProfile", () => settings.OnProfileButtonPressed());
        AccountRows.AddTo(list);
        var removeAds = Link("removeAdsContent", GlyphKind.Cart, 0xFFE9A21B, "txtRemoveAdsEntry", () => settings.OnRemoveAdsButtonPressed());
        Link("restoreInAppContent", GlyphKind.Restore, 0xFF38B6A0, "txtRestorePurchases", () => settings.OnRestoreButtonPressed());
        Link("btnShare", GlyphKind.Share, 0xFF9A6BF2, "txtTellAFriend", () => settings.OnShareButtonPressed());
        Link("btnRateUs", GlyphKind.Star, 0xFFE9A21B, "txtRateUsTitle", () => settings.OnRateUsButtonPressed()).Active = StorePage.Exists;
        Link("btnMoreApps", GlyphKind.Cells, 0xFFF05A7C, "txtOurOtherGames", () => settings.OnMoreAppsButtonPressed()).Active = WebPage.CanOpen(DeveloperPage);
        Link("btnFAQ", GlyphKind.Help, 0xFFF2783C, "txtFaq", () => settings.OnFAQButtonPressed()).Active = WebPage.CanOpen(FaqPage);
        Link("btnSupport", GlyphKind.Mail, 0xFF4A9BF0, "txtContactUs", () => settings.OnSupportButtonPressed());
        var privacy = Link("AdsPersonalize", GlyphKind.Shield, 0xFF4FB36C, "txtAdPrivacy", () => settings.OnPersonalizeClick());
        Link("Legal", GlyphKind.Info, 0xFF5A46B8, "txtLegal", () => settings.OnLegalButtonClick());

        var version = Label.Plain($"{GDPRController.GameName} {Launch.Version}", 18, Palette.Haze, Fonts.Reading);
        body.AddText("txtAppVersion", 48, Top + Height + 16, 544, 28, version);
        var id = new Label("txtPlayerId", 18, Palette.Haze, Fonts.Reading);
        var copy = body.AddRow("btnCopyId", 48, Top + Height + 42, 544, 48, id, new Sign(GlyphKind.Copy, 28, Palette.Haze)).Node;
        copy.Add(new Button(() => settings.OnCopyToClipboardButton()));

        // The component gets just the nodes and texts that it changes while the screen lives.
        settings = screen.Add(new SettingsScreen
        {
            removeAdsContent = removeAds,
            AdsPersonalize = privacy,
            txtUID = id,
            _languageText = language.AddText("Value", 266, 0, 180, 64, new("", 21, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.End }),
        });
        return screen;

        // Returns the row's node, so that a caller can hide it, add a text to it or hand it to the
        // component.
        Node Link(string name, GlyphKind glyph, SKColor color, string text, Action pressed)
        {
            var row = list.AddLinkRow(name, 0, glyph, color, text);
            row.Pressed += pressed;
            return row.Node;
        }
    }
}
