using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Cards below the end of a level that lead to another way to play.</summary>
static class ModeOffers
{
    public const float Width = 264, Height = 96;

    const float Gap = 16;

    /// <summary>The makers can switch matches off.</summary>
    public static bool IsOffered(GameMode mode) => mode != GameMode.Multiplayer || MatchEntry.IsOffered;

    /// <summary>The mode whose turn it is by lot, and the number by which its card asks for it.</summary>
    public static (GameMode Mode, int Number) Draw() => UserProfile.Instance.GetModebesedOnFrequency() switch
    {
        GameMode.Multiplayer => (GameMode.Multiplayer, 1),
        GameMode.RushMode => (GameMode.RushMode, 2),
        GameMode.ExtraMode => (GameMode.ExtraMode, 3),
        _ => (GameMode.UpWord_Timer, 4),
    };

    /// <summary>One card or two, side by side. A mode that can't be played is left out.</summary>
    public static void AddModeOffers(this Node body, float y, params (GameMode Mode, Action Pressed)[] offers)
    {
        var playable = offers.Where(offer => IsOffered(offer.Mode)).ToList();
        var left = (Stage.Width - playable.Count * (Width + Gap) + Gap) / 2;
        foreach (var (i, (mode, pressed)) in playable.Index()) body.AddModeOffer(mode, left + i * (Width + Gap), y, pressed);
    }

    public static void AddModeOffer(this Node body, GameMode mode, float x, float y, Action pressed)
    {
        var (name, icon, light, text) = PuzzleModes.Of(mode).Face;
        body.AddModeCard(name, x, y, Width, Height, icon, light, text, pressed: pressed);
    }

    /// <summary>A row of small ones, where there are more than two to offer.</summary>
    public static void AddModeTiles(this Node body, float y, params (GameMode Mode, Action Pressed)[] offers)
    {
        const float side = 84, pitch = 118;
        var playable = offers.Where(offer => IsOffered(offer.Mode)).ToList();
        foreach (var (i, (mode, pressed)) in playable.Index())
        {
            var face = PuzzleModes.Of(mode).Face;
            var x = (Stage.Width - side) / 2 + (i - (playable.Count - 1) / 2f) * pitch;
            var button = body.AddButton(face.Name, x, y, side, side, Tone.Dusk, pressed);
            var tile = button.Node;
            tile.AddPicture("Light", side / 2, side / 2 - 3, new Gleam(side, side - 6, 24, face.Light, Palette.Dusk, side / 2, side / 2 - 3, 60, .6f));
            tile.AddPicture("Icon", side / 2, side / 2 - 3, new Icon(face.Icon, 56));
            button.AddCaption(face.Text, pitch - 6);
        }
    }

    /// <summary>The press on such a card below a won level. It goes by way of the home screen, which knows how each mode begins.</summary>
    public static void LeaveFor(this Component end, GameMode mode) => end.Press(() =>
    {
        if (mode == GameMode.Multiplayer)
        {
            MatchEntry.Open();
            return;
        }
        (UserProfile.CurrentGameMode, UserProfile.category) = (GameMode.Other, "");
        // With either of these, the classic chooser would follow.
        UserProfile.Instance.isModeComplete = UserProfile.Instance.isCategoryComplete = false;
        end.GoBack();
        MainScreen.instance?.Enter(mode);
    });

    /// <summary>Leads to where levels without a clock are chosen, the easy ones first.</summary>
    public static void PlayWithoutTimer()
    {
        EpisodeScreen.Instance?.lastOpenedDifficulty = DifficultyType.Easy;
        UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;
        UserProfile.Instance.isOpenClassicNoTimerEpisode = true;
        StackManager.Instance.OnBackButtonPressed(true);
    }
}
