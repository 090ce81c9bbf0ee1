namespace Gridlume;

/// <summary>Over a won level: all other ways to play. A choice closes both, and leads to where that mode's levels are chosen.</summary>
public sealed class PlayOtherMode : Component
{
    const int Columns = 3;
    const float Width = 152, Height = 156, Gap = 12;

    /// <param name="Name">Part of the name of each mode that it stands for.</param>
    /// <param name="Seen">The preference that is 1 once the mode is no longer new to the player.</param>
    sealed record Entry(string Name, GameMode Mode, Action Pressed, string? Seen = null);

    readonly List<Node> OtherModes = [];

    /// <summary>Those that have not called for attention in this round.</summary>
    readonly List<Node> waiting = [];

    static UserProfile Profile => UserProfile.Instance;

    IEnumerable<Entry> Entries =>
    [
        new("Classic", GameMode.Classic_WithTimer, OnClassicButtonPressed),
        new("Casual", GameMode.Casual, OnCasualButtonPressed),
        new("ExtraMode", GameMode.ExtraMode, OnExtraButtonPressed),
        new("UpWord", GameMode.UpWord_Timer, OnUpwordButtonPressed, RisingMode.Played),
        new("RushMode", GameMode.RushMode, OnRushModeButtonPressed, RushMode.Played),
        new("Multiplayer", GameMode.Multiplayer, OnMultiplayerButtonPressed),
        new("DailyPuzzle", GameMode.DailyPuzzle, OnDailyChallengeButtonPressed, "DpImgNotification"),
    ];

    public static Node Layout()
    {
        var screen = new Node("PlayOtherMode");
        var chooser = screen.Add<PlayOtherMode>();
        var sheet = screen.AddPopup(344, 2 * Height + Gap + 124).Sheet;
        sheet.AddTitle("txtAllModes");
        sheet.AddClose("btnClose", chooser.OnCloseButtonPressed);
        foreach (var (row, entries) in chooser.Entries.Where(IsOffered).Chunk(Columns).Index())
        {
            var left = (Popup.Width - entries.Length * (Width + Gap) + Gap) / 2;
            foreach (var (i, entry) in entries.Index()) chooser.AddEntry(sheet, entry, left + i * (Width + Gap), 80 + row * (Height + Gap));
        }
        return screen;
    }

    public void OnClassicButtonPressed() => Choose(GameMode.Classic_WithTimer);

    public void OnCasualButtonPressed() => Choose(GameMode.Casual);

    public void OnExtraButtonPressed() => Choose(GameMode.ExtraMode);

    /// <summary>The rising rows begin at home.</summary>
    public void OnUpwordButtonPressed() => Choose(GameMode.Other);

    public void OnRushModeButtonPressed() => Choose(GameMode.RushMode);

    public void OnDailyChallengeButtonPressed() => Choose(GameMode.DailyPuzzle);

    /// <summary>Offline, or short of the bet, the player is told and stays here.</summary>
    public void OnMultiplayerButtonPressed() => this.Press(MatchEntry.Open);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnEnable()
    {
        Profile.isOtherModeButtonPressed = false;
        Every(4, ButtonAnim, first: 1);
    }

    static bool IsOffered(Entry entry) =>
        !$"{UserProfile.CurrentGameMode}".Contains(entry.Name)
        && ModeOffers.IsOffered(entry.Mode)
        && (entry.Mode != GameMode.DailyPuzzle || DailyPuzzleDay.IsNew);

    void AddEntry(Node sheet, Entry entry, float x, float y)
    {
        var face = PuzzleModes.Of(entry.Mode).Face;
        var tile = sheet.AddButton(entry.Name, x, y, Width, Height, Tone.Dusk, entry.Pressed).Node;
        tile.AddPicture("Light", Width / 2, Height / 2 - 3, new Gleam(Width, Height - 6, 24, face.Light, Palette.Dusk, Width / 2, 60, 96, .6f));
        OtherModes.Add(tile.AddPicture("Icon", Width / 2, 60, new Icon(face.Icon, 80)).Node);
        tile.AddText("Text", 8, 108, Width - 16, 32, new(face.Text, 21));
        if (entry.Seen is not null) new BadgeSetter(tile.AddBadge("New", Width - 30, 4, "txtNew", 26).Node, entry.Seen).Apply();
    }

    void Choose(GameMode mode) => this.Press(() =>
    {
        (Profile.IsCurrentSpecialLevel, Profile.isSpecialLevel, Profile.isOtherModeButtonPressed) = (false, false, true);
        UserProfile.CurrentGameMode = mode;
        this.GoBack();
    });

    void ButtonAnim()
    {
        if (waiting.Count == 0) waiting.AddRange(OtherModes);
        var icon = waiting[Run.Ambience.Next(waiting.Count)];
        waiting.Remove(icon);
        icon.Hop(12);
        icon.Swing(10, 1.6f);
    }
}
