namespace Gridlume;

/// <summary>Calls something once, when its node is hidden or gone.</summary>
public sealed class DisableCallBack : Component
{
    Action? OnDisableListener;

    public static void AddListener(Node obj, Action listener) => (obj.Get<DisableCallBack>() ?? obj.Add<DisableCallBack>()).OnDisableListener += listener;

    /// <summary>Shows a node, and calls when it is hidden again.</summary>
    public static void AddListenerNActivate(Node obj, Action listener)
    {
        AddListener(obj, listener);
        obj.Active = true;
    }

    protected override void OnDisable()
    {
        Destroy();
        // The component lives until the frame ends, and its node may be shown and hidden again before that.
        (var listeners, OnDisableListener) = (OnDisableListener, null);
        listeners.Raise();
    }
}
