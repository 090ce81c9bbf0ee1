namespace Gridlume;

/// <summary>The title of the sale's offers in the coin shop.</summary>
public sealed class ShopScreenSetSaleTexture() : SaleTitle("_SaleTitle");
