using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>What happens when a word is found, in its order: it is accepted, and then shown.</summary>
public sealed class WordFound : Component
{
    /// <summary>After this the word's letters have come together, and its entry in the list is struck.</summary>
    const float UntilStruck = .5f;

    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required LetterFlight Flight { get; init; }
    public required WordCounter Counter { get; init; }
    public required Praise Praise { get; init; }
    public required GamePlaySound Sound { get; init; }
    public required LevelSetup Setup { get; init; }

    /// <summary>A word has been marked on the board, whoever found it.</summary>
    public event Action<WORD>? Shown;

    PuzzleMode Mode => Setup.Mode;

    /// <param name="run">Where it was dragged, first letter first, if that isn't where it was laid.</param>
    public void Take(WORD word, Finder by, CellRun? run = null)
    {
        if (Accept(word, by)) Show(word, by, run);
    }

    /// <summary>Makes the word count, and saves that. A power does so before it has shown anything.</summary>
    public bool Accept(WORD word, Finder by)
    {
        if (word.isCompleted || !Mode.Claim(word, by)) return false;
        word.OnWordCompleted();
        UserProfile.Instance.CompleteLevelSpelCnt++;
        if (by != Finder.Opponent) Remember(word);
        Mode.Found(word, by);
        return true;
    }

    public void Show(WORD word, Finder by, CellRun? dragged = null)
    {
        var run = dragged ?? CellRun.Of(word);
        var letters = Board.LettersOf(run);
        var color = Mode.ColorOf(word, by);
        var isOwn = by != Finder.Opponent;

        Lines.CreateLineBetween_2Cells(run, color, glows: true);
        Board.Motion.Hop(letters);
        Lines.OnWordCompletedParticle(run, color);
        if (isOwn) Flight.OnCompleteWordCollectionAnim(letters, color);
        TragetWordGlowParticle(word, color, isOwn);
        Counter.CountOne();
        Sound.PlayAudioClip(
            Counter.IsFull ? Clips.Correct_Word_gameplay_Last_Word
            : isOwn ? Clips.Correct_Word_game_play
            : Clips.Correct_Word_game_play_opponent);
        if (by == Finder.Player && Mode.Facts.Praises && !Counter.IsFull)
            Praise.checkSatisfactionAnim(UserProfile.Instance.CompleteLevelSpelCnt, Mode.Goal);
        Shown.Raise(word);
    }

    /// <summary>Strikes the word's entry. One of the player's own also chimes, and sends its point to the tournament.</summary>
    void TragetWordGlowParticle(WORD word, SKColor color, bool isOwn)
    {
        Mode.Targets.Strike(word, color, UntilStruck);
        if (!isOwn) return;
        WordCollect.WordCollectEventAnim(Mode.Targets.LabelOf(word)?.Node);
        Sound.PlayAudioClip(Clips.Correct_Word_onboard, delay: UntilStruck);
    }

    void Remember(WORD word)
    {
        Mode.AddPoint();
        UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.WordsFound);
        // The first lesson is learnt: from now on levels use all their directions.
        if (Mode.Facts.TeachesDrag) Lesson.Drag.MarkSeen();
        Mode.Screen.HelpScopeDisable();
        GamePlayData.RaiseWordComplete(word);
    }
}
