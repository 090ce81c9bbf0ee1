using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>What happens when a word is found, in its order.</summary>
public sealed class WordFound : Component
{
    /// <summary>After this the word's letters have come together, and its entry in the list is struck.</summary>
    const float UntilStruck = .5f;

    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required LetterFlight Flight { get; init; }
    public required TargetList List { get; init; }
    public required WordCounter Counter { get; init; }
    public required Praise Praise { get; init; }
    public required GamePlaySound Sound { get; init; }
    public required LevelSetup Setup { get; init; }
    public required LevelEnd End { get; init; }

    public void Take(WordMatch match, CellRun run)
    {
        var word = match.Word;
        word.isCompleted = true;
        var isLast = Board.Grid.IsAllWordCompleted;

        List<BoardLetter> letters = [.. Enumerable.Range(0, run.Length).Select(i => Board[run[i]])];
        if (match.IsReversed)
            letters.Reverse();
        var color = Lines.Colors.Next();
        Lines.CreateLineBetween_2Cells(run, color, glows: true);
        Board.Motion.Hop(letters);
        Lines.Burst(run, color);
        Flight.Send(letters, color);
        Strike(word, color);
        Sound.PlayAudioClip(isLast ? Clips.Correct_Word_gameplay_Last_Word : Clips.Correct_Word_game_play);

        Remember(word);
        GamePlayData.RaiseWordComplete(word);
        if (isLast)
            End.Win();
        else
            Praise.Consider();
    }

    void Remember(WORD word)
    {
        var profile = UserProfile.Instance;
        profile.TournamentScore++;
        profile.CompleteLevelSpelCnt++;
        Counter.Count(profile.CompleteLevelSpelCnt);
        if (Setup.IsSaved)
            UserDataManager.instance.SavedGame.FindWord(word.Text);
        // The first lesson is learnt: from now on levels use all their directions.
        Run.Preferences.SetInt("setGamePlayDragHelp", 1);
    }

    void Strike(WORD word, SKColor color)
    {
        List[word.Text]?.Strike(color, UntilStruck);
        Sound.PlayAudioClip(Clips.Correct_Word_onboard, delay: UntilStruck);
    }
}
