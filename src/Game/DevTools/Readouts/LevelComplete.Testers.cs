/*
 * Adds a row of five rating figures to the level-complete screen, and does nothing unless the
 * dynamic difficulty is under test.
 */
namespace Gridlume;

public sealed partial class LevelComplete
{
    /// <summary>Shows a tester how the dynamic difficulty has rated the level.</summary>
    void DD_DataUpdate()
    {
        var rating = UserProfile.Instance.DD_Instance;
        if (!rating.IsDDForTest) return;
        (string Name, string Text)[] figures =
        [
            ("sTime", $"LvlTime-{rating.LC_levelTime}"),
            ("eTime", $"TmTaken-{rating.timer}"),
            ("pTime", $"Power-{rating.powerUseExtraTime}"),
            ("spentTime", $"Accy-{rating.Accuracyy}"),
            ("powerTime", $"Aver-{rating.avgAcc}"),
        ];
        var readout = Node.Find("MainContent")!.AddReadout("DD_Data", 24, 1098, 592, 32);
        // The figures start at 8, 123, 238, 353 and 468; the last ends at 583, inside the width of
        // 592.
        foreach (var (index, (name, text)) in figures.Index())
            readout.AddFigure(name, 8 + index * 115, 115, 16).Value = text;
    }
}
