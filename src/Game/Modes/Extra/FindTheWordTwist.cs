using GamePlayLogic;

namespace Gridlume;

/// <summary>The words are shown for a moment only; then just their empty boxes stay. The eye lights one again.</summary>
public sealed class FindTheWordTwist : Component, ITwist
{
    /// <summary>Seconds for which letters are seen.</summary>
    public const float Glimpse = 2;

    /// <summary>What the list leaves to the eye's button, on its left.</summary>
    public const float EyeRoom = 152;

    const float BoxSide = 29, BoxPitch = 34;

    readonly Dictionary<string, LetterBoxes> hidden = [];

    /// <summary>The first moment is over, and the words can't be read any more.</summary>
    public bool HidesWords { get; private set; }

    public void Dress(PuzzleBoard board, TargetList list)
    {
        list.Node.Width -= EyeRoom;
        list.Node.X += EyeRoom / 2;
        (list.InTwoRows, list.LetterPitch) = (6, BoxPitch);
        list.Show(board.Grid.filledWords);
        foreach (var label in list.Labels)
            ExtraModeFindWordBOX(label);
    }

    public void Begin() => Start(ExtraModeFindWordDisable());

    /// <summary>Shows the letters of one word again.</summary>
    public void ExtraModeFindWordEnable(WORD word) => hidden.GetValueOrDefault(word.Text)?.IsLit = true;

    public void ExtraModeSingleFindWordDisable(WORD word) => hidden.GetValueOrDefault(word.Text)?.IsLit = false;

    void ExtraModeFindWordBOX(TargetLabel label)
    {
        var share = label.Length / (label.Word.Length * BoxPitch);
        hidden[label.Word] = label.Node.Add("Boxes").Add(new LetterBoxes(BoxSide * share, BoxPitch * share) { Word = label.Word, IsLit = true });
        label.Text.Enabled = false;
        label.Struck += () => IsTrueExtraModeFindWord(label);
    }

    /// <summary>A word that is found is written out again.</summary>
    void IsTrueExtraModeFindWord(TargetLabel label) => (hidden[label.Word].Node.Active, label.Text.Enabled) = (false, true);

    /// <summary>In play time: a notice or a help that covers the words takes nothing from their moment.</summary>
    IEnumerator<Wait> ExtraModeFindWordDisable()
    {
        yield return PlayTime.Seconds(Glimpse);
        foreach (var boxes in hidden.Values)
            boxes.IsLit = false;
        HidesWords = true;
    }
}
