namespace Gridlume;

/// <summary>An end that can be handed to a button or a tween as a method.</summary>
public sealed class MyMono : Component
{
    public void DestroyG() => Node.Destroy();

    public void DestroyThis() => Destroy();
}
