using System.Globalization;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>
/// What the player left in the middle: one classic level without a clock, and the daily puzzle in each of its
/// difficulties. Every change is saved.
/// </summary>
public sealed class SavedGame
{
    const string FileName = "Current_Progress.xml";
    const string DailyName = "DailyPuzzle_Current_Details";
    const string LanguageName = "language";

    /// <summary>A preference, as all that belongs to the classic level and isn't in the file.</summary>
    const string MarkedKey = "PencilMarkedWord";

    readonly XDocument document;
    readonly XElement root;

    internal SavedGame()
    {
        document = XMLParser.Read(FileName, isEncrypted: true, stored => IsSavedGame(stored.Root!) ? stored : null)
            ?? new(new XElement("Resources"));
        root = document.Root!;
        // Older versions didn't note the language. It is most likely the present one, which may not be that of the next start.
        var older = root.Descendants().Where(element => element.Element("Hint") is not null && element.Attribute(LanguageName) is null).ToList();
        older.ForEach(puzzle => NoteLanguage(puzzle));
        if (older.Count > 0) Save();
    }

    /// <summary>The classic level, if there is one in the player's language.</summary>
    public StoredPuzzle? Classic => StoredPuzzle.Read(IfSpoken(root.Element(StoredPuzzle.ElementName))) is { } puzzle
        ? puzzle with { Marked = Run.Current.Preferences.GetString(MarkedKey) }
        : null;

    /// <summary>The player starts a classic level; an older one is forgotten.</summary>
    public void ClassicProgressAddInXml(StoredPuzzle puzzle)
    {
        root.Element(StoredPuzzle.ElementName)?.Remove();
        root.Add(NoteLanguage(puzzle.Write()));
        Save();
    }

    /// <summary>The classic level has ended or won't be taken up again.</summary>
    public void removeCurrentXmlProgress()
    {
        if (root.Element(StoredPuzzle.ElementName) is { } classic)
        {
            classic.Remove();
            Run.Current.Preferences.Delete(InGameGIftAnim.LeftKey);
            Run.Current.Preferences.Delete(LevelSpentTimeController.SecondsKey);
            Run.Current.Preferences.Delete(MarkedKey);
            Save();
        }
    }

    /// <summary>A word was found in the level that is played. Other modes than the two are not kept.</summary>
    public void FindWord(string word)
    {
        var level = UserProfile.CurrentGameMode switch
        {
            GameMode.Classic_WithoutTimer => root.Element(StoredPuzzle.ElementName),
            GameMode.DailyPuzzle => StoredDaily(UserProfile.mode),
            _ => null,
        };
        if (level?.Element("FindWord") is { } found)
        {
            var before = found.Attribute("value")?.Value;
            found.SetAttributeValue("value", string.IsNullOrEmpty(before) ? word : $"{before},{word}");
            Save();
        }
    }

    /// <summary>The pencil has marked a word in the level that is played. Only the classic one is kept with it.</summary>
    public void Mark(string word)
    {
        if (root.Element(StoredPuzzle.ElementName) is not null) Run.Current.Preferences.SetString(MarkedKey, word);
    }

    /// <summary>Notes what is left on the gift's clock. Answers whether there is a classic level to note it in.</summary>
    public bool InGameGiftTimeSaveInXML(float seconds)
    {
        if (root.Element(StoredPuzzle.ElementName)?.Element("InGameGift") is not { } gift) return false;
        gift.SetAttributeValue("Time", seconds);
        Save();
        return true;
    }

    /// <summary>The difficulty of the daily puzzle that was chosen last; none before today's first.</summary>
    public DifficultyType? DailyMode
    {
        get => Enum.TryParse(root.Element(DailyName)?.Element("CurrentMode")?.Value, ignoreCase: true, out DifficultyType mode) ? mode : null;
        set
        {
            if (root.Element(DailyName) is { } daily)
            {
                daily.SetElementValue("CurrentMode", value);
                Save();
            }
        }
    }

    public bool StatusOfDailyPuzzle(DifficultyType difficulty) => Daily(difficulty) is not null;

    /// <summary>The player starts today's puzzle in a difficulty, or goes on with it: then it stays as it is.</summary>
    public void DailyPuzzleProgressAddInXml(DifficultyType difficulty, int levelNo, IReadOnlyList<StoredWord> words)
    {
        if (root.Element(DailyName) is not { } daily)
            root.Add(daily = new XElement(DailyName, new XElement("CurrentMode")));
        if (Daily(difficulty) is null)
        {
            StoredDaily(difficulty)?.Remove();
            daily.Add(NoteLanguage(new($"{difficulty}",
                new XElement("Levelno", levelNo),
                new XElement("Sloat", UserProfile.slotno),
                new XElement("FindWord", new XAttribute("value", "")),
                new XElement("FindWordCount"),
                new XElement("TotalCount", words.Count),
                new XElement("AllWord"),
                new XElement("Hint", words.Select((word, id) =>
                {
                    var element = StoredPuzzle.WriteWord("Word", word);
                    element.SetAttributeValue("ID", id);
                    return element;
                })))));
        }
        Save();
    }

    /// <summary>0 for a difficulty that wasn't started today.</summary>
    public int TotalCountOfDailyPuzzleSpell(DifficultyType difficulty) =>
        int.TryParse(Daily(difficulty)?.Element("TotalCount")?.Value, CultureInfo.InvariantCulture, out var count) ? count : 0;

    public IReadOnlyList<string> DailyFound(DifficultyType difficulty) =>
        StoredPuzzle.Split(Daily(difficulty)?.Element("FindWord")?.Attribute("value")?.Value);

    public int TotalCountOfFindDailyPuzzleSpell(DifficultyType difficulty) => DailyFound(difficulty).Count;

    /// <summary>How many are left of a puzzle that is under way. 0 before its first word is found.</summary>
    public int TotalRemainningDailyPuzzleSpell(DifficultyType difficulty) =>
        TotalCountOfFindDailyPuzzleSpell(difficulty) is > 0 and var found ? TotalCountOfDailyPuzzleSpell(difficulty) - found : 0;

    /// <summary>The words that are still to be found.</summary>
    public IReadOnlyList<StoredWord> GetDilypuzzleAns(DifficultyType difficulty)
    {
        var found = DailyFound(difficulty);
        return StoredPuzzle.ReadWords(Daily(difficulty)?.Element("Hint"))?.FindAll(word => !found.Contains(word.Name)) ?? [];
    }

    /// <summary>The day is over, or one difficulty begins anew.</summary>
    public void RemoveDaily(DifficultyType? difficulty = null)
    {
        if ((difficulty is { } one ? StoredDaily(one) : root.Element(DailyName)) is { } gone)
        {
            gone.Remove();
            Save();
        }
    }

    XElement? Daily(DifficultyType difficulty) => IfSpoken(StoredDaily(difficulty));

    XElement? StoredDaily(DifficultyType difficulty) => root.Element(DailyName)?.Element($"{difficulty}");

    static XElement NoteLanguage(XElement puzzle)
    {
        puzzle.SetAttributeValue(LanguageName, CSVManager.LanguageCode);
        return puzzle;
    }

    /// <summary>None for a puzzle with the words of another language.</summary>
    static XElement? IfSpoken(XElement? puzzle) => puzzle?.Attribute(LanguageName)?.Value == CSVManager.LanguageCode ? puzzle : null;

    /// <summary>Other files have the same root.</summary>
    static bool IsSavedGame(XElement root) => root.Name == "Resources" && !root.HasAttributes
        && (!root.HasElements || root.Element(StoredPuzzle.ElementName) is not null || root.Element(DailyName) is not null);

    void Save() => XMLParser.SaveXML(document, FileName, doEncrypt: true);
}
