using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>How screens lead to others.</summary>
public static class Opening
{
    /// <summary>No other screen lies over this one.</summary>
    public static bool IsOnTop(this Component screen) => StackManager.Instance.PeekScreen() == screen.Node;

    /// <summary>Opens a screen over this one.</summary>
    public static Node? Open(this Component from, string screen) => StackManager.Instance.SpawnUIScreen(screen);

    /// <summary>Leaves this screen for another one.</summary>
    public static void GoTo(this Component from, string screen) => StackManager.Instance.DespawnLastScreenAndSpawningNewScreen(screen, .5f);

    /// <summary>Leaves this screen as the back key does.</summary>
    public static void GoBack(this Component from) => StackManager.Instance.OnBackButtonPressed(true);
}
