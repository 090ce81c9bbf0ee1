/*
 * Builds the notice for a locked theme through AddThemeNotice, which dims the picture, adds a lock
 * and wires both buttons to OnCloseButtonPressed.
 */
namespace Gridlume;

/// <summary>The theme that was touched is still locked.</summary>
public sealed class LockedWordBook : Component
{
    public static Node Layout()
    {
        var screen = new Node("LockedWordBook");
        return screen.AddThemeNotice("txtWordBookLocked", isLocked: true, screen.Add<LockedWordBook>().OnCloseButtonPressed);
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: 0);
}
