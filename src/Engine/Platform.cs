namespace Gridlume.Engine;

public enum Key { Back, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab }

/// <summary>The machine, as an error report or a message to support describes it.</summary>
/// <param name="Kind">"Desktop" or "Handheld".</param>
/// <param name="GraphicsMegabytes">0 where the system doesn't tell.</param>
public sealed record DeviceDescription(
    string Name, string Model, string Kind, string OperatingSystem, int MemoryMegabytes, string Graphics, int GraphicsMegabytes = 0);

/// <summary>What the game asks of the machine it runs on. This one is a machine that can do nothing; the program brings a real one.</summary>
public class Platform
{
    public virtual bool HasNetwork => false;

    /// <summary>Two letters.</summary>
    public virtual string Language => "EN";

    public virtual DeviceDescription Device => new("Unknown", "Unknown", "Unknown", "Unknown", 0, "None");

    public virtual bool HasVibrator => false;

    public virtual void Vibrate(long milliseconds) { }

    /// <summary>A text field begins or ends to wait for typed text.</summary>
    public virtual void AcceptText(bool accepts) { }

    /// <summary>The mouse pointer is above something that can be pressed, or no longer.</summary>
    public virtual void ShowHand(bool shows) { }

    /// <summary>Answers whether a program has been started for it.</summary>
    public virtual bool OpenAddress(string address) => false;

    /// <summary>Shows where the device's date is set, on a system that has one place for that.</summary>
    public virtual void OpenDateSettings() { }

    /// <summary>Shows a page that the game has written in the browser, if there is one. Never for a name that came from outside.</summary>
    public virtual bool OpenPage(string file, string section) => false;

    public virtual void Copy(string text) { }

    /// <summary>Hands a JPEG picture and a text to the player, to pass on. Answers where the player finds the picture.</summary>
    public virtual string Share(string pictureFile, string subject, string title, string text)
    {
        Copy(text);
        return pictureFile;
    }

    /// <summary>Ends the program, with everything saved.</summary>
    public virtual void Quit() { }

    /// <summary>Ends this game and begins anew, as after a launch. Where that can't be done, the player does it.</summary>
    public virtual void Restart() => Quit();
}
