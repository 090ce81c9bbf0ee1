namespace Gridlume.Sounds;

/// <summary>Sound on a circle: what rings on past the end is heard at the beginning, so there is no seam.</summary>
sealed class Loop(double seconds)
{
    readonly Sound circle = new(Sound.FramesIn(seconds));

    public void Add(Sound sound, double at)
    {
        var start = Sound.FramesIn(at) + circle.Frames; // a little before the beginning is the end
        for (var i = 0; i < sound.Frames; i++)
        {
            var place = (start + i) % circle.Frames;
            circle.Left[place] += sound.Left[i];
            circle.Right[place] += sound.Right[i];
        }
    }

    public Sound In(Room room, double level)
    {
        var result = new Loop(circle.Seconds);
        result.Add(circle, 0);
        result.Add(room.Answer(circle) * level, 0);
        return result.circle;
    }
}
