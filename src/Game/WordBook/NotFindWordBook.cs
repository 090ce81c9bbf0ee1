namespace Gridlume;

/// <summary>The theme that was touched has no found words yet.</summary>
public sealed class NotFindWordBook : Component
{
    public static Node Layout()
    {
        var screen = new Node("NotFindWordBook");
        return screen.AddThemeNotice("txtWordBookEmpty", isLocked: false, screen.Add<NotFindWordBook>().OnCloseButtonPressed);
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: 0);
}
