namespace Gridlume;

/// <summary>
/// Knows the makers' other games ("spot ads"): a built-in list from the start, and the cloud's list once its pictures have been
/// fetched.
/// </summary>
public sealed partial class SpotAdController : Component
{
    sealed class Handle
    {
        public SpotAdController? Controller;
        public Action? Started;
    }

    public const string BuiltInList = "SpoadDetails_local_csv";

    /// <summary>1 once the player has looked at the other games.</summary>
    internal const string OpenedKey = "MoreGamesOpen";

    /// <summary>This game's id in the desktop store. Never empty: it would equal that of every game that has none.</summary>
    public const string WindowsAppId = "Quillmoor.Gridlume";

    readonly PictureShelf icons = new("Icon", "SpotAdIcons", game => game.IconName);
    readonly PictureShelf banners = new("Banner", "SpotAdBannerGoogle", game => game.BannerName);
    readonly PictureShelf landscapes = new("LandscapeIcon", "LandscapeBanner", game => LandscapeName(game.IconName));

    public static SpotAdController? instance => State.Controller.Live();

    /// <summary>Promotion may be shown. It comes again whenever there is more to show.</summary>
    public static event Action? SpotAdStart { add => State.Started += value; remove => State.Started -= value; }

    public List<SpotAdDetails> SpotAdDataList { get; } = [];
    public List<SpotAdDetails> SpotAdDataList_Local { get; } = [];

    /// <summary>The games of the two tabs, in the operator's order.</summary>
    public List<SpotAdDetails> ParentGameList { get; } = [];
    public List<SpotAdDetails> ChildGameList { get; } = [];

    public bool IsSpotAdShow { get; private set; }
    public bool IsSpotAdAvailable { get; private set; }
    public bool IsKidsIconDownloaded { get; private set; }
    public bool IsSpotAdLandscapeIconAvailable { get; private set; }

    public string ReferalShuffix { get; private set; } = "";

    /// <summary>The more-games screen that has something to show just now.</summary>
    public static string MoreGamesScreen => instance is { IsSpotAdAvailable: true } ? "MoreGamesMainMenu" : "MoreGamesOfflineFinal";

    static Handle State => Run.Current.State<Handle>();

    Preferences Stored => Run.Preferences;

    public Artwork? LoadSpotAdIcon(string IconName) => icons.Load(IconName);

    public Artwork? LoadSpotAdBanner(string BannerName) => banners.Load(BannerName);

    public Artwork? LoadSpotAdLandScapeIcon(string IconName) => landscapes.Load(LandscapeName(IconName));

    /// <summary>For the home screen's button, which begins with the built-in list.</summary>
    public Artwork? LoadSpotAdRoundIcon(string IconName) => IsSpotAdAvailable ? LoadSpotAdIcon(IconName) : LoadSpotAdIcon_Resource(Stem(IconName));

    /// <param name="IconName">Without its ending.</param>
    public Artwork? LoadSpotAdIcon_Resource(string IconName) => SampleGame.Find(IconName)?.Icon;

    public void RedirectToStore(string GameId) => Redirect(SpotAdDataList, GameId);

    public void RedirectToStore_Offlie(string GameId) => Redirect(SpotAdDataList_Local, GameId);

    public static string Stem(string file) => file.Split('.')[0];

    protected override void OnWake()
    {
        if (instance is null) State.Controller = this;
        else Node.Destroy();
    }

    protected override void OnStart()
    {
        if (Stored.GetInt("SpotAdDataReset") == 0)
        {
            Stored.Delete(VersionHere);
            Stored.SetInt("SpotAdDataReset", 1);
        }
        After(0, ReadBuiltInList);
        if (Stored.GetInt(KidsComplete) == 0 && MoreGamesTab.Last == MoreGamesTab.Parent) After(.3f, Announce);
        After(.2f, PassGate);
    }

    /// <summary>The data folder may be erased or opened anew right after this game.</summary>
    protected override void OnDestroy() => Run.State<CacheWork>().Await();

    static string LandscapeName(string icon) => icon.Replace(".png", ".jpg");

    static bool IsOtherGame(SpotAdDetails game) => !game.IsThisGame && game.WindowAppId != WindowsAppId;

    void ReadBuiltInList()
    {
        foreach (var game in SpotAdDetails.Read(Run.Resources.Text(BuiltInList) ?? "", hasPriorities: false))
        {
            ReferalShuffix = game.ReferalShuffix;
            if (game.IsForThisStore && IsOtherGame(game)) SpotAdDataList_Local.Add(game);
        }
    }

    void Announce()
    {
        IsSpotAdShow = true;
        State.Started.Raise();
    }

    void Redirect(List<SpotAdDetails> list, string id)
    {
        if (id != "" && list.Find(game => game.GameId == id) is { } game) StoreLink.Open(game.PackageName, ReferalShuffix);
    }
}
