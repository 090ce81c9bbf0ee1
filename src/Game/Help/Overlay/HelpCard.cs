using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>A way to play, shown on a sheet: the word as the list writes it, and a hand that finds it in a row of letters.</summary>
/// <param name="letters">The id of a text with a letter for each cell, and spaces between them.</param>
public abstract class HelpCard(Lesson lesson, string title, string text, string letters) : HelpOverlay
{
    const int Cells = 5;
    const float Cell = 88;

    /// <summary>Seconds from a level's load in which the player sees the board that is explained.</summary>
    const float Glance = 3;

    DragDemo demo = null!;
    bool isInLevel;

    protected override bool HoldsTheGame => isInLevel;

    public void OnOkButtonPressed() => Confirm(lesson.MarkSeen);

    /// <summary>Writes the word into the well above the letters.</summary>
    protected virtual void AddTarget(Node well, string word) => well.AddText("Word", 16, 0, well.Width - 32, well.Height, Label.Plain(word, 36));

    protected override void Furnish(Node screen)
    {
        var (_, sheet) = screen.AddPopup(280, 576);
        sheet.AddTitle(title);
        var word = LocaleManager.Instance.GetTextFromID(letters).Replace(" ", "");
        AddTarget(sheet.AddSurface("Target", 132, 68, 280, 72, (w, h) => new Well(w, h) { OnPaper = true }).Node, word.ToUpperInvariant());
        var row = sheet.AddSurface("TextContent", 32, 160, 480, 124, (w, h) => new Sheet(w, h, 24, 6) { Color = BoardColor.Choices[0] }).Node;
        var light = row.Add("light").Add<SelectionLine>();
        BoardLetter[] cells = [.. word.PadRight(Cells, 'K').Take(Cells).Select((letter, column) => AddCell(row, column, letter))];
        sheet.AddText("Text", 40, 344, 464, 88, Label.Reading(text, Palette.Ink, 25));
        sheet.AddButton("btnOk", 132, 452, 280, 84, Tone.Gold, "txtOk", 36, OnOkButtonPressed);
        demo = screen.Add(new DragDemo
        {
            Hand = sheet.AddHand(turn: -20),
            Light = light,
            Letters = cells[..Math.Min(word.Length, Cells)],
            Aside = new(.16f, -.36f),
        });
    }

    protected override void OnEnable()
    {
        isInLevel = UserProfile.isHelpEnable;
        base.OnEnable();
    }

    protected override void OnStart()
    {
        var wait = isInLevel && Puzzle?.Mode.Node.Get<LevelHelps>() is { } level ? Math.Max(0, Glance - level.Age) : 0;
        demo.Play(after: wait + .4f);
        if (wait == 0) return;
        foreach (var part in Node.Children)
        {
            Run.Tweens.Kill(part);
            part.Active = false;
        }
        After(wait, PopUp);
    }

    static BoardLetter AddCell(Node row, int column, char letter) =>
        row.Add(new Node($"{column}") { Position = new Vector2((column - (Cells - 1) / 2f) * Cell, 3) })
            .Add(new BoardLetter(new Cell(0, column), Fonts.Display) { Letter = letter, Size = Cell * .66f, Ink = Palette.Ink });

    void PopUp()
    {
        foreach (var part in Node.Children) part.Active = true;
        Node.DoSpawnAnimation(0);
    }
}
