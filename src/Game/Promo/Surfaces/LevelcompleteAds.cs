/*
 * Puts a heading over a strip of game icons that keeps games listed twice. Layout builds the
 * heading with its underline. OnEnable then keeps or clears that line by the screen name that the
 * stack reports.
 */
using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>The strip of a level's last screen, under a heading.</summary>
public sealed class LevelcompleteAds() : IconStrip("RedirectHouseAdPopup")
{
    static readonly string[] WithoutUnderline = ["LevelCompletedPopupAB", "LevelFailedPopupAB", "RescueTimePopupAB", "OwnPuzzleLevelComplete"];

    static readonly Picture white_line = new Field(120, 2, SKColors.White, SKColors.White, 1);

    protected override bool Repeats => true;

    public static Node Layout()
    {
        // The band is 20 higher than the window of the icons, which leaves room for the heading.
        var strip = new LevelcompleteAds().AddStrip("HouseAds_Levelcomplete", 120);
        var heading = strip.AddText("txt_ourgames", 170, 1, 300, 22, new("txt_ourgames", 16, SKColors.White));
        heading.Node.AddPicture("img_name_underline", 150, 23, white_line);
        return strip;
    }

    public void OnScreenSizeChanged()
    {
        Node.Active = false;
        After(.5f, () => Node.Active = true);
    }

    protected override void OnEnable()
    {
        var isPlain = WithoutUnderline.Contains(StackManager.Instance.PeekScreenName());
        // Only the picture is taken away. The node stays, so enabling the strip on another screen
        // can bring the line back.
        Node.Find("txt_ourgames/img_name_underline")!.Get<Image>()!.Picture = isPlain ? null : white_line;
    }
}
