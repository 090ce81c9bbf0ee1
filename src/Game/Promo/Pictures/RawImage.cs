namespace Gridlume;

/// <summary>Shows a game's picture on a ground. It holds the pixels only while it is in view; until they are there, the ground is bare.</summary>
/// <param name="fit">Cuts a picture to the ground's shape.</param>
public sealed class RawImage(Picture ground, Func<Photo, Picture> fit) : Graphic
{
    Picture? shown;
    float presence;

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

    public bool HasPixels => shown is not null;

    public override void Draw(Painter painter)
    {
        painter.Draw(ground, opacity: Opacity);
        if (shown is not null) painter.Draw(shown, opacity: Opacity * presence);
    }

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
        var reading = CacheWork.Do(Art!.Read);
        yield return Wait.Until(reading);
        var picture = reading.Result is { } photo ? fit(photo) : null;
        if (picture is not null && Run.Stage.Prepare(picture) is { IsCompleted: false } baking) yield return Wait.Until(baking);
        Show(picture);
    }

    void Show(Picture? picture)
    {
        if (shown is null && picture is not null)
        {
            presence = 0;
            this.Change(0, 1, .12f, share => Set(ref presence, share));
        }
        Set(ref shown, picture);
    }
}
