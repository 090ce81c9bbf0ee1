namespace Gridlume;

/// <summary>
/// The row of our other games that comes in below a finished level, and also the popup that asks before one's store page opens.
/// The profile carries the tapped game from the one to the other.
/// </summary>
public sealed class ourGames_levelFail_complite : Component
{
    public const string Question = "OurGAme_PlayStoreRedirect";

    /// <summary>Newcomers are left alone, and so is whoever goes straight on.</summary>
    const int QuietLevels = 5;
    const float UntilEntrance = 3;

    const float Side = 96, Pitch = 112;

    /// <summary>The first and the last picture come to rest clear of the well's ends.</summary>
    const float Inset = 26;

    public List<MoreAppsDetails> lst_MoreappsData { get; } = MoreAppsDetails.Samples(forKids: false, 8);

    public MoreAppsDetails? currentSelectedData { get; private set; }

    /// <summary>Only the panel has it.</summary>
    public ScrollView? Obj_Scrollrect { get; private set; }

    /// <summary>Only the popup has it.</summary>
    public RawImage? TargetImg { get; private set; }

    /// <summary>As wide as a popup's sheet and 164 high.</summary>
    public static Node AddPanel(Node body, string name, float y)
    {
        var place = body.AddArea(name, (Stage.Width - Popup.Width) / 2, y, Popup.Width, 164);
        var panel = place.Add<ourGames_levelFail_complite>();
        var shown = place.Add(new Node("MainContent") { Active = false }.Fill());
        shown.AddText("txt_ourgames", 0, 0, Popup.Width, 30, new("txt_ourgames", 21, Palette.QuietOnDusk));
        var well = shown.AddSurface("Well", 0, 36, Popup.Width, 128, (width, height) => new Well(width, height)).Node;
        panel.Obj_Scrollrect = well.AddIconWindow("Scroll", 8, 0, Popup.Width - 16, 128);
        well.AddWellEnds();
        var row = panel.Obj_Scrollrect.Content;
        foreach (var (i, game) in panel.lst_MoreappsData.Index())
            row.AddGameIcon(game.appName, Inset + i * Pitch, 14, Side, game.icon, icon => panel.OnGameIconClickForPlayStorepopup(icon.Name));
        row.Width = 2 * Inset + Side + (row.Children.Count - 1) * Pitch;
        return place;
    }

    public static Node QuestionLayout()
    {
        var screen = new Node();
        var popup = screen.Add<ourGames_levelFail_complite>();
        popup.TargetImg = screen.AddStoreQuestion(popup.OnYesButtonClick, () => popup.Press(popup.GoBack, Tap.Close));
        return screen;
    }

    public void OnGameIconClickForPlayStorepopup(string AppName) => this.Press(() => Ask(AppName), closedFor: .7f);

    public void OnYesButtonClick() => this.Press(OpenStore, closedFor: .7f);

    protected override void OnEnable()
    {
        if (Obj_Scrollrect is not null && Run.Preferences.GetInt(PlayCounters.Levels) > QuietLevels) After(UntilEntrance, Enter);
        FollowProfile();
        TargetImg?.Art = currentSelectedData?.Banner;
    }

    protected override void OnDisable() => Cancel(Enter);

    MoreAppsDetails? FollowProfile()
    {
        var game = lst_MoreappsData.Find(entry => entry.appName == UserProfile.Instance.CurrentSelected_OurGame);
        currentSelectedData = game ?? currentSelectedData;
        return game;
    }

    /// <summary>The icons slide in as one, or pop up in turn. They can be scrolled once the first has come.</summary>
    void Enter()
    {
        var (view, shown) = (Obj_Scrollrect!, Node.Find("MainContent")!);
        (view.Enabled, shown.Active) = (false, true);
        shown.Appear();
        if (Run.Ambience.Next(2) == 0)
        {
            view.Content.X = -view.Content.Width;
            view.Content.MoveX(0, 1.25f, Ease.OutBack).OnEnd(() => view.Enabled = true);
            return;
        }
        foreach (var (i, icon) in view.Content.Children.Index())
        {
            icon.Scale = default;
            icon.ScaleTo(1, .35f, Ease.OutBack).After(i * .1f).OnEnd(() => view.Enabled = true);
        }
    }

    void Ask(string name)
    {
        UserProfile.Instance.CurrentSelected_OurGame = name;
        Run.Log.Info("appname icon click  " + name);
        Run.Log.Info(FollowProfile() is { } game ? $"data icon click  {game.appName} | {game.googleUrl}" : "DATA is null");
        if (this.IsOnline()) this.Open(Question);
    }

    void OpenStore()
    {
        FollowProfile();
        if (!this.IsOnline()) return;
        this.GoBack();
        if (currentSelectedData is { } game) StoreLink.Open(game.googleUrl, StoreLink.OwnCampaign);
    }
}
