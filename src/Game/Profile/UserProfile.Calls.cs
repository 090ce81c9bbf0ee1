using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

// What the rest of the game asks of the player's profile, each handed on to whose business it is.
public sealed partial class UserProfile
{
    const int GiftForALevel = 5;

    // Wallet.

    public UserProfileData UserProfileData_ => UserDataManager.instance.Wallet;

    /// <summary>Something in the wallet changed: what, and how much there is now.</summary>
    public static event Action<GameDataType, int>? OnGameDataUpdatedEvent
    {
        add => Session.WalletChanged += value;
        remove => Session.WalletChanged -= value;
    }

    /// <summary>The player has changed something in the wallet: a count, a name, or what they own.</summary>
    public static event Action? OnWalletSaved { add => Session.WalletSaved += value; remove => Session.WalletSaved -= value; }

    public static void callOnGameDataUpdatedEvent(GameDataType kind, int total) => Session.WalletChanged.Raise(kind, total);

    public int GetTotalCoin() => UserProfileData_.TotalCoins;
    public int GetTotalKey() => UserProfileData_.TotalKeys;

    /// <param name="coinsFromAdmin">Given by the makers of the game, and so booked as free.</param>
    public void SetTotalCoin(int amount, CoinType coinType, bool coinsFromAdmin = false) => UserProfileData_.BookCoins(amount, coinType, coinsFromAdmin);

    /// <summary>Gives coins, or takes them when the amount is below 0.</summary>
    public void UpdateTotalCoin(int amount, CoinType coinType, bool coinsFromAdmin = false) =>
        SetTotalCoin(amount, amount < 0 ? CoinType.spentCoins : coinType, coinsFromAdmin);

    public void UpdateTotalKey(int amount, KeyType keyType) => UserProfileData_.BookKeys(amount, keyType);

    public int GetPowerCount(GameDataType power) => UserProfileData_.CountOf(power);

    public void SetPowerCount(GameDataType power, int count) => UserProfileData_.SetCount(power, count);

    /// <param name="updateFromSync">The cloud says so: nothing was used.</param>
    public void UpdatePowerCount(GameDataType power, int change, bool updateFromSync = false)
    {
        if (change < 0 && !updateFromSync)
            UserDataManager.instance.Statistics.UpdatePowerUsedData(power);
        SetPowerCount(power, GetPowerCount(power) + change);
    }

    public List<RewardData> GetRewardDataFromString(string text) => RewardData.ReadList(text);

    /// <summary>Gives coins, keys and powers. Avatars and patterns are given by the screen that shows them.</summary>
    public void UpdateReward(RewardData reward)
    {
        switch (reward.RewardType)
        {
            case var _ when reward.Value <= 0: break;
            case GameDataType.Coin: SetTotalCoin(reward.Value, CoinType.freeCoins); break;
            case GameDataType.Key: UpdateTotalKey(reward.Value, KeyType.freeKeys); break;
            case GameDataType.WordRevealPower or GameDataType.CharRevealPower or GameDataType.EyePower:
                UpdatePowerCount(reward.RewardType, reward.Value);
                break;
        }
    }

    // Items.

    public CustomiseData_Scriptable customiseData => Session.Catalogue;

    /// <summary>Chooses what the shop offers.</summary>
    /// <param name="hasVideo">A video can be shown now.</param>
    public void SetCustomiseData(bool hasVideo) => Session.Catalogue = CustomiseData_Scriptable.Read(Run.Resources.Text("customise")!, hasVideo);

    /// <summary>The avatar that stands for the player.</summary>
    public int playerAvatar => CustomiseState.InUse("Avatar", customiseData.AvatarDataList, UserProfileData_.EnableAvatar).FirstOrDefault()?.Id ?? 0;

    /// <summary>In which found words are marked. There is always one.</summary>
    public IReadOnlyList<SKColor> lineColors =>
        [
            .. CustomiseState.InUse("Color", customiseData.ColorDataList, UserProfileData_.EnableColor)
                .Select(color => color.Colour).DefaultIfEmpty(Palette.FoundWords[0]),
        ];

    /// <summary>What lies on those marks.</summary>
    public LinePattern linePattern =>
        CustomiseState.InUse("Pattern", customiseData.PatternDataList, UserProfileData_.EnablePattern).FirstOrDefault()?.OriginalPattern ?? LinePattern.Plain;

    /// <summary>How the letters of a board are drawn.</summary>
    public LetterStyle letterStyle =>
        CustomiseState.InUse("Font", customiseData.FontDataList, UserProfileData_.EnableFont).FirstOrDefault()?.Style ?? LetterStyle.All[0];

    // Categories and levels.

    public List<CategoryDetails_WithTimer> CatDetailsList_WithTimer => UserDataManager.instance.TimedCategories.Categories;
    public List<CategoryDetails_WithoutTimer> CatDetailsList_WithoutTimer => UserDataManager.instance.UntimedCategories.Categories;

    /// <param name="shouldIgnoreGameMode">Asks for the id in timed classic levels, whatever is played.</param>
    public int GetCurruntCategoryId(bool shouldIgnoreGameMode) => shouldIgnoreGameMode ? Categories.TimedId : Categories.CurrentId;

    public string GetNameFromCategoryId(int categoryId) => Categories.NameOf(categoryId);

    /// <summary>The picture of the category that is played. One that has none takes that of the second.</summary>
    public CategoryPicture GetCategorySprite(float width) => new(UserDataManager.instance.UntimedCategories.Current?.categoryId ?? 2, width);

    /// <summary>What a difficulty is called; "NULL" for one that no screen names.</summary>
    public string GetCurrentModeLocalize(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => LocaleManager.Instance.GetTextFromID("txt_easy"),
        DifficultyType.Medium => LocaleManager.Instance.GetTextFromID("txt_medium"),
        DifficultyType.Hard => LocaleManager.Instance.GetTextFromID("txt_hard"),
        DifficultyType.Extreme => LocaleManager.Instance.GetTextFromID("txt_Extreme"),
        _ => "NULL",
    };

    public bool IsCategoryLocked() => CategoryLocks.IsCategoryLocked();
    public bool isCategoryTimerRunning() => CategoryLocks.IsTimeRunning();
    public double TakeMinimumRemainingTime() => CategoryLocks.ShortestTime();

    /// <summary>Applies what the makers switched off.</summary>
    public void DisableCategoriesForAllModes() => Categories.ApplyDisabled();

    /// <summary>Asks for the special level that follows this one, if there is any.</summary>
    public void GetSpecialLevelListWOT(DifficultyType difficulty, int level) => isSpecialLevel |= SpecialLevels.Before(difficulty).Contains(level);

    /// <summary>Place among the special casual levels, from 1; -1 for an ordinary one.</summary>
    public int GetCasualSpecialLevelIndex(int levelNo) => LevelStarter.SpecialCasualIndex(levelNo);

    /// <param name="isFromLevelComplete">The puzzle screen is open already.</param>
    public void LoadCasualLevel(int levelNo, bool isFromLevelComplete, bool isNormalLevel) =>
        LevelStarter.LoadCasual(levelNo, isFromLevelComplete, isNormalLevel);
    public void LoadRushModeLevel(int levelNo, bool isFromLevelComplete) => LevelStarter.LoadRush(levelNo, isFromLevelComplete);
    public void LoadUpWord_TimerLevel(int levelNo, bool isFromLevelComplete) => LevelStarter.LoadRising(levelNo, isFromLevelComplete);

    /// <summary>Another mode, by the shares that the makers set.</summary>
    public GameMode GetModebesedOnFrequency() => OtherModes.Draw();

    /// <summary>Leaves the end of a level for another mode.</summary>
    public void OpenOtherModeEpisode(GameMode openMode, int modeNo) => OtherModes.Open(openMode, modeNo);

    public DynamicDifficulty DD_Instance => Run.State<DynamicDifficulty>();

    // Powers.

    public void TapPowerTime_Manage() => TapPowerWait.ManageTapPower();
    public string TapPower_Timer() => TapPowerWait.TapTimeLeft();

    // Gift bars, in percent.

    public int Casual_InGameGiftBarAmount => GiftBar.Casual.Amount;
    public int Extramode_InGameGiftBarAmount => GiftBar.Extramode.Amount;
    public int UPNoTimer_InGameGiftBarAmount => GiftBar.UPNoTimer.Amount;
    public int GetCWOT_InGameGiftBarAmount(DifficultyType difficulty, int categoryId) => GiftBar.Untimed(difficulty, categoryId).Amount;
    public int GetRandom_InGameGiftBarAmount(int categoryId) => GiftBar.Timed(categoryId).Amount;

    public void UpdateCasual_InGameGiftBarAmount(float amount) => GiftBar.Casual.Add(amount);
    public void UpdateExtramode_InGameGiftBarAmount(float amount) => GiftBar.Extramode.Add(amount);
    public void UpdateUPNoTimer_InGameGiftBarAmount(float amount) => GiftBar.UPNoTimer.Add(amount);
    public void UpdateCWOT_InGameGiftBarAmount(float amount, int categoryId) => GiftBar.Untimed(mode, categoryId).Add(amount);
    public void UpdateRandom_InGameGiftBarAmount(float amount, int categoryId) => GiftBar.Timed(categoryId).Add(amount);

    /// <summary>What one won level adds.</summary>
    public int GetInGameGiftFillAmount() => GiftForALevel;

    /// <summary>The makers have withdrawn it.</summary>
    public bool IsHugeGiftAvailable() => false;

    // Counters. With "reset" they begin anew.

    public int GetShopOpenCount() => PlayCounters.Get(PlayCounters.ShopVisits);
    public int GetTotalInApps() => PlayCounters.Get(PlayCounters.Purchases);
    public int GetTotalPlayedDays() => Math.Max(1, PlayCounters.Get(PlayCounters.Days));
    public int GetTotalAdBannerClicked() => PlayCounters.Get(PlayCounters.BannerClicks);
    public int GetTotalAdsSeen() => PlayCounters.Get(PlayCounters.Videos);

    public void UpdateShopOpenCount(bool reset) => PlayCounters.Count(PlayCounters.ShopVisits, reset);
    public void UpdateTotalInApps(bool reset) => PlayCounters.Count(PlayCounters.Purchases, reset);
    public void UpdateTotalPlayedDays(bool reset) => PlayCounters.Count(PlayCounters.Days, reset);
    public void UpdateTotalAdBannerClicked(bool reset) => PlayCounters.Count(PlayCounters.BannerClicks, reset, UserProperty.Banner_Ad_Clicker);
    public void UpdateTotalInterestitialAdsClicked(bool reset) =>
        PlayCounters.Count(PlayCounters.InterstitialClicks, reset, UserProperty.Interstitial_Ad_Clicker);

    /// <param name="isRescue">The video saved a level.</param>
    public void UpdateTotalAdsSeen(bool reset, bool isRescue) => PlayCounters.CountVideo(reset, isRescue);

    /// <summary>Counts a played level.</summary>
    public void Playedlevelcount() => PlayCounters.Count(PlayCounters.Levels);

    // Sales.

    public void CheckSaleForAlt()
    {
        if (GDPRController.IsPopupAccepted) SingleDaySaleController.Instance.CheckforSingleDaySale(isFromLevelComplete: false);
    }

    /// <summary>A title of the downloaded sale, by its key; empty if there is none.</summary>
    public string LocalizationAnswer(string saleName, bool onlyEN) => SpecialsaleController.Instance.Title(saleName, onlyEN);

    // Settings and the rest.

    /// <summary>Stores the tunables. An empty text only sees to it that they have a file.</summary>
    public void WriteInJson(string DataToWrite) => RemoteConfigVariablesSetter.Write(DataToWrite);

    public RemoteConfigVariablesSetter? ReadFromJson() => RemoteConfigVariablesSetter.Read();

    public IReadOnlyList<string> AIPlayerNameList_M => Run.State<OpponentNames>().Men;
    public IReadOnlyList<string> AIPlayerNameList_F => Run.State<OpponentNames>().Women;

    public bool isNightMode => PlayerPF.Get<bool>(nameof(isNightMode));

    public void ToggleNightModeStatus() => PlayerPF.Set(nameof(isNightMode), !isNightMode);

    public bool isInternetAvailable() => NativeConnectivity.IsInternetAvailable();

    /// <summary>Decides whether the player may be asked for a review.</summary>
    public void CheckForRateUsFlowConditions() => StoreReview.Decide(RateUs_Manage.Instance.IsRateUSFlowEnabled());

    /// <summary>The game's page in the store; empty where there is none.</summary>
    public string RateUsURL => StorePage.Address;

    public void OnRateus()
    {
        Run.Platform.OpenAddress(RateUsURL);
        Run.Preferences.SetInt(RateUs_Manage.RatedKey, 1);
    }

    /// <summary>A video has ended; for two more seconds screens know that it was one that interrupted them.</summary>
    public void CallSetWatchVideo_Status()
    {
        Cancel(SetWatchVideo_Status);
        After(2, SetWatchVideo_Status);
    }

    /// <summary>The player has a new name or picture, which others will see.</summary>
    public void OnProfileUpdateNotification()
    {
        if (!isInternetAvailable()) return;
        Toast.Show(new Avatar(playerAvatar, 74), "txtProfileUpdated", "txtProfileUpdatedInfo", name: "ProfileUpdateNotification");
        PlayNoticeSound();
    }

    /// <summary>
    /// Once for each tournament. It lasts for days, so a level that is being played is finished first, and so is a newcomer's first. Nor
    /// does it cover the prize of the last one. Who closes the game before that hears of it the next time.
    /// </summary>
    public void OnLeaderboardStartNotification()
    {
        var tournament = StoredTournament.Id;
        if (IsDue()) Start(Announce());

        IEnumerator<Wait> Announce()
        {
            if (IsBusy()) yield return Wait.Until(() => !IsBusy());
            // Meanwhile it may have been told, or the tournament be over.
            if (!IsDue()) yield break;
            Run.Preferences.SetInt(StoredTournament.BeginToldKey, 1);
            NewsToast.Show("LeaderboardStartNotification", new Icon(IconKind.Trophy, 74), "txtTournamentStarts", "txtTournamentStartsInfo");
            PlayNoticeSound();
        }

        bool IsDue() => StoredTournament.Id == tournament && !Run.Preferences.Has(StoredTournament.BeginToldKey);

        // The rising rows have a first lesson of their own.
        bool IsBusy() => IsPlaying || Lesson.Drag.IsDue && Lesson.RisingDrag.IsDue || StackManager.Instance.Find<Congratulation_Leaderboard>() is not null;
    }

    void SetWatchVideo_Status() => isFromWatchVideo = false;

    /// <summary>From a level's start until its result can be answered.</summary>
    bool IsPlaying => GamePlayData.instance is not null && !(isLevelComplete && InputController.CanInput);

    static void PlayNoticeSound() => UIAudioController.Instance.OnPlayAudioOneShot(Clips.Notification_Sound, 0);
}
