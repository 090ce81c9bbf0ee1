/*
 * Builds the screen for a lost classic level with a clock: the hanging things behind, then the
 * theme and level, the words found, the time spent and a replay button. The buttons call handlers
 * inherited from FailScreen. The area for other modes is created empty and kept in offers;
 * OtherModes yields the one or two modes to offer.
 */
namespace Gridlume;

public sealed partial class LevelFailOfCWT
{
    public static Node Layout()
    {
        const float top = 312;
        var screen = new Node("LevelFailOfCWT");
        var fail = screen.Add<LevelFailOfCWT>();
        var (body, sheet) = screen.AddPopup(top, 514, night: .54f);
        var sky = body.Add("Sky").Fill();
        sky.ToBack();
        sky.AddPicture("Lamp", 320, 176, new Lamp(230, .62f)).Node.Kindle(.54f);
        Hanging[] things =
        [
            sky.AddHanging("Star", 164, 202, new Icon(IconKind.StarUnlit, 116), -12),
            sky.AddHanging("Star", 476, 202, new Icon(IconKind.StarUnlit, 116), 12),
            sky.AddHanging("Clock", 320, 172, new Icon(IconKind.Clock, 156), tie: .38f),
        ];
        foreach (var (i, thing) in things.Index()) thing.Drop(i * .12f);

        sheet.AddTitle("txtTimesUp", 44, 90);
        sheet.AddClose("btnClose", fail.OnCloseButtonPressed);
        AddCategory(sheet);
        AddResult(sheet);
        var replay = sheet.AddButton("btnReplay", 32, 370, 480, 104, Tone.Gold, fail.OnReplayButtonPressed).Node;
        replay.AddRow("Row", 16, 0, 448, 96, new Sign(GlyphKind.Replay, 52), new Label("txtReplay", 44));
        // 546 is the sheet's 514 and a gap of 32, so it must follow the height given to AddPopup.
        fail.offers = body.AddArea("OtherModes", 0, top + 546, Stage.Width, 96);
        return screen;
    }

    /// <summary>Beginners find out that there are levels without a clock; everybody is offered one more mode, another one each time.</summary>
    static IEnumerable<GameMode> OtherModes
    {
        // An iterator: the modes are worked out while it is enumerated, so going through it twice
        // draws twice.
        get
        {
            // At level 15 after 1 lost try both modes come; after 2, or from level 16, just the
            // drawn one.
            if (UserProfile.CurrentLevel <= LastBeginnersLevel && Lost != LostTries) yield return GameMode.Classic_WithoutTimer;
            // Drawn once and held in a variable; UpWord_NoTimer is swapped for UpWord_Timer.
            yield return UserProfile.Instance.GetModebesedOnFrequency() is var drawn and not GameMode.UpWord_NoTimer ? drawn : GameMode.UpWord_Timer;
        }
    }

    static void AddCategory(Node sheet)
    {
        var id = UserProfile.Instance.GetCurruntCategoryId(true);
        var row = sheet.AddArea("CategoryUI", 32, 74, 480, 72);
        row.AddRow("Row", 0, 0, 480, 72, new Image(new Scene(new CategoryPicture(id, 60), 72, 72)),
            new Label($"Category_Name_{id}", 25, Palette.Ink), new Label("txt_levelNo", 21, Palette.QuietOnPaper, Fonts.Reading));
        // The number is meant for the last label of the row, so a label added after it would get
        // the number instead.
        row.GetAllBelow<Label>().Last().Fill(UserProfile.CurrentLevel);
    }

    static void AddResult(Node sheet)
    {
        var (found, all) = (UserProfile.Instance.CompleteLevelSpelCnt, UserProfile.Instance.TotalLevelSpelCnt);
        var well = sheet.AddSurface("Result", 32, 170, 480, 168, (w, h) => new Well(w, h) { OnPaper = true }).Node;
        well.AddText("WordCount", 16, 10, 448, 72, Label.Golden($"{found}/{all}", 56));
        well.AddWindows("Windows", 24, 91, 432, 26, all, found, 12);
        // One word has a text of its own; 0 takes the same text as several.
        var time = well.AddText("WordFoundTime", 16, 132, 448, 30, new(found == 1 ? "txt_wordFound_1" : "txt_wordFound", 18, Palette.QuietOnDusk, Fonts.Reading));
        time.Fill(GamePlayData.instance?.SpentTime.GetLevelSpendTotalTime() ?? "");
    }
}
