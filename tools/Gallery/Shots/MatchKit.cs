/*
 * Lays out the parts of matches and gifts on one node that fills the canvas, for a single picture.
 * Show clears the root, lets each section add its parts at fixed places and attaches the node at
 * the end. The wait that follows gives the parts that move, such as the beams, the kindled lantern
 * and the sprays, time to get under way.
 */
using SkiaSharp;

namespace Gridlume.Gallery;

/// <summary>The parts that matches, gifts and text fields are built of, in their states.</summary>
static class MatchKit
{
    public static void Show(Session session)
    {
        var root = session.Run.Root;
        foreach (var screen in root.Children.ToArray())
            screen.Destroy();
        var kit = new Node("Kit").Fill();
        kit.Add(new Backdrop(SkyColor.Match));
        Players(kit);
        Lanterns(kit);
        Letters(kit);
        Gifts(kit);
        root.Add(kit);
        session.Wait(3);
    }

    static void Players(Node kit)
    {
        kit.AddPortrait("Own", 24, 24, 128, 29, Tone.Blue);
        kit.AddPortrait("Other", 488, 24, 128, 30, Tone.Rose);
        kit.AddPortrait("First", 176, 24, 76, Avatar.Stranger, Tone.Silver);
        kit.AddPortrait("Second", 268, 24, 58, 8, Tone.Bronze);
        kit.AddLeague("Rising", 216, 140, 64, 3, .7f);
        kit.AddLeague("Top", 300, 140, 64, 10, 1);
        kit.AddPicture("Speech", 440, 60, new SpeechBubble(88, 70, 20, 48));
        kit.AddPicture("Face", 440, 56, new Emoji(EmojiKind.Laughing, 44));
        kit.AddText("Count", 340, 120, 140, 50, Label.Golden("1,240", 44));
    }

    static void Lanterns(Node kit)
    {
        // Shares its centre, 320 and 350, with the lit lantern and is added before it, so that the
        // beams lie behind.
        kit.AddPicture("Beams", 320, 350, new Beams(300)).Node.BeamOut();
        kit.AddLantern("Dark", 110, 330, 116, "1");
        kit.AddLantern("Lit", 320, 350, 248, "2", lit: true);
        kit.AddLantern("Kindled", 530, 330, 116, "3").Kindle();
    }

    static void Letters(Node kit)
    {
        kit.AddDigits("Time", 320, 590, "14:32:07");
        kit.AddArea("Hidden", 180, 668, 0, 0).Add(new LetterBoxes { Word = "TULIP" });
        kit.AddArea("Shown", 460, 668, 0, 0).Add(new LetterBoxes { Word = "TULIP", IsLit = true });
    }

    static void Gifts(Node kit)
    {
        // What is added to the sheet is placed from its corner: the first field, at 32 and 28, is
        // at 56 and 740 on the canvas.
        var sheet = kit.AddSheet("Sheet", 24, 712, 592, 252).Node;
        sheet.AddField("Empty", 32, 28, 256, "Your name");
        var written = sheet.AddField("Written", 304, 28, 256, "Your name");
        written.Value = "Marta";
        written.Select();
        sheet.AddGain("Coins", 120, 168, new Icon(IconKind.Coin, 76), "+100");
        sheet.AddGain("Hearts", 240, 168, new Icon(IconKind.Heart, 76), "+1");
        sheet.AddPicture("Card", 380, 176, new CardBack(96, 116));
        sheet.AddPicture("Box", 500, 176, new GiftBox(GiftColor.Blue, 110, GiftLid.Open));

        var play = kit.AddButton("Play", 24, 1000, 360, 104, Tone.Gold, "Double it", 44);
        play.Node.AddTag("Tag", 352, 0, new Icon(IconKind.Video, 28), "Free");
        kit.AddGiftRing("Gift", 460, 1052, 40).Share = .6f;
        kit.AddSpray(Spray.Trail, 560, 1052, 40, 0);
        // The with expression makes a copy, so Spray.Sparkle itself stays as it is. Endless is
        // there to keep the spray going through the three seconds that Show waits.
        kit.AddSpray(Spray.Sparkle with { Endless = true }, 560, 1052, 80, 80);
    }
}
