using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The customisation shop: lines, letters, colours and avatars, for coins or a video. What is chosen counts at once.</summary>
public sealed partial class SS_Customise : CoinPricedShop, IPaged, IArrange
{
    const string LastTab = "LastOpenedCustomiseTab";

    sealed class Listeners
    {
        public Action? AvatarChanged;
    }

    /// <summary>How far the list was scrolled when the shop closed last.</summary>
    sealed class Place
    {
        public float Top;
    }

    ItemShelf? shown;

    public static event Action? OnAvatarChanged
    {
        add => Run.Current.State<Listeners>().AvatarChanged += value;
        remove => Run.Current.State<Listeners>().AvatarChanged -= value;
    }

    /// <summary>The first pattern. Its siblings are the others, once their tab has been shown.</summary>
    public Node? patternObj => Shelves[0].Tiles.Children.FirstOrDefault();

    protected override Origin Origin => shown?.Kind.Origin ?? Origin.none;

    /// <summary>The avatars can be opened without having a tab.</summary>
    int LastOpened => Stored.GetInt(LastTab, 1) is var last && last <= Tabs.Count ? last : 1;

    Preferences Stored => Run.Preferences;

    public static void Open(Origin origin) => StackManager.Instance.SpawnUIScreen("P_Customise")!.Get<SS_Customise>()!.setTab(origin);

    /// <summary>Shows the tab that suits where the player comes from.</summary>
    public void setTab(Origin origin)
    {
        var isHelped = UserProfile.isHelpEnable || UserProfile.Instance.isHelpLineAndFontClicked;
        setCurruntTab(origin switch
        {
            _ when isHelped && Lesson.Pattern.IsDue => ItemKind.Pattern.Number,
            Origin.customiseFontPurchase => ItemKind.Font.Number,
            Origin.customiseColorPurchase => ItemKind.Color.Number,
            Origin.customiseAvatarPurchase or Origin.profile => ItemKind.Avatar.Number,
            _ => LastOpened,
        });
        Tabs.Index = shown!.Kind.Number - 1;
    }

    /// <summary>Back from the coin shop, the player finds the tile again that he had no coins for.</summary>
    void IPaged.ShowPage(int page)
    {
        setTab((Origin)page);
        shown!.Scroll.ScrollTo(new(0, Run.State<Place>().Top));
    }

    public void onPatternBtnPressed() => OnTabPressed(ItemKind.Pattern);

    public void onFontBtnPressed() => OnTabPressed(ItemKind.Font);

    public void onColorBtnPressed() => OnTabPressed(ItemKind.Color);

    public void onAvatarBtnPressed() => OnTabPressed(ItemKind.Avatar);

    public void onCoinBtnPressed(Node item) => Press(item, onCoinBtn);

    public void onVideoBtnPressed(Node item) => Press(item, tile => VideoOffer.Show(this, AdPlacement.Customise, () => OnVideoAdCompleted(tile)));

    /// <summary>Switches an item on.</summary>
    public void onCheckOffBtnPressed(Node item) => Press(item, onCheckOffBtn);

    /// <summary>Switches an item off, if it can be.</summary>
    public void onCheckOnBtnPressed(Node item) => Press(item, onCheckOnBtn);

    public void setThisFontOn(int index)
    {
        ItemKind.Font.SwitchOn(index);
        gameplayFontSettingsTemp.instance?.setupFont();
    }

    /// <summary>Closes the help that has led here, once: from then on its preference is 2.</summary>
    public void RemoveLinePatternHelp()
    {
        if (Stored.GetInt(Lesson.Pattern.Key) != 1) return;
        Stored.SetInt(Lesson.Pattern.Key, 2);
        if (StackManager.Instance.PeekScreenName() == Lesson.Pattern.Screen) this.GoBack();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        UserProfile.Instance.SetCustomiseData(hasVideo: VideoOffer.IsReadyOrComing);
        GiveBackMatchColor(0);
        GiveBackMatchColor(5);
        DataBaseManager.OnMerged += ShowNews;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        DataBaseManager.OnMerged -= ShowNews;
        Run.State<Place>().Top = shown?.Scroll.Content.Position.Y ?? 0;
    }

    protected override void OnStart()
    {
        if (shown is null) setTab(Origin.none);
    }

    static void CallCustomisePurchase(ItemTile tile)
    {
        var message = StackManager.Instance.SpawnUIScreen("P_CustomisePurchase")!.Get<S_CustomisePurchase>()!;
        message.SetMsg(tile.Kind.Number);
        message.Item.Picture = tile.Picture;
    }

    /// <summary>What was bought on the other machine has no price here any more.</summary>
    void ShowNews()
    {
        foreach (var shelf in Shelves) shelf.Refresh();
    }

    void Press(Node item, Action<ItemTile> action) => this.Press(() => action(item.Get<ItemTile>()!));

    void OnTilePressed(Node item)
    {
        var tile = item.Get<ItemTile>()!;
        if (tile.Kind.IsOn(tile.data.Id)) onCheckOnBtnPressed(item);
        else if (tile.Kind.Owns(tile.data.Id)) onCheckOffBtnPressed(item);
        else if (tile.data.productType == ProductType.Video) onVideoBtnPressed(item);
        else onCoinBtnPressed(item);
    }

    /// <summary>What was bought on the other machine while the player pressed the price isn't sold again.</summary>
    void onCoinBtn(ItemTile tile)
    {
        if (!tile.Kind.Owns(tile.data.Id) && !Charge(tile.data.Coins)) return;
        Grant(tile);
        CallCustomisePurchase(tile);
    }

    void OnVideoAdCompleted(ItemTile tile)
    {
        Grant(tile);
        this.AfterVideo($"customize_{tile.Kind.LowerName}", () => CallCustomisePurchase(tile));
    }

    /// <summary>The first item that is switched on ends the help that has led here.</summary>
    void onCheckOffBtn(ItemTile tile)
    {
        SwitchOn(tile);
        After(.5f, RemoveLinePatternHelp);
        if (!Lesson.Pattern.IsDue) return;
        Lesson.LineAndFont.MarkSeen();
        Lesson.Pattern.MarkSeen();
    }

    void onCheckOnBtn(ItemTile tile)
    {
        if (tile.Kind.SwitchOff(tile.data.Id)) Apply(tile.Kind);
    }

    /// <summary>The tabs move their marker by themselves; it goes back when the press doesn't count.</summary>
    void OnTabPressed(ItemKind kind)
    {
        var number = InputController.CanInput ? kind.Number : shown!.Kind.Number;
        Tabs.Index = number - 1;
        this.Press(() => setCurruntTab(number), delay: 0);
    }

    void setCurruntTab(int number)
    {
        var shelf = Shelves.ElementAtOrDefault(number - 1) ?? Shelves[0];
        if (shelf == shown) return;
        var side = Math.Sign(shelf.Kind.Number - (shown?.Kind.Number ?? 1));
        shown?.Leave(-side);
        shown = shelf;
        shelf.Enter(side);
        Stored.SetInt(LastTab, shelf.Kind.Number);
        shelf.Kind.IsSeen = true;
        Tabs.Node.Find($"{shelf.Kind.Name}/Badge")?.Active = false;
    }

    void Grant(ItemTile tile)
    {
        GPGSHelper.Instance.UpdateAchievementsProgress(FeatIds.LooksBought, 1);
        (tile as S_AvatarItem)?.MarkObtained();
        SwitchOn(tile);
    }

    void SwitchOn(ItemTile tile)
    {
        if (tile.Kind == ItemKind.Font) setThisFontOn(tile.data.Id);
        else tile.Kind.SwitchOn(tile.data.Id);
        Apply(tile.Kind);
    }

    void Apply(ItemKind kind)
    {
        Shelves[kind.Number - 1].Refresh();
        if (kind == ItemKind.Avatar) Run.State<Listeners>().AvatarChanged.Raise();
        else GamePlayData.instance?.changeGamePlayItems();
    }

    /// <summary>One that a match has switched on for itself.</summary>
    void GiveBackMatchColor(int id)
    {
        var borrowed = $"statusColor{id}EnabledForMultiplayer";
        if (Stored.GetString(borrowed) != "1") return;
        Stored.SetString(borrowed, "0");
        Stored.SetString($"statusColor{id}", "0");
    }
}
