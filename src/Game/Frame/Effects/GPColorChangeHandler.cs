namespace Gridlume;

/// <summary>Keeps something in the colour that the player has chosen for the board.</summary>
public sealed class GPColorChangeHandler(Action<BoardColor> paint) : Component
{
    const string Key = "SelectedGPColor";

    /// <summary>Until the player chooses, the board has the first of the papers.</summary>
    const int AtFirst = 1;

    sealed class Listeners
    {
        public Action<int>? Changed;
    }

    public static event Action<int>? OnGPColorChangedEvent
    {
        add => Run.Current.State<Listeners>().Changed += value;
        remove => Run.Current.State<Listeners>().Changed -= value;
    }

    /// <summary>The colour's number among <see cref="BoardColor.Choices"/>, from 1. Setting it keeps it and repaints all that follows it.</summary>
    public static int Selected
    {
        get => Run.Current.Preferences.GetInt(Key, AtFirst);
        set
        {
            Run.Current.Preferences.SetInt(Key, value);
            Run.Current.State<Listeners>().Changed.Raise(value);
        }
    }

    /// <summary>None for a number that no colour has.</summary>
    public static BoardColor? ColorOf(int number) => number > 0 ? BoardColor.Choices.ElementAtOrDefault(number - 1) : null;

    protected override void OnEnable()
    {
        OnGPColorChangedEvent += Paint;
        Paint(Selected);
    }

    protected override void OnDisable() => OnGPColorChangedEvent -= Paint;

    void Paint(int number)
    {
        if (ColorOf(number) is { } color) paint(color);
    }
}
