using System.IO.Compression;
using SkiaSharp;

namespace Gridlume.Tests;

/// <summary>Sheets and archives come from outside.</summary>
public sealed class SaleFileTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    CacheFolder Cache => new(folder.Path);

    public void Dispose() => folder.Dispose();

    [Fact]
    public void An_archive_replaces_its_own_folder_and_leaves_the_others()
    {
        SaleArchive.ZipFileExtractFunction(Zip("Old/a.png"), Cache, "Old");
        SaleArchive.ZipFileExtractFunction(Zip("New/gone.png"), Cache, "New");
        SaleArchive.ZipFileExtractFunction(Zip("New/", "New/a.png", "New/ThemeSound.wav"), Cache, "New");
        Assert.Equal([3, 2, 1], Read("Old/a.png"));
        Assert.Equal([3, 2, 1], Read("New/a.png"));
        Assert.Equal([1, 2, 3], Read("New/ThemeSound.wav"));
        Assert.Null(Read("New/gone.png"));

        byte[]? Read(string name) => Cache.Read($"{SaleArchive.Folder}/{name}");
    }

    [Theory]
    [InlineData("Sale/../evil.png")]
    [InlineData("Sale/..\\..\\evil.png")]
    [InlineData("/Sale/evil.png")]
    [InlineData("Sale/C:evil.png")]
    [InlineData("Other/evil.png")]
    [InlineData("many")]
    [InlineData("huge")]
    [InlineData("no archive")]
    public void A_bad_archive_is_refused_whole(string fault)
    {
        var archive = fault switch
        {
            "many" => Zip([.. Enumerable.Range(0, SaleArchive.MostEntries + 1).Select(i => $"Sale/{i}.png")]),
            "huge" => Zip(new byte[SaleArchive.MostBytes / 2 + 1], "Sale/a.png", "Sale/b.png"),
            "no archive" => [1, 2, 3],
            _ => Zip("Sale/fine.png", fault),
        };
        Assert.Throws<InvalidDataException>(() => SaleArchive.ZipFileExtractFunction(archive, Cache, "Sale"));
        Assert.Empty(Directory.GetFileSystemEntries(folder.Path));
    }

    [Fact]
    public void The_first_whole_row_of_the_platform_counts()
    {
        static string Row(string platform, string zip, int cells = 51) => string.Join(',', Enumerable.Range(0, cells).Select(i => i switch { 0 => platform, 2 => zip, _ => $"{i}" }));
        string[] rows = [Row("Google", "Header"), "", Row("Other", "Foreign"), Row("Google", "Short", 50), Row("Google", "../Out"), Row(" Google ", "First"), Row("Google", "Second")];
        var sale = DynamicSaleDetails.Find(string.Join("\r\n", rows), "Google")!;
        Assert.Equal("First", sale.ZipName);
        Assert.Equal(("34", "35"), sale.ColorsOf(SaleTextSet.SelectTextName.TimerFontColor));
        Assert.Equal(("49", "50"), sale.ColorsOf(SaleTextSet.SelectTextName.Coin2FontColor));
    }

    [Theory]
    [InlineData(13, "Hola", "ES", null)]
    [InlineData(14, "Hola", "ES", "Hola")]
    [InlineData(14, "\"Hola\"", "ES", "")]
    [InlineData(14, "Hola", "XX", "Hello")]
    [InlineData(26, "Hola", "ZHsi", "")]
    [InlineData(27, "Hola", "HIN", "26")]
    public void A_title_is_taken_from_a_sound_cell_only(int cells, string spanish, string language, string? title)
    {
        var row = string.Join(',', Enumerable.Range(0, cells).Select(i => i switch { 0 => "Easter_SaleTitle", 1 => "Hello", 2 => spanish, _ => $"{i}" }));
        var titles = DynamicSaleLocalizationDetails.OfSale($"header\n{row.Replace("Easter", "Spring")}\n{row}", "Easter");
        Assert.Equal(title, titles.SingleOrDefault()?.In(language));
    }

    [Theory]
    [InlineData("#FF0000", 0xFFFF0000)]
    [InlineData("#0f0", 0xFF00FF00)]
    [InlineData("#11223380", 0x80112233)]
    [InlineData("teal", 0xFF008080)]
    [InlineData("#12", null)]
    [InlineData("", null)]
    public void Colours_are_read_as_web_pages_write_them(string text, uint? color) => Assert.Equal((SKColor?)color, SaleTextSet.ReadColor(text));

    internal static byte[] Zip(params string[] names) => Zip([1, 2, 3], names);

    static byte[] Zip(byte[] content, params string[] names)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var name in names)
            {
                using var entry = zip.CreateEntry(name).Open();
                entry.Write(content);
            }
        }
        return bytes.ToArray();
    }
}
