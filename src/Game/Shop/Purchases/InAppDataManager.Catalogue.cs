using System.Xml.Linq;

namespace Gridlume;

// The products, their prices, and which of them the player owns.
public sealed partial class InAppDataManager
{
    readonly List<SkuData> catalogue = [];
    XDocument? xDoc_InAppData;

    /// <summary>
    /// The store has told what the player owns: whether that worked, the products that were restored, and whether it came unasked.
    /// They are in force already; the settings screen tells a player who asked.
    /// </summary>
    public static event Action<bool, IReadOnlyList<string>, bool>? OnRestoreCompleted
    {
        add => Events.Restored += value;
        remove => Events.Restored -= value;
    }

    /// <summary>The catalogue, in its order. It is read when first asked for.</summary>
    public IReadOnlyList<SkuData> InAppDataaaa
    {
        get
        {
            GetInAppData();
            return catalogue;
        }
    }

    public List<string> InAppSKUs { get; } = [];

    /// <summary>The store's currency.</summary>
    public string CurruncyCode { get; set; } = "Unknown";

    public void InitInAppXML() =>
        xDoc_InAppData ??= XMLParser.ParseXML("DataFiles/InAppData", XMLParser.FileLocation.ApplicationResource, isEncrypted: false) ?? new();

    public void GetInAppData()
    {
        if (xDoc_InAppData is not null && catalogue.Count > 0) return;
        InitInAppXML();
        catalogue.AddRange(xDoc_InAppData!.Descendants("skudetail").Select(GetSKUOfferData).OfType<SkuData>().DistinctBy(entry => entry.sku));
    }

    /// <summary>None for a broken entry, which costs no other.</summary>
    public SkuData? GetSKUOfferData(XElement element)
    {
        try
        {
            return SkuData.Read(element);
        }
        catch (FormatException error)
        {
            Run.Log.Warning($"The product \"{element.Attribute("sku")?.Value}\" isn't sold: {error.Message}");
            return null;
        }
    }

    public void InitInAppProducts() => InAppSKUs.AddRange([.. InAppDataaaa.Select(entry => entry.sku).Except(InAppSKUs)]);

    public SkuData? GetSkuDataForKey(string productId) => InAppDataaaa.FirstOrDefault(entry => entry.sku == productId);

    /// <summary>Asks the store what the player owns. The answer is <see cref="OnRestoreCompleted"/>.</summary>
    public void RestorePurchase()
    {
        InitPurchase();
        Bridge.Restore();
    }

    void OnProductRequestSuccess(IReadOnlyList<StoreProduct> products, bool automated)
    {
        foreach (var product in products)
        {
            var place = catalogue.FindIndex(entry => entry.sku == product.Id);
            if (place >= 0) catalogue[place] = catalogue[place] with { price = product.Price, currencycode = product.Currency };
        }
        CurruncyCode = products.FirstOrDefault(product => product.Currency != "")?.Currency ?? "USD";
        GDPRController.checkCountry(CurruncyCode);
        // Everything else is used up once it is credited.
        var ownsNoAds = products.Any(product => product is { Id: ProductIds.RemoveAds, Receipt: not "" });
        if (ownsNoAds) BannerAdListener.Instance.callRemoveAds();
        OnRestoreComplete(true, ownsNoAds ? [ProductIds.RemoveAds] : [], automated);
    }

    void OnProductRequestFailure(bool automated)
    {
        if (!automated) OnRestoreComplete(false, [], automated);
    }

    static void OnRestoreComplete(bool status, IReadOnlyList<string> products, bool automated) => Events.Restored.Raise(status, products, automated);
}
