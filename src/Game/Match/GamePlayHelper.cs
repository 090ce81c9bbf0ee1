using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The screens of a match replace each other, and all that lies over them, as its state changes: the other player doesn't wait for a
/// popup to be closed.
/// </summary>
public static class GamePlayHelper
{
    /// <summary>The puzzle screen, while a match is on it.</summary>
    public static Node? gameplyObj => MatchMode.instance is null ? null : Stack.GameWindowStack.FirstOrDefault(screen => screen.Name == "GamePlay");

    static StackManager Stack => StackManager.Instance;

    /// <summary>Makes a screen the only one.</summary>
    public static void Show(string name)
    {
        Stack.StartLoadingScreen(1);
        CloseAbove(null);
        UserProfile.Instance.isHomeScreenFromPaused = false;
        Stack.SpawnUIScreen(name);
    }

    /// <summary>Closes the pause, or whatever else hides the board.</summary>
    public static void UncoverBoard()
    {
        if (gameplyObj is { } board) CloseAbove(board);
    }

    /// <summary>A notice that lies over all screens and is none itself: it isn't closed by the back key.</summary>
    public static Node Overlay(string path, Node? parent = null) => (parent ?? GameUIController.Instance.MainCanvas).Add(Run.Current.Resources.Tree(path)!);

    public static void OnStateChange(States left, States entered)
    {
        if (entered == States.OnHomeScreen && left >= States.OpponentSearchStarted) Show("MainScreen");
    }

    static void CloseAbove(Node? kept)
    {
        while (Stack.PeekScreen() is { } top && top != kept)
        {
            top.RemoveFromStack().Active = false;
            // Home and the chooser are made once, and only hidden.
            if (top.Name != "EpisodeScreen" && Stack.GetPrespawnedScreenData(top) is null) top.Destroy();
        }
    }
}
