namespace Gridlume;

/// <summary>All ways to play. A new one is a folder beside this file and a row here.</summary>
static class PuzzleModes
{
    public static PuzzleMode Make(GameMode mode) => mode switch
    {
        GameMode.Classic_WithTimer => new TimedClassic(),
        GameMode.Casual => new CasualMode(),
        GameMode.ExtraMode => new ExtraMode(),
        GameMode.RushMode => new RushMode(),
        GameMode.DailyPuzzle => new dailypuzzle_gameplay(),
        GameMode.UpWord_Timer => new TimedRising(),
        GameMode.UpWord_NoTimer => new UntimedRising(),
        GameMode.Multiplayer => new MatchMode(),
        _ => new UntimedClassic(),
    };
}
