namespace Gridlume;

// The strip below the theme that is lit: any level that is open can be played again there, and only there the special ones.
public sealed partial class EpisodeScreen
{
    /// <summary>Shows the strip below the theme that is lit.</summary>
    /// <param name="shouldUpdate">It glides there from where it was.</param>
    /// <param name="shouldCheckForNextCategory">A theme, or a difficulty, that is finished first gives way to the next.</param>
    public void SetLevelContainer(bool shouldUpdate, bool shouldCheckForNextCategory)
    {
        if (shouldCheckForNextCategory && IsTimed) LightNextUnfinishedTheme();
        if (shouldCheckForNextCategory && !IsTimed && ClassicWithoutTimerLastUnlockedLevel(Shown.Current) >= UserProfile.TotalLevel) UpdateMode();
        Shown.Show(UserProfile.mode, glides: shouldUpdate);
    }

    /// <summary>Once the easy levels of the lit theme are won, goes on to the next difficulty that has levels left.</summary>
    public void UpdateMode()
    {
        var theme = UserProfile.Instance.CatDetailsList_WithoutTimer[WithoutTimer.Current - 1];
        if (theme.lastUnlockedLevelEasy <= UserProfile.TotalLevel) return;
        var harder = CategoryDetails_WithoutTimer.Difficulties.Where(difficulty => difficulty > UserProfile.mode);
        OnDifficultyButton(harder.FirstOrDefault(difficulty => theme.LastUnlockedLevel(difficulty) < UserProfile.TotalLevel, UserProfile.mode));
    }

    /// <param name="button">Named "Level-" and its number.</param>
    public void OnLevelButtonPressed(Node button) => PlayFromStrip(button, isSpecial: false);

    /// <param name="button">Named "special-" and the number of the level that it follows.</param>
    public void OnSpecialLevels_WithTimer(Node button) => PlayFromStrip(button, isSpecial: true);

    public void OnSpecialLevels_WithoutTimer(Node button) => PlayFromStrip(button, isSpecial: true);

    void ListenToStrips()
    {
        WithTimer.Strip.LevelPressed += OnLevelButtonPressed;
        WithoutTimer.Strip.LevelPressed += OnLevelButtonPressed;
        WithTimer.Strip.SpecialPressed += OnSpecialLevels_WithTimer;
        WithoutTimer.Strip.SpecialPressed += OnSpecialLevels_WithoutTimer;
    }

    /// <summary>A special level opens once the level before it is won.</summary>
    void PlayFromStrip(Node button, bool isSpecial)
    {
        var level = int.TryParse(button.Name.Split('-')[^1], out var number) ? number : 0;
        var (theme, lastUnlocked) = (UserProfile.Instance.GetNameFromCategoryId(Shown.Current), LevelRoad.Of(Shown.Current, UserProfile.mode).Unlocked);
        if (level + (isSpecial ? 1 : 0) <= lastUnlocked) this.Press(() => btn_levels(theme, level, lastUnlocked, isSpecial), delay: 0);
        else this.Press(() => button.Refuse(), Tap.None, closedFor: isSpecial ? .7f : 1, delay: 0);
    }

    void LightNextUnfinishedTheme()
    {
        var lit = WithTimer.Current;
        WithTimer.Current = WithTimer.Displayed.Order().FirstOrDefault(theme => theme >= lit && IsUnfinished(theme), lit);

        static bool IsUnfinished(int theme) =>
            CategoryLocks.IsOpen(theme) && LevelRoad.Of(theme, DifficultyType.WithTimer) is var road && road.Unlocked < road.Count;
    }
}
