using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>
/// Copies of a found word's letters leave the board, come together above it, grow, rise and fade. They stay out of the way: the next
/// drag sends them off.
/// </summary>
public sealed class LetterFlight : Component
{
    const float Flight = .8f, Rest = .2f, Leaving = .25f, Rise = 18, Size = 40, Growth = 1.15f, AboveBoard = 36;

    public void OnCompleteWordCollectionAnim(IReadOnlyList<BoardLetter> letters, SKColor color)
    {
        Leave();
        var word = Node.Add("word").Add<CompletedWordAnim>().Node;
        var width = letters.Sum(Width);
        var x = -width / 2;
        foreach (var letter in letters)
        {
            var flying = word.Add(new Node("AnimWord"));
            var inked = new GridLetter(letter.Letter.ToString(), Size, letter.Ink) { Font = letter.Font };
            flying.Add(new Image(inked));
            var lit = flying.Add(new Image(new GridLetter(letter.Letter.ToString(), Size, color.Lit(.35f)) { Font = letter.Font, Lip = SKColors.White }) { Opacity = 0 });
            // On the paper they keep its ink; they take the word's colour as they rise into the sky.
            flying.Change(0, 1, Flight, _ => lit.Opacity = Math.Clamp((flying.Y + AboveBoard * 2) / AboveBoard, 0, 1));
            flying.CanvasPosition = letter.Node.CanvasPosition;
            flying.Scale = new(letter.Size / Size);
            flying.MoveTo(new(x + Width(letter) / 2, 0), Flight, Ease.Back(.7f));
            flying.ScaleTo(Growth, Flight);
            x += Width(letter);
        }
        word.MoveY(Rise, Leaving, Ease.InQuad).After(Flight + Rest).OnEnd(word.Destroy);
        word.FadeTo(0, Leaving).After(Flight + Rest);
    }

    /// <summary>A new selection needs the place.</summary>
    public void Leave()
    {
        foreach (var word in Node.Children)
            word.FadeTo(0, .12f).OnEnd(word.Destroy);
    }

    static float Width(BoardLetter letter) => (Fonts.Answer.Measure(letter.Letter.ToString(), Size) + 5) * Growth;
}
