/*
 * Takes a match against the computer to a chosen moment, one named entry for each picture.
 * AfterPlay samples the search that starts with a tap on Playbutton, while Play starts a match
 * directly, finds some words and lets time pass; Win and Notice build on Play. The seconds are
 * tied to the pace of the match and its animations, so a change of that pace shifts what the
 * pictures show. Remote settings and profile values are written before the step that uses them.
 */
using MPlayer;
using MULTI_PLAYER;
using MultiplayerGameplay;
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>A match against the computer, from the search to the result, and the lives that it costs.</summary>
static class MatchShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["match-search"] = session => session.OpenSearch(),
        ["match-searching"] = session => AfterPlay(session, 1.5),
        ["match-found"] = session => AfterPlay(session, 4),
        ["match-countdown"] = session => AfterPlay(session, 8.6),
        ["match-ready"] = session => AfterPlay(session, 12),
        ["match"] = session => Play(session, grids: 3, words: 1, seconds: 5.5),
        ["match-large"] = session => Play(session, grids: 1, words: 4, seconds: 24),
        ["match-emojis"] = session =>
        {
            Play(session, grids: 1, words: 3, seconds: 1);
            // Each tap depends on the one before, so each waits until its button is ready; the
            // second btnEmoji opens the choice again after Emoji2 was picked.
            session.TapWhenReady("btnEmoji");
            session.TapWhenReady("Emoji2");
            session.TapWhenReady("btnEmoji");
            session.Wait(.4);
        },
        ["match-night-banner"] = session =>
        {
            session.HasWon(50);
            // A toggle, not a set: it gives night only if the profile starts in day. It comes
            // before Play so that the match opens with it.
            UserProfile.Instance.ToggleNightModeStatus();
            session.ReadyVideo();
            Play(session, grids: 1, words: 3, seconds: 6);
        },
        ["match-pause"] = session =>
        {
            Play(session, grids: 1, words: 3, seconds: 1);
            session.TapWhenReady("PauseButton");
            session.Wait(1);
        },
        ["match-round"] = session =>
        {
            session.StartMatch(grids: 3);
            // Count is read once the match has begun, and so covers the words then open, in the
            // first of three grids: the round ends but the match does not.
            session.FindInMatch(MatchPlay.OpenWords.Count);
            session.Wait(1.3);
        },
        ["match-last-seconds"] = session =>
        {
            session.Wait(1);
            // Shortened before the match starts; 12 of the 20 seconds pass after the words are
            // found, which leaves 8 at most.
            RemoteConfig.instance.multiplayer_totalTimeForGamePlayPart1 = 20;
            Play(session, grids: 1, words: 2, seconds: 12);
        },
        ["match-won"] = session => Play(session, grids: 1, words: int.MaxValue, seconds: 1.7),
        ["match-payout"] = session => Play(session, grids: 1, words: int.MaxValue, seconds: 5.2),
        ["match-result"] = session =>
        {
            Win(session);
            session.Tap("btnEmoji");
            session.Wait(.5);
        },
        ["match-result-lost"] = session =>
        {
            session.StartMatch();
            // No words are found for the player here, so the match has to run its course, and up
            // to 200 is allowed for that.
            session.WaitForResult(atMost: 200);
            RemoteConfig.instance.MultiPlayer_AI_RematchFrequency = "0";
            session.Tap("rematchButton");
            session.Wait(2.5);
        },
        ["match-leagues"] = session =>
        {
            UserProfile.Instance.UserProfileData_.UserRank = 16;
            Win(session);
            session.Tap("btnLeagueInfo");
            session.Wait(1);
        },
        ["match-interrupted"] = session => Notice(session, ReconnectPopUp.Path),
        ["match-left"] = session => Notice(session, OpponentLeftPopUp.Path),
        ["match-no-server"] = session =>
        {
            session.Wait(2);
            TryAgainPopUpMultiPlayer.OnConnectionTimeout();
            session.Wait(.5);
        },
        ["match-developer"] = DeveloperParts,
        ["lives"] = session =>
        {
            session.ReadyVideo();
            AskForLives(session, spent: 3);
        },
        ["lives-none"] = session => AskForLives(session, spent: 5),
        ["lives-thanks"] = session =>
        {
            UserProfile.Instance.UpdateTotalCoin(100, CoinType.freeCoins);
            AskForLives(session, spent: 3);
            session.Tap("Coinbutton");
            session.Wait(1);
        },
    };

    static void AfterPlay(Session session, double seconds)
    {
        session.OpenSearch();
        session.Tap("Playbutton");
        session.Wait(seconds);
    }

    static void Play(Session session, int grids, int words, double seconds)
    {
        session.StartMatch(grids);
        session.FindInMatch(words);
        session.Wait(seconds);
    }

    static void Win(Session session)
    {
        // int.MaxValue asks for as many words as there are; with one grid that ends the match. No
        // time is passed in Play, since WaitForResult does the waiting.
        Play(session, grids: 1, words: int.MaxValue, seconds: 0);
        session.WaitForResult();
    }

    static void Notice(Session session, string path)
    {
        Play(session, grids: 3, words: 2, seconds: 2);
        GamePlayHelper.Overlay(path);
        session.Wait(.5);
    }

    /// <summary>The connect panel and the letter cells, which no screen of the game shows.</summary>
    static void DeveloperParts(Session session)
    {
        const string letters = "LAMPOXIEGLOWSTAR";
        session.Wait(1);
        var screen = new Node("Developer");
        var sheet = screen.AddPopup(200, 720).Sheet;
        // The panel is told of a connection directly, so the picture waits for no server.
        new MultiPlayerHomeUI(
            sheet.AddField("Name", 32, 40, 300, "Your name"),
            sheet.AddButton("Connect", 348, 40, 164, 76, Tone.Gold, "Connect", 25),
            sheet.AddText("Me", 32, 128, 240, 40, Label.Plain("", 25, Palette.Ink)),
            sheet.AddText("Opponent", 272, 128, 240, 40, Label.Plain("", 25, Palette.Ink))).OnConnectedToPhoton("Marta");
        sheet.Find("Connect")!.Add<ManageMultiplayerButton>();
        var grid = sheet.AddArea("Cells", 32, 190, 480, 480);
        grid.Add(new GridHelper { strs = ["lamp", "glow", "star"] });
        foreach (var (i, letter) in letters.Index())
        {
            var cell = grid.AddSlab("Cell", i % 4 * 122, i / 4 * 122, 114, 114, Tone.Dusk).Node;
            cell.Add(new CellObj { c = letter, letterText = cell.AddText("Letter", 0, 0, 114, 108, new("", 56)) });
        }
        GameUIController.Instance.MainCanvas.Add(screen).DoSpawnAnimation(0);
        session.Wait(1);
    }

    static void AskForLives(Session session, int spent)
    {
        // One life goes with each call, and before the search opens, so that the screen starts
        // from what is left.
        for (var i = 0; i < spent; i++) LifeController.instance.ReduceLife(1);
        session.OpenSearch();
        session.Tap("btnAddLife");
        session.Wait(1);
    }
}
