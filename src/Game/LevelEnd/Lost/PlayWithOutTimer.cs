using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Suggests levels without a clock to those who lose against it.</summary>
public sealed class PlayWithOutTimer : Component
{
    public static Node Layout()
    {
        var screen = new Node("PlayWithOutTimer");
        var offer = screen.Add<PlayWithOutTimer>();
        var (_, sheet) = screen.AddPopup(366, 404);
        sheet.AddTitle("txt_withouttimer");
        sheet.AddPicture("Picture", 272, 122, new Icon(IconKind.Moon, 120));
        sheet.AddText("Text", 32, 196, 480, 44, new("txtPlayWithoutTimer", 25, Palette.Ink));
        sheet.AddButton("btnNotNow", 32, 272, 232, 92, Tone.Dusk, "txtNotNow", 30, offer.OnNotNowButtonPressed);
        sheet.AddButton("btnPlay", 280, 272, 232, 92, Tone.Gold, "txtPlay", 36, offer.OnLetsPlayButtonPressed);
        return screen;
    }

    public void OnLetsPlayButtonPressed() => this.Press(() =>
    {
        StackManager.Instance.DeSpawnUIScreen();
        ModeOffers.PlayWithoutTimer();
    });

    public void OnNotNowButtonPressed() => this.Press(() => StackManager.Instance.DeSpawnUIScreen());
}
