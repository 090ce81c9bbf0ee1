namespace MPlayer;

/// <summary>Switches whether a node is seen and touched. Unlike a node that is switched off, its components run on.</summary>
public sealed class CANVAS(Node canvaObj)
{
    public CANVAS(Node screen, bool initialState, Action<bool>? listener = null) : this(screen)
    {
        stateChangeListener = listener;
        forcedShow = initialState;
    }

    public event Action<bool>? stateChangeListener;

    public bool isVisible { get; private set; } = canvaObj.Opacity > 0;

    public bool show
    {
        set
        {
            if (value != isVisible) forcedShow = value;
        }
    }

    /// <summary>Switches, and tells of it, also where that changes nothing.</summary>
    public bool forcedShow
    {
        set
        {
            isVisible = value;
            (canvaObj.Opacity, canvaObj.Touchable) = (value ? 1 : 0, value);
            stateChangeListener.Raise(value);
        }
    }
}
