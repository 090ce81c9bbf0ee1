/*
 * Holds the begun levels of one mode in memory, grouped by LevelGroup, and writes the whole file
 * again at each Store. The constructor fills the groups from the file; Begin and CountLostTry look
 * a level up and go through Store to change it. Store and the short lookups work on Current, so
 * UserProfile must already point to the right language, category and difficulty when they are
 * called. Exchange names the attributes of a level for both reading and writing, which keeps the
 * two in step.
 */
using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>All levels of a mode that the player has begun, and their file.</summary>
public sealed class LevelRecords
{
    /// <summary>
    /// Roots that mark a file as belonging to some particular record. IsOwn refuses them under any
    /// other name, so a casual file with the root "ClassicLevelData" is not read, while an unlisted
    /// root passes if its children are all languages.
    /// </summary>
    static readonly IReadOnlyList<string> SaveRoots =
        [
            "ClassicLevelData", "CasualLevelData", "RushModeLevelData", "UpWordTimerLevelData",
            nameof(CategoryDetails_WithTimer), nameof(CategoryDetails_WithoutTimer),
        ];

    readonly string fileName;
    readonly bool isClassic;
    readonly bool hasTypes;
    readonly Dictionary<LevelGroup, List<LevelData>> groups = [];

    /// <param name="name">Of the file, without its ending.</param>
    /// <param name="isClassic">Levels belong to a category and a difficulty.</param>
    /// <param name="hasTypes">There are special levels and gifts.</param>
    internal LevelRecords(string name, bool isClassic = false, bool hasTypes = true)
    {
        (fileName, this.isClassic, this.hasTypes) = (name + ".xml", isClassic, hasTypes);
        // A refused file leaves the groups empty, and the next Store then writes over it.
        if (XMLParser.Read(fileName, isEncrypted: true, document => IsOwn(document.Root!, name) ? document.Root : null) is { } root)
            Read(root);
    }

    /// <summary>What the player plays now, as this mode counts it.</summary>
    public LevelGroup Current => isClassic ? new(UserProfile.language, UserProfile.category, UserProfile.mode) : new(UserProfile.language);

    /// <summary>
    /// Goes through the groups of all languages, categories and difficulties, so the condition
    /// alone limits what is counted.
    /// </summary>
    public int CountWon(Func<LevelGroup, bool> isMeant) =>
        groups.Where(group => isMeant(group.Key)).Sum(group => group.Value.Count(level => level.IsWon));

    public bool IsWon(int levelNo, LevelType type = LevelType.Normal) => Find(levelNo, type) is { IsWon: true };

    public LevelData? Find(int levelNo, LevelType type = LevelType.Normal) => Find(Current, levelNo, type);

    /// <summary>
    /// Hands out the stored object itself, so a change to it is seen here at once but reaches the
    /// file only with the next save. Number and type together identify a level: normal level 5 and
    /// special level 5 are two records.
    /// </summary>
    public LevelData? Find(LevelGroup group, int levelNo, LevelType type = LevelType.Normal)
    {
        // An unknown group counts as empty and is not added by looking.
        foreach (var level in groups.GetValueOrDefault(group) ?? [])
        {
            if (level.LevelNo == levelNo && level.type == type)
                return level;
        }
        return null;
    }

    /// <summary>The player begins a level. One that is known stays as it is.</summary>
    public void Begin(LevelData level)
    {
        if (Find(level.LevelNo, level.type) is null)
            Store(level);
    }

    /// <summary>Puts a level in the place of the stored one and saves.</summary>
    public void Store(LevelData level)
    {
        // Stands before any change to the groups, because the check throws for a name such as
        // "Road Trip"; the level is then neither added nor written.
        if (isClassic)
        {
            // Categories name elements. One bad name would keep the whole file from being saved.
            XmlConvert.VerifyNCName(UserProfile.category);
        }
        if (!groups.TryGetValue(Current, out var levels))
            groups[Current] = levels = [];
        var place = levels.FindIndex(stored => stored.LevelNo == level.LevelNo && stored.type == level.type);
        if (place < 0)
            levels.Add(level);
        else
            levels[place] = level;
        Save();
    }

    /// <summary>One more lost try of the current level, unless it was won before.</summary>
    public void CountLostTry()
    {
        // Looks for a normal level only. One that was never begun gets a new record, which starts
        // with Status 0 and so counts its first lost try as 1.
        var level = Find(UserProfile.CurrentLevel)
            ?? new() { LevelNo = UserProfile.CurrentLevel, categoryName = UserProfile.category };
        if (!level.IsWon)
        {
            level.retryCount++;
            level.Slot = UserProfile.slotno;
            Store(level);
        }
    }

    /// <summary>The root's name is free, but a file that was swapped with another must not pass as a player without levels.</summary>
    static bool IsOwn(XElement root, string name) =>
        root.Name == name
        || !SaveRoots.Contains(root.Name.LocalName) && root.Elements().All(child => Enum.TryParse(child.Name.LocalName, ignoreCase: true, out Language _));

    void Read(XElement root)
    {
        foreach (var language in root.Elements())
        {
            if (!isClassic)
            {
                // The empty name and None equal the defaults that Current uses in these modes.
                // Other values would make a different key, and Find would miss the levels that
                // were read.
                ReadLevels(language, language, "", DifficultyType.None);
                continue;
            }
            foreach (var category in language.Elements())
            {
                foreach (var mode in category.Elements())
                {
                    // Levels under an unknown difficulty are left out, and since Save writes only
                    // the groups, they are gone from the file after the next Store.
                    if (Enum.TryParse(mode.Name.LocalName, ignoreCase: true, out DifficultyType difficulty))
                        ReadLevels(mode, language, category.Name.LocalName, difficulty);
                }
            }
        }
    }

    void ReadLevels(XElement parent, XElement language, string category, DifficultyType mode)
    {
        if (!Enum.TryParse(language.Name.LocalName, ignoreCase: true, out Language known))
            return;
        // Assigns a fresh list, so if two elements lead to the same group, for example names that
        // differ only in case, the later one replaces the earlier.
        var levels = groups[new(known, category, mode)] = [];
        foreach (var element in parent.Elements("Level"))
        {
            // LevelNo begins at 0, so an entry that brings no number is dropped here.
            if (ReadLevel(element) is { LevelNo: > 0 } level)
                levels.Add(level);
        }
    }

    LevelData ReadLevel(XElement element)
    {
        // Set before the attributes are read, so an entry without a Status counts as won, unlike a
        // level begun in play, which starts at 0.
        var level = new LevelData { Status = 1 };
        Exchange(new XmlFields(element) { IsForgiving = true }, level);
        return level;
    }

    /// <summary>
    /// The root gets the file's name without its ending, which is what IsOwn looks for when the
    /// file is opened again.
    /// </summary>
    void Save() => XMLParser.SaveXML(
        writer => new XmlFields(writer).Inside(Path.GetFileNameWithoutExtension(fileName), WriteLanguages), fileName, doEncrypt: true);

    void WriteLanguages(XmlFields root)
    {
        // Outside classic modes the language is the whole key, so each language has exactly one
        // group and Single can't fail. A key with more parts would break that.
        foreach (var language in groups.GroupBy(group => $"{group.Key.language}"))
            root.Inside(language.Key, isClassic ? fields => WriteCategories(fields, language) : fields => WriteLevels(fields, language.Single().Value));
    }

    void WriteCategories(XmlFields language, IEnumerable<KeyValuePair<LevelGroup, List<LevelData>>> groups)
    {
        foreach (var category in groups.GroupBy(group => group.Key.categoryName))
        {
            language.Inside(category.Key, fields =>
            {
                foreach (var (group, levels) in category) fields.Inside($"{group.mode}", mode => WriteLevels(mode, levels));
            });
        }
    }

    void WriteLevels(XmlFields fields, List<LevelData> levels)
    {
        foreach (var level in levels) fields.Inside("Level", element => Exchange(element, level));
    }

    void Exchange(XmlFields fields, LevelData level)
    {
        fields.Attribute("LevelNo", ref level.LevelNo);
        if (hasTypes)
        {
            // The type travels as text. Reading takes "Special" in any case and treats everything
            // else as normal; writing gets the same value back.
            var type = level.type == LevelType.Special ? "Special" : "Normal";
            fields.Attribute("LevelType", ref type);
            level.type = type.Equals("Special", StringComparison.OrdinalIgnoreCase) ? LevelType.Special : LevelType.Normal;
        }
        fields.Attribute("Status", ref level.Status);
        if (isClassic)
            fields.Attribute("Slot", ref level.Slot);
        fields.Attribute("RetryCount", ref level.retryCount);
        if (hasTypes)
            fields.Attribute("RewardGiven", ref level.rewardGiven);
        // A classic level's category is the name of an element around it, so it isn't repeated
        // here, and categoryName stays empty in classic levels read from the file.
        if (isClassic)
            return;
        fields.Attribute("CategoryName", ref level.categoryName);
        if (hasTypes)
            fields.Attribute("ExtraModeId", ref level.ExtraModeIndex);
    }
}
