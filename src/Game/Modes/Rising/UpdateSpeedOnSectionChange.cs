namespace Gridlume;

/// <summary>On the band before a section: when it reaches the middle of the board its name swells, and the rows go faster.</summary>
public sealed class UpdateSpeedOnSectionChange(Func<bool> isInMiddle, Action speedUp) : Component, IUpdate
{
    public bool SpeedUpdated { get; private set; }

    public void Update()
    {
        if (SpeedUpdated || !isInMiddle()) return;
        SpeedUpdated = true;
        Node.Find("Text")!.Swell();
        speedUp();
    }
}
