namespace Gridlume;

/// <summary>A popup that sells one bundle: its picture with a badge, what it holds, and the price.</summary>
sealed record SingleOffer(Node Sheet, Label Title, Node Field, Node Badge)
{
    /// <param name="discount">What stands on the badge, which is hidden at first.</param>
    public static SingleOffer Add(Node screen, string title, string content, (string Figure, string Word) discount, string price, Action buy, Action close)
    {
        var sheet = screen.AddPopup(268, 604).Sheet;
        var field = sheet.AddSurface("Field", 32, 76, 480, 296, (w, h) => Gridlume.Field.Warm(w, h)).Node;
        var heading = sheet.AddTitle(title);
        sheet.AddClose("btnClose", close);
        sheet.AddText("txtDescription", 32, 388, 480, 56, new(content, 30, Palette.Ink));
        sheet.AddButton("btnBuy", 32, 460, 480, 104, Tone.Gold, price, 44, buy);
        var badge = field.AddArea("discountBadge", 348, 16, 116, 116);
        badge.Add(new Image(new BadgePlate(116, 116, Tone.Rose) { OnPaper = true }));
        badge.AddText("txtPercentOff", 10, 26, 96, 44, new(discount.Figure, 36, Tone.Rose.Ink));
        badge.AddText("Off", 14, 66, 88, 24, new(discount.Word, 18, Tone.Rose.Ink, Fonts.Bold));
        (badge.Rotation, badge.Active) = (-10, false);
        return new(sheet, heading, field, badge);
    }

    public static void Stamp(Node badge)
    {
        badge.Active = true;
        badge.Kindle();
    }
}
