namespace Gridlume;

/// <summary>Calls something after some real time, whatever becomes of the screen that asked for it.</summary>
public sealed class DelayCallBack : Component, IUpdate
{
    double due;
    Action listener = null!;

    public static void GetDelayCallBack(float delay, Action listener)
    {
        var run = Run.Current;
        if (delay <= 0)
        {
            listener();
            return;
        }
        if (run.Root.Find("DelayCallerObj") is not { } carrier) run.Scenes.Keep(carrier = run.Root.Add("DelayCallerObj"));
        carrier.Add(new DelayCallBack { due = run.Clock.RealTime + delay, listener = listener });
    }

    public void Update()
    {
        if (Run.Clock.RealTime < due) return;
        Destroy();
        listener();
    }
}
