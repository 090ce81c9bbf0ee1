/*
 * Builds the testers' controls of the home screen: a hidden panel for downloads and word-grid
 * settings, and a row of two buttons on the screen itself. Labels are filled from UserProfile
 * once, while building, and do not follow it afterwards, so the press handlers write to the labels
 * that come back in TesterControls.
 */
namespace Gridlume;

public sealed partial class MainScreen
{
    sealed record TesterControls(Node DD_Btn, Node obj_download_screen, Label txt_downloadata, Label upword_btn_gridname, Label Speed, Label txt_skiprow);

    TesterControls AddTesterControls()
    {
        // On the canvas, so that it covers the testers' menu too.
        var panel = new Node("obj_download_screen") { Active = false };
        var sheet = panel.AddToolPanel("txtTester", 844, btn_close_downloadscreen).Sheet;
        sheet.AddPicker("select_category", 60, "txtTesterTheme", TestServer.Themes, selected_server_category);
        sheet.AddButton("btn_Download", 32, 184, 480, 80, Tone.Gold, "txtTesterDownload", 30, btn_Download);
        var status = sheet.AddStatus("txt_downloadata", 272, 60);

        var profile = UserProfile.Instance;
        var grid = AddValue(344, "txtTesterGrid", "upword_btn_gridname", profile.temp_upwordGrid);
        sheet.AddButton("btn_upwordgridsize", 452, 344, 60, Tone.Dusk, GlyphKind.Next, btn_upwordgridsize);
        var speed = AddValue(420, "txtTesterSpeed", "Speed", $"{profile.upword_speed:0.0}");
        sheet.AddButton("btn_upword_Speed_decress", 292, 420, 60, Tone.Dusk, GlyphKind.Minus, btn_upword_Speed_decress);
        sheet.AddButton("btn_upword_speed_incress", 452, 420, 60, Tone.Dusk, GlyphKind.Plus, btn_upword_speed_incress);
        var skipped = AddValue(496, "txtTesterSkip", "txt_skiprow", $"{profile.upword_rowskip_count}");
        sheet.AddButton("btn_upwordskip_Row", 452, 496, 60, Tone.Dusk, GlyphKind.Next, btn_upwordskip_Row);

        sheet.AddButton("btnOlderSelector", 32, 588, 480, 80, Tone.Dusk, "txtTesterOlderSelector", 25, OnOlderSelectorPressed);
        sheet.AddText("PathCaption", 32, 692, 480, 28, new("txtTesterDataFolder", 19, Palette.Ink, Fonts.Bold));
        sheet.AddStatus("txt_path", 720, 88).Value = Run.DataFolder;
        // The screen must already hang under a parent here, since the panel becomes its sibling,
        // while the row below becomes its child.
        Node.Parent!.Add(panel);

        var row = Node.Add("Testers").Fill();
        row.AddButton("btn_downloadscreen", 328, 964, 200, 48, Tone.Blue, "txtTester", 21, btn_downloadscreen);
        // Stays hidden until ShowTesterControls has looked, half a second later, whether the
        // dynamic difficulty is under test.
        var difficulty = row.AddButton("DD_Btn", 540, 964, 76, 48, Tone.Blue, "DD", 21, OnDDButtonPressed).Node;
        difficulty.Active = false;
        return new(difficulty, panel, status, grid, speed, skipped);

        // Returns only the value's label, as the caption never changes. The caption ends at 40 +
        // 244 = 284, before the minus button at 292, and the value at 356 + 92 = 448, before the
        // buttons at 452.
        Label AddValue(float y, string caption, string name, string value)
        {
            sheet.AddText($"{name}-Caption", 40, y, 244, 56, new(caption, 21, Palette.Ink, Fonts.Reading) { Align = Align.Start, Wraps = true });
            return sheet.AddText(name, 356, y, 92, 56, Label.Plain(value, 25, Palette.Ink));
        }
    }
}
