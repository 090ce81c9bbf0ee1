namespace Gridlume;

/// <summary>All ways to play. A new one is a folder beside this file and a line here.</summary>
public static class PuzzleModes
{
    /// <summary>No mode of its own: what the menus are in before one is chosen.</summary>
    static readonly ModeRow Other = new()
    {
        Make = () => new UntimedClassic(),
        Face = new("btnOtherModes", IconKind.Board, 0xFFFFC142, "txtAllModes"),
        Level = _ => LevelReader.Request(null, ModesForLevel.Easy),
        SpecialLevel = null,
        BoardSizes = () => [],
        Gift = null,
        Pay = () => default,
        Explored = () => null,
        LeaveCategoryBehind = null,
        Report = null,
        Chooser = "MainScreen",
        Road = null,
    };

    public static IEnumerable<ModeRow> All => Enum.GetValues<GameMode>().Select(Of);

    // Without a last arm the compiler asks for the row of a new mode.
    public static ModeRow Of(GameMode mode) => mode switch
    {
        GameMode.Classic_WithTimer => TimedClassic.Row,
        GameMode.Classic_WithoutTimer => UntimedClassic.Row,
        GameMode.Casual => CasualMode.Row,
        GameMode.DailyPuzzle => dailypuzzle_gameplay.Row,
        GameMode.ExtraMode => ExtraMode.Row,
        GameMode.Multiplayer => MatchMode.Row,
        GameMode.UpWord_Timer => TimedRising.Row,
        GameMode.Other => Other,
        GameMode.RushMode => RushMode.Row,
        GameMode.UpWord_NoTimer => UntimedRising.Row,
    };

    extension(GameMode mode)
    {
        public bool IsClassic => mode is GameMode.Classic_WithTimer or GameMode.Classic_WithoutTimer;

        public bool IsRising => mode is GameMode.UpWord_Timer or GameMode.UpWord_NoTimer;
    }
}
