namespace Gridlume;

/// <summary>Writes a title of the running sale into the text of its node, in the player's language. Without one the text stays.</summary>
/// <param name="key">What follows the sale's name in the sheet of titles.</param>
public class SaleTitle(string key) : Component
{
    protected override void OnEnable()
    {
        if (!SingleDaySaleController.Instance.isSingleDaySaleAvailable) return;
        LocaleManager.OnLocaleChangedEvent += Show;
        Show(null);
    }

    protected override void OnDisable() => LocaleManager.OnLocaleChangedEvent -= Show;

    void Show(Locale? locale)
    {
        var title = UserProfile.Instance.LocalizationAnswer($"{SingleDaySaleController.Instance.notificationSale}{key}", onlyEN: false);
        if (title != "") Node.Get<Text>()!.Value = title;
    }
}

/// <summary>The title of a sale screen.</summary>
public sealed class SpecialSaleTextureSet() : SaleTitle("_SaleTitle");

/// <summary>The title of the sale's offers in the coin shop.</summary>
public sealed class ShopScreenSetSaleTexture() : SaleTitle("_SaleTitle");
