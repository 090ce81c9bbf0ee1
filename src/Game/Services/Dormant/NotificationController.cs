namespace Gridlume;

/// <summary>The hours in which a reminder may reach the player. The game itself schedules none.</summary>
public sealed class NotificationController : Singleton<NotificationController>
{
    public const string ChannelId = "quillmoor_gridlume";

    const int FirstHour = 9, LastHour = 20;

    /// <summary>Moves a reminder out of the night, by whole hours.</summary>
    /// <param name="minutes">From now until it is due.</param>
    /// <param name="mayBeEarlier">One for the late evening may come before it, instead of in the morning.</param>
    public int setTime(int minutes, bool mayBeEarlier)
    {
        var hour = Run.Clock.Now.AddMinutes(minutes).Hour;
        var movedTo = hour switch
        {
            < FirstHour => FirstHour,
            <= LastHour => hour,
            < 23 when mayBeEarlier => LastHour,
            _ => 24 + FirstHour,
        };
        return minutes + (movedTo - hour) * 60;
    }
}
