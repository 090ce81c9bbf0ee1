using System.Globalization;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>One entry of the product catalogue, content/DataFiles/InAppData.xml, which explains the values.</summary>
/// <param name="priceamountmicros">The base price as a number, in whole units of its currency.</param>
public sealed record SkuData(
    string sku, string currencycode, string price, string baseprice, int isconsumable, int id, string rewardtext, string inappdescription,
    IReadOnlyList<PurchaseRewards> purchaserewardsdata, float priceamountmicros, int discount, string actualprice)
{
    public int Coins => Whole(rewardtext);

    /// <summary>What an offer shows.</summary>
    public Grant Rewards => new(Reward(0), Reward(1), Reward(2), Reward(3));

    /// <exception cref="FormatException">An attribute is missing, or the base price is no number.</exception>
    public static SkuData Read(XElement entry) => new(
        sku: Text(entry, "sku"),
        currencycode: Text(entry, "currancyCode"),
        price: Text(entry, "price"),
        baseprice: Text(entry, "baseprice"),
        isconsumable: Whole(Text(entry, "iscosumable")),
        id: Whole(Text(entry, "id")),
        rewardtext: Text(entry, "rewardtext"),
        inappdescription: Text(entry, "description"),
        purchaserewardsdata: [.. entry.Elements("reward").Select(item => new PurchaseRewards(Text(item, "rewardtype"), Whole(Text(item, "reward"))))],
        priceamountmicros: float.Parse(Text(entry, "baseprice"), CultureInfo.InvariantCulture),
        discount: Whole(Text(entry, "discount")),
        actualprice: "$" + Text(entry, "actualprice"));

    static string Text(XElement element, string name) => element.Attribute(name)?.Value ?? throw new FormatException($"\"{name}\" is missing.");

    static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    int Reward(int place) => purchaserewardsdata.ElementAtOrDefault(place)?.rewardvalue ?? 0;
}

public sealed record PurchaseRewards(string rewardtype, int rewardvalue);
