namespace Gridlume;

/// <summary>Shows a game's picture in a frame. It holds the pixels only while it is in view; until they are there, the frame is empty.</summary>
public sealed class RawImage(Func<Photo?, Picture> frame) : Graphic
{
    Picture shown = frame(null);

    public Artwork? Art
    {
        get;
        set
        {
            field = value;
            Follow();
        }
    }

    /// <summary>Off for one that runs, but lies outside its window.</summary>
    public bool IsInView
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Follow();
        }
    } = true;

    public bool HasPixels { get; private set; }

    public override void Draw(Painter painter) => painter.Draw(shown, opacity: Opacity);

    protected override void OnEnable() => Follow();

    protected override void OnDisable() => Show(null);

    void Follow()
    {
        if (!IsRunning) return;
        Stop(Load);
        if (Art is not null && IsInView) Start(Load);
        else Show(null);
    }

    /// <summary>The last picture stays until the next is there, so nothing blinks.</summary>
    IEnumerator<Wait> Load()
    {
        var reading = PromoWork.Do(Art!.Read);
        yield return Wait.Until(reading);
        Show(reading.Result);
    }

    void Show(Photo? photo)
    {
        HasPixels = photo is not null;
        Set(ref shown, frame(photo));
    }
}
