namespace Gridlume;

/// <summary>What the popups share that ask for the player's opinion.</summary>
static class RatingParts
{
    public const float StarsHeight = 136;

    /// <summary>A popup with a picture on a warm field, and a question below it. Its buttons begin at 332.</summary>
    public static Node AddAsking(this Node screen, float height, string title, string question, IconKind icon)
    {
        var (_, sheet) = screen.AddPopup(MathF.Round((Stage.Height - height) / 2), height);
        sheet.AddTitle(title);
        var field = sheet.AddSurface("Field", 32, 68, 480, 164, Field.Warm).Node;
        field.AddPicture("Picture", 240, 82, new Icon(icon, 120) { Shade = .3f });
        field.AddSpray(Spray.Glints with { Count = 3 }, 240, 82, 200, 110);
        sheet.AddText("Text", 40, 244, 464, 76, Label.Reading(question, Palette.Ink, 25));
        return sheet;
    }

    /// <summary>Five stars on a warm field that light up as far as the finger goes.</summary>
    public static StepSlider AddStars(this Node sheet, float y)
    {
        const float pitch = 88;
        var field = sheet.AddSurface("Field", 32, y, 480, StarsHeight, Field.Warm).Node;
        var row = field.AddArea("Stars", 20, 0, StarForRateUs.Count * pitch, StarsHeight);
        for (var number = 1; number <= StarForRateUs.Count; number++)
        {
            var star = row.AddPicture($"{number}", (number - .5f) * pitch, StarsHeight / 2, new Icon(IconKind.StarDent, 78) { Shade = 0 }).Node;
            var light = star.AddPicture("Lit", 39, 39, new Icon(IconKind.Star, 82) { Shade = .3f }).Node;
            light.Active = false;
            star.Add(new StarForRateUs(number, light));
        }
        return row.Add(new StepSlider(StarForRateUs.Count));
    }

    public static void ShowStars(this StepSlider row, int stars)
    {
        foreach (var star in row.Node.GetAllBelow<StarForRateUs>()) star.Show(stars);
    }
}
