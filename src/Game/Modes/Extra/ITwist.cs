namespace Gridlume;

/// <summary>What makes a level of the extra modes, or a special level, differ from a plain one. It changes what is seen, never what counts.</summary>
public interface ITwist
{
    /// <summary>Board and list are built, and not yet seen.</summary>
    void Dress(PuzzleBoard board, TargetList list);

    /// <summary>The level can be played.</summary>
    void Begin() { }

    static ITwist SelectSpecialLevel(SubExtraMode kind, Node mode) => kind switch
    {
        SubExtraMode.UpperLower => new UpperLowerTwist(),
        SubExtraMode.FillInTheBlanks => new FillInTheBlanksTwist(),
        _ => mode.Add<FindTheWordTwist>(),
    };
}
