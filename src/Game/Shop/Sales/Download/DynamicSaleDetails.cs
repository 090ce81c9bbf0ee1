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
    public static DynamicSaleDetails? Find(string sheet, string platform) => SaleSheet.Rows(sheet)
        .Where(cells => cells.Length >= Columns)
        .Select(cells => new DynamicSaleDetails(cells))
        .FirstOrDefault(row => row.platform == platform && CacheFolder.IsPlainName(row.ZipName));

    /// <summary>As the sheet writes them.</summary>
    public (string Color, string Outline) ColorsOf(SaleTextSet.SelectTextName text) =>
        Enum.IsDefined(text) && ColorColumns[(int)text] is > 0 and var column ? (cells[column], cells[column + 1]) : ("", "");

    /// <summary>The column of each <see cref="SaleTextSet.SelectTextName"/>, in that order; the sheet has another.</summary>
    static ReadOnlySpan<int> ColorColumns => [0, 6, 8, 10, 12, 14, 16, 18, 34, 20, 22, 24, 26, 28, 30, 32, 36, 38, 41, 43, 45, 47, 49];
}
