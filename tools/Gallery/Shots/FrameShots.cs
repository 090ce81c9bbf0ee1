/*
 * Brings a session to notices of the program, to moments that would pass too quickly to catch, and
 * to components shown on screens built just for the picture. The short moments are reached by
 * stopping or shortening what runs: the loader is destroyed, the timer is set close to its end.
 * Ornaments and SmallMotions each build a whole node tree first and only then hand it to
 * StackManager, so that its parts start together.
 */
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Notices of the program itself, moments that pass quickly, and ornaments that no screen wears at present.</summary>
static class FrameShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["window-too-small"] = session =>
        {
            session.Wait(2);
            StackManager.Instance.LoadResolutionPauseScreen();
        },
        ["loading"] = session =>
        {
            session.Run.Scenes.Load("LoadingScene");
            // Or it would be over before the picture is taken.
            session.WaitFor("loader", () => session.Run.Root.Find("Loader") is not null);
            // Reached only once WaitFor has seen the loader, so the search cannot come back empty.
            // The scene's other nodes stay for the picture.
            session.Run.Root.Find("Loader")!.Destroy();
            session.Wait(.7);
        },
        ["save-unreadable"] = Unreadable,
        ["time-up"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.Classic_WithTimer);
            session.Wait(2);
            // With a tenth of a second left and .35 to wait, the picture falls about a quarter of
            // a second after the time is up.
            TimerController.Instance.Set(.1f);
            session.Wait(.35);
        },
        ["complete-other-modes"] = session =>
        {
            session.Wait(1);
            session.HasWon(2);
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Animals", 3);
            session.WinLevel();
            session.Wait(.7);
            // A move with no touch down before it: the pointer only rests over the button and does
            // not press it.
            session.Touch(TouchKind.Move, session.Get("btnCasual").Middle());
        },
        ["kit"] = Kit.Show,
        ["kit-match"] = MatchKit.Show,
        ["ornaments"] = Ornaments,
        ["small-motions"] = SmallMotions,
    };

    static void Unreadable(Session session)
    {
        // Opened with FileShare.None, the file cannot be opened a second time, so the read below
        // fails as it would with a save that is in use. The handle is held until the method
        // returns, so the file stays locked through the two seconds of waiting.
        using var held = File.Open(Path.Combine(session.Folder, "Notes.xml"), FileMode.Create, FileAccess.Write, FileShare.None);
        session.Run.Files.Read("Notes.xml");
        session.Wait(2);
    }

    static void Ornaments(Session session)
    {
        var screen = new Node("Ornaments").Fill();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 988 });
        var frame = screen.AddArea("Frame", 120, 140, 400, 200);
        screen.AddSurface("Background", 320, 240, 0, 0, (w, h) => new Well(w, h)).Node.Add(new UIBackGroundUpdator(frame, BGStyle.FitToScreen));
        screen.Add(new AnimateInfinityIcon(screen.AddText("Endless", 220, 180, 200, 120, Label.Golden("∞", 96)).Node));
        screen.AddArea("Lanterns", 320, 480, 0, 0).Add(new CircleMovement(new Icon(IconKind.Lantern, 96)));
        var wordless = screen.AddButton("Wordless", 120, 640, 80, Tone.Dusk, GlyphKind.Home);
        // The caption is added before MainScreen_BtnTextSetter, which is handed the node found
        // under the name Caption.
        wordless.AddCaption("txtLeave", 120);
        var button = wordless.Node;
        button.Add(new MainScreen_BtnTextSetter(button.Find("Caption")!));
        var face = screen.AddPicture("Face", 440, 680, new Emoji(EmojiKind.Cool, 96)).Node;
        face.Add(new DeleteObject(6));
        screen.Add<MyMono>().After(5, face.Add<EmojiManage>().emojiEndAnim);
        button.Add(new NewBadgeSetter { MainObject = button.AddBadge("New", 76, 4, "txtNew", 26).Node, PlayerPrefsName = "played_rushmode" });
        var strip = screen.AddSurface("Strip", 24, 760, 592, 60, (w, h) => new Well(w, h));
        strip.Node.Add(new UpWordTragetContainerImageHandler(strip));
        TargetLabel.Add(strip.Node, "LANTERN", 28);
        GiftMeter.Add(screen.AddSheet("Sheet", 48, 840, 544, 120).Node, 22, new(0, 0, []) { IsLocked = true });
        session.Wait(1);
        StackManager.Instance.InstantiateScreenObject(screen);
        session.Wait(2.2);
    }

    /// <summary>Lanterns that turn, lanterns that wait for their turn, and lanterns that are about to go.</summary>
    static void SmallMotions(Session session)
    {
        var screen = new Node("SmallMotions").Fill();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 988 });
        Lantern(0, 0).Add(new rotaion_Z(-15, 1));
        Lantern(1, 0).Add(new rotaion_Z_axis(-.3f));
        Lantern(2, 0).Add(new RandomRange(node => node.Sway(20)));
        var (soon, late) = (Lantern(0, 1), Lantern(1, 1));
        // The rotation is added switched off and passed on with .5; the one below is passed on
        // with 1.5. Both are under the 2.2 seconds waited at the end, the second only just, which
        // sets the two lanterns apart in the picture.
        soon.Add(new EnableComponent(soon.Add(new rotaion_Z_axis(.3f) { Enabled = false }), .5f));
        late.Add(new animationTime(late.Add(new rotaion_Z_axis(.3f) { Enabled = false }), 1.5f));
        var sign = Lantern(2, 1);
        sign.Add(new ShareImageSetter(sign.Get<Image>()!, new Glyph(GlyphKind.Share, 96, Palette.Cream), sign.Position));
        // The 3 here and the 4 and 5 below are above the 2.2 seconds waited once the screen is up,
        // so this row is still in the picture. A longer wait would need larger numbers.
        Lantern(0, 2).Add(new AutoDestroy(3));
        Lantern(1, 2).Add(new DestroyObject(4));
        var last = Lantern(2, 2);
        last.Add(new DisableObject(5));
        last.Add(new UISetterWithoutVideoAds(last.Position with { Y = last.Y - 40 }));
        session.Wait(1);
        StackManager.Instance.InstantiateScreenObject(screen);
        session.Wait(2.2);

        // The row comes first in the name and second in the arguments: Lantern(2, 1) is named
        // Lantern12 and stands at 500, 480.
        Node Lantern(int column, int row) =>
            screen.AddPicture($"Lantern{row}{column}", 140 + 180 * column, 260 + 220 * row, new Icon(IconKind.Lantern, 120)).Node;
    }
}
