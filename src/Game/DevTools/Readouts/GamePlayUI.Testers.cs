/*
 * Adds a strip of small figures to the puzzle screen and keeps them current. The level's figures
 * are set one second after each build of the puzzle, and the timer every second, but only if the
 * dynamic difficulty is under test when the strip is added.
 */
namespace Gridlume;

// The figures that a tester sees along the upper edge of a puzzle.
public sealed partial class GamePlayUI
{
    sealed record DebugTexts(Label FileSloat, Label TimerSloat, Label SloatID, Label DD_Timer);

    /// <summary>
    /// Null until AddDebugTexts has run; until then DD_TimerUdpate does nothing.
    /// </summary>
    DebugTexts? debugTexts;

    /// <summary>Which of the classic tables the level comes from; 0 in other modes.</summary>
    public int File_Sloat => Screen.Mode is ClassicMode ? UserProfile.slotno : 0;

    static DynamicDifficulty Rating => UserProfile.Instance.DD_Instance;

    public void DD_TimerUdpate() => debugTexts?.DD_Timer.Value = $"{Rating.timer}";

    void AddDebugTexts()
    {
        var strip = Node.AddReadout("DebugTexts", 190, -2, 176, 20);
        debugTexts = new(
            strip.AddFigure("FileSloat", 8, 40, 14),
            strip.AddFigure("TimerSloat", 48, 32, 14),
            strip.AddFigure("SloatID", 80, 32, 14),
            strip.AddFigure("DD_Timer", 112, 56, 14));
        gameplayFontSettingsTemp.Add(Screen.Setup.Layout.Spoken, 456, 92);
        Screen.Setup.Built += () => After(1, SetSloat);
        if (Rating.IsDDForTest) Every(1, UpdateTime, first: 1);
    }

    void SetSloat()
    {
        var texts = debugTexts!;
        texts.FileSloat.Value = $"S{File_Sloat}";
        if (GamePlayData.thisLevelData is { } level) texts.TimerSloat.Value = $"{level.timerSlot}";
        if (!Rating.IsDDForTest) return;
        // Clears the time left over from the level before.
        texts.DD_Timer.Value = "";
        // Only a defined player type is shown, by its first letter; otherwise the earlier letter
        // stays.
        if (Rating.GetPlayerType(UserProfile.mode) is var type && Enum.IsDefined(type)) texts.SloatID.Value = $"{type}"[..1];
    }

    void UpdateTime()
    {
        // The time stands still once the level is complete, or while the difficulty does not
        // apply.
        if (!Rating.isAllowForDynamicDifficulty() || UserProfile.Instance.isLevelComplete) return;
        Rating.UpdateTime(Screen.SpentTime.TotalLevelSpentTime);
        DD_TimerUdpate();
    }
}
