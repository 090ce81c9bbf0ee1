namespace Gridlume;

/// <summary>Gives memory back when the system says that it runs short.</summary>
public sealed class TrimMemoryController : Singleton<TrimMemoryController>
{
    const string RunningLow = "10", RunningCritical = "15";

    /// <param name="level">The number by which a phone's system says how short it is. No computer calls this.</param>
    public void OnTrimMemory(string level)
    {
        if (level is RunningLow or RunningCritical) Run.Stage.Images.DropUnused();
    }

    /// <summary>No ad is ever held back for lack of it.</summary>
    public bool IsMemoryAvailable() => true;
}
