using System.Xml;

namespace Gridlume;

/// <summary>The levels that a tester plays in place of the game's own. Where there is none, a notice says so, and the game's own comes.</summary>
public static class TestLevels
{
    static bool AreInUse => !UserProfile.Instance.isResouceLevel;

    /// <summary>The group of a file that is played. Not every difficulty has one.</summary>
    static ModesForLevel? Group => UserProfile.CurrentGameMode == GameMode.Classic_WithTimer ? ModesForLevel.WithTimer
        : Enum.TryParse($"{UserProfile.mode}", out ModesForLevel group) ? group
        : null;

    public static string FileOf(string category) => $"Levels/{category}.xml";

    public static Level? GetClassicLevelData(int LevelNo) => AreInUse ? InThemeFile(LevelNo, (table, group) => table.Ordinary(group)) : null;

    public static SpecialLevel? GetClassicLevelData_Special(int LevelNo) => AreInUse ? InThemeFile(LevelNo, (table, group) => table.Special(group)) : null;

    public static Level? GetDailyPuzzleLevelData(int LevelNo) =>
        AreInUse ? Find(LevelNo, "the daily document", GetDailyPuzzleLevelXMLData("Animals").Levels) : null;

    /// <summary>Keeps a downloaded file as it came, plain or enciphered. One that is no document leaves the earlier one in its place.</summary>
    /// <returns>What was wrong with it, if anything.</returns>
    public static string? Store(string file, WebAnswer answer)
    {
        if (!answer.IsSuccess) return answer.Error;
        try
        {
            ForeignXml.Parse(answer.Text.StartsWith('<') ? answer.Text : DataEncryptor.Decrypt(answer.Text));
        }
        catch (XmlException e)
        {
            return e.Message;
        }
        Run.Current.Files.Write(file, answer.Body);
        return null;
    }

    /// <summary>It comes with the game. Boards are the same in every language, so one without a document of its own has the English one.</summary>
    static DailyPuzzleXMLData GetDailyPuzzleLevelXMLData(string CategoryName)
    {
        var resources = Run.Current.Resources;
        var own = $"{UserProfile.language}/DailyPuzzle/{CategoryName}";
        return DailyPuzzleXMLData.Read(resources.Text(resources.Has(own) ? own : $"EN/DailyPuzzle/{CategoryName}")!);
    }

    static T? InThemeFile<T>(int levelNo, Func<ClassicXMLData, ModesForLevel, IReadOnlyList<T>> levels) where T : Level
    {
        var file = FileOf(UserProfile.category);
        var table = XMLParser.Read(file, isEncrypted: true, document => ClassicXMLData.Read(document.ToString()));
        return Find(levelNo, file, group => table is null ? [] : levels(table, group));
    }

    static T? Find<T>(int levelNo, string source, Func<ModesForLevel, IReadOnlyList<T>> levels) where T : Level
    {
        Run.Current.Log.Debug(
            $"{UserProfile.CurrentGameMode}:: currentgamemode :: catagory :: {UserProfile.category} :: userprmode :: {UserProfile.mode} :: {levelNo}");
        var found = Group is { } group ? levels(group).FirstOrDefault(level => level.Id == levelNo && HasRoom(level)) : null;
        if (found is null) TestToast.Show($"No level {levelNo} in {source}: this is the game's own.");
        return found;
    }

    /// <summary>A slip of the finger must not ask for millions of words.</summary>
    static bool HasRoom(Level level)
    {
        var cells = int.Parse(level.Size[0]) * int.Parse(level.Size[1]);
        int[] counts = [level.Swap, level.BeforeAfter, level.CrossWords, .. Level.ReadSlot(level.WordsSlot)];
        return counts.All(count => count >= 0 && count <= cells);
    }
}
