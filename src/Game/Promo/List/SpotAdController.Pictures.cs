/*
 * Downloads icons, banners and landscape pictures for the listed games and makes the tabs
 * available when they are complete. FetchPictures goes through the id strings with FetchAll, kids'
 * icons first, and each picture that isn't current gets its own Fetch. Once a picture is dealt
 * with, Settle records its name and compares the counts with the number of ids. When they match,
 * OnKidsComplete, OnAllComplete or OnLandscapesComplete sets its flag and stores the version.
 */
using Gridlume.Online;

namespace Gridlume;

// The pictures of the cloud's list. A tab shows none of its games before all its icons are accounted for.
public sealed partial class SpotAdController
{
    const string LandscapeVersion = "SpotAdLandscapeLastUpdateDate";

    /// <summary>Seconds before each request, so that promotion never crowds the line.</summary>
    const float Pause = 2;

    bool RequiredToDownloadLandscapeIcon;

    /// <summary>Only the landscape banner shows these, so nothing fetches them unasked.</summary>
    public IEnumerator<Wait> DownloadSpotAdsLandscapeIcons(string ids)
    {
        foreach (var game in GamesOf(ids))
        {
            yield return Wait.Seconds(Pause);
            // Landscape pictures have no stamps. OnAllComplete sets the flag when their stored
            // version isn't the wanted one, and that forces a new download even of those already
            // here.
            if (landscapes.Has(game) && !RequiredToDownloadLandscapeIcon) Settle(landscapes, game);
            else Start(Fetch(landscapes, game));
        }
    }

    IEnumerator<Wait> FetchPictures()
    {
        yield return Wait.Until(Start(FetchAll(icons, PriorityDataChild)));
        // Before there are enough sessions, only the kids' icons are fetched.
        if (!IsRegular) yield break;
        yield return Wait.Until(Start(FetchAll(icons, PriorityDataParent)));
        yield return Wait.Until(Start(FetchAll(banners, PriorityDataParent)));
        Start(FetchAll(banners, PriorityDataChild));
    }

    IEnumerator<Wait> FetchAll(PictureShelf shelf, string ids)
    {
        foreach (var game in GamesOf(ids))
        {
            if (IsCurrent(shelf, game))
            {
                Settle(shelf, game);
                continue;
            }
            yield return Wait.Seconds(Pause);
            // Not waited for, so requests may overlap: three outdated pictures are asked for after
            // 2, 4 and 6 s.
            Start(Fetch(shelf, game));
        }
    }

    /// <summary>A picture without a stamp never is.</summary>
    bool IsCurrent(PictureShelf shelf, SpotAdDetails game)
    {
        if (game.UpdateDateAndTime is not { } wanted || shelf.StampOf(game) is not { } here) return false;
        // Icon stamps may differ in outer white space; banner stamps have to match exactly.
        var hasSameStamp = shelf == icons ? here.Trim() == wanted.Trim() : here == wanted;
        return hasSameStamp && shelf.Has(game);
    }

    /// <summary>
    /// A picture that the store hasn't got, or that is none, costs only its own place. A request that gets no answer leaves the set
    /// incomplete until the next start.
    /// </summary>
    IEnumerator<Wait> Fetch(PictureShelf shelf, SpotAdDetails game)
    {
        var name = shelf.NameOf(game);
        var download = Download(shelf.Source, name);
        yield return download.Answered;
        if (download.Bytes is { } bytes)
        {
            var saving = PromoCache.WritePicture(shelf.FileOf(name), bytes);
            yield return Wait.Until(saving);
            if (!saving.Result)
            {
                Run.Log.Warning($"{name} is too large or no picture.");
            }
            else if (shelf != landscapes)
            {
                // Stamped only after the file is saved. Otherwise a failed write could leave the
                // old picture with the new stamp, and IsCurrent would accept it.
                shelf.Stamp(game);
                shelf.WriteStamps();
            }
        }
        // Settling comes after the save, because it can complete a tab whose pictures are then
        // loaded from the cache.
        if (download.Outcome is Outcome.Ok or Outcome.Missing) Settle(shelf, game);
    }

    void Settle(PictureShelf shelf, SpotAdDetails game)
    {
        shelf.Settled.Add(shelf.NameOf(game));
        var (kids, others) = (PriorityDataChild.Split(';').Length, PriorityDataParent.Split(';').Length);
        if (shelf == landscapes)
        {
            // Landscape pictures are counted against the parent ids alone.
            if (landscapes.Settled.Count == others) OnLandscapesComplete();
            return;
        }
        // The kids' count stays equal while other pictures settle, so OnKidsComplete can run many
        // times. FillKidsTab therefore fills the list only while it is empty.
        if (icons.Settled.Count(IsKidsIcon) == kids) OnKidsComplete();
        // With 3 kids' ids and 5 others, icons and banners need 8 settled names each.
        if (icons.Settled.Count == kids + others && banners.Settled.Count == kids + others) OnAllComplete();
    }

    bool IsKidsIcon(string name) => SpotAdDataList.Exists(game => game.IconName == name && game.GameType == "KIDS");

    void OnKidsComplete()
    {
        FillKidsTab();
        IsKidsIconDownloaded = true;
        Announce();
        Stored.SetInt(KidsComplete, 1);
        Stored.SetString(VersionHere, VersionWanted);
    }

    void OnAllComplete()
    {
        Stored.SetString(VersionHere, VersionWanted);
        // Keeps a second completion from adding the same games to ParentGameList again.
        if (!IsSpotAdAvailable)
        {
            ParentGameList.AddRange(GamesOf(PriorityDataParent).Where(game => !game.IsThisGame));
            FillKidsTab();
            RequiredToDownloadLandscapeIcon = Stored.GetString(LandscapeVersion, NoVersion) != VersionWanted;
        }
        IsSpotAdAvailable = true;
        Announce();
    }

    void OnLandscapesComplete()
    {
        IsSpotAdLandscapeIconAvailable = true;
        Stored.SetString(LandscapeVersion, VersionWanted);
    }

    void FillKidsTab()
    {
        // An id that is listed twice yields the same game twice, hence Distinct.
        if (ChildGameList.Count == 0) ChildGameList.AddRange(GamesOf(PriorityDataChild).Where(game => !game.IsThisGame).Distinct());
    }
}
