namespace Gridlume;

/// <summary>A board of a match.</summary>
public sealed record MultiplayerlevelDetails(ModesForLevel DifficultyLevel, string levelGrid);

/// <summary>The boards of one match.</summary>
public sealed record MultiplayerLevelSlots(IReadOnlyList<MultiplayerlevelDetails> multiplayerLevelDetails);

/// <summary>The levels of all modes, as tools/Levels wrote them. Tables are read when first asked for.</summary>
public sealed class LevelSlotsManager
{
    internal const string NextMatchKey = "MultiplayerLevelNumber";

    readonly Dictionary<string, ClassicXMLData> tables = [];
    readonly Dictionary<string, CasualLevelScriptable> lists = [];

    /// <summary>How many boards of each size and difficulty have been handed out since the game was started.</summary>
    readonly Dictionary<(string Grid, ModesForLevel Mode), int> handedOut = [];

    public static LevelSlotsManager Instance => Run.Current.State<LevelSlotsManager>();

    static Preferences Preferences => Run.Current.Preferences;

    /// <summary>The classic level for a player of the current type: 1 for one who struggles, 2 for most, 3 for one who flies through.</summary>
    public Level? GetLevelForClassicMode(int levelnumber, ModesForLevel levelMode) =>
        GetClassicLevelXMLData().Ordinary(levelMode).LastOrDefault(level => level.Id <= levelnumber);

    /// <param name="levelnumber">Its place among the special levels of the difficulty, from 1.</param>
    public SpecialLevel? GetLevelForClassicMode_Special(int levelnumber, ModesForLevel levelMode) =>
        GetClassicLevelXMLData().Special(levelMode).LastOrDefault(level => level.Id <= levelnumber);

    public CasualLevelDetails? GetLevelDetailsForCasual(int levelnumber) => List("casual", 50)[levelnumber];

    public CasualLevelDetails? GetLevelDetailsForCasual_Special(int levelnumber) => List("casual-special", 15)[levelnumber];

    public CasualLevelDetails? GetLevelDetailsForRushMode(int levelnumber) => List("rush", 50)[levelnumber];

    public CasualLevelDetails? GetLevelDetailsForUpwordMode(int levelnumber) => List("rising", 50)[levelnumber];

    public CasualLevelDetails? GetLevelDetailsForExtraMode(int levelnumber, SubExtraMode extraMode) => List(extraMode switch
    {
        SubExtraMode.UpperLower => "extra-upperlower",
        SubExtraMode.FillInTheBlanks => "extra-fill",
        _ => "extra-find",
    }, 40)[levelnumber];

    /// <summary>The next board of a size: all of a difficulty come in turn.</summary>
    public Level? GetLevelFromGrid(string Grid, ModesForLevel mode) => Next(Grid, mode, Table(Grid.ToLowerInvariant()).Ordinary(mode));

    /// <summary>The one that will be handed out next.</summary>
    public Level? PeekLevelFromGrid(string Grid, ModesForLevel mode) =>
        Table(Grid.ToLowerInvariant()).Ordinary(mode) is { Count: > 0 } levels ? levels[handedOut.GetValueOrDefault((Grid, mode)) % levels.Count] : null;

    public SpecialLevel? GetLevelFromGrid_Special(string Grid, ModesForLevel mode) => Next(Grid, mode, Table(Grid.ToLowerInvariant()).Special(mode));

    /// <summary>The boards of the next match. The match itself counts the preference up.</summary>
    public MultiplayerLevelSlots GetMultiplayerLevelDetails()
    {
        var matches = Run.Current.Resources.Text("levels/match")!.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (Preferences.GetInt(NextMatchKey) >= matches.Length)
            Preferences.SetInt(NextMatchKey, 0);
        return new([.. matches[Preferences.GetInt(NextMatchKey)].Split(',').Select(board => board.Split(' '))
            .Select(board => new MultiplayerlevelDetails(Enum.Parse<ModesForLevel>(board[0]), board[1]))]);
    }

    /// <summary>Which of the three classic tables suits the player. It is the same for all categories.</summary>
    public int GetLevelSlotForCategory() => (int)UserProfile.Instance.DD_Instance.GetPlayerType(UserProfile.mode);

    /// <summary>That table.</summary>
    public ClassicXMLData GetClassicLevelXMLData()
    {
        UserProfile.slotno = GetLevelSlotForCategory();
        return Table($"classic-{UserProfile.slotno}");
    }

    T? Next<T>(string grid, ModesForLevel mode, IReadOnlyList<T> levels) where T : Level
    {
        if (levels.Count == 0)
            return null;
        var next = handedOut.GetValueOrDefault((grid, mode)) % levels.Count;
        handedOut[(grid, mode)] = next + 1;
        return levels[next];
    }

    ClassicXMLData Table(string name)
    {
        if (!tables.TryGetValue(name, out var table))
            tables[name] = table = ClassicXMLData.Read(Run.Current.Resources.Text("levels/" + name) ?? "<Resources />", Refused(name));
        return table;
    }

    CasualLevelScriptable List(string name, int repeated)
    {
        if (!lists.TryGetValue(name, out var list))
            lists[name] = list = new(Run.Current.Resources.Text("levels/" + name) ?? "", repeated, Refused(name));
        return list;
    }

    static Action<string> Refused(string name) => entry => Run.Current.Log.Warning($"No level in {name}: {entry}");
}
