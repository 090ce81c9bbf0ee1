using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The levels of a mode that is one long road, as paper windows on a string of lights. A lantern hangs where the player goes on.</summary>
public abstract class LevelMap : ModeChooser, IAfterLevel
{
    const float UntilLevel = .3f;

    /// <summary>The level at which the lantern hangs has just been opened: the player sees the light get there.</summary>
    public bool isFromLevelComplete { get; set; }

    public MapRoad Road { get; private set; } = null!;

    protected abstract GameMode Mode { get; }

    protected abstract int Total { get; }

    /// <summary>The preference that holds the last open level.</summary>
    protected abstract string UnlockedKey { get; }

    protected virtual bool RemindsOfDailyPuzzle => true;

    protected virtual bool HasFirstLevelHelp => true;

    int LastUnlocked => Math.Clamp(Stored.GetInt(UnlockedKey, 1), 1, Total);

    public void OnFontButtonPressed() => this.Press(() => SS_Customise.Open(Origin.none));

    /// <param name="slot">Its name ends in the level's number, and begins with "sp" for the special level that comes before it.</param>
    public void OnLevelButtonPressed(Node slot)
    {
        if (!InputController.CanInput) return;
        var level = int.TryParse(slot.Name.Split('-')[^1], out var number) ? number : 0;
        if (level < 1 || level > LastUnlocked)
        {
            this.Press(() => slot.Refuse(), Tap.None, delay: 0);
            return;
        }
        this.Press(() => Play(level, isSpecial: slot.Name.StartsWith("sp")), delay: UntilLevel);
        UIAudioController.Instance.DisableBGSoundForUI();
        slot.Swell(1.15f);
    }

    /// <summary>The map that is open, if it is one of that kind.</summary>
    protected static T? Open<T>() where T : LevelMap => StackManager.Instance.Find<T>();

    /// <param name="top">Where the road fades into the sky.</param>
    protected Node Layout(string title, float top = 92)
    {
        var screen = new Node();
        screen.Add(this);
        var page = screen.AddPage(title, OnCloseButtonPressed, town: 1020);
        page.Body.AddButton("btnFont", 560, 24, 56, Tone.Dusk, GlyphKind.Letters, OnFontButtonPressed);
        (scrollContent, var entries) = page.AddList("Map", top, MapRoad.LengthOf(Total), fade: 72);
        Road = entries.Add(new MapRoad(Total, LastUnlocked) { View = scrollContent, Pressed = OnLevelButtonPressed, HasSpecial = HasSpecial });
        AddHead(page.Body);
        return screen;
    }

    protected virtual void AddHead(Node body) { }

    /// <summary>Whether a special level comes before this one.</summary>
    protected virtual bool HasSpecial(int level) => false;

    protected abstract void Play(int level, bool isSpecial);

    protected override void OnEnable()
    {
        base.OnEnable();
        UserProfile.CurrentGameMode = Mode;
    }

    protected override void ShowNews() => Road.OpenTo(LastUnlocked);

    protected override void OnStart()
    {
        Road.MoveScrollToLastUnlockedLevel();
        if (isFromLevelComplete) Road.LevelUnlockAnimation();
        if (RemindsOfDailyPuzzle && !Lesson.FirstMapLevel.IsDue) After(.3f, NewDailyChallangeCall);
        if (HasFirstLevelHelp && LastUnlocked == 1) helpOfGame.instance.enableCasualEpisodeLevelHelp();
    }
}
