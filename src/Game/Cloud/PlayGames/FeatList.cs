namespace Gridlume;

/// <summary>The play-games achievements as a plain list: what each asks for, and how far the player has come.</summary>
public sealed class FeatList : Component
{
    const float Top = 104, Head = 16, Width = 592, Height = 84, Pitch = 92;

    public static Node Layout()
    {
        var screen = new Node("GPGS_Achievements").Fill();
        var list = screen.Add<FeatList>();
        var page = screen.AddPage("txtFeats", list.OnCloseButtonPressed);
        var content = page.AddList("List", Top - Head, Feat.All.Count * Pitch + 2 * Head).Entries;
        foreach (var (index, feat) in Feat.All.Index()) AddRow(content, Head + index * Pitch, feat);
        page.Body.AddPurse("Unlocked", 480, 28, 136, IconKind.Star, $"{Feat.All.Count(feat => feat.IsUnlocked)} / {Feat.All.Count}");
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
        row.AddText("Text", 86, middle - (isUnderWay ? 32 : 18), Width - 110, 36, task).Fill(LevelFeats.AskedFor(feat).Grouped());
        if (!isUnderWay) return;
        row.AddBar("Bar", 86, 54, 340, 12, feat.Progress / (float)feat.Steps);
        row.AddText("Count", 436, 46, 132, 28, new($"{feat.Progress.Grouped()} / {feat.Steps.Grouped()}", 18, Palette.QuietOnDusk) { Align = Align.End });
    }
}
