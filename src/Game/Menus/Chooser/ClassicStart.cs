using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Starts classic levels. The puzzle screen finds out by itself which of them have a ready-made board.</summary>
static class ClassicStart
{
    const float LoadingTime = 2;

    static readonly IReadOnlyList<string> WithGreeting = ["Halloween", "Christmas", "Valentine", "ThanksGiving"];

    /// <summary>Who has asked for a level of a season's category isn't invited to it any more.</summary>
    public static void EndGreetings(string category)
    {
        if (WithGreeting.Contains(category)) Run.Current.Preferences.SetInt($"Is_{category}_played", 1);
    }

    /// <summary>Leaves the top screen for a level of the current mode and difficulty.</summary>
    public static void LoadLevel(string category, int level, bool isSpecial = false)
    {
        var profile = UserProfile.Instance;
        UserProfile.CurrentLevel = level;
        CSVManager.Instance.ParseSpecificCateory(category);
        (profile.isSpecialLevel, profile.isProgressSave, profile.isResouceLevel) = (isSpecial, true, true);
        UserDataManager.instance.CreateNodeForClassicLevelData(new() { LevelNo = level, type = isSpecial ? LevelType.Special : LevelType.Normal });
        UIAudioController.Instance.DisableBGSoundForUI();
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("GamePlay", .5f);
        StackManager.Instance.StartLoadingScreen(LoadingTime);
    }
}
