using System.Numerics;

namespace Gridlume;

/// <summary>The themes of one tab, a tile for each: open ones first, then those that cost something.</summary>
public sealed partial class CategoryList(float top, bool isTimed) : Component, IArrange
{
    internal const string LastPlayedTimedKey = "LastPlayedCategoryWT";
    internal const string LastPlayedKey = "LastPlayedCategory";

    const int Columns = 3;
    const float ColumnPitch = 203.5f, RowPitch = 197, Above = 20, levelContainerHeight = 120;

    /// <summary>The list fades over this height at its foot, so its last row ends above it.</summary>
    const float Below = 64;

    /// <summary>It has boards that were made for the first steps.</summary>
    const int FirstTheme = 1;

    readonly Dictionary<int, Tile> tiles = [];
    DifficultyType difficulty;

    /// <summary>What the tiles tell.</summary>
    List<(LevelRoad, bool)> shown = [];

    /// <summary>A theme was tapped.</summary>
    public event Action<int>? Chosen;

    /// <summary>The time is over for which a theme was open.</summary>
    public event Action<int>? TimeEnded;

    public required ScrollView View { get; init; }

    /// <summary>Lies below the row of the theme that is lit.</summary>
    public required LevelStrip Strip { get; init; }

    /// <summary>Glitters on the theme that is lit.</summary>
    public required Node Glints { get; init; }

    /// <summary>Height that something else takes at the lower edge.</summary>
    public float Footer { get; set; }

    /// <summary>The themes that are shown, by their ids, in the order of their tiles.</summary>
    public IReadOnlyList<int> Displayed { get; private set; } = [];

    /// <summary>The theme that was played last, and where the player goes on. It is lit. Not every language has it.</summary>
    public int Current
    {
        get => Displayed.Contains(LastPlayed) && CategoryLocks.IsOpen(LastPlayed) ? LastPlayed : FirstTheme;
        set
        {
            LastPlayed = value;
            LightCurrent(LevelStrip.transitionTime);
        }
    }

    static Preferences Stored => Run.Current.Preferences;

    IEnumerable<CategoryDetails> Categories =>
        isTimed ? UserProfile.Instance.CatDetailsList_WithTimer : UserProfile.Instance.CatDetailsList_WithoutTimer;

    /// <summary>Of each theme, how far the player is and whether it is open.</summary>
    IEnumerable<(LevelRoad, bool)> Standing => Displayed.Select(id => (LevelRoad.Of(id, difficulty), CategoryLocks.IsOpen(id)));

    /// <summary>0 for a newcomer. One tab keeps the theme's name, the other its id.</summary>
    int LastPlayed
    {
        get => isTimed
            ? Categories.FirstOrDefault(category => category.categoryName == Stored.GetString(LastPlayedTimedKey))?.categoryId ?? 0
            : Stored.GetInt(LastPlayedKey);
        set
        {
            if (isTimed) Stored.SetString(LastPlayedTimedKey, UserProfile.Instance.GetNameFromCategoryId(value));
            else Stored.SetInt(LastPlayedKey, value);
        }
    }

    public Tile? Find(int category) => tiles.GetValueOrDefault(category);

    /// <summary>Puts the tiles in order, from the top.</summary>
    public void setCategoryData()
    {
        Displayed = [.. InOrder(Categories).Select(category => category.categoryId)];
        foreach (var (id, tile) in tiles) tile.Node.Active = Displayed.Contains(id);
        foreach (var id in Displayed.Where(id => !tiles.ContainsKey(id))) tiles[id] = AddTile(id);
        PlaceTiles(0);
        ShowCurrent();
    }

    /// <summary>Shows how far the player is in a difficulty, and what is locked.</summary>
    public void Show(DifficultyType difficulty, bool glides = false)
    {
        this.difficulty = difficulty;
        Glints.Get<ParticleColorChangeHandler>()!.OnDifficultyChanged(difficulty);
        UpdateCategoryData(glides);
    }

    /// <summary>The other machine may have won levels or opened themes. A sync without such news leaves the strip as the player has scrolled it.</summary>
    public void ShowNews()
    {
        if (!shown.SequenceEqual(Standing)) UpdateCategoryData();
    }

    public void UpdateCategoryData(bool glides = true)
    {
        shown = [.. Standing];
        foreach (var id in Displayed)
        {
            var road = LevelRoad.Of(id, difficulty);
            if (CategoryLocks.IsOpen(id))
                tiles[id].ShowProgress(road.Done, LocaleManager.Instance.GetFormattedTextFromID("txt_levelNo", new TextFormation("###", road.Next)));
            else
                tiles[id].ShowPrice(RemoteConfig.instance.category_unlock_required_coins);
            ShowTimer(id, CategoryLocks.TimeLeft(id) is not null);
        }
        LightCurrent(glides ? LevelStrip.transitionTime : 0);
    }

    /// <summary>The list ends where the window does, also where that reaches below the canvas.</summary>
    public void Arrange() => Node.Height = Stage.Height - top + ExtraTallDeviceController.Overhang - Footer;

    IEnumerable<CategoryDetails> InOrder(IEnumerable<CategoryDetails> categories) => categories
        .Where(category => CSVManager.Instance.IsPlayable(category.categoryName))
        .OrderByDescending(category => !isTimed && category.categoryId == LastPlayed)
        .ThenByDescending(category => category.isCategoryUnlocked)
        .ThenBy(category => category is { isCategoryUnlocked: true, isUnlockedThroughVideo: true })
        .ThenBy(category => category.orderId);

    /// <summary>The list begins at its top, or as far down as it takes to see where the player goes on.</summary>
    void ShowCurrent()
    {
        Arrange();
        var foot = Tile.Height / 2 - Middle(Displayed.ToList().IndexOf(Current)).Y + levelContainerHeight + Below;
        View.ScrollTo(new(0, foot - View.Node.Height));
    }

    Tile AddTile(int id)
    {
        var tile = View.Content.AddTile($"category-{id}", 0, 0, new CategoryPicture(id, 82), $"Category_Name_{id}");
        tile.Button.Pressed += () => Chosen.Raise(id);
        if (UserProfile.Instance.GetNameFromCategoryId(id) == UserProfile.Instance._currentSpecificCatOnTopName)
            tile.Node.AddPicture("Season", 16, 15, new Icon(IconKind.Star, 42) { Turn = -12 });
        return tile;
    }

    void ShowTimer(int id, bool isOpenForATime)
    {
        const string name = "Timer-Container";
        var tile = tiles[id].Node;
        if (!isOpenForATime)
        {
            tile.Find(name)?.Destroy();
        }
        else if (tile.Find(name) is null)
        {
            var badge = tile.AddBadge(name, Tile.Width / 2, 90, "", 26, Tone.Dusk);
            badge.Node.Add(new CategoryTimer(id) { txtToSet = badge.Label }).Ended += category => TimeEnded.Raise(category);
        }
    }

    void LightCurrent(float seconds)
    {
        foreach (var (id, tile) in tiles) tile.IsCurrent = id == Current;
        PlaceTiles(seconds);
        if (Strip.Node.Active) Strip.Show(Current, difficulty, seconds);
    }

    /// <summary>The rows below the lit theme make room for its levels. "Random" has none of its own to show.</summary>
    void PlaceTiles(float seconds)
    {
        var lit = Displayed.ToList().IndexOf(Current);
        Strip.Node.Active = lit >= 0 && difficulty != DifficultyType.Random;
        var gap = Strip.Node.Active ? levelContainerHeight : 0;
        foreach (var (i, id) in Displayed.Index())
            tiles[id].Node.Glide(Middle(i) - new Vector2(0, i / Columns > lit / Columns ? gap : 0), seconds);
        View.Content.Height = Above + (Displayed.Count + Columns - 1) / Columns * RowPitch + gap + Below;
        if (lit < 0) return;
        Strip.Node.Glide(new(Page.Margin + Stage.Width / 2, Middle(lit).Y - RowPitch + (Tile.Height - LevelStrip.Height) / 2), seconds);
        Strip.PointAt(Middle(lit).X - Page.Margin - 24, seconds);
        Glints.Position = Middle(lit) + new Vector2(0, Tile.Height / 2);
        Glints.ToFront();
    }

    /// <summary>Of a tile in the plain grid.</summary>
    static Vector2 Middle(int index) =>
        new(Page.Margin + 24 + index % Columns * ColumnPitch + Tile.Width / 2, -Above - index / Columns * RowPitch - Tile.Height / 2);
}
