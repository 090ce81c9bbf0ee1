namespace Gridlume;

/// <summary>Three paper stars above a finished level: they come down on their strings, swing out, and their lights are kindled.</summary>
public sealed class StarLanterns : Component
{
    const float Apart = .12f;

    /// <summary>Until the first star hangs in its place.</summary>
    public const float Arrival = .3f;

    readonly List<(Hanging String, Node Light, Node Glow)> stars = [];
    Node beams = null!, glows = null!;

    /// <param name="y">Height of the middle one.</param>
    /// <param name="emblem">Takes the place of the middle one.</param>
    public static StarLanterns Add(Node parent, float y, Picture? emblem = null)
    {
        var sky = parent.Add("Stars").Fill();
        var lanterns = sky.Add<StarLanterns>();
        lanterns.beams = sky.AddPicture("Beams", 320, y, new Beams(470)).Node;
        lanterns.glows = sky.Add("Glows").Fill();
        lanterns.Hang(164, y + 30, 116, -12, 190, .8f);
        lanterns.Hang(476, y + 30, 116, 12, 190, .8f);
        lanterns.Hang(320, y, emblem?.Size.Width ?? 160, 0, 260, .9f, emblem);
        return lanterns;
    }

    public void Drop(bool isLit = true)
    {
        beams.Active = glows.Active = isLit;
        for (var i = 0; i < stars.Count; i++)
        {
            var (thread, light, glow) = stars[i];
            thread.Drop(i * Apart);
            light.Active = isLit;
            if (!isLit) continue;
            glow.Kindle(i * Apart + Arrival);
            light.Kindle(i * Apart + Arrival).OnStart(() => light.Parent!.AddSpray(Spray.Burst, light.Parent!.Width / 2, light.Parent!.Height / 2));
        }
        if (isLit) beams.BeamOut(stars.Count * Apart + Arrival);
    }

    void Hang(float x, float y, float width, float turn, float reach, float strength, Picture? emblem = null)
    {
        var glow = glows.AddPicture("Glow", x, y, new Lamp(reach, strength)).Node;
        // Many an emblem is low or has a gap at the top, so its string is tied behind it.
        var thread = Node.AddHanging("Star", x, y, emblem ?? new Icon(IconKind.StarUnlit, width), turn, tie: emblem is null ? .45f : .06f);
        var star = thread.Node.Find("Thing")!;
        stars.Add((thread, star.AddPicture("Light", width / 2, width / 2, emblem ?? new Icon(IconKind.StarLantern, width)).Node, glow));
    }
}
