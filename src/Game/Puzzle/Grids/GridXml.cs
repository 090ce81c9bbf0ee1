/*
 * Turns a grid into XML and back. Write stores the size, the letters and the words with their
 * found state. Read takes the size first, since it settles how many cells must follow, then the
 * letters, then each word through ReadWord, and it returns null at the first part that doesn't
 * fit, so a caller never gets half a grid. Which cells were filler and which words were decoys is
 * not kept. Number and Letter turn missing or malformed text into null, which their callers test
 * for.
 */
using System.Globalization;
using System.Xml.Linq;

namespace GamePlayLogic;

/// <summary>The text of a saved grid. Stored games hold it, so the elements, their names and their order stay as they are.</summary>
static class GridXml
{
    /// <summary>
    /// Several elements are written but not read back: totalSize, a cell's own positions,
    /// cellsIndexes1D, and all but the first entry of cellIndexes2D. Read goes by the order of the
    /// cells instead, so with 5 columns the cell at i = 12 is row 2, column 2.
    /// </summary>
    public static XDocument Write(Grid grid) => new(
        new XDeclaration("1.0", "utf-8", null),
        new XElement("Grid",
            new XAttribute(XNamespace.Xmlns + "xsi", "http://www.w3.org/2001/XMLSchema-instance"),
            new XAttribute(XNamespace.Xmlns + "xsd", "http://www.w3.org/2001/XMLSchema"),
            new XElement("totalSize", grid.cells.Length),
            new XElement("rows", grid.rows),
            new XElement("cols", grid.cols),
            new XElement("cells", grid.cells.Select((cell, i) => new XElement("GridCell",
                new XElement("isRandomLetter", false),
                new XElement("size", grid.cells.Length),
                new XElement("rowIndex", i / grid.cols),
                new XElement("colIndex", i % grid.cols),
                new XElement("linearIndex", i),
                new XElement("letterCode", (int)cell.letter)))),
            new XElement("temporaryCrossWords"),
            new XElement("filledWords", grid.filledWords.Select(word => new XElement("WORD",
                new XElement("isCompleted", word.isCompleted),
                new XElement("cellsIndexes1D", word.Cells.Select(cell => Int(cell.Row * grid.cols + cell.Column))),
                new XElement("cellIndexes2D", word.Cells.Select(cell => new XElement("ArrayOfInt", Int(cell.Row), Int(cell.Column)))),
                new XElement("wordLetterCodes", word.Text.Select(letter => Int(letter))),
                new XElement("direction", word.Direction))))));

    /// <returns>None when the text is not that of a whole grid.</returns>
    public static Grid? Read(XDocument document)
    {
        // The limit of 100 a side keeps the array that is allocated from these numbers to 10,000
        // cells.
        if (document.Root is not { } root
            || Number(root.Element("rows")) is not (> 0 and <= 100 and var rows)
            || Number(root.Element("cols")) is not (> 0 and <= 100 and var columns))
        {
            return null;
        }

        var grid = new Grid(rows, columns);
        List<XElement> cells = [.. root.Elements("cells").Elements()];
        if (cells.Count != grid.cells.Length)
            return null;
        for (var i = 0; i < cells.Count; i++)
        {
            if (Letter(cells[i].Element("letterCode")) is not { } letter)
                return null;
            // The text doesn't tell filler apart, so each cell counts as filled, and CanFill then
            // accepts only the letter already there.
            grid.cells[i] = new() { letter = letter, isFilled = true };
        }

        foreach (var element in root.Elements("filledWords").Elements())
        {
            if (ReadWord(element, grid) is not { } word)
                return null;
            grid.filledWords.Add(word);
        }
        return grid;
    }

    static WORD? ReadWord(XElement element, Grid grid)
    {
        List<char?> letters = [.. element.Elements("wordLetterCodes").Elements().Select(Letter)];
        // TryParse also accepts a number as text, even one that stands for no direction; IsDefined
        // turns those away.
        if (letters.Count == 0
            || letters.Contains(null)
            || !Enum.TryParse(element.Element("direction")?.Value, out WordDirection direction)
            || !Enum.IsDefined(direction)
            || element.Element("cellIndexes2D")?.Elements().FirstOrDefault()?.Elements().ToList() is not [var row, var column]
            || Number(row) is not { } r
            || Number(column) is not { } c)
        {
            return null;
        }

        var word = new WORD(string.Concat(letters), new(r, c), direction) { isCompleted = element.Element("isCompleted")?.Value == "true" };
        // A word runs straight, so when both ends lie on the grid, the cells between them do too.
        return grid.Contains(word.First) && grid.Contains(word.Last) ? word : null;
    }

    static XElement Int(int value) => new("int", value);

    /// <summary>
    /// NumberStyles.None allows digits only, so a sign or a space gives null, just as a missing
    /// element does.
    /// </summary>
    static int? Number(XElement? element) =>
        int.TryParse(element?.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>Codes up to 64 count the letters of the alphabet from 0.</summary>
    static char? Letter(XElement? element) => Number(element) switch
    {
        >= 0 and <= 64 and var place => (char)('A' + place),
        > 64 and <= char.MaxValue and var code => (char)code,
        _ => null,
    };
}
