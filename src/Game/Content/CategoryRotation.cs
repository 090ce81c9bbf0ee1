namespace Gridlume;

public sealed class CategoryData : IXmlRecord
{
    public int Id;
    public string CategoryName = "";

    /// <summary>Its place in the order, from 1.</summary>
    public int OrderId;

    /// <summary>A level of it has been won in this round.</summary>
    public bool IsUsed;

    public void Exchange(XmlFields fields)
    {
        fields.Attribute(nameof(Id), ref Id);
        fields.Attribute(nameof(CategoryName), ref CategoryName);
        fields.Attribute(nameof(OrderId), ref OrderId);
        fields.Attribute(nameof(IsUsed), ref IsUsed);
    }
}

/// <summary>The stored form of a rotation.</summary>
public sealed class CategoryShuffleDetails : IXmlRecord
{
    public readonly List<CategoryData> CategoryData = [];

    public void Exchange(XmlFields fields) =>
        fields.Inside(nameof(CategoryData), inner => inner.Elements("Category", CategoryData));
}

/// <summary>
/// The order of themes in a mode that doesn't let the player choose: each comes once before the order is dealt anew. It is kept in the
/// save folder.
/// </summary>
/// <param name="themes">All that the mode may ever play. Which of them it can play now is asked each time.</param>
/// <param name="redealtKey">For a mode whose themes were once others: the preference that says that its order was dealt since.</param>
public sealed class CategoryRotation(string fileName, IReadOnlyList<CSVDetails> themes, string? redealtKey = null)
{
    CategoryShuffleDetails? details;

    CategoryShuffleDetails Details => details ??= Open();

    /// <summary>The theme whose turn it is. It stays so until it is marked as used.</summary>
    public CSVDetails? Next(Func<CSVDetails, bool> isPlayable)
    {
        if (Find() is { } next)
            return next;
        Deal(Details);
        Save();
        return Find();

        CSVDetails? Find() => (
            from entry in Details.CategoryData
            where !entry.IsUsed
            join theme in themes on entry.CategoryName equals theme.Name
            where isPlayable(theme)
            select theme).FirstOrDefault();
    }

    public void MarkAsUsed(string category)
    {
        foreach (var entry in Details.CategoryData.Where(entry => entry.CategoryName == category))
            entry.IsUsed = true;
        Save();
    }

    /// <summary>Gives a theme the next turn, and the theme that had it the other's place.</summary>
    public void BringForward(string category)
    {
        var entries = Details.CategoryData;
        var (wanted, next) = (entries.FindIndex(entry => entry.CategoryName == category), entries.FindIndex(entry => !entry.IsUsed));
        if (wanted < 0 || next < 0)
            return;
        entries[wanted].IsUsed = false;
        (entries[wanted], entries[next]) = (entries[next], entries[wanted]);
    }

    CategoryShuffleDetails Open()
    {
        var stored = XmlToClass.Open(fileName, () =>
        {
            var dealt = new CategoryShuffleDetails();
            Deal(dealt);
            return dealt;
        });
        if (redealtKey is not null && Run.Current.Preferences.GetInt(redealtKey) == 0)
        {
            Run.Current.Preferences.SetInt(redealtKey, 1);
            Deal(stored);
            XmlToClass.ClassToXml(stored, fileName);
        }
        stored.CategoryData.Sort((a, b) => a.OrderId.CompareTo(b.OrderId));
        // Themes that the game has gained since.
        foreach (var theme in themes.Where(theme => !stored.CategoryData.Exists(entry => entry.CategoryName == theme.Name)))
            stored.CategoryData.Add(new() { Id = theme.Id, CategoryName = theme.Name, OrderId = stored.CategoryData.Count + 1 });
        return stored;
    }

    void Deal(CategoryShuffleDetails details)
    {
        CSVDetails[] order = [.. themes];
        Run.Current.Random.Shuffle(order);
        details.CategoryData.Clear();
        details.CategoryData.AddRange(order.Select((theme, i) => new CategoryData { Id = theme.Id, CategoryName = theme.Name, OrderId = i + 1 }));
    }

    void Save() => XmlToClass.ClassToXml(Details, fileName);
}
