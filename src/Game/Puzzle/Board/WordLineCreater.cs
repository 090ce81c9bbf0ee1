using System.Numerics;
using GamePlayLogic;
using Gridlume.Online;
using SkiaSharp;

namespace Gridlume;

/// <summary>The marks of found words, below the letters.</summary>
public sealed class WordLineCreater : Component
{
    /// <summary>In which a mark cools from the finger's light to its own colour.</summary>
    const float Cooling = .24f;

    readonly List<(CellRun Run, SKColor Color, Node Line)> marks = [];

    public IEnumerable<(CellRun Run, SKColor Color)> Marks => marks.Select(mark => (mark.Run, mark.Color));

    public required PuzzleBoard Board { get; init; }

    /// <summary>In front of the letters.</summary>
    public required Node Sparks { get; init; }

    /// <summary>Holds what covers the board's dots; lies below all marks, which may cross.</summary>
    public required Node Patches { get; init; }

    public LineColors Colors { get; } = new(UserProfile.Instance.lineColors, Run.Current.Ambience);

    /// <summary>Marks a word. One that was found just now still glows.</summary>
    public void CreateLineBetween_2Cells(CellRun run, SKColor color, bool glows)
    {
        HideDots(run);
        var from = Board.Middle(run.Start);
        var step = Board.Middle(run.Start + run.Direction.Step()) - from;
        var way = step * run.Steps;
        var line = new Node("Line" + Node.Children.Count) { Position = from + way / 2 };
        var picture = new WordLine(way * new Vector2(1, -1), Board.Cell, color, Board.Color.IsNight) { Pattern = UserProfile.Instance.linePattern };
        var mark = line.Add(new Image(picture));
        var light = line.Add("Light").Add(new SelectionLine());
        light.SetLineEndPos(Board.Cell, -way / 2, step, run.Steps);
        marks.Add((run, color, Node.Add(line)));
        if (!glows)
        {
            light.Node.Destroy();
            return;
        }
        light.Change(1, 0, Cooling, opacity => light.Opacity = opacity).OnEnd(light.Node.Destroy);
        mark.Change(0, 1, Cooling, opacity => mark.Opacity = opacity);
    }

    /// <summary>Sparks fly off the letters of a marked word.</summary>
    public void OnWordCompletedParticle(CellRun run, SKColor color)
    {
        var spray = Spray.Bursting(color) with { Count = 6 };
        for (var i = 0; i < run.Length; i++)
            Sparks.Add(new Node("Spray") { Position = Board.Middle(run[i]), Size = new(Board.Cell / 2) }).Add(new Particles(spray));
    }

    /// <summary>Gives one of the <see cref="Marks"/> another colour.</summary>
    public void Recolor(int mark, SKColor color)
    {
        marks[mark] = marks[mark] with { Color = color };
        Repaint();
    }

    /// <summary>The player has chosen another line or other colours. Words that are marked keep their colour.</summary>
    public void UpdateLineDataFromCustomiseData()
    {
        Colors.Choose(UserProfile.Instance.lineColors);
        Repaint();
    }

    /// <summary>A row has left the board, and its marks go with it.</summary>
    public void DropRow(int row)
    {
        foreach (var mark in marks.FindAll(mark => mark.Run.Start.Row == row))
        {
            marks.Remove(mark);
            mark.Line.Destroy();
        }
    }

    public void Clear()
    {
        marks.Clear();
        foreach (var node in Node.Children.Concat(Patches.Children).ToArray())
            node.Destroy();
    }

    protected override void OnWake() => Board.Arranged += Repaint;

    void Repaint()
    {
        var all = Marks.ToArray();
        Clear();
        foreach (var (run, color) in all)
            CreateLineBetween_2Cells(run, color, glows: false);
    }

    /// <summary>The dots between the cells would shine through the marks. Only slanting ones run over any.</summary>
    void HideDots(CellRun run)
    {
        var step = run.Direction.Step();
        if (step.Rows == 0 || step.Columns == 0)
            return;
        for (var i = 0; i < run.Steps; i++)
        {
            var dot = (Board.Middle(run[i]) + Board.Middle(run[i + 1])) / 2;
            var paper = Board.Color.At(.5f - dot.Y / Board.Node.Height);
            Patches.Add(new Node { Position = dot }).Add(new Image(new Patch(Board.Cell * .1f, paper)));
        }
    }

    sealed record Patch(float Side, SKColor Color) : Picture
    {
        public override SKSize Size => new(Side, Side);
        public override void Draw(SKCanvas canvas) => canvas.Dot(0, 0, Side / 2, Color);
    }
}
