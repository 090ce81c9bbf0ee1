/*
 * Builds the scene that LoadingScene loads in the background as "MainScene", and hands back its
 * root. The tree has three branches: a canvas that holds the home screen, a layer of overlays, and
 * a node with one child for each manager or group of services. Local variables tie the branches
 * together: the canvas and two loading covers go to GameUIController, and the home screen goes to
 * FirstTimeGameLaunch.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The scene in which the whole game plays: the canvas for screens, the overlays, and the managers that live as long as it does.</summary>
public static class MainScene
{
    public static Node Layout()
    {
        var scene = new Node("MainScene").Fill();
        var canvas = scene.Add(new Node("Canvas").Fill());
        canvas.Add<CheckOrientation>();
        // Kept in a variable because FirstTimeGameLaunch, the last manager added, needs this very
        // node.
        var home = canvas.Add(MainScreen.Layout());
        // Added after the canvas, as its sibling and not its child, so that a cover can lie over
        // whatever screen the canvas holds.
        var overlays = scene.Add(new Node("Overlays").Fill());
        overlays.Add(AdService.Layout());
        scene.Add("Managers", managers =>
        {
            // LoadingScreen.Add hangs each cover, still inactive, under the overlays and returns
            // its component, so the controller holds covers that live outside its own node. The
            // first hides the canvas behind an evening sky, the second only lays night over it.
            managers.Add("GameUIController").Add(new GameUIController
            {
                MainCanvas = canvas,
                LoadingScreen = LoadingScreen.Add(overlays, "LoadingScreen"),
                NormalLoadingScreen = LoadingScreen.Add(overlays, "NormalLoadingScreen", night: true),
            });
            managers.Add("UserProfile").Add<UserProfile>();
            managers.Add("SaveNotice").Add<SaveNotice>();
            managers.Add("InputController").Add<InputController>();
            managers.Add("StackManager").Add<StackManager>();
            managers.Add("UIScreenManager").Add<UIScreenManager>();
            managers.Add("OrientationDetector").Add<OrientationDetector>();
            managers.Add("IpAddressManager").Add<IpAddressManager>();
            managers.Add("UIAudioController").Add<UIAudioController>();
            managers.Add("RemoteConfigUpdater").Add<RemoteConfigUpdater>();
            managers.Add("Firebase", firebase =>
            {
                firebase.Add<FirebaseController>();
                firebase.Add<Analytics>();
            });
            managers.Add("SessionManager").Add<SessionManager>();
            managers.Add("DailyRewardManager").Add<DailyRewardManager>();
            managers.Add("InAppDataManager").Add<InAppDataManager>();
            CloudServices.AddTo(managers);
            managers.Add("AudioLoader").Add<AudioLoader>();
            managers.Add("StartupOfferController").Add<StartupOfferController>();
            managers.Add("helpOfGame").Add<helpOfGame>();
            managers.Add("LifeController").Add<LifeController>();
            managers.Add("SpotAdController").Add<SpotAdController>();
            managers.Add("Initializer").Add<Initializer>();
            managers.Add("SDKInitializer").Add<SDKInitializer>();
            managers.Add("FirstTimeGameLaunch").Add(new FirstTimeGameLaunch { MainScreen = home });
        });
        return scene;
    }
}
