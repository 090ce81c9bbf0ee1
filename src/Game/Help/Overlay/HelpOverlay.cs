using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A help on the screen stack. The game holds still for exactly as long as it is there, however it is closed.</summary>
public abstract class HelpOverlay : Component
{
    Hold? hold;

    protected bool IsOpen => StackManager.Instance.GameWindowStack.Contains(Node);

    /// <summary>False for a page that the player has opened, and may leave by the back key.</summary>
    protected virtual bool HoldsTheGame => true;

    protected static GamePlay? Puzzle => GamePlayData.instance;

    /// <summary>The screen of this help.</summary>
    public Node Layout()
    {
        var screen = new Node().Fill();
        screen.Add(this);
        Furnish(screen);
        return screen;
    }

    /// <summary>Leaves the gate as it is: the player may go on at once.</summary>
    public void Close()
    {
        if (this.IsOnTop()) StackManager.Instance.DeSpawnUIScreen();
        else if (IsOpen) Node.DestroyFromStack();
    }

    protected abstract void Furnish(Node screen);

    /// <summary>It is off the stack, and fades.</summary>
    protected virtual void OnClosed() { }

    /// <summary>The press of one of its buttons: it closes, and then acts.</summary>
    protected void Confirm(Action? then = null, Tap tap = Tap.Open) => this.Press(() =>
    {
        Close();
        then?.Invoke();
    }, tap, delay: 0);

    protected override void OnEnable()
    {
        if (HoldsTheGame) hold = helpOfGame.Hold(this);
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
    }

    protected override void OnDisable()
    {
        hold?.Dispose();
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    void OnStackChanged(Node? pushed, Node? popped)
    {
        if (popped != Node) return;
        hold?.Dispose();
        Node.Touchable = false;
        OnClosed();
    }
}
