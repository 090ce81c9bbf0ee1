/*
 * Builds the scrolling list of achievement tiles and runs the collecting of a reward. A press on a
 * tile's button books the star and the coins at once, then opens a popup after a short wait; when
 * that has gone, the purse is refreshed and the tile plays its step to the next target.
 * CurrentContent is set from the press until the popup's return: meanwhile no second reward can be
 * taken, and a merge of player data doesn't redraw the tiles.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>All achievements, those with a reward to collect on top.</summary>
public sealed class AchievementScreen : Component
{
    /// <summary>
    /// Pitch is a tile's height of 128 plus a gap of 16. Three tiles start at 20, 164 and 308.
    /// </summary>
    const float Above = 20, Pitch = 144, UntilPopup = .45f;

    /// <summary>The tile whose reward is being shown, and how many coins that is.</summary>
    AchievementTile? CurrentContent;
    int coinRemain;

    public required ScrollView scrollRect { get; init; }

    /// <summary>It counts collected coins only once the player has seen them arrive.</summary>
    public required Purse coinObject { get; init; }

    public static Node Layout()
    {
        // The handlers below capture this variable, not its value, so they may be wired before the
        // screen exists; it is assigned before Layout returns.
        AchievementScreen screen = null!;
        var root = new Node("AchievementScreen");
        var page = root.AddPage("txtAwards", () => screen.OnCloseButtonPressed());
        var listed = UserDataManager.instance.achDetails.Index().Where(entry => entry.Item.isShow).ToList();
        // Reversed, so of several due achievements the one furthest down the file comes first.
        // Union then drops their second appearance: with 2 and 4 due among 1 to 4, the order is 4,
        // 2, 1, 3.
        var due = listed.Where(entry => entry.Item.HasReward).Reverse().ToList();
        var (view, entries) = page.AddList("Achievements", 84, Above + listed.Count * Pitch + 8);
        foreach (var (place, (index, achievement)) in due.Union(listed).Index())
        {
            // The name comes from the place in the full list, hidden achievements included, so it
            // doesn't change when a due tile moves up.
            var tile = AchievementTile.Add(entries, $"ach-{index + 1}", Above + place * Pitch, achievement);
            tile.Collect.Pressed += () => screen.OnCollectButtonPressed(tile);
        }
        screen = root.Add(new AchievementScreen { scrollRect = view, coinObject = page.Body.AddPurse("Coins", 492, 28, 124, IconKind.Coin, "") });
        screen.ShowCoins();
        return root;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnCollectButtonPressed(AchievementTile tile) => this.Press(() => Collect(tile), closedFor: .5f, delay: 0);

    public void callAchievementCollectVideo()
    {
        // Star and coins are booked by now. If another screen has come on top, the popup is
        // skipped and the tile steps on as if it had closed.
        if (this.IsOnTop()) this.Open("AchievementCollectVideo")!.Get<AchievementCollectVideo>()!.rewardValue = coinRemain;
        else OnReawrdVideoScreenBack();
    }

    /// <summary>The reward's popup has gone.</summary>
    public void OnReawrdVideoScreenBack()
    {
        ShowCoins();
        if (CurrentContent is { } tile) Start(OnAchievementCollectAnim(tile));
        CurrentContent = null;
    }

    protected override void OnEnable() => DataBaseManager.OnMerged += ShowAnew;

    protected override void OnDisable()
    {
        DataBaseManager.OnMerged -= ShowAnew;
        if (Run.IsEnding) return;
        MainScreen.instance?.OnNotificationStatus();
        MainScreen.instance?.CallRateUsFromOtherScreens();
    }

    /// <summary>Stars may have been collected on the other machine. A reward that is being shown goes on.</summary>
    void ShowAnew()
    {
        if (CurrentContent is not null) return;
        ShowCoins();
        foreach (var tile in Node.GetAllBelow<AchievementTile>()) tile.Show();
    }

    /// <summary>The star is taken and the coins are given in one step. All that follows only shows it.</summary>
    void Collect(AchievementTile tile)
    {
        var achievement = tile.Achievement;
        if (!achievement.HasReward || CurrentContent is not null) return;
        CurrentContent = tile;
        // Must be read before UpdateAchievementsData, which raises the star: from then on Current
        // is the next target, with another reward.
        coinRemain = achievement.Current.completionRewards[0].Value;
        achievement.Current.rewardCollected = true;
        // Otherwise Advance would refuse to count the next target's part for today. Both flags are
        // set before UpdateAchievementsData, whose save then takes them along.
        achievement.toDayDone = false;
        var id = int.Parse(achievement.id);
        UserDataManager.instance.UpdateAchievementsData(id);
        UserProfile.Instance.UpdateTotalCoin(coinRemain, CoinType.freeCoins);
        Run.Preferences.Increment(RateUs_Manage.AwardsCollectedKey);
        if (id == AchievementIds.ExtraAndRushLevelsWon) Run.Preferences.SetInt("CollectFreeCoinsCount", 0);

        scrollRect.Enabled = false;
        tile.ShowTaken();
        StackManager.Instance.Prepare("AchievementCollectVideo");
        After(UntilPopup, callAchievementCollectVideo);
    }

    IEnumerator<Wait> OnAchievementCollectAnim(AchievementTile tile)
    {
        yield return Wait.Until(Start(tile.StepOn()));
        // CurrentContent was cleared before this animation ended, so another reward may have been
        // taken meanwhile; then the list stays locked until that one is done.
        scrollRect.Enabled = CurrentContent is null;
    }

    void ShowCoins() => coinObject.Count.Value = UserProfile.Instance.GetTotalCoin().Grouped();
}
