/*
 * Builds the refill popup's tree: title, hearts, two lines of text and the buttons for video and
 * coins. The component is made with its labels before the buttons, because they need its handlers
 * and price. Show and ShowTime later write what changes, so places and sizes are settled here.
 */
namespace Gridlume;

public sealed partial class LifeRefillPopup
{
    public static Node Layout()
    {
        // Without a video the coins are the one way, and take its place.
        var hasVideo = VideoOffer.IsReadyOrComing;
        // The lowest button ends at 484 with a video and at 400 without, which leaves 40 or 44
        // below it. The sheet starts at 296 or 336, so its middle stays at 558.
        var height = hasVideo ? 524 : 444;
        var screen = new Node("LifeRefillPopup");
        var (body, sheet) = screen.AddPopup((1116 - height) / 2f, height);
        var popup = screen.Add(new LifeRefillPopup
        {
            EnergyTitleText = sheet.AddTitle("txtneedenergy"),
            Hearts = AddHearts(sheet.AddSurface("Hearts", 32, 72, 480, 128, (w, h) => Field.Warm(w, h)).Node),
            YouHaveText = sheet.AddText("YouHave", 32, 214, 480, 34, new("", 25, Palette.Ink)),
            NextLife = sheet.AddText("NextLife", 32, 248, 480, 30, new("txt_lifein", 21, Palette.QuietOnPaper, Fonts.Reading)),
        });
        sheet.AddClose("btnClose", popup.OnCloseButtonPressed);
        if (hasVideo)
        {
            AddVideoButton(sheet, popup);
            sheet.AddButton("Coinbutton", 32, 416, 480, 68, Tone.Dusk, popup.OnPlayOnButtonPressed).AddPriced("txtRefillAll", popup.coinValue, 25);
        }
        else
        {
            sheet.AddButton("Coinbutton", 32, 296, 480, 104, Tone.Gold, popup.OnPlayOnButtonPressed).AddPriced("txtRefillAll", popup.coinValue);
        }
        body.AddCoins(popup.OnAddCoinButtonPressed);
        return screen;
    }

    static Image[] AddHearts(Node field)
    {
        var count = Lives.maxLivesCount;
        // Five lives stand 94 apart from 52 on; eight close up to 58.75 and start at 34.375, so
        // the row stays centred in its 480.
        var pitch = Math.Min(94, (field.Width - 10) / count);
        var first = (field.Width - pitch * (count - 1)) / 2;
        return [.. Enumerable.Range(0, count).Select(i => field.AddPicture("Heart", first + i * pitch, 64, new Icon(IconKind.Heart, pitch * .83f)))];
    }

    static void AddVideoButton(Node sheet, LifeRefillPopup popup)
    {
        var button = sheet.AddButton("vediobutton", 32, 296, 480, 104, Tone.Gold, popup.OnGetItFreeButtonPressed).Node;
        // The last label starts empty; Show writes its number.
        button.AddRow("Row", 16, 0, 448, 96,
            new Image(new Icon(IconKind.Video, 60)),
            new Label("txtWatch", 44),
            new Image(new Icon(IconKind.Heart, 50)),
            popup.VideoLives = new("", 44));
    }
}
