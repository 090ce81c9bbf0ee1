namespace Gridlume;

/// <summary>All categories of classic levels, with or without a clock; the one with id n stands at place n - 1.</summary>
public sealed class CategoryFile<T> : IXmlRecord where T : CategoryDetails, new()
{
    /// <summary>Categories that belong to a time of the year, and their places in the list otherwise.</summary>
    static readonly IReadOnlyDictionary<string, int> Seasonal = new Dictionary<string, int>
    {
        ["MothersDay"] = 33,
        ["Valentine"] = typeof(T) == typeof(CategoryDetails_WithTimer) ? 40 : 37,
        ["FathersDay"] = 42,
        ["Halloween"] = 49,
        ["ThanksGiving"] = 50,
        ["Christmas"] = 51,
    };

    /// <summary>So many of the first are open from the start, and so many when the makers want more.</summary>
    const int OpenCategories = 3, MoreOpenCategories = 5;

    public static string XmlRoot => typeof(T).Name;

    public List<T> Categories { get; private init; } = [];

    /// <summary>The one that is played. None in modes that draw their words from elsewhere.</summary>
    public T? Current => Categories.Find(category => category.categoryName == UserProfile.category);

    public void Exchange(XmlFields fields) => fields.Elements("CategoryDetails", Categories);

    public void Save() => XmlToClass.ClassToXml(this, XmlRoot);

    /// <param name="anew">Begins again, whatever is stored.</param>
    /// <param name="season">Name of the category that stands on top, if there is one.</param>
    internal static CategoryFile<T> Open(bool anew, string season)
    {
        var file = anew ? New() : XmlToClass.Open(XmlRoot, New);
        var changed = file.AddNewOnes() | file.UnlockNextOnes() | file.PutOnTop(season);
        if (anew || changed)
            file.Save();
        return file;
    }

    internal void OpenFirstOnes()
    {
        if (UnlockNextOnes())
            Save();
    }

    static CategoryFile<T> New()
    {
        var categories = new List<T>();
        var taken = new HashSet<int>(Seasonal.Values);
        var place = 0;
        foreach (var theme in CSVManager.Instance.AllFilesData)
        {
            if (!Seasonal.TryGetValue(theme.Name, out var orderId))
            {
                do
                {
                    orderId = ++place;
                }
                while (taken.Contains(orderId));
            }
            categories.Add(new()
            {
                categoryId = theme.Id,
                categoryName = theme.Name,
                orderId = orderId,
                isCategoryUnlocked = orderId <= OpenCategories,
                requiredKeys = RemoteConfig.instance.category_unlock_required_coins,
            });
        }
        return new() { Categories = categories };
    }

    /// <summary>An update can bring categories that the stored list doesn't have yet. They stand at its end.</summary>
    bool AddNewOnes()
    {
        var added = New().Categories.Skip(Categories.Count).ToList();
        foreach (var category in added)
        {
            category.orderId = Categories.Max(other => other.orderId) + 1;
            Categories.Add(category);
        }
        return added.Count > 0;
    }

    bool UnlockNextOnes()
    {
        if (RemoteConfig.instance.default_unlocked_categories <= OpenCategories)
            return false;
        var next = Categories.Where(category => !Seasonal.ContainsKey(category.categoryName)).OrderBy(category => category.orderId)
            .Take(MoreOpenCategories).Where(category => !category.isCategoryUnlocked).ToList();
        next.ForEach(category => category.isCategoryUnlocked = true);
        return next.Count > 0;
    }

    /// <summary>The season's category goes to the top and is open; one whose season is over goes back to its place.</summary>
    bool PutOnTop(string season)
    {
        var changed = false;
        if (Categories.Find(category => category.orderId == 1) is { } past && past.categoryName != season
            && Seasonal.TryGetValue(past.categoryName, out var place))
        {
            Move(past, place);
            changed = true;
        }
        if (Categories.Find(category => category.categoryName == season) is { orderId: > 1 } current)
        {
            Move(current, 1);
            current.isCategoryUnlocked = true;
            current.isUnlockedThroughVideo = false;
            current.unlockTimer = "0";
            changed = true;
        }
        return changed;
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
