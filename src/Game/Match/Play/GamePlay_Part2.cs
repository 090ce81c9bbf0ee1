using Gridlume;
using MULTI_PLAYER;

namespace MPLR_Integration;

/// <summary>What an opponent's word does to the own board.</summary>
public static class GamePlay_Part2
{
    public static void TrueTargetwordFormNetworkPlayer(PlacedWord found)
    {
        if (!StatesManager.isPlaying || MatchMode.instance is not { } board) return;
        var word = board.Grid.filledWords.First(word => word.GetWord() == found.Text);
        GamePlayer_Manager.InCreasePlayerScore(GamePlayer_Manager.GetOpponent_Vs2Player.userId, 1);
        if (word.isCompleted)
        {
            // Both found it at nearly the same moment, and the room heard the other one first.
            GamePlayer_Manager.InCreasePlayerScore(GamePlayer_Manager.localPlayerId, -1);
            board.HandOver(word);
        }
        else
        {
            board.Screen.OnCompleteAWord(word);
        }
    }
}
