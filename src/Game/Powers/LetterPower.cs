using System.Numerics;
using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>The pencil: it marks the first letter of a word, in the colour that the word will get. There is one mark at a time.</summary>
public sealed class LetterPower : Power
{
    const float Size = 130, Coming = .55f, Drawing = .6f;

    /// <summary>From the pencil's tip to the middle of the picture.</summary>
    static readonly Vector2 Shaft = new(Size * .36f);

    Node? hintDot;
    SKColor color;

    /// <summary>The word that is marked, until it is found or no longer counts.</summary>
    public WORD? hint_word { get; private set; }

    public override GameDataType Kind => GameDataType.CharRevealPower;

    protected override bool HoldsTime => true;

    public void ClearHintDot()
    {
        Cancel(CheckHintPowerAndRemoveIfFound);
        hintDot?.Destroy();
        (hintDot, hint_word) = (null, null);
    }

    protected override void OnEnable()
    {
        Board.Arranged += Repaint;
        Screen.Setup.Entrance.Begun += MarkAgain;
    }

    protected override void OnDisable()
    {
        Board.Arranged -= Repaint;
        Screen.Setup.Entrance.Begun -= MarkAgain;
        ClearHintDot();
    }

    /// <summary>Who presses again is shown where the mark is.</summary>
    protected override WORD? Target()
    {
        hintDot?.Swell(1.4f);
        return hint_word is null ? base.Target() : null;
    }

    /// <summary>The bar gives this button no video, since the shop has one beside its bundles.</summary>
    protected override void OnEmpty()
    {
        if (!RefillByVideo(AdPlacement.CharPower, "ingame_hint_power")) SS_PowerPurchase.Open(2);
    }

    protected override IEnumerator<Wait> Play(WORD word)
    {
        Choose(word);
        UserDataManager.instance.SavedGame.Mark(word.Text);
        var isNight = Profile.isNightMode;
        if (isNight) Screen.PlayClip(Clips.Night_mode_letter_Trail);
        var pencil = Launch(IconKind.Pencil, Size);
        var middle = PlaceOf(word.First) + Shaft;
        var radius = Board.Cell * .38f;
        yield return Wait.Until(pencil.MoveTo(Around(0), Coming, Ease.InOutSine));

        Screen.PlayClip(isNight ? Clips.Night_Mode_Letter_Display : Clips.letter_Power);
        createLine1();
        yield return Wait.Until(pencil.Change(0, MathF.Tau, Drawing, angle => pencil.Position = Around(angle), Ease.InOutSine));

        Screen.Lines.OnWordCompletedParticle(new(word.First, word.Direction, 0), color);
        Board[word.First].Node.Swell(1.35f);
        pencil.Vanish().OnEnd(pencil.Destroy);

        Vector2 Around(float angle) => middle + new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * radius;
    }

    void Choose(WORD word) => (hint_word, color) = (word, Screen.Lines.Colors.Reserve(word));

    /// <summary>The level was left before the marked word was found.</summary>
    void MarkAgain()
    {
        if (UserDataManager.instance.SavedGame.Classic is not { } left || Mode.Open.FirstOrDefault(word => word.Text == left.Marked) is not { } word) return;
        Choose(word);
        createLine1();
    }

    /// <summary>The mark grows while the pencil circles it.</summary>
    void createLine1()
    {
        hintDot = Board.AddBelowLetters("hintline");
        hintDot.Add(new Image());
        Repaint();
        hintDot.Scale = default;
        hintDot.ScaleTo(1, Drawing, Moves.Settle);
        Every(.1f, CheckHintPowerAndRemoveIfFound);
    }

    void Repaint()
    {
        if (hintDot is null) return;
        hintDot.Position = Board.Middle(hint_word!.First);
        hintDot.Get<Image>()!.Picture = new WordLine(default, Board.Cell * 1.12f, color, Board.Color.IsNight);
    }

    void CheckHintPowerAndRemoveIfFound()
    {
        if (!Mode.Open.Contains(hint_word)) ClearHintDot();
    }
}
