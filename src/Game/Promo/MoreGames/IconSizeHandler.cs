/*
 * Shrinks its node to .85 shortly after it is enabled, if the root's width is less than 1.4 times
 * its height: at 4:3 it does, at 16:10 it doesn't.
 */
namespace Gridlume;

/// <summary>Shrinks an area of icons that was laid out for a wide screen.</summary>
public sealed class IconSizeHandler : Component
{
    const float Wide = 1.77f, Narrow = 1.4f;

    float Ratio => Run.Root.Width / Run.Root.Height;

    /// <summary>
    /// At a ratio of 1.6 this gives 1 - .17 / 1.77, about .9; the scale never falls below .8.
    /// </summary>
    public void OnScreenSizeChanged() => Resize(Math.Max(Math.Abs(1 - Math.Abs((Wide - Ratio) / Wide)), .8f));

    public void OnScreenSizeChangedOtherPlategorm()
    {
        if (Ratio < Narrow) Resize(.85f);
    }

    protected override void OnEnable() => After(.2f, OnScreenSizeChangedOtherPlategorm);

    void Resize(float scale)
    {
        if (scale == Node.Scale.X) return;
        MoreGamesMainMenu.instance?.AdjestPaggingLandScapeOriChg();
        MoreGamesMainMenu1.instance?.AdjestPaggingLandScapeOriChg();
        Node.Scale = new(scale);
    }
}
