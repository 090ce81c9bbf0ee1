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

    /// <summary>Closes the screen that a component is the root of, also when another one has come to lie over it.</summary>
    public static void CloseItself(this Component screen)
    {
        if (screen.IsOnTop()) screen.GoBack();
        else if (StackManager.Instance.GameWindowStack.Contains(screen.Node)) screen.Node.DestroyFromStack();
    }

    /// <summary>For what needs the network. Without one, that notice tells the player.</summary>
    public static bool IsOnline(this Component from, string notice = "NoInternetAvaliable")
    {
        var isOnline = NativeConnectivity.IsInternetAvailable();
        if (!isOnline) from.Open(notice);
        return isOnline;
    }
}
