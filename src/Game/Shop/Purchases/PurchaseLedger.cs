namespace Gridlume;

/// <summary>
/// Every purchase that was started and hasn't failed: which screen sold it, and whether it has been credited. The store may answer
/// late, twice or after a restart; this is what makes each one count once.
/// </summary>
sealed class PurchaseLedger : IXmlRecord
{
    const string FileName = "Purchases";

    readonly List<Entry> entries = [];

    public static PurchaseLedger Open() => XmlToClass.xmlToClass<PurchaseLedger>(FileName) ?? new();

    public void Begin(string transaction, string productId, string screen)
    {
        entries.Add(new() { Transaction = transaction, Product = productId, Screen = screen });
        Save();
    }

    /// <summary>Marks a purchase as credited. One that isn't known was paid all the same.</summary>
    /// <returns>The screen that sold it; none if it had been credited before.</returns>
    public string? Settle(StoreProduct product)
    {
        var entry = Find(product);
        if (entry is { IsCredited: true }) return null;
        if (entry is null) entries.Add(entry = new() { Transaction = product.Transaction, Product = product.Id });
        entry.IsCredited = true;
        Save();
        return entry.Screen;
    }

    /// <summary>Forgets a purchase that has failed.</summary>
    /// <returns>The screen that offered it; none if it had its result before.</returns>
    public string? Drop(StoreProduct product)
    {
        if (Find(product) is not { IsCredited: false } entry) return null;
        entries.Remove(entry);
        Save();
        return entry.Screen;
    }

    public void Exchange(XmlFields fields) => fields.Elements("Purchase", entries);

    Entry? Find(StoreProduct product) => entries.Find(entry => entry.Transaction == product.Transaction);

    void Save() => XmlToClass.ClassToXml(this, FileName);

    sealed class Entry : IXmlRecord
    {
        public string Transaction = "", Product = "", Screen = "";
        public bool IsCredited;

        public void Exchange(XmlFields fields)
        {
            fields.Attribute(nameof(Transaction), ref Transaction);
            fields.Attribute(nameof(Product), ref Product);
            fields.Attribute(nameof(Screen), ref Screen);
            fields.Attribute(nameof(IsCredited), ref IsCredited);
        }
    }
}
