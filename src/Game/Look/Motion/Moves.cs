using System.Numerics;

namespace Gridlume;

/// <summary>How things move here: calm and with some weight, like paper on a string. Everything that moves alike uses the same recipe.</summary>
public static class Moves
{
    /// <summary>Passes its goal by 3 % and settles.</summary>
    public static readonly Ease Settle = Ease.Back(.9f);

    /// <summary>Comes up out of the screen.</summary>
    public static Tween Appear(this Node node, float delay = 0, float size = 1)
    {
        (node.Scale, node.Opacity) = (new(.9f * size), 0);
        node.FadeTo(1, .12f).After(delay);
        return node.ScaleTo(size, .22f, Settle).After(delay);
    }

    /// <summary>Sinks back into it.</summary>
    public static Tween Vanish(this Node node, float delay = 0)
    {
        node.ScaleTo(node.Scale * .94f, .14f, Ease.InSine).After(delay);
        return node.FadeTo(0, .14f).After(delay);
    }

    /// <summary>A light is kindled: it flares up and settles.</summary>
    public static Tween Kindle(this Node light, float delay = 0)
    {
        (light.Scale, light.Opacity) = (new(.5f), 0);
        light.FadeTo(1, .12f).After(delay);
        light.ScaleTo(1.25f, .12f, Ease.OutSine).After(delay);
        return light.ScaleTo(1, .24f, Ease.InOutSine).After(delay + .12f);
    }

    /// <summary>Something has been added to it: it swells for a moment.</summary>
    public static Tween Swell(this Node node, float to = 1.18f, float delay = 0)
    {
        node.ScaleTo(to, .1f, Ease.OutSine).After(delay);
        return node.ScaleTo(1, .22f, Ease.InOutSine).After(delay + .1f);
    }

    /// <summary>Gives up the way that it was on, and goes to a place; at once without any time for it.</summary>
    public static void Glide(this Node node, Vector2 place, float seconds)
    {
        var way = (nameof(Glide), node);
        node.Run.Tweens.Kill(way);
        if (seconds > 0 && place != node.Position) node.MoveTo(place, seconds, Ease.InOutSine).Named(way);
        else node.Position = place;
    }

    /// <summary>A small jump on the spot.</summary>
    public static Tween Hop(this Node node, float height = 6, float delay = 0) =>
        node.Change(0, 1, .28f, share => node.Shift = new(0, height * MathF.Sin(share * MathF.PI))).After(delay);

    /// <summary>Shakes its head: not now, not this.</summary>
    public static Tween Refuse(this Node node, float width = 9) =>
        node.Change(0, 1, .4f, share => node.Shift = new(MathF.Sin(share * MathF.Tau * 2.5f) * width * (1 - share), 0));

    /// <summary>Sways for ever, as lanterns do.</summary>
    public static Tween Sway(this Node node, float degrees = 3, float seconds = 4) =>
        node.Change(0, 1, seconds, share => node.Rotation = degrees * MathF.Sin(share * MathF.Tau)).Loop(back: false);

    /// <summary>Swings out from an angle until it hangs still.</summary>
    public static Tween Swing(this Node node, float degrees = 7, float seconds = 2.4f) =>
        node.Change(0, 1, seconds, share => node.Rotation = degrees * MathF.Cos(share * seconds * 4.4f) * MathF.Pow(1 - share, 2));

    /// <summary>Beams of light spread, turning a little until they stand.</summary>
    public static void BeamOut(this Node beams, float delay = 0)
    {
        (beams.Opacity, beams.Rotation) = (0, 14);
        beams.FadeTo(1, .5f).After(delay);
        beams.TurnTo(0, 2, Ease.OutCubic).After(delay);
    }

    /// <summary>
    /// Sends copies of a picture from one place to another, such as coins into the purse: they come out a little, then fly over one
    /// after the other, and the goal swells as each arrives.
    /// </summary>
    /// <param name="layer">Holds them on their way, in front of everything that they cross.</param>
    /// <param name="arrived">Called with the number of each as it arrives, from 1.</param>
    public static void Send(this Node layer, Picture picture, Node from, Node to, int count, Action<int>? arrived = null)
    {
        const float scatter = .22f, flight = .5f, apart = .06f;
        var random = layer.Run.Ambience;
        for (var i = 0; i < count; i++)
        {
            var number = i + 1;
            var node = layer.Add("Flying");
            node.Add(new Image(picture));
            node.CanvasPosition = from.CanvasPosition;
            var start = node.Position;
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            var burst = start + new Vector2(cos, sin) * (24 + random.NextSingle() * 36);
            var bend = (random.NextSingle() - .5f) * 220;
            node.Scale = new(.3f);
            node.ScaleTo(1, scatter, Settle);
            node.MoveTo(burst, scatter, Ease.OutCubic);
            node.Change(0, 1, flight, Fly, Ease.InQuad).After(scatter + i * apart).OnEnd(() =>
            {
                node.Destroy();
                to.Live()?.Swell(1.12f);
                arrived?.Invoke(number);
            });

            void Fly(float share)
            {
                if (to.Live() is not { } goal)
                    return;
                var end = layer.FromCanvas(goal.CanvasPosition);
                var way = end - burst;
                var aside = way == default ? default : Vector2.Normalize(new(-way.Y, way.X)) * bend * MathF.Sin(share * MathF.PI);
                node.Position = burst + way * share + aside;
                node.Scale = new(1 - .35f * share);
            }
        }
    }
}
