using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>Cards below the end of a level that lead to another way to play.</summary>
static class ModeOffers
{
    const float Width = 264, Height = 96, Gap = 16;
    const int Most = 2;
    const string CasualMap = "EpisodeScreenCasual";

    public sealed record Card(string Name, IconKind Icon, SKColor Light, string Text);

    public static readonly IReadOnlyDictionary<GameMode, Card> Cards = new Dictionary<GameMode, Card>
    {
        [GameMode.Classic_WithTimer] = new("btnClassic", IconKind.Board, 0xFFFFC142, "txtClassic"),
        [GameMode.DailyPuzzle] = new("btnDailyPuzzle", IconKind.Calendar, 0xFFFF6A7A, "txtDailyPuzzle"),
        [GameMode.Classic_WithoutTimer] = new("Btn_NoTimer", IconKind.Moon, 0xFFFFB45A, "txt_withouttimer"),
        [GameMode.Casual] = new("btnCasual", IconKind.Cup, 0xFFFF86B8, "txtCasual"),
        [GameMode.UpWord_Timer] = new("btnUpwords", IconKind.Rows, 0xFF3AD0A0, "txtRisingRows"),
        [GameMode.RushMode] = new("btnRush", IconKind.Bolt, 0xFFFFA23A, "txtRush"),
        [GameMode.ExtraMode] = new("btnExtraMode", IconKind.Puzzle, 0xFF42B4FF, "txtExtra"),
        [GameMode.Multiplayer] = new("btnMultiplayer", IconKind.Duo, 0xFFFF6A9A, "txtTwoPlayers"),
        [GameMode.Other] = new("btnOtherModes", IconKind.Board, 0xFFFFC142, "txtAllModes"),
    };

    /// <summary>The makers can switch matches off.</summary>
    public static bool IsOffered(GameMode mode) => mode != GameMode.Multiplayer || MatchEntry.IsOffered;

    /// <summary>Adds the first of these that can be played, side by side.</summary>
    /// <param name="end">The screen that is left for them.</param>
    public static void AddModeOffers(this Node body, float y, Component end, IEnumerable<GameMode> modes, Action<GameMode>? pressed = null)
    {
        var offered = modes.Where(IsOffered).Take(Most).ToArray();
        var x = (Stage.Width - offered.Length * (Width + Gap) + Gap) / 2;
        foreach (var mode in offered)
        {
            body.AddModeOffer(mode, x, y, () => (pressed ?? end.LeaveFor)(mode));
            x += Width + Gap;
        }
    }

    public static void AddModeOffer(this Node body, GameMode mode, float x, float y, Action pressed)
    {
        var (name, icon, light, text) = Cards[mode];
        body.AddModeCard(name, x, y, Width, Height, icon, light, text, pressed: pressed);
    }

    /// <summary>A row of small ones, where there are more than two to offer.</summary>
    public static void AddModeTiles(this Node body, float y, params (GameMode Mode, Action Pressed)[] offers)
    {
        const float side = 84, pitch = 118;
        var playable = offers.Where(offer => IsOffered(offer.Mode)).ToList();
        foreach (var (i, (mode, pressed)) in playable.Index())
        {
            var card = Cards[mode];
            var x = (Stage.Width - side) / 2 + (i - (playable.Count - 1) / 2f) * pitch;
            var tile = body.AddButton(card.Name, x, y, side, side, Tone.Dusk, pressed).Node;
            tile.AddPicture("Light", side / 2, side / 2 - 3, new Gleam(side, side - 6, 24, card.Light, Palette.Dusk, side / 2, side / 2 - 3, 60, .6f));
            tile.AddPicture("Icon", side / 2, side / 2 - 3, new Icon(card.Icon, 56));
            tile.AddCaption(card.Text, pitch - 6);
        }
    }

    /// <summary>The press on such a card.</summary>
    public static void LeaveFor(this Component end, GameMode mode) => end.Press(() => Leave(mode));

    /// <summary>Leads to where levels without a clock are chosen, the easy ones first.</summary>
    public static void PlayWithoutTimer()
    {
        EpisodeScreen.Instance?.lastOpenedDifficulty = DifficultyType.Easy;
        UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;
        UserProfile.Instance.isOpenClassicNoTimerEpisode = true;
        StackManager.Instance.OnBackButtonPressed(true);
    }

    /// <summary>By way of the home screen, which knows how each mode begins.</summary>
    static void Leave(GameMode mode)
    {
        if (mode == GameMode.Classic_WithoutTimer)
        {
            PlayWithoutTimer();
            return;
        }
        if (mode == GameMode.Multiplayer)
        {
            MatchEntry.Open();
            return;
        }
        (UserProfile.CurrentGameMode, UserProfile.category) = (GameMode.Other, "");
        StackManager.Instance.OnBackButtonPressed(true);
        if (mode == GameMode.Casual) OpenCasualMap();
        else MainScreen.instance?.Play(mode);
    }

    static void OpenCasualMap()
    {
        Run.Current.Preferences.SetInt("PlayedOtherModes", 1);
        UserProfile.CurrentGameMode = GameMode.Casual;
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen(CasualMap, .5f);
    }
}
