/*
 * Builds a popup with one row per difficulty: its name, a bar and a percentage. The percentages
 * come from the remote configuration, as a list chosen by the current game mode, with built-in
 * values for whatever can't be read. Their number decides how many rows there are and how tall the
 * sheet is. Nothing is updated after Layout, so a change of mode shows when the popup is built
 * again.
 */
using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>Says how much nearer a level of each difficulty brings the next gift.</summary>
public sealed class GiftBoxInfo : Component
{
    /// <summary>
    /// Length of a full bar. The track is 4 wider and the filling starts at 2, which leaves a rim
    /// of 2 on either side.
    /// </summary>
    const int BarWidth = 255;
    const float RowPitch = 60;

    /// <summary>
    /// The order must match that of the percentages, which are paired with these rows by index; a
    /// list of three leaves out the last row.
    /// </summary>
    static readonly (string Name, string Text, SKColor Color)[] Rows =
    [
        ("EasyGift", "txt_easy", Palette.Easy), ("MediumGift", "txt_medium", Palette.Medium),
        ("HardGift", "txt_hard", Palette.Hard), ("ExtreamGift", "txt_Extreme", Palette.Extreme),
    ];

    /// <summary>Percent by difficulty. The rising rows have no extreme.</summary>
    static int[] Shares => UserProfile.CurrentGameMode == GameMode.UpWord_NoTimer
        ? Read(RemoteConfig.instance.ingamegift_barfillamount_upwordnotimer, otherwise: [10, 15, 25])
        : Read(RemoteConfig.instance.ingamegift_barfillamount_classic_casual, otherwise: [15, 15, 15, 15]);

    public static Node Layout()
    {
        // Read once, since the property parses the configuration at each use. Four shares give a
        // height of 528, three give 468.
        var shares = Shares;
        var height = 288 + shares.Length * RowPitch;
        var screen = new Node();
        var info = screen.Add<GiftBoxInfo>();
        var (_, sheet) = screen.AddPopup(MathF.Round((Stage.Height - height) / 2), height);
        sheet.AddTitle("txtNextGift");
        sheet.AddClose("btnClose", info.OnCloseButtonPressed);
        sheet.AddPicture("Gift", 272, 112, new Gift(GiftColor.Rose, 112));
        sheet.AddText("Text", 40, 178, 464, 60, Label.Reading("txtGiftInfo", Palette.QuietOnPaper));
        foreach (var (i, percent) in shares.Index()) AddRow(sheet, i, percent);
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(() => StackManager.Instance.DeSpawnUIScreen(), Tap.Close, delay: .02f);

    static int[] Read(string list, int[] otherwise)
    {
        var parts = list.Split('_');
        // The fallback list sets the length, and each place falls back on its own: "20_x" with
        // [10, 15, 25] gives [20, 15, 25]. Surplus parts are ignored.
        return [.. otherwise.Select((fallback, i) => int.TryParse(parts.ElementAtOrDefault(i), out var percent) ? percent : fallback)];
    }

    static void AddRow(Node sheet, int index, int percent)
    {
        var (name, text, color) = Rows[index];
        var row = sheet.AddArea(name, 32, 256 + index * RowPitch, 480, 44);
        row.AddText("Name", 0, 0, 132, 44, new(text, 25, Palette.Ink) { Align = Align.Start });
        row.AddText("Text", 404, 0, 76, 44, new($"{percent}%", 25, Palette.Ink) { Align = Align.End });
        var bar = row.AddSurface("Giftbar", 140, 9, BarWidth + 4, 26, (w, h) => new BarTrack(w, h, true)).Node;
        // Whole-number division rounds down: 15 percent gives 3825 / 100 = 38. The clamp keeps the
        // filling inside the track, while the text shows the percentage as configured.
        var width = Math.Clamp(percent, 0, 100) * BarWidth / 100;
        // A sliver has no room for round ends.
        if (width > 0) bar.AddSurface("GiftbarFilled", 2, 2, Math.Max(22, width), 22, (w, h) => new BarFill(w, h, color));
    }
}
