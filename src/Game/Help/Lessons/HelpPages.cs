namespace Gridlume;

/// <summary>Before the first special level.</summary>
public sealed class HelpSpecialLevel : HelpOverlay
{
    Node Bonus_Level_obj = null!;

    public void HelpSpecialLevelButtonPressed() => Confirm();

    protected override void Furnish(Node screen)
    {
        var (_, sheet) = screen.AddPopup(300, 536);
        sheet.AddTitle("txtHelpNew");
        Bonus_Level_obj = sheet.AddPicture("Bonus_Level_obj", 272, 168, new Scene(new GiftBox(GiftColor.Rose, 170), 480, 200) { Corner = 24 }).Node;
        var texts = LocaleManager.Instance;
        var message = $"<b>{texts.GetTextFromID("txtBonusLevelsHelp")}</b>\n{texts.GetTextFromID("txtBonusLevelsHelp1")}";
        sheet.AddText("msg_text", 32, 280, 480, 116, Label.Reading(message, Palette.Ink, 25));
        sheet.AddButton("btnOk", 132, 412, 280, 84, Tone.Gold, "txtOk", 36, HelpSpecialLevelButtonPressed);
    }

    protected override void OnStart() => Bonus_Level_obj.Swell(1.04f, delay: .75f);
}

/// <summary>Asks once whether a special level is really to be skipped.</summary>
public sealed class HelpskipMsgPopup : HelpOverlay
{
    public void SkipLevelButtonpressed() => Confirm(() =>
    {
        Lesson.Skip.MarkSeen();
        Lesson.SkipQuestion.MarkSeen();
        Puzzle?.SkipForSpecialLevelButtonPressed1();
    });

    public void CloseButtonPressed() => Confirm(Lesson.SkipQuestion.MarkSeen, Tap.Close);

    protected override void Furnish(Node screen)
    {
        var (_, sheet) = screen.AddPopup(336, 464);
        sheet.AddTitle("txtBonusLevel");
        sheet.AddClose("btnClose", CloseButtonPressed);
        sheet.AddPicture("Picture", 272, 146, new Scene(new GiftBox(GiftColor.Rose, 130), 480, 156) { Corner = 24 });
        sheet.AddText("Text", 40, 236, 464, 88, Label.Reading("txtHelpSkipQuestion", Palette.Ink, 25));
        sheet.AddButton("btnSkip", 32, 340, 232, 84, Tone.Dusk, "txtSkip", 30, SkipLevelButtonpressed);
        sheet.AddButton("btnPlay", 280, 340, 232, 84, Tone.Gold, "txtPlay", 30, CloseButtonPressed);
    }
}

/// <summary>The rules of the daily puzzle, for who asks.</summary>
public sealed class HelpDailyChallangeInfo : HelpOverlay
{
    static readonly IReadOnlyList<(IconKind Icon, string Text)> Rules =
        [(IconKind.Calendar, "txtDailyRule1"), (IconKind.Clock, "txtDailyRule2"), (IconKind.Coin, "txtDailyRule3")];

    protected override bool HoldsTheGame => false;

    public void OnOkButtonPressed() => Confirm();

    protected override void Furnish(Node screen)
    {
        var (_, sheet) = screen.AddPopup(296, 544);
        sheet.AddTitle("txtDailyPuzzle");
        foreach (var (i, (icon, text)) in Rules.Index())
        {
            var row = sheet.AddArea("Rule", 32, 68 + i * 112, 480, 96);
            row.AddPicture("Picture", 48, 48, new Scene(new Icon(icon, 64), 96, 96) { Corner = 24 });
            row.AddText("Text", 116, 0, 364, 96, Label.Reading(text, Palette.Ink)).Align = Align.Start;
        }
        sheet.AddButton("btnOk", 132, 420, 280, 84, Tone.Gold, "txtOk", 36, OnOkButtonPressed);
    }
}
