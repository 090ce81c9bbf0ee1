namespace Gridlume;

/// <summary>A row of the sale sheet. Its header names the columns; most are the colours of texts, each followed by that of its outline.</summary>
public sealed class DynamicSaleDetails(string[] cells)
{
    const int Columns = 51;

    public string platform => cells[0].Trim();
    public string GameName => cells[1];
    public string ZipName => cells[2];
    public string SaleName => cells[3];
    public string StartDate => cells[4];
    public string EndDate => cells[5];
    public string SaleDesignDifferent => cells[40];

    /// <summary>The sale's art isn't that which all games share.</summary>
    public bool HasOwnArt => SaleDesignDifferent.Contains("true") || SaleDesignDifferent.Contains("TRUE");

    /// <summary>The first whole row of a platform. One whose archive has no plain name isn't whole: the name becomes a folder.</summary>
    public static DynamicSaleDetails? Find(string sheet, string platform) => Csv.Rows(sheet)
        .Where(cells => cells.Length >= Columns)
        .Select(cells => new DynamicSaleDetails(cells))
        .FirstOrDefault(row => row.platform == platform && CacheFolder.IsPlainName(row.ZipName));

    /// <summary>As the sheet writes them.</summary>
    public (string Color, string Outline) ColorsOf(SaleTextSet.SelectTextName text) =>
        Enum.IsDefined(text) && ColorColumns[(int)text] is > 0 and var column ? (cells[column], cells[column + 1]) : ("", "");

    /// <summary>By <see cref="SaleTextSet.SelectTextName"/>.</summary>
    static ReadOnlySpan<int> ColorColumns => [0, 6, 8, 10, 12, 14, 16, 18, 34, 20, 22, 24, 26, 28, 30, 32, 36, 38, 41, 43, 45, 47, 49];
}

/// <summary>A row of the sheet of titles: a key, and its title in up to 26 languages.</summary>
public sealed class DynamicSaleLocalizationDetails(string[] cells)
{
    const int FewestColumns = 14, LongestTitle = 100;

    /// <summary>Of the columns after the key and English.</summary>
    static readonly string[] Languages =
        ["ES", "DE", "FR", "NL", "DA", "IT", "PT", "RU", "NO", "SV", "TR", "VI", "ZHsi", "ZHtr", "CS", "FI", "EL", "IN", "JA", "KO", "MS", "PL", "RO", "TH", "HIN"];

    /// <summary>The sale's name with "_SaleTitle" or "_MainMenuTitle".</summary>
    public string SaleName => cells[0];
    public string English_Ans => cells[1];

    public static List<DynamicSaleLocalizationDetails> OfSale(string sheet, string saleName) =>
    [
        .. Csv.Rows(sheet)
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

file static class Csv
{
    /// <summary>Those after the header. Nothing is quoted: every comma divides.</summary>
    public static IEnumerable<string[]> Rows(string sheet) => sheet.Split('\n').Skip(1).Select(line => line.TrimEnd('\r').Split(','));
}
