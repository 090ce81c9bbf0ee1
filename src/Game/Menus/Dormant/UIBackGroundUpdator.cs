namespace Gridlume;

public enum BGStyle { FitToScreen = 1, FitToWidth, FitToHeight, Default }

/// <summary>Gives a background the size of another node, or a square on one of its sides.</summary>
public sealed class UIBackGroundUpdator(Node rectToCopy, BGStyle currentBGStyle = BGStyle.FitToHeight) : Component
{
    protected override void OnEnable() => UpdateScale();

    // The other node may not have found its size yet.
    protected override void OnStart()
    {
        After(.1f, UpdateScale);
        After(.6f, UpdateScale);
    }

    void UpdateScale() => Node.Size = currentBGStyle switch
    {
        BGStyle.FitToScreen => rectToCopy.Size,
        BGStyle.FitToWidth => new(rectToCopy.Width),
        BGStyle.FitToHeight => new(rectToCopy.Height),
        _ => Node.Size,
    };
}
