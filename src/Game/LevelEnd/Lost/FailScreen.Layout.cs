/*
 * Builds the popup that lost levels share: a title, the theme and level, the words found and a
 * replay button, with a lamp, two unlit stars and a clock behind. A subclass passes in its screen,
 * and may pass a method that adds one more button to the sheet. The area below the sheet stays
 * empty here; the subclass fills it through Offers in OnEnable.
 */
namespace Gridlume;

public abstract partial class FailScreen
{
    /// <param name="addMore">Adds a second button below "Replay".</param>
    protected static Node Layout(FailScreen fail, Action<Node>? addMore = null)
    {
        const float top = 312;
        // Both heights leave 40 below the last button: 370 + 104 + 40 = 514, and with LevelFail's
        // video button 490 + 84 + 40 = 614.
        var height = addMore is null ? 514 : 614;
        // Taken from the runtime type, so that LevelFail's screen is named "LevelFail".
        var screen = new Node(fail.GetType().Name);
        screen.Add(fail);
        var (body, sheet) = screen.AddPopup(top, height, night: .54f);
        var sky = body.Add("Sky").Fill();
        sky.ToBack();
        sky.AddPicture("Lamp", 320, 176, new Lamp(230, .62f)).Node.Kindle(.54f);
        Hanging[] things =
        [
            sky.AddHanging("Star", 164, 202, new Icon(IconKind.StarUnlit, 116), -12),
            sky.AddHanging("Star", 476, 202, new Icon(IconKind.StarUnlit, 116), 12),
            sky.AddHanging("Clock", 320, 172, new Icon(IconKind.Clock, 156), tie: .38f),
        ];
        // The three get 0, .12 and .24, so that they don't drop in step.
        foreach (var (i, thing) in things.Index()) thing.Drop(i * .12f);

        sheet.AddTitle("txtTimesUp", 44, 90);
        sheet.AddClose("btnClose", fail.OnCloseButtonPressed);
        AddCategory(sheet);
        AddResult(sheet);
        var replay = sheet.AddButton("btnReplay", 32, 370, 480, 104, Tone.Gold, fail.OnReplayButtonPressed).Node;
        replay.AddRow("Row", 16, 0, 448, 96, new Sign(GlyphKind.Replay, 52), new Label("txtReplay", 44));
        addMore?.Invoke(sheet);
        fail.Offers = body.AddArea("OtherModes", 0, top + height + 32, Stage.Width, 96);
        return screen;
    }

    static void AddCategory(Node sheet)
    {
        var picture = UserProfile.Instance.GetCategorySprite(60);
        var level = new Label(LevelName.Of(picture.Id, UserProfile.CurrentLevel), 25, Palette.Ink);
        sheet.AddRow("CategoryUI", 32, 74, 480, 72, new Image(new Scene(picture, 72, 72)), level);
    }

    static void AddResult(Node sheet)
    {
        var (found, all) = (UserProfile.Instance.CompleteLevelSpelCnt, UserProfile.Instance.TotalLevelSpelCnt);
        var well = sheet.AddSurface("Result", 32, 170, 480, 168, (w, h) => new Well(w, h) { OnPaper = true }).Node;
        well.AddText("WordCount", 16, 10, 448, 72, Label.Golden($"{found}/{all}", 56));
        well.AddWindows("Windows", 24, 91, 432, 26, all, found, 12);
        well.AddText("WordFoundTime", 16, 132, 448, 30, new(WordsFound.InTime, 18, Palette.QuietOnDusk, Fonts.Reading));
    }
}
