using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Ways out of the screen stack for a screen that need not be on top.</summary>
public static class ExtGameObjs
{
    public static Node RemoveFromStack(this Node screen)
    {
        StackManager.Instance.Remove(screen);
        return screen;
    }

    public static void DestroyFromStack(this Node screen) => screen.RemoveFromStack().Destroy();
}
