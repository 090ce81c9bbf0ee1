namespace Gridlume;

/// <summary>A variant for the time before the download is complete: the built-in games, and the kids tab as soon as its icons are here.</summary>
/// <param name="offlineNotice">The screen that says that the store is out of reach.</param>
public abstract class BuiltInMoreGames<T>(string offlineNotice) : MoreGamesVariant<T> where T : BuiltInMoreGames<T>
{
    static bool HasKidsTab => Promotion is { IsKidsIconDownloaded: true, ChildGameList.Count: > 0 };

    /// <summary>Without the tabs there would be no way out of an empty kids tab.</summary>
    protected override MoreGamesTab FirstTab => HasKidsTab ? base.FirstTab : MoreGamesTab.Parent;

    public override void OnStoreButtonPressed() => OnBannerClick(Panel.Chosen ?? new Node(Tab.LastGame));

    /// <param name="target">Named by a game's id.</param>
    public void OnBannerClick(Node target) => this.Press(() => BannerClickHelper(target.Name), Tap.Close, delay: .3f);

    protected override IReadOnlyList<SpotAdDetails> GamesOf(MoreGamesTab tab) =>
        tab == MoreGamesTab.Parent ? Promotion.SpotAdDataList_Local : HasKidsTab ? Promotion.ChildGameList : [];

    protected override SpotAdDetails? Find(string id) => BuiltIn(id) ?? base.Find(id);

    protected override Artwork? IconOf(SpotAdDetails game) =>
        BuiltIn(game.GameId) == game ? Promotion.LoadSpotAdIcon_Resource(SpotAdController.Stem(game.IconName)) : base.IconOf(game);

    /// <summary>The banners of the kids tab come last of all downloads; a sample's can be drawn meanwhile.</summary>
    protected override Artwork? BannerOf(SpotAdDetails game) =>
        base.BannerOf(game) ?? SampleGame.All.FirstOrDefault(sample => sample.PackageName == game.PackageName)?.Banner;

    protected override void OnEnable()
    {
        base.OnEnable();
        foreach (var view in Views) (view.TopPanel.Active, view.OurGames.Active) = (HasKidsTab, !HasKidsTab);
        // Who has come here needn't wait for a third session to get the download.
        Run.Preferences.SetInt(SpotAdController.OpenedKey, 1);
    }

    static SpotAdDetails? BuiltIn(string id) => Promotion.SpotAdDataList_Local.Find(game => game.GameId == id);

    void BannerClickHelper(string id)
    {
        if (!this.IsOnline(offlineNotice)) return;
        if (BuiltIn(id) is null) Promotion.RedirectToStore(id);
        else Promotion.RedirectToStore_Offlie(id);
    }
}
