using SkiaSharp;

namespace Gridlume;

/// <summary>What several screens of a match are built of.</summary>
static class MatchParts
{
    /// <summary>No computer passes for a person. Around a point; hidden until it is needed.</summary>
    public static Node AddComputerTag(this Node parent, float x, float y, float height = 25)
    {
        var tag = parent.AddBadge("ComputerTag", x, y, "txtComputer", height, Tone.Paper).Node;
        tag.Active = false;
        return tag;
    }

    /// <summary>A string across the whole window that things hang on, by its lowest point.</summary>
    /// <param name="sag">How much higher it is at the canvas's edges. In a wide window it rises on, and out at the top.</param>
    public static void AddTwine(this Node parent, float y, float sag) => parent.AddPicture("Twine", 320, y - 2 * sag, new Twine(4 * sag));

    /// <summary>Night falls.</summary>
    public static Tween Fall(this Night night) => night.Change(night.Opacity = 0, 1, .25f, share => night.Opacity = share);

    /// <summary>Night lifts, what stood in it fades, and then the whole banner is gone.</summary>
    public static Tween Lift(this Night night, float seconds)
    {
        foreach (var child in night.Node.Children) child.FadeTo(0, seconds);
        return night.Change(1, 0, seconds, share => night.Opacity = share).OnEnd(night.Node.Destroy);
    }

    /// <summary>A small sheet with a picture and one message, over everything.</summary>
    public static (Node Notice, Node Sheet, Label Title, Label Message) Notice(string name, string title, Picture picture, string message)
    {
        var notice = new Node(name) { Layer = 50 }.Fill();
        notice.Add(new Night(.5f)).Fall();
        notice.Add<TouchShield>();
        var sheet = notice.AddSheet("Sheet", 72, 410, 496, 308).Node;
        var heading = sheet.AddTitle(title, 30);
        sheet.AddPicture("Picture", 248, 128, picture);
        sheet.Appear();
        return (notice, sheet, heading, sheet.AddText("Message", 32, 196, 432, 76, Label.Reading(message, Palette.Ink)));
    }

    sealed record Twine(float Sag) : Surface(2 * (Stage.Width + 20), Sag)
    {
        public override float Spill => 4;

        public override void Draw(SKCanvas canvas) =>
            canvas.Trace($"M{Box.Left} {Box.Top}Q0 {Box.Top + 2 * Sag} {Box.Right} {Box.Top}", new SKColor(0xFFE5C48F).Fade(.85f), 2.8f);
    }
}
