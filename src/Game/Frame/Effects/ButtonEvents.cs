namespace Gridlume;

public enum ButtonEventNames { OnClickClassic, OnClickCasual, OnClickMultiPlayerMode }

/// <summary>Marks a button by what it stands for, so that anybody can listen to it without knowing its screen.</summary>
public sealed class ButtonEvents(ButtonEventNames eventName) : Component
{
    /// <summary>Those that were in the scene when one was first asked for.</summary>
    sealed class Marked
    {
        public readonly ButtonEvents[] Buttons = [.. Run.Current.Root.GetAllBelow<ButtonEvents>(inactiveToo: true)];
    }

    public ButtonEventNames eventName { get; } = eventName;

    public static ButtonEvents? GetUniqueEventButton(ButtonEventNames eventName) =>
        Array.Find(Run.Current.State<Marked>().Buttons, button => button.eventName == eventName).Live();

    public static void AddListenerTo_UniqueEventButton(ButtonEventNames eventName, Action callback) => GetUniqueEventButton(eventName)?.AddListener(callback);

    public void AddListener(Action call) => Node.Get<Button>()!.Pressed += call;
}
