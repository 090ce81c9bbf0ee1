using SkiaSharp;

namespace Gridlume;

/// <summary>
/// What is seen first: the evening, the game's name and a bar, while the main scene is made ready. Then the bar goes, and the name
/// flies to its place on the home screen.
/// </summary>
public sealed class LoadingScene : Component, IUpdate
{
    const string Name = "LoadingScene";

    /// <summary>The percentage grows in steps, so many seconds apart.</summary>
    const float StepTime = .02f;

    /// <summary>From the full bar to the home screen.</summary>
    const float LeaveTime = .5f;

    /// <summary>How fast the bar follows the percentage, which can leap.</summary>
    const float Haste = 14;

    SceneLoading? loading;
    float progressValue, shown;
    bool isMainSceneLoaded;

    public required Node View { get; init; }
    public required Node Lights { get; init; }
    public required Node Logo { get; init; }
    public required Bar Bar { get; init; }
    public required Node Marker { get; init; }
    public required Text Percent { get; init; }

    /// <summary>The smoothed percentage.</summary>
    public float lastLoadingPercentage { get; private set; }

    /// <summary>The home screen shows through it, and can be touched.</summary>
    public static bool Leaves => Run.Current.Root.Find(Name) is not { Touchable: true };

    public static bool HasLeft => Run.Current.Root.Find(Name) is null;

    public static Node Layout()
    {
        var scene = new Node(Name).Fill();
        scene.Add<TouchShield>();
        var view = scene.Add("View").Fill();
        view.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 892, Zoom = 1.16f, Lamps = [(320, 506, 460, .5f)] });
        var lights = new Node("Lights") { Active = false, Opacity = 0 }.Fill();
        view.Add(lights);
        lights.Add(new Lanterns(
            (96, 700, 30), (206, 800, 20), (470, 752, 36), (336, 836, 15), (262, 690, 15), (566, 852, 17), (384, 692, 12),
            (150, 176, 44), (352, 112, 22), (470, 214, 17), (252, 248, 14), (596, 128, 118), (26, 496, 84), (622, 690, 96)));
        view.AddSurface("Track", 120, 1020, 400, 26, (w, h) => new Pane(w, h, h / 2));
        var bar = view.AddBar("Bar", 120, 1020, 400);
        var marker = bar.Node.AddArea("Marker", 0, 0, 26, 26);
        marker.AddPicture("Light", 13, 13, new Lamp(56, .8f));
        marker.AddPicture("Lantern", 13, 13, new Icon(IconKind.Lantern, 52));
        scene.Add(new LoadingScene
        {
            View = view,
            Lights = lights,
            Bar = bar,
            Marker = marker,
            Percent = view.AddText("Percent", 220, 1062, 200, 36, new("", 25, Palette.Cream)),
            Logo = scene.AddPicture("Logo", 320, 455.5f, new Logo(112)).Node,
        });
        return scene;
    }

    /// <summary>Draws what is seen first into nothing, so that its code and letters are there when it counts.</summary>
    public static void Rehearse()
    {
        using var nowhere = new SKNoDrawCanvas(1, 1);
        nowhere.Draw(new Logo(112));
        nowhere.Draw(new Scenery(64, 114, SkyColor.Dusk) { Town = 892 });
    }

    protected override void OnWake()
    {
        Run.Scenes.Keep(Node);
        // Whoever turns to another window meanwhile finds the game ready, and not a bar that stands still.
        Run.Focus.Ignore(this);
        var stored = Run.Preferences;
        if (stored.GetInt("RemoveAdsStatus") == 1)
        {
            Run.Log.Debug("LOADING RemoveAdsStatus");
            stored.SetInt(Selling.AdsRemovedKey, 1);
        }
        stored.Delete("RemoveAdsStatus");
        stored.Delete(LogCapture.UnmarkedKey);
        // What was first paid during a sale counts from this launch on.
        if (!stored.Has(SingleDaySaleController.HighestNextKey))
            stored.SetString(SingleDaySaleController.HighestNextKey, stored.GetString(SingleDaySaleController.HighestKey, "0"));
        stored.SetString(SingleDaySaleController.HighestKey, stored.GetString(SingleDaySaleController.HighestNextKey, "0"));
    }

    protected override void OnEnable() => Run.Scenes.Loaded += OnSceneLoaded;

    protected override void OnDisable() => Run.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnStart()
    {
        After(.1f, () => loading = Run.Scenes.LoadSlowly("MainScene"));
        Every(StepTime, ShowProgress);
        Start(KindleLights());
    }

    /// <summary>The first frame comes sooner without them.</summary>
    IEnumerator<Wait> KindleLights()
    {
        yield return Wait.Frame;
        yield return Wait.Until(Run.Stage.Prepare(Lights));
        Lights.Active = true;
        Lights.FadeTo(1, .4f);
    }

    public void Update()
    {
        if (loading is { IsFinished: false }) progressValue = Math.Max(progressValue, loading.Progress * 100);
        shown += (lastLoadingPercentage - shown) * (1 - MathF.Exp(-Haste * Run.Clock.Delta));
        Bar.Share = shown / 100;
        Marker.X = Math.Max(13, Bar.Share * Bar.Node.Width - 13);
        Percent.Value = $"{shown:0}%";
    }

    void OnSceneLoaded(string name)
    {
        if (name != "MainScene") return;
        isMainSceneLoaded = true;
        lastLoadingPercentage = Math.Max(lastLoadingPercentage, 99);
    }

    void ShowProgress()
    {
        if (progressValue < 80 && lastLoadingPercentage < 80)
        {
            lastLoadingPercentage += 1 + Run.Ambience.NextSingle() * .8f;
            if (progressValue - lastLoadingPercentage > 5) lastLoadingPercentage += 2;
        }
        else
        {
            var behindTheLoad = lastLoadingPercentage > 99 ? .05f : .5f;
            lastLoadingPercentage += lastLoadingPercentage < progressValue ? behindTheLoad : .7f;
        }
        if (lastLoadingPercentage <= 100) return;
        lastLoadingPercentage = 100;
        if (!isMainSceneLoaded) return;
        Cancel(ShowProgress);
        Leave();
    }

    void Leave()
    {
        Node.Touchable = false;
        View.FadeTo(0, LeaveTime * .6f);
        Logo.MoveTo(MainScreen.LogoPlace, LeaveTime, Ease.InOutSine);
        Logo.ScaleTo(MainScreen.LogoTile / 112, LeaveTime, Ease.InOutSine);
        After(LeaveTime, Node.Destroy);
    }
}
