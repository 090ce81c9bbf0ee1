using Quillmoor.Controllers;

namespace Gridlume;

// How the home screen says that rewards wait.
public sealed partial class MainScreen
{
    const string HintsKey = "achHelpDisplayCnt";
    const int MostHints = 2;

    /// <summary>It lies over the game's name, so it doesn't stay.</summary>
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
        if (notificationStatus == 0 || !IsOnTop) return;
        Stored.SetInt(HintsKey, Stored.GetInt(HintsKey) + 1);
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
    }

    static Node AddRewardHint(Node button, Action touched)
    {
        const float width = 340, height = 60;
        var hint = button.AddButton("ach-help-container", 88, 6, width, height, Tone.Rose, touched, corner: 28).Node;
        hint.AddRow("Row", 14, 0, width - 36, height - 4, new Sign(GlyphKind.Back, 28), new Label("txtRewardWaits", 25)).Gap = 8;
        (hint.Layer, hint.Active) = (2, false);
        return hint;
    }
}
