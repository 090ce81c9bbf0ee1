using GamePlayLogic;

namespace Gridlume;

/// <summary>Levels of a theme that the player has chosen. A special level has the number of the ordinary one that follows it.</summary>
public abstract class ClassicMode : PuzzleMode
{
    readonly List<string> found = [];

    public override ModeFacts Facts => new() { HasSpecialLevels = true };

    /// <summary>The level that "Next" leads to.</summary>
    protected abstract int NextLevel { get; }

    protected override bool IsReplay => Store.CheckIfLevelCompleted_Classic(UserProfile.CurrentLevel, LevelProgress.CurrentType);

    protected override IEnumerable<string> WordsForBook => found;

    public override void Prepare()
    {
        base.Prepare();
        found.AddRange(Board.Grid.filledWords.Where(word => word.isCompleted).Select(word => word.Text));
    }

    public override void Found(WORD word, Finder by)
    {
        found.Add(word.Text);
        base.Found(word, by);
    }

    public override void Next()
    {
        UserProfile.CurrentLevel = NextLevel;
        Store.CreateNodeForClassicLevelData(new()
        {
            LevelNo = NextLevel,
            type = Profile.isSpecialLevel ? LevelType.Special : LevelType.Normal,
            Slot = UserProfile.slotno,
        });
    }

    protected static void RecordWin(bool addsToGift) =>
        LevelProgress.Record(Store.GetClassicLevelData(UserProfile.CurrentLevel, LevelProgress.CurrentType), Store.UpdateXMlDataforClassicLevelData, addsToGift);

    /// <summary>Opens the theme's next level, if this was the last open one.</summary>
    protected static bool OpenNextLevel<T>(CategoryFile<T> file) where T : CategoryDetails, new()
    {
        if (IsSpecial || file.Current?.Advance(UserProfile.mode, UserProfile.CurrentLevel) != true) return false;
        file.Save();
        return true;
    }
}
