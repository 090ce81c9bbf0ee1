namespace Gridlume;

/// <summary>Says which product a button buys.</summary>
public sealed class StoreSKU(SkuData product) : Component
{
    public string sku => product.sku;

    public bool isConsumable => product.isconsumable == 1;
}
