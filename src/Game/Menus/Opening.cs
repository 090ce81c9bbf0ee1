using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>How screens lead to others. What isn't built yet answers with one friendly notice.</summary>
public static class Opening
{
    /// <summary>Opens a screen over this one.</summary>
    public static Node? Open(this Component from, string screen) => from.IsThere(screen) ? StackManager.Instance.SpawnUIScreen(screen) : null;

    /// <summary>Leaves this screen for another one.</summary>
    public static bool GoTo(this Component from, string screen)
    {
        if (!from.IsThere(screen)) return false;
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen(screen, .5f);
        return true;
    }

    /// <summary>Leaves this screen as the back key does.</summary>
    public static void GoBack(this Component from) => StackManager.Instance.OnBackButtonPressed(true);

    /// <summary>Whether a screen can be opened. If not, the player is told.</summary>
    public static bool IsThere(this Component from, string screen)
    {
        var there = StackManager.Instance.Has(screen);
        if (!there) from.SayComingSoon();
        return there;
    }

    public static void SayComingSoon(this Component from) =>
        Toast.Show(new Icon(IconKind.Lantern, 78), "txtComingSoonTitle", "txtComingSoon");
}
