using System.Text;
using MULTI_PLAYER;

namespace Gridlume;

/// <summary>Stands in the main scene, and sets the match up the first time that this is loaded.</summary>
public sealed class Initializer : Component
{
    protected override void OnWake()
    {
        if (PersistantObj.instance is null) Run.Scenes.Keep(Run.Root.Add(nameof(PersistantObj), node => node.Add<PersistantObj>()));
        Node.Destroy();
    }
}
