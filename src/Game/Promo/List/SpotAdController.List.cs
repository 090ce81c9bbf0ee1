/*
 * Obtains the list of promoted games and turns it into SpotAdDataList and two strings of ids,
 * PriorityDataParent and PriorityDataChild. PassGate decides whether to start Load, which clears
 * what another server left, reads the picture stamps, then takes the list from the cache or,
 * failing that, through FetchList. Both ways lead to ReadList. FetchPictures starts last, since it
 * walks the id strings that ReadList fills.
 */
using System.Text;

namespace Gridlume;

// The cloud's list: fetched once for each server, then read from the cache.
public sealed partial class SpotAdController
{
    public const string ListName = "SpotAd_GameDetails.csv";

    const string ListFile = "CSV/" + ListName, VersionHere = "SpotAdDataUpdateDate", KidsComplete = "KidsIconDownloade", CachedServer = "SpotAdServer";
    /// <summary>
    /// Differs from the fallback in VersionWanted, so with neither value stored the versions don't
    /// match and the list is fetched.
    /// </summary>
    const string NoVersion = "2020-07-04 06:54:46";
    const int LargestList = 256 << 10;

    /// <summary>The ids of the two tabs that have a row, joined by ";".</summary>
    public string PriorityDataParent { get; private set; } = "";
    public string PriorityDataChild { get; private set; } = "";

    string VersionWanted => Stored.GetString("SpotAdDataUpdate", "2020-07-04 06:51:46");

    /// <summary>Newcomers download nothing.</summary>
    bool IsRegular => SessionManager.Instance.currentSessionInfo.currentSessionCount >= Stored.GetInt("SpotAd_Download_Start_SessionCount", 3);

    void PassGate()
    {
        // A stored 1 under OpenedKey lets a device in before it has enough sessions. Without the
        // accepted popup nothing starts.
        var isInterested = IsRegular || Stored.GetInt(OpenedKey) == 1;
        if (!GDPRController.IsPopupAccepted || !isInterested) return;
        RemoveAds = Selling.AreAdsRemoved;
        Start(Load);
    }

    IEnumerator<Wait> Load()
    {
        yield return Wait.Seconds(.5f);
        // Has to come before the stamps and the version are read, or those of the former server
        // would count.
        ForgetOtherServer();
        yield return Wait.Until(Start(icons.ReadStamps));
        yield return Wait.Until(Start(banners.ReadStamps));
        // OnKidsComplete and OnAllComplete store this version, so a download broken off before
        // either of them fetches the list again at the next start.
        if (Stored.GetString(VersionHere, NoVersion).Trim() == VersionWanted.Trim()) yield return Wait.Until(Start(PromoCache.ReadText(ListFile, ReadList)));
        // Also when the copy has gone, or has been damaged.
        if (SpotAdDataList.Count == 0) yield return Wait.Until(Start(FetchList));
        Start(FetchPictures);
    }

    IEnumerator<Wait> FetchList()
    {
        var download = Download("SpotAdCsv", ListName);
        yield return download.Answered;
        // No bytes, or more than 262144 of them, leave the list empty and the cached copy
        // untouched.
        if (download.Bytes is not { Length: <= LargestList } bytes) yield break;
        var list = Encoding.UTF8.GetString(bytes);
        PromoCache.WriteText(ListFile, list);
        ReadList(list);
    }

    /// <summary>Another server has other games, perhaps under the same names.</summary>
    void ForgetOtherServer()
    {
        if (Stored.GetString(CachedServer) == CloudLink.Server) return;
        var cache = Run.Cache;
        CacheWork.Do(() =>
        {
            cache.Delete(PromoCache.Folder);
            return true;
        });
        string[] stale = [VersionHere, LandscapeVersion, KidsComplete, MoreGamesTab.Parent.LastGameKey, MoreGamesTab.Child.LastGameKey];
        foreach (var key in stale) Stored.Delete(key);
        Stored.SetString(CachedServer, CloudLink.Server);
    }

    void ReadList(string list)
    {
        foreach (var game in SpotAdDetails.Read(list, hasPriorities: true))
        {
            if (game.IsThisGame)
            {
                PriorityDataParent = game.GameDispalyPriorityParent;
                PriorityDataChild = game.GameDispalyPriorityChild;
                ReferalShuffix = game.ReferalShuffix;
            }
            // The first row with an id wins; later rows with the same id are dropped.
            if (game.IsForThisStore && (game.HasPlainNames || game.IsThisGame) && Find(game.GameId) is null) SpotAdDataList.Add(game);
        }
        // Done after the loop, since this game's row may come before the rows it names. With A;B;C
        // and no suitable row for B, A;C remains. Settle counts these ids, so one without a game
        // would keep the set from completing.
        PriorityDataParent = Known(PriorityDataParent, IsOtherGame);
        PriorityDataChild = Known(PriorityDataChild, game => game.HasPlainNames);
        if (Stored.GetInt("DateAndTimePatch") != 0) return;

        // Pictures from before there were stamps count as current.
        foreach (var shelf in (PictureShelf[])[icons, banners])
            foreach (var game in SpotAdDataList.Where(game => shelf.StampOf(game) is null)) shelf.Stamp(game);
        Stored.SetInt("DateAndTimePatch", 1);
    }

    string Known(string ids, Func<SpotAdDetails, bool> suits) =>
        string.Join(';', ids.Split(';').Where(id => SpotAdDataList.Exists(game => game.GameId.ToUpperInvariant() == id && suits(game))));

    SpotAdDetails? Find(string id) => SpotAdDataList.Find(game => game.GameId == id);

    /// <summary>
    /// Keeps the order of the ids and skips those without a game.
    /// </summary>
    IEnumerable<SpotAdDetails> GamesOf(string ids) => ids.Split(';').Select(id => Find(id.Trim())).OfType<SpotAdDetails>();

    CloudCall Download(string folder, string file)
    {
        var bucket = Settings.Get(IpAddressManager.Instance.gameUserType == GameUser.Local ? "promoTestBucket" : "promoBucket");
        // The callback only logs; callers read the result from the returned call once it is
        // answered. A missing landscape picture isn't logged.
        return AWSManager.Instance.DownSpotAdLoadDataFromS3(bucket, folder, file, (status, _) =>
        {
            if (status == AWSManager.NotFound && folder != landscapes.Source) Run.Log.Warning($"Errro in download./..==Purpose====not delivered===={file}");
        });
    }
}
