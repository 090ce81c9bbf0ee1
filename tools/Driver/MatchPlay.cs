using GamePlayLogic;
using MPLR_Integration;
using MULTI_PLAYER;
using PlayerSearch;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Plays matches in a session.</summary>
public static class MatchPlay
{
    public static States State => StatesManager.currentState;

    public static int Coins => UserProfile.Instance.GetTotalCoin();

    public static int Lives => LifeController.instance.livesCount;

    public static bool IsBoardOpen => MPLR_GamePlayData.instance.IsBoardOpen && InputController.CanInput;

    public static List<WORD> OpenWords => PuzzlePlay.Grid.filledWords.FindAll(word => !word.isCompleted);

    /// <summary>Fixes how many grids the matches have that this game deals.</summary>
    public static void Deal(int grids) => RemoteConfig.instance.MultiPlayer_firstMode_SecondMode = grids == 1 ? "0" : "1";

    /// <summary>Waits until a button can be pressed, and presses it.</summary>
    public static void TapWhenReady(this Session session, string button)
    {
        session.WaitFor(button, () => InputController.CanInput && session.TryGet(button) is { Scale.X: 1 });
        session.Tap(button);
    }

    public static void OpenSearch(this Session session)
    {
        session.Wait(1);
        session.TapWhenReady("btnMultiplayer");
        session.WaitFor("search", () => opponentFindScreen.isBusy);
        session.Wait(1);
    }

    /// <summary>From home to a board that can be played, against the computer.</summary>
    public static void StartMatch(this Session session, int grids = 1)
    {
        session.OpenSearch();
        Deal(grids);
        session.Tap("Playbutton");
        session.WaitForMatchBoard();
    }

    public static void WaitForMatchBoard(this Session session) => session.WaitFor("board of the match", () => IsBoardOpen, atMost: 30);

    /// <summary>A whole drag within the next frame.</summary>
    public static void Flick(this Session session, WORD word)
    {
        session.Touch(TouchKind.Down, PuzzlePlay.Middle(word.First));
        session.Touch(TouchKind.Up, PuzzlePlay.Middle(word.Last));
    }

    /// <summary>Finds so many words, or all that the opponent leaves, through all rounds.</summary>
    public static void FindInMatch(this Session session, int count = int.MaxValue)
    {
        for (; count > 0; count--)
        {
            session.WaitFor("next word", () => !StatesManager.isPlaying || IsBoardOpen && OpenWords.Count > 0);
            if (!StatesManager.isPlaying) return;
            session.Flick(OpenWords[0]);
            session.Wait(.1);
        }
    }

    /// <summary>Until the result screen has paid out, and its buttons answer.</summary>
    public static void WaitForResult(this Session session, double atMost = 15) =>
        session.WaitFor("result", () => StatesManager.IsWinnerScreen && InputController.CanInput, atMost);
}
