namespace Gridlume;

/// <summary>Counts the reminders that have brought the player back, as a platform with reminders reports them.</summary>
public sealed class NotificationDataController : Singleton<NotificationDataController>
{
    /// <param name="day">How long the player had been away.</param>
    public void UpdateUserComeBackData(string day)
    {
        if (day is "Day3" or "Day7" or "Day14" or "Day28") Run.Preferences.Increment("Nty" + day);
    }
}
