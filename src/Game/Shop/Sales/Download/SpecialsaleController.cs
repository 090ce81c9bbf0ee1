using System.Text;

namespace Gridlume;

/// <summary>
/// Keeps this machine's copy of the sale: its sheet, its titles and, while it runs, its art. Each is fetched again when the stamp that
/// the cloud has told differs from that of the copy. When all three are here, <see cref="SingleDaySaleController"/> takes over.
/// </summary>
public sealed class SpecialsaleController : Singleton<SpecialsaleController>
{
    const string GameName = "GLM", Platform = "Google";

    /// <summary>Set from the arrival of a new sheet until its art has been unpacked.</summary>
    const string ArtIsOld = "OnlyCsvUpdated";

    static readonly SaleSheet Details = new("GLM_DynamicSale_Details.csv", "DynamicSaleDataUpdate", "2024-03-21 06:28:49");
    static readonly SaleSheet Titles = new("DynamicSaleLocalization_Details.csv", "DynamicSaleLocalizationUpdate", "2024-03-21 06:28:46");

    bool isFetchingArt;

    /// <summary>The sheet's row for this platform.</summary>
    public DynamicSaleDetails? Sale { get; private set; }

    public IReadOnlyList<DynamicSaleLocalizationDetails> DynamicSaleLocalizationDataList { get; private set; } = [];

    public SaleArt? Art { get; private set; }

    public bool isCsvLoaded { get; private set; }

    public bool isZipLoaded => Art is not null;

    public bool isAllFilesFilled => isCsvLoaded && isZipLoaded;

    public string ZipName => Sale?.ZipName ?? "";

    Preferences Stored => Run.Preferences;

    /// <summary>Follows the stamps. With the same ones, a second call changes nothing.</summary>
    public void LoadDynamicSale()
    {
        if (!Details.IsCurrent)
        {
            Stored.Delete(SaleContainer.HasLaunched);
            DownloadDynamicSaleDataCSV();
            return;
        }
        if (Sale is not null)
        {
            if (!isCsvLoaded || !Titles.IsCurrent) LoadDynamicSaleLocalization();
            return;
        }
        if (!Stored.Has("StartDate") || !Stored.Has("EndDate")) return;
        var window = WindowSaleHandler.Read("", Stored.GetString("StartDate"), Stored.GetString("EndDate"));
        if (!window.IsOver) ReadDynamicSaleDataCSV();
        if (window.Holds) return;
        Run.Cache.Delete(SaleArchive.Folder);
        Run.Log.Info("No sale runs: its art is deleted.");
    }

    /// <summary>Gets the art of the sale: from the cache, if it is there and of this sheet.</summary>
    public void DownloadZip(string zipName)
    {
        if (Sale is not { } sale || sale.ZipName != zipName || isZipLoaded || isFetchingArt) return;
        isFetchingArt = true;
        if (Details.IsCurrent && !Stored.Has(ArtIsOld) && SaleArchive.IsUnpacked(Run.Cache, zipName)) Start(Unpack(sale, archive: null));
        else DownloadZipFile(sale);
    }

    public Photo? LoadDynamicSaleIcons(string IconName) => Art?.Picture(IconName);

    /// <summary>A title in the player's language; empty if the sheet has none.</summary>
    public string Title(string key, bool onlyEN = false) =>
        DynamicSaleLocalizationDataList.FirstOrDefault(row => row.SaleName == key)
            ?.In(onlyEN ? "EN" : LocaleManager.Instance.currentLocale.languageLocale) ?? "";

    /// <summary>The data folder may be erased or opened anew right after this game.</summary>
    protected override void OnDestroy() => Run.State<CacheWork>().Await();

    void DownloadDynamicSaleDataCSV() => Fetch(Details, CSVReading);

    void ReadDynamicSaleDataCSV() => Load(Details, CSVReading);

    /// <summary>Titles and art of an earlier sheet are void from here on.</summary>
    void CSVReading(string sheet)
    {
        Sale = DynamicSaleDetails.Find(sheet, Platform);
        Art = null;
        DynamicSaleLocalizationDataList = [];
        isCsvLoaded = false;
        SingleDaySaleController.Instance.SetSaleData();
        if (Sale is null) return;
        Stored.SetString("ZipName", Sale.ZipName);
        Stored.SetString("StartDate", Sale.StartDate);
        Stored.SetString("EndDate", Sale.EndDate);
        if (!Details.IsCurrent) Stored.SetInt(ArtIsOld, 1);
        Details.MarkCurrent();
        LoadDynamicSaleLocalization();
        if (SingleDaySaleController.Instance.Window is { Holds: true }) DownloadZip(ZipName);
    }

    void LoadDynamicSaleLocalization() => Load(Titles, LocalizationCSVReading);

    void LocalizationCSVReading(string sheet)
    {
        if (Sale is null) return;
        DynamicSaleLocalizationDataList = DynamicSaleLocalizationDetails.OfSale(sheet, Sale.SaleName);
        isCsvLoaded = true;
        Titles.MarkCurrent();
        AllFilesAndCsvLoaded();
    }

    void DownloadZipFile(DynamicSaleDetails sale)
    {
        var folder = $"DynamicSaledata3/{(sale.HasOwnArt ? GameName : "Common")}";
        Download(folder, $"{sale.ZipName}.zip", archive => Start(Unpack(sale, archive)), failed: () => isFetchingArt = false);
    }

    /// <param name="archive">None if it was unpacked in an earlier run.</param>
    IEnumerator<Wait> Unpack(DynamicSaleDetails sale, byte[]? archive)
    {
        var cache = Run.Cache;
        var work = CacheWork.Do(() =>
        {
            if (archive is not null) SaleArchive.ZipFileExtractFunction(archive, cache, sale.ZipName);
            return new SaleArt(cache, sale.ZipName);
        });
        yield return Wait.Until(work);
        isFetchingArt = false;
        if (work.Exception?.InnerException is { } fault)
        {
            Run.Log.Warning($"The art of the sale is refused: {fault.Message}");
        }
        else if (sale == Sale)
        {
            Art = work.Result;
            Stored.Delete(ArtIsOld);
            AllFilesAndCsvLoaded();
        }
    }

    void AllFilesAndCsvLoaded()
    {
        if (isAllFilesFilled) After(1, DelayCallSingleDaySale);
    }

    void DelayCallSingleDaySale() => SingleDaySaleController.Instance.CheckforSingleDaySale(isFromLevelComplete: false);

    void Load(SaleSheet sheet, Action<string> read)
    {
        if (sheet.IsCurrent && sheet.ReadCopy() is { } copy) read(copy);
        else Fetch(sheet, read);
    }

    void Fetch(SaleSheet sheet, Action<string> read) => Download("Csv3", sheet.FileName, bytes =>
    {
        var text = Encoding.UTF8.GetString(bytes);
        sheet.WriteCopy(text);
        read(text);
    });

    void Download(string folder, string file, Action<byte[]> arrived, Action? failed = null)
    {
        var bucket = Settings.Get(IpAddressManager.Instance.gameUserType == GameUser.Local ? "saleTestBucket" : "saleBucket");
        AWSManager.Instance.DownDynamicSaleDataFromS3(bucket, folder, file, (status, bytes) =>
        {
            if (status == AWSManager.Downloaded && bytes is not null)
            {
                arrived(bytes);
                return;
            }
            if (status != AWSManager.Offline) Run.Log.Warning($"Errro in download./..==Purpose====not delivered===={file}");
            failed?.Invoke();
        });
    }
}
