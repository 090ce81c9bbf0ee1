namespace Gridlume;

/// <summary>One purchase in the books of the test store.</summary>
sealed class TestOrder : IXmlRecord
{
    public string Id = "", Product = "";
    public bool IsConsumable, IsConfirmed;

    /// <summary>When it was paid, in milliseconds of Unix time.</summary>
    public long Time;

    public void Exchange(XmlFields fields)
    {
        fields.Attribute(nameof(Id), ref Id);
        fields.Attribute(nameof(Product), ref Product);
        fields.Attribute(nameof(IsConsumable), ref IsConsumable);
        fields.Attribute(nameof(IsConfirmed), ref IsConfirmed);
        fields.Attribute(nameof(Time), ref Time);
    }
}
