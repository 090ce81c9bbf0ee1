using System.Xml.Linq;

namespace Gridlume;

/// <summary>All categories of classic levels, with or without a clock; the one with id n stands at place n - 1.</summary>
public sealed class CategoryFile<T> : IXmlRecord where T : CategoryDetails, new()
{
    const string ElementName = "CategoryDetails";

    /// <summary>So many of the first are open from the start, and so many when the makers want more.</summary>
    const int OpenCategories = 3, MoreOpenCategories = 5;

    /// <summary>Players from before the list was put in its present order began with these.</summary>
    static readonly IReadOnlyList<string> OnceOpen = ["Animals", "Food", "IntheHouse", "Nature", "Christmas", "RoadTrip"];

    public static string XmlRoot => typeof(T).Name;

    public List<T> Categories { get; private init; } = [];

    /// <summary>The one that is played. None in modes that draw their words from elsewhere.</summary>
    public T? Current => Categories.Find(category => category.categoryName == UserProfile.category);

    /// <summary>It was read from the file of an older version, whose root has another name.</summary>
    internal bool IsInherited { get; private init; }

    static bool IsTimed => typeof(T) == typeof(CategoryDetails_WithTimer);

    static IReadOnlyList<Season> Seasons => Season.All(IsTimed);

    public void Exchange(XmlFields fields) => fields.Elements(ElementName, Categories);

    public void Save() => XmlToClass.ClassToXml(this, XmlRoot);

    /// <param name="anew">Begins again, whatever is stored.</param>
    /// <param name="seasons">A text that names the categories whose time of the year it is.</param>
    /// <param name="reorder">The list may be from before its present order.</param>
    public static CategoryFile<T> Open(bool anew, string seasons, bool reorder = false)
    {
        // A whole copy is better than a mended one, and a mended one better than none.
        var whole = anew ? null : Read(forgiving: false);
        var file = whole ?? (anew ? null : Read(forgiving: true)) ?? New();
        var changed = file.AddNewOnes(reorder) | file.UnlockNextOnes() | file.FollowSeasons(seasons);
        if (changed || whole is not { IsInherited: false })
            file.Save();
        return file;
    }

    internal void OpenFirstOnes()
    {
        if (UnlockNextOnes())
            Save();
    }

    static CategoryFile<T>? Read(bool forgiving) => XMLParser.Read(XmlRoot + ".xml", isEncrypted: true, document => Read(document.Root!, forgiving));

    static CategoryFile<T>? Read(XElement root, bool forgiving)
    {
        var elements = root.Descendants(ElementName).ToList();
        // This attribute tells the two files apart.
        if (elements.Count == 0 || elements.Exists(element => element.Attribute("lastunlockedLevel") is not null) != IsTimed)
            return null;
        var themes = CSVManager.Instance.AllFilesData;
        var file = new CategoryFile<T> { IsInherited = root.Name != XmlRoot };
        foreach (var element in elements)
        {
            var category = new T();
            category.Read(new(element) { IsForgiving = forgiving });
            file.Categories.Add(category);
            if (category.categoryId != file.Categories.Count || !category.HasLevels)
            {
                if (!forgiving)
                    return null;
                (category.categoryId, category.categoryTotalLevels) = (file.Categories.Count, new T().categoryTotalLevels);
            }
            // A newer version may know more themes than this one.
            category.categoryName = themes.ElementAtOrDefault(category.categoryId - 1)?.Name ?? category.categoryName;
        }
        return file;
    }

    static CategoryFile<T> New()
    {
        var places = Seasons.ToDictionary(season => season.Name, season => season.Place);
        var freePlaces = new Queue<int>(Enumerable.Range(1, CSVManager.Instance.AllFilesData.Count).Except(places.Values));
        var file = new CategoryFile<T>();
        foreach (var theme in CSVManager.Instance.AllFilesData)
        {
            var orderId = places.TryGetValue(theme.Name, out var place) ? place : freePlaces.Dequeue();
            file.Categories.Add(new()
            {
                categoryId = theme.Id,
                categoryName = theme.Name,
                orderId = orderId,
                isCategoryUnlocked = orderId <= OpenCategories,
                requiredKeys = RemoteConfig.instance.category_unlock_required_coins,
            });
        }
        return file;
    }

    /// <summary>An update can bring categories that the stored list doesn't have yet. They stand at its end.</summary>
    bool AddNewOnes(bool reorder)
    {
        var template = New().Categories;
        if (template.Count <= Categories.Count)
            return false;
        if (reorder)
            TakeOrderOf(template);
        foreach (var category in template[Categories.Count..])
        {
            if (!reorder)
                category.orderId = Categories.Max(other => other.orderId) + 1;
            Categories.Add(category);
        }
        return true;
    }

    void TakeOrderOf(List<T> template)
    {
        foreach (var (category, model) in Categories.Zip(template))
        {
            category.orderId = model.orderId;
            category.isCategoryUnlocked |= OnceOpen.Contains(category.categoryName);
        }
    }

    bool UnlockNextOnes()
    {
        if (RemoteConfig.instance.default_unlocked_categories <= OpenCategories)
            return false;
        var next = Categories.ExceptBy(Seasons.Select(season => season.Name), category => category.categoryName).OrderBy(category => category.orderId)
            .Take(MoreOpenCategories).Where(category => !category.isCategoryUnlocked).ToList();
        next.ForEach(category => category.isCategoryUnlocked = true);
        return next.Count > 0;
    }

    /// <summary>A season's category goes to the top and is open; one whose season is over goes back to its place.</summary>
    bool FollowSeasons(string seasons)
    {
        var preferences = Run.Current.Preferences;
        // First moves come one at each start.
        foreach (var season in Seasons.Where(season => seasons.Contains(season.Name) && !preferences.Has(season.MovedKey(IsTimed))))
        {
            if (!PutOnTop(season))
                continue;
            preferences.SetInt(season.MovedKey(IsTimed), 1);
            return true;
        }
        var changed = false;
        foreach (var season in Seasons)
            changed |= seasons.Contains(season.Name) ? PutOnTop(season) : PutBack(season);
        return changed;
    }

    bool PutOnTop(Season season)
    {
        if (Categories.Find(category => category.categoryName == season.Name) is not { orderId: > 1 } category)
            return false;
        Move(category, 1);
        (category.isCategoryUnlocked, category.isUnlockedThroughVideo, category.unlockTimer) = (true, false, "0");
        return true;
    }

    bool PutBack(Season season)
    {
        if (Categories.Find(category => category.categoryName == season.Name) is not { orderId: 1 } category)
            return false;
        Move(category, season.Place);
        return true;
    }

    void Move(T moved, int place)
    {
        foreach (var category in Categories)
        {
            if (category.orderId > moved.orderId && category.orderId <= place)
                category.orderId--;
            else if (category.orderId < moved.orderId && category.orderId >= place)
                category.orderId++;
        }
        moved.orderId = place;
    }
}
