namespace Gridlume;

/// <summary>A row of the sheet of titles: a key, and its title in up to 26 languages.</summary>
public sealed class DynamicSaleLocalizationDetails(string[] cells)
{
    const int FewestColumns = 14, LongestTitle = 100;

    /// <summary>Of the columns after the key and English.</summary>
    static readonly string[] Languages =
        [
            "ES", "DE", "FR", "NL", "DA", "IT", "PT", "RU", "NO", "SV", "TR", "VI", "ZHsi",
            "ZHtr", "CS", "FI", "EL", "IN", "JA", "KO", "MS", "PL", "RO", "TH", "HIN",
        ];

    /// <summary>The sale's name with "_SaleTitle" or "_MainMenuTitle".</summary>
    public string SaleName => cells[0];
    public string English_Ans => cells[1];

    public static List<DynamicSaleLocalizationDetails> OfSale(string sheet, string saleName) =>
    [
        .. SaleSheet.Rows(sheet)
            .Where(cells => cells.Length >= FewestColumns && cells[0].Trim() != "" && cells[0].Contains(saleName))
            .Select(cells => new DynamicSaleLocalizationDetails(cells)),
    ];

    /// <summary>English for a language without a column; empty where its cell is missing or unfit.</summary>
    public string In(string languageCode)
    {
        var column = Array.IndexOf(Languages, languageCode) + 2;
        if (column == 1) return English_Ans;
        // The later languages count only in a row that has them all.
        var isThere = column < FewestColumns || cells.Length >= Languages.Length + 2;
        return isThere && cells[column] is { Length: <= LongestTitle } title && !title.Contains('"') ? title : "";
    }
}
