namespace Gridlume;

/// <summary>Asks for a larger window. It has no button: the window is the answer.</summary>
public static class ResolutionAlert
{
    public static Node Layout()
    {
        var screen = new Node("ResolutionAlert").Fill();
        screen.Add(new Surroundings(.6f));
        screen.Add<TouchShield>();
        var sheet = screen.AddSheet("Sheet", 48, 470, Popup.Width, 196).Node;
        sheet.AddTitle("txtWindowTooSmall");
        sheet.AddText("Text", 40, 64, 464, 96, Label.Reading("txtWindowTooSmallDesc", Palette.Ink, 25));
        return screen;
    }
}
