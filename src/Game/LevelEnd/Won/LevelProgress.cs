namespace Gridlume;

/// <summary>
/// Moves the player on after a won level: its record, and the levels that are open now. A special level has the number of the ordinary
/// one that follows it.
/// </summary>
static class LevelProgress
{
    static UserDataManager Store => UserDataManager.instance;
    static UserProfile Profile => UserProfile.Instance;

    static bool IsSpecial => Profile.IsCurrentSpecialLevel;

    /// <summary>
    /// Answers whether the player has come further than ever, and whether the level adds to the gift that follows it. None in modes
    /// that don't count levels in this way.
    /// </summary>
    public static (bool IsFurther, bool AddsToGift)? Note() => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithoutTimer => NoteUntimed(),
        GameMode.Classic_WithTimer => NoteTimed(),
        GameMode.Casual => NoteCasual(),
        _ => null,
    };

    static (bool, bool) NoteUntimed()
    {
        Profile.PlayedLevelsList[1]++;
        var addsToGift = !IsSpecial && Store.ClassicLevels.Find(UserProfile.CurrentLevel) is not { rewardGiven: > 0 };
        Record(Store.ClassicLevels, addsToGift);
        Store.SavedGame.removeCurrentXmlProgress();
        var isFurther = !IsSpecial && Advance(Store.UntimedCategories);
        UserProfile.LastUnlockLevelClassicWOT = IsSpecial ? UserProfile.CurrentLevel
            : UserProfile.CurrentLevel < UserProfile.TotalLevel ? UserProfile.CurrentLevel + 1
            : Math.Min(Store.GetLastUnlockLevelOfClassic(UserProfile.mode), UserProfile.TotalLevel);
        return (isFurther, addsToGift);
    }

    static (bool, bool) NoteTimed()
    {
        Profile.PlayedLevelsList[0]++;
        Profile.DoShow_NeedExtraTimePopup |= ++Profile.Counter_NeedExtraTimePoup > 2;
        Record(Store.ClassicLevels, addsToGift: !IsSpecial);
        var isFurther = !IsSpecial && Advance(Store.TimedCategories);
        UserProfile.LastUnlockLevelClassicWT = IsSpecial ? UserProfile.CurrentLevel
            : UserProfile.CurrentLevel < UserProfile.TotalLevelClassicWT ? UserProfile.CurrentLevel + 1
            : 1;
        return (isFurther, !IsSpecial);
    }

    static (bool, bool) NoteCasual()
    {
        const string unlocked = "CasualLastUnlockedLevel";
        var stored = Run.Current.Preferences;
        Profile.PlayedLevelsList[2]++;
        var addsToGift = !IsSpecial && UserProfile.CurrentLevel >= stored.GetInt(unlocked, 1);
        Record(Store.CasualLevels, addsToGift);
        UserProfile.LastUnlockLevelCasual = IsSpecial ? UserProfile.CurrentLevel : Math.Min(UserProfile.CurrentLevel + 1, UserProfile.TotalCasualLevels);
        if (UserProfile.LastUnlockLevelCasual < stored.GetInt(unlocked, 1)) return (false, addsToGift);
        stored.SetInt(unlocked, UserProfile.LastUnlockLevelCasual);
        return (true, addsToGift);
    }

    /// <summary>Notes that the level is won. One whose gift was collected stays as it is.</summary>
    static void Record(LevelRecords records, bool addsToGift)
    {
        var type = IsSpecial ? LevelType.Special : LevelType.Normal;
        var stored = records.Find(UserProfile.CurrentLevel, type);
        Profile.isLevelCompleted = stored is { IsWon: true };
        if (stored is { IsWon: true, rewardGiven: > 0 }) return;
        records.Store(new()
        {
            LevelNo = UserProfile.CurrentLevel,
            type = type,
            Status = 1,
            retryCount = stored?.retryCount ?? 0,
            rewardGiven = addsToGift ? 1 : 0,
            Slot = UserProfile.slotno,
            categoryName = UserProfile.category,
            ExtraModeIndex = GamePlayData.thisLevelData?.SpecialModeId ?? 0,
        });
    }

    /// <summary>Opens the category's next level, if this was the last open one.</summary>
    static bool Advance<T>(CategoryFile<T> file) where T : CategoryDetails, new()
    {
        if (file.Current?.Advance(UserProfile.mode, UserProfile.CurrentLevel) != true) return false;
        file.Save();
        return true;
    }
}
