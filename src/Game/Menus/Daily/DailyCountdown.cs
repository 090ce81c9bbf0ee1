using SkiaSharp;

namespace Gridlume;

/// <summary>Counts the time down to the next day's puzzle, and begins that day when it is over.</summary>
public sealed class DailyCountdown : Component
{
    public required Digits txt_24HoutTimer { get; init; }

    public event Action? DayChanged;

    /// <summary>Across its parent, 114 high.</summary>
    public static DailyCountdown Add(Node parent, float y, SKColor ink)
    {
        var width = parent.Width > 0 ? parent.Width : Stage.Width;
        var area = parent.AddArea("Countdown", 0, y, width, 114);
        area.AddText("Caption", 32, 0, width - 64, 32, new("txtNextPuzzleIn", 21, ink, Fonts.Reading)).Fill("");
        return area.Add(new DailyCountdown { txt_24HoutTimer = area.AddDigits("Digits", width / 2, 78, Shown) });
    }

    static string Shown => DailyPuzzleDay.TimeLeft is var left && left > TimeSpan.Zero ? $"{(int)left.TotalHours:00}:{left:mm\\:ss}" : "00:00:00";

    protected override void OnEnable() => Every(1, DP24HoursTimer);

    protected override void OnDisable() => Cancel(DP24HoursTimer);

    void DP24HoursTimer()
    {
        var hasChanged = DailyPuzzleDay.TurnOver();
        txt_24HoutTimer.Value = Shown;
        if (hasChanged) DayChanged.Raise();
    }
}
