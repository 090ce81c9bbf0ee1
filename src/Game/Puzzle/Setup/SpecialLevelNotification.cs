/*
 * Builds the notice from code and runs its short life. Layout assembles beams, lamps, lanterns and
 * sheet, and ties the button to the component on the same node. When that component is enabled,
 * the hanging pieces drop and a three-second timer starts. Timer and button both end in
 * OnComplete, which closes the screen.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Opens over a special level: the first win brings an extra gift. It goes by itself, or sooner by its button.</summary>
public sealed class SpecialLevelNotification : Component
{
    const float BoxHeight = 364, LanternHeight = 326, Stay = 3;

    /// <summary>The one that is shown, if any.</summary>
    public static SpecialLevelNotification? Instance => StackManager.Instance.Find<SpecialLevelNotification>();

    public static Node Layout()
    {
        var screen = new Node("SpecialLevelNotification");
        var notice = screen.Add<SpecialLevelNotification>();
        // Only a running replay rules the gift out; with no GamePlayData at all the pattern also
        // yields true.
        var hasGift = GamePlayData.instance is not { Mode.IsReplay: true };
        // Without the gift's text the button moves up from 164 to 88, where that text would begin,
        // and the sheet shrinks from 316 to 240.
        var playAt = hasGift ? 164 : 88;
        var (body, sheet) = screen.AddPopup(588, playAt + 152);
        var sky = body.AddArea("Sky", 0, 0, Stage.Width, Stage.Height);
        sky.ToBack();
        sky.AddPicture("Beams", 320, BoxHeight, new Beams(470));
        sky.AddPicture("Lamp", 320, BoxHeight, new Lamp(420, .95f));
        foreach (var x in new[] { 104, 536 })
        {
            sky.AddPicture("Lamp", x, LanternHeight, new Lamp(170));
            sky.AddHanging("Lantern", x, LanternHeight, new PaperLantern(104));
        }
        sky.AddHanging("Emblem", 320, BoxHeight, hasGift ? new GiftBox(GiftColor.Rose, 270) : new Icon(IconKind.StarLantern, 230), tie: .3f);
        sheet.AddRibbon("txtBonusLevel", 440);
        if (hasGift) sheet.AddText("Text", 32, 88, 480, 48, new("txtBonusLevelDesc", 25, Palette.Ink));
        sheet.AddButton("btnPlay", 32, playAt, 480, 104, Tone.Gold, "txtPlay", 44, notice.OnPlayButtonPressed);
        return screen;
    }

    public void OnPlayButtonPressed() => this.Press(OnComplete);

    public void OnComplete() => this.CloseItself();

    protected override void OnEnable()
    {
        foreach (var thread in Node.GetAllBelow<Hanging>())
            thread.Drop();
        After(Stay, OnComplete);
    }
}
