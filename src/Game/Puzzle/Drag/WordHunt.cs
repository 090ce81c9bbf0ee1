using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>From the first touched letter to a word that is taken or refused.</summary>
public sealed class WordHunt : Component
{
    Hold? gate;

    public required LevelSetup Setup { get; init; }
    public required FingerMoveDirection Drag { get; init; }
    public required Selection Selection { get; init; }
    public required GamePlaySound Sound { get; init; }
    public required LetterFlight Flight { get; init; }
    public required Praise Praise { get; init; }
    public required LevelClock Clock { get; init; }

    protected override void OnWake()
    {
        Drag.MayBegin = () => InputController.CanDrag && Clock.HasTime && !UserProfile.Instance.isLevelComplete && Setup.Mode.Open.Count > 0;
        Drag.Allows = direction => Setup.Mode.Allows(direction);
        Drag.Begun += FirstPointEnter;
        Drag.Moved += Selection.OnPositionChanged;
        Drag.OnWordLengthChanged += CheckTrueTargetword;
        Drag.Released += Refuse;
        Drag.Ended += End;
    }

    /// <summary>No button acts while a finger is on the board, and the next drag may begin as soon as this one has ended.</summary>
    void FirstPointEnter()
    {
        gate = InputController.Hold(this);
        Flight.Leave();
        Praise.Leave();
        Selection.createLineNew();
        Sound.PlayWordDragSound(0, 1);
    }

    void End()
    {
        Selection.End();
        gate?.Dispose();
    }

    /// <summary>A word is taken as soon as its letters are selected; the finger may stay where it is.</summary>
    void CheckTrueTargetword()
    {
        var before = Selection.Letters.Count;
        Selection.SetTextWithDirections();
        Sound.PlayWordDragSound(before, Selection.Letters.Count);
        if (WordMatch.Find(Drag.Letters, Setup.Mode.Open) is not { } match)
            return;
        var run = Drag.Selected;
        Drag.End();
        UIAudioController.Instance.VibrateDevice();
        Setup.Mode.Screen.TrueTargetword(match.Word, Finder.Player, match.IsReversed ? run.Reversed() : run);
    }

    /// <summary>Who goes back to the first letter has changed his mind and hears nothing.</summary>
    void Refuse()
    {
        if (Drag.Selected.Steps == 0)
            return;
        Selection.Refuse();
        Praise.Withdraw();
        Sound.PlayAudioClip(Clips.Wrong_Word_Sound);
        UIAudioController.Instance.VibrateDevice();
    }
}
