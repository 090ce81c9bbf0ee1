/*
 * Paints two awards with a number on them: a medal for a place and a star for a league. Each draws
 * its metal first and lays the number over it as a GridLetter.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>For the first three places: a disc on two ribbon ends.</summary>
public sealed record Medal(int Place, float Width) : Figure(Width)
{
    static readonly Hue Second = new("#F4F6FF", "#CFD8F4", "#A9B7E0");
    static readonly Hue Third = new("#FFC79A", "#EE9A62", "#CE7640");

    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas)
    {
        // Any place other than 1 and 2 gets the third metal, though its own number is still
        // written on it.
        var metal = Place switch { 1 => Hue.Gold, 2 => Second, _ => Third };
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M-1 6L11.5 3L14.5 24L7.6 20.4L2.6 25Z").Soft(1.4f), Hue.Rose.Shaded with { Light = Hue.Rose.Main }, 1.2f, .4f));
        canvas.Solid(Shape.Circle(0, -3.4f, 18.4f), metal, 2.2f, .8f, .35f);
        canvas.Flat(Shape.Circle(0, -3.4f, 13.2f), metal.Deep, metal.Main.Lit(.15f));
        canvas.Draw(new GridLetter(Place.ToString(), 21, metal.Deep.Dim(.62f)) { Lip = SKColors.White.Fade(.5f), Heft = .4f }, 0, -3.4f);
    }
}

/// <summary>The star of a league, from 1 to 10.</summary>
public sealed record LeagueStar(int League, float Width) : Figure(Width)
{
    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas)
    {
        Honours.Star(canvas);
        // From 10 on the number has two digits, so it is set at 17 instead of 20 to fit the star.
        canvas.Draw(new GridLetter(League.ToString(), League < 10 ? 20 : 17, Palette.WarmInk), 0, 2.4f);
    }
}
