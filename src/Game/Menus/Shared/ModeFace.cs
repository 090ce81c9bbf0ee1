using SkiaSharp;

namespace Gridlume;

/// <summary>How a way to play looks wherever a button leads to it.</summary>
/// <param name="Name">Of that button.</param>
sealed record ModeFace(string Name, IconKind Icon, SKColor Light, string Text)
{
    public static ModeFace Of(GameMode mode) => mode switch
    {
        GameMode.Classic_WithTimer => new("btnClassic", IconKind.Board, 0xFFFFC142, "txtClassic"),
        GameMode.Classic_WithoutTimer => new("Btn_NoTimer", IconKind.Moon, 0xFFFFB45A, "txt_withouttimer"),
        GameMode.Casual => new("btnCasual", IconKind.Cup, 0xFFFF86B8, "txtCasual"),
        GameMode.DailyPuzzle => new("btnDailyPuzzle", IconKind.Calendar, 0xFFFF6A7A, "txtDailyPuzzle"),
        GameMode.UpWord_Timer or GameMode.UpWord_NoTimer => new("btnUpwords", IconKind.Rows, 0xFF3AD0A0, "txtRisingRows"),
        GameMode.RushMode => new("btnRush", IconKind.Bolt, 0xFFFFA23A, "txtRush"),
        GameMode.ExtraMode => new("btnExtraMode", IconKind.Puzzle, 0xFF42B4FF, "txtExtra"),
        GameMode.Multiplayer => new("btnMultiplayer", IconKind.Duo, 0xFFFF6A9A, "txtTwoPlayers"),
        _ => new("btnOtherModes", IconKind.Board, 0xFFFFC142, "txtAllModes"),
    };
}
