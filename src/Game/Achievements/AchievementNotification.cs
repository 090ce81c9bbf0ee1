using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Tells the player, in the middle of whatever they do, that a reward waits.</summary>
public sealed class AchievementNotification : NewsToast
{
    public static AchievementNotification? Instance => Find<AchievementNotification>();

    public Label titelText => Title;
    public Label disText => Message;

    public static void Show(Achievements reached)
    {
        var target = reached.Current;
        Show<AchievementNotification>(nameof(AchievementNotification), new Icon(IconKind.Trophy, 74), reached.title, target.desc, target.totalScore);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Notification_Sound, 0);
    }
}
