using GamePlayLogic;

namespace Gridlume;

/// <summary>Levels of a theme that the player has chosen. A special level has the number of the ordinary one that follows it.</summary>
public abstract class ClassicMode : PuzzleMode
{
    /// <summary>In the order in which they were found.</summary>
    protected List<string> FindWord_Dictionary { get; } = [];

    public override ModeFacts Facts => new() { HasSpecialLevels = true };

    public override bool IsReplay => Store.CheckIfLevelCompleted_Classic(UserProfile.CurrentLevel, LevelProgress.CurrentType);

    protected static int Theme => Categories.CurrentId;

    /// <summary>The level that "Next" leads to.</summary>
    protected abstract int NextLevel { get; }

    protected override IEnumerable<string> WordsForBook => FindWord_Dictionary;

    public override void Found(WORD word, Finder by)
    {
        FindWord_Dictionary.Add(word.Text);
        base.Found(word, by);
    }

    public override void Next()
    {
        UserProfile.CurrentLevel = NextLevel;
        Store.CreateNodeForClassicLevelData(new()
        {
            LevelNo = NextLevel,
            type = Profile.isSpecialLevel ? LevelType.Special : LevelType.Normal,
        });
    }

    protected static void UpdateXmlDataForClassicMode(bool addsToGift) =>
        LevelProgress.Record(
            Store.GetClassicLevelData(UserProfile.CurrentLevel, LevelProgress.CurrentType), Store.UpdateXMlDataforClassicLevelData, addsToGift);

    /// <summary>Opens the theme's next level, if this was the last open one.</summary>
    protected static bool OpenNextLevel<T>(CategoryFile<T> file) where T : CategoryDetails, new()
    {
        if (IsSpecial || file.Current?.Advance(UserProfile.mode, UserProfile.CurrentLevel) != true) return false;
        file.Save();
        return true;
    }
}
