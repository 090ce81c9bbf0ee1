namespace Gridlume;

/// <summary>What each product grants.</summary>
public static class Grants
{
    static readonly string[] NamedSales =
        ["blackfriday", "countdown", "dealsunlocked", "eventoffer", "lunarsale", "shocktober", "singleday", "specialsale", "springsale", "valentine"];

    /// <param name="screen">The one that sells it: the starter bundles are smaller on a screen of their own.</param>
    public static Grant Of(string productId, string screen = "") => ProductIds.ShortName(productId) switch
    {
        "coin1" => new(100),
        "coin2" => new(1200),
        "coin3" => new(520),
        "coin4" => new(1050),
        "coin5" => new(2150),
        "coin6" => new(5500),
        "removeads" => new(RemoteConfig.instance.remove_ads_CoinValue),
        "startupoffer1" => screen == "StartupScreen" ? new(80) : new(950, 7, 7),
        "startupoffer2" => screen == "StartupScreen" ? new(60, 3, 3, 3) : new(7500, 10, 10, 10),
        "festivalsalep1" => new(600, 2, 2),
        "festivalsalep2" => new(1200, 5, 5),
        "festivalsalep3" => new(2800, 7, 7),
        "festivalsalep4" => new(3700, 10, 10),
        "festivalsalep5" => new(8500, 12, 12),
        "festivalsalenp1" => new(400, 4, 4),
        "festivalsalenp2" => new(900, 5, 5),
        var name => NamedSales.FirstOrDefault(name.StartsWith) is { } sale ? OfNamedSale(name[sale.Length..]) : default,
    };

    static Grant OfNamedSale(string pack) => pack switch
    {
        "p1" => new(5500, 10, 10, 10),
        "p2" => new(11000, 5, 5, 5),
        "p3" => new(30000, 5, 5, 5),
        "p4" => new(55000, 5, 5, 5),
        "np1" => new(3750, 5, 5, 5),
        _ => default,
    };
}
