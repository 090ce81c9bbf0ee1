using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Each shot plays a new game up to a picture worth seeing.</summary>
static class Shots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["puzzle"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 3);
            for (var i = 0; i < 3; i++)
            {
                session.DragWord(i);
                session.Wait(2);
            }
            var word = PuzzlePlay.Grid.filledWords[3];
            session.Touch(TouchKind.Down, PuzzlePlay.Middle(word.First));
            session.Touch(TouchKind.Move, PuzzlePlay.Middle(word.Cells.ElementAt(word.Text.Length - 2)));
            session.Wait(.5);
        },
        ["puzzle-easy"] = PuzzleShots.Easy,
        ["puzzle-extreme"] = PuzzleShots.Extreme,
        ["puzzle-night"] = PuzzleShots.Night,
        ["puzzle-found"] = PuzzleShots.Found,
        ["puzzle-refused"] = PuzzleShots.Refused,
        ["puzzle-won"] = PuzzleShots.Won,
        ["timed"] = PuzzleShots.LastSeconds,
        ["special-notice"] = PuzzleShots.Special,
        ["home"] = session => session.Wait(2),
        ["home-left"] = session =>
        {
            // A level was left in the middle.
            session.Wait(1);
            StackManager.Instance.DeSpawnUIScreen();
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 12);
            session.FindWords(2);
            StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("MainScreen", 0);
            session.Wait(2);
        },
        ["privacy"] = session => Open(session, "GDPRPopup"),
        ["tailored-on"] = session => Open(session, "PersonalizeOfferOn"),
        ["tailored-off"] = session => Open(session, "PersonalizeOfferOff"),
        ["tailored-sure"] = session => Open(session, "PersonalizeOfferOffConfiration"),
        ["tailored-first"] = session => Open(session, "PersonalizeOfferAccept"),
        ["tailored-terms"] = session => Open(session, "PersonalizeOfferTermsAndPolicy"),
        ["tailored-terms-sure"] = session => Open(session, "PersonalizeOfferTemsPolicyConfirmation"),
        ["privacy-form-failed"] = session => Open(session, "PrivacyOptionsFormError"),
        ["legal"] = session => Open(session, "PersonalizeOfferLegal"),
        ["agree"] = session => Open(session, "GDPRScreen"),
        ["no-answer"] = session => Open(session, "GDPRConnectionError"),
        ["chooser"] = session => ChooserShots.Open(session, lastPlayed: 7),
        ["chooser-newcomer"] = session => ChooserShots.Open(session),
        ["chooser-timed"] = ChooserShots.Timed,
        ["chooser-below"] = ChooserShots.Below,
        ["continue"] = ChooserShots.Continue,
        ["kit"] = Kit.Show,
        ["kit-match"] = MatchKit.Show,
        ["complete"] = session => Win(session, GameMode.Classic_WithoutTimer),
        ["complete-casual"] = session => Win(session, GameMode.Casual),
        ["complete-difficulty"] = session =>
        {
            session.Wait(1);
            UserProfile.Instance.CatDetailsList_WithoutTimer[0].lastUnlockedLevelMedium = 20;
            Win(session, GameMode.Classic_WithoutTimer, 20);
        },
        ["gift"] = session =>
        {
            session.Wait(1);
            GiftBar.Casual.Add(95);
            Win(session, GameMode.Casual);
            session.Wait(2);
        },
        ["unlock"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.Classic_WithoutTimer);
            session.WinLevel();
            session.Wait(2);
            session.Tap("btnNextLevel");
            session.Wait(1);
        },
        ["rescue"] = session => OverPuzzle(session, "RescueForCWT", GameMode.Classic_WithTimer),
        ["fail"] = session => OverPuzzle(session, "LevelFailOfCWT", GameMode.Classic_WithTimer),
        ["without-timer"] = session => OverPuzzle(session, "PlayWithOutTimer", GameMode.Classic_WithTimer),
        ["pause"] = session => OverPuzzle(session, "GamePauseScreen"),
        ["quit-level"] = session => OverPuzzle(session, "QuitLevelScreen"),
        ["notice"] = session =>
        {
            session.Wait(1);
            UserProfile.Instance.OnLeaderboardStartNotification();
            session.Wait(1);
        },
        ["quit-game"] = session => Open(session, "GameQuitScreen"),
    }
    .Concat(FrameShots.All)
    .Concat(TesterShots.All)
    .Concat(AdShots.All)
    .Concat(ShopShots.All)
    .Concat(ModeShots.All)
    .Concat(ModeChooserShots.All)
    .Concat(MatchShots.All)
    .Concat(PowerShots.All)
    .Concat(HelpShots.All)
    .Concat(HomeShots.All)
    .Concat(PromoShots.All)
    .Concat(CloudShots.All)
    .ToDictionary();

    static void Open(Session session, string screen)
    {
        session.Wait(1);
        StackManager.Instance.SpawnUIScreen(screen);
        session.Wait(1);
    }

    static void Win(Session session, GameMode mode, int level = 12)
    {
        session.Wait(1);
        session.OpenLevel(mode, "Animals", level);
        session.WinLevel();
        session.Wait(2);
    }

    /// <summary>A popup over a level in which some words have been found.</summary>
    static void OverPuzzle(Session session, string screen, GameMode mode = GameMode.Classic_WithoutTimer)
    {
        session.Wait(1);
        session.OpenLevel(mode, level: 12);
        session.FindWords(3);
        // A tournament is running, and loses points if the level is left.
        session.Run.Preferences.SetInt("IsTournamentRunning", 1);
        Open(session, screen);
    }
}
