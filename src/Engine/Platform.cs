namespace Gridlume.Engine;

public enum Key { Back, Enter, Backspace }

/// <summary>What the game asks of the machine it runs on. This one is a machine that can do nothing; the program brings a real one.</summary>
public class Platform
{
    public virtual bool HasNetwork => false;

    /// <summary>Two letters.</summary>
    public virtual string Language => "EN";

    public virtual bool HasVibrator => false;

    public virtual void Vibrate(long milliseconds) { }

    /// <summary>A text field begins or ends to wait for typed text.</summary>
    public virtual void AcceptText(bool accepts) { }

    public virtual void OpenAddress(string address) { }

    public virtual void Copy(string text) { }

    /// <summary>Ends the program, with everything saved.</summary>
    public virtual void Quit() { }

    /// <summary>Ends this game and begins anew, as after a launch. Where that can't be done, the player does it.</summary>
    public virtual void Restart() => Quit();
}
