using Quillmoor.Controllers;

namespace Gridlume;

// How the home screen says that rewards wait.
public sealed partial class MainScreen
{
    const string HintsKey = "achHelpDisplayCnt";
    const int MostHints = 2;

    const float HintTime = 6;

    public required Badge achievementNotification { get; init; }
    public required Node AchievementHelp { get; init; }

    /// <summary>How many rewards wait to be collected.</summary>
    public int notificationStatus { get; private set; }

    public void OnAchievementButtonPressed()
    {
        if (InputController.CanInput) AchievementHelp.Active = false;
        OpenPage("AchievementScreen");
    }

    public void OnAchievementHelpBG() => this.Press(() => AchievementHelp.Active = false, Tap.None, delay: 0);

    /// <summary>Counts them anew. The first two times that there are any, a tag points at them.</summary>
    public void OnNotificationStatus()
    {
        ShowRewardCount();
        if (notificationStatus == 0 || !this.IsOnTop()) return;
        Stored.Increment(HintsKey);
        AchievementHelp.Active = Stored.GetInt(HintsKey) <= MostHints;
        AchievementHelp.Appear();
        Cancel(HideRewardHint);
        After(HintTime, HideRewardHint);
    }

    void HideRewardHint() => AchievementHelp.Vanish();

    void WatchRewards()
    {
        ShowRewardCount();
        AchievementHelp.Active = false;
        Cancel(OnNotificationStatus);
        After(2, OnNotificationStatus);
    }

    void ShowRewardCount()
    {
        notificationStatus = UserDataManager.instance.achDetails.Count(achievement => achievement is { isShow: true, HasReward: true });
        achievementNotification.Value = $"{notificationStatus}";
        achievementNotification.Node.Active = notificationStatus > 0;
        AchievementHelp.Active &= notificationStatus > 0;
    }

    static Node AddRewardHint(Node button, Action touched)
    {
        // It fits between the purses and the game's name.
        const float width = 300, height = 42;
        var hint = button.AddButton("ach-help-container", 80, -42, width, height, Tone.Rose, touched).Node;
        hint.AddPicture("Icon", 26, 19, new Icon(IconKind.Trophy, 28));
        hint.AddText("Text", 44, 0, width - 58, height - 4, new("txtRewardWaits", 21));
        (hint.Layer, hint.Active) = (2, false);
        return hint;
    }
}
