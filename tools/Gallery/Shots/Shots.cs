using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Each shot plays a new game up to a picture worth seeing.</summary>
static class Shots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new[]
    {
        FrameShots.All, ConsentShots.All, HomeShots.All, ChooserShots.All, ModeChooserShots.All, PuzzleShots.All, ModeShots.All, PowerShots.All,
        HelpShots.All, LevelEndShots.All, MatchShots.All, ShopShots.All, AdShots.All, PromoShots.All, CloudShots.All, TesterShots.All,
    }.SelectMany(area => area).ToDictionary();

    /// <summary>Opens a screen by its name, once what is there has come to rest.</summary>
    public static void Show(this Session session, string screen, double seconds = 1)
    {
        session.Wait(1);
        StackManager.Instance.SpawnUIScreen(screen);
        session.Wait(seconds);
    }
}
