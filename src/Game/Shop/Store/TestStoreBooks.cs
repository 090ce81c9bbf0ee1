namespace Gridlume;

/// <summary>
/// What the test store remembers: orders that are paid and not yet delivered, and those that are owned for good. It is a save file,
/// so a credit and its confirmation reach the disk as one.
/// </summary>
sealed class TestStoreBooks : IXmlRecord
{
    const string FileName = "TestStore";

    public List<TestOrder> Orders { get; } = [];

    public static TestStoreBooks Open() => XmlToClass.xmlToClass<TestStoreBooks>(FileName) ?? new();

    public void Add(TestOrder order)
    {
        Orders.Add(order);
        Save();
    }

    public void Confirm(string id)
    {
        if (Orders.Find(order => order.Id == id) is not { } order) return;
        order.IsConfirmed = true;
        if (order.IsConsumable) Orders.Remove(order);
        Save();
    }

    public void Exchange(XmlFields fields) => fields.Elements("Order", Orders);

    void Save() => XmlToClass.ClassToXml(this, FileName);
}
