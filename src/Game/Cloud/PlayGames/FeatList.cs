namespace Gridlume;

/// <summary>The play-games achievements as a plain list: what each asks for, and how far the player has come.</summary>
public sealed class FeatList : Component
{
    const float Top = 104, Width = 592, Height = 84, Pitch = 92;

    public static Node Layout()
    {
        var screen = new Node("GPGS_Achievements").Fill();
        var list = screen.Add<FeatList>();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk));
        var window = screen.AddArea("List", 0, Top, Stage.Width, Stage.Height - Top);
        window.Clips = true;
        var content = window.Add("Content");
        content.Pivot = new(0, 1);
        window.Add(new ScrollView { Content = content.Place(0, 0, Stage.Width, Feat.All.Count * Pitch + 16) });
        foreach (var (index, feat) in Feat.All.Index()) AddRow(content, index * Pitch, feat);

        screen.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, list.OnCloseButtonPressed);
        screen.AddText("Title", 100, 24, 360, 52, new("txtFeats", 36) { Align = Align.Start, Shade = .45f });
        screen.AddPurse("Unlocked", 468, 28, 148, IconKind.Star, $"{Feat.All.Count(feat => feat.IsUnlocked)} / {Feat.All.Count}");
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    static void AddRow(Node content, float y, Feat feat)
    {
        var isLit = feat.IsUnlocked;
        var row = content.AddSurface($"Feat_{feat.Number}", 24, y, Width, Height, (w, h) => isLit ? new Sheet(w, h, 24, 6) : new Well(w, h)).Node;
        var middle = isLit ? 39 : 42;
        row.AddPicture("Star", 44, middle, new Icon(isLit ? IconKind.Star : IconKind.StarUnlit, 52));
        var isUnderWay = !isLit && feat.Steps > 1;
        var task = new Label($"txtFeat{feat.Number}", 21, isLit ? Palette.Ink : Palette.Cream, Fonts.Bold) { Align = Align.Start };
        row.AddText("Text", 86, middle - (isUnderWay ? 32 : 18), Width - 110, 36, task).Fill($"{feat.Steps:N0}");
        if (!isUnderWay) return;
        row.AddBar("Bar", 86, 54, 340, 12, feat.Progress / (float)feat.Steps);
        row.AddText("Count", 436, 46, 132, 28, new($"{feat.Progress:N0} / {feat.Steps:N0}", 18, Palette.QuietOnDusk) { Align = Align.End });
    }
}
