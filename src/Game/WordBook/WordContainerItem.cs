/*
 * Shows a theme's found words as coloured capsules in a scrolling grid of three columns. Layout
 * spells the words, builds the page and gives the scroll content its full height before any row
 * exists. Arrange then works out which rows are near the view, makes the missing ones through
 * AddRow and hides the rest. The words are taken when the page is built, so a later change of
 * theme needs a new page.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The words found in one theme, as they are spelled. A row is made when it comes into sight, so hundreds open at once.</summary>
public sealed class WordContainerItem : Component, IArrange
{
    const int Columns = 3;
    const float ColumnPitch = 188, RowPitch = 69, Above = 8;

    readonly Dictionary<int, Node> rows = [];

    public required IReadOnlyList<string> Words { get; init; }
    public required ScrollView Main_Container { get; init; }

    /// <summary>
    /// Rounds up, so a partly filled row counts: 7 words give (7 + 2) / 3 = 3 rows, and no words
    /// give 0.
    /// </summary>
    int RowCount => (Words.Count + Columns - 1) / Columns;

    public static Node Layout()
    {
        WordContainerItem item = null!;
        var screen = new Node("WordDictionaryItem");
        var words = Spelled(UserProfile.Instance.DisplayedFindWord_Dictionary);
        var page = screen.AddPage(WordDictionary.My_Current_Category, () => item.onBackButtonPressed());
        page.Body.AddSlab("Theme", 560, 24, 56, 56, Tone.Paper, 18, 4).Node
            .AddPicture("Picture", 28, 26, new Scene(new CategoryPicture(Math.Max(1, WordDictionary.CurrentCategoryId), 42), 48, 44) { Corner = 14 });
        var sheet = page.Body.AddSheet("Sheet", 24, 184, 592, 912).Node;
        page.AddWordCount("txtCateTotalWords", words.Count, WordDictionary.My_Current_Category);
        item = screen.Add(new WordContainerItem { Words = words, Main_Container = sheet.AddSheetScroll("Main_Container", 14, 876) });
        // Rows are made late, so the scroll range can't come from them. Three rows give 3 * 69 + 2
        // * 8 = 223.
        item.Main_Container.Content.Height = item.RowCount * RowPitch + 2 * Above;
        return screen;
    }

    public void onBackButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: 0);

    public void Arrange()
    {
        // Starts one row early and ends a few late, to cover rows that are partly in sight. At Y
        // 690 in a view 876 high, first is 10 - 1 = 9 and last is 9 + 12 + 3 = 24, or the final
        // row if that is smaller. Without words last is -1 and nothing is made.
        var first = Math.Max(0, (int)(Main_Container.Content.Y / RowPitch) - 1);
        var last = Math.Min(RowCount - 1, first + (int)(Main_Container.Node.Height / RowPitch) + 3);
        for (var row = first; row <= last; row++)
            if (!rows.ContainsKey(row)) rows[row] = AddRow(row);
        // Rows out of sight are kept and only switched off, so scrolling back doesn't build them
        // again.
        foreach (var (row, node) in rows) node.Active = row >= first && row <= last;
    }

    Node AddRow(int row)
    {
        var node = Main_Container.Content.AddArea("Row", 14, Above + row * RowPitch, Columns * ColumnPitch, RowPitch);
        foreach (var (column, word) in Words.Skip(row * Columns).Take(Columns).Index())
        {
            // The colour depends on the place alone. Row 1, column 2 gives 10 + 6 = 16, and the
            // remainder keeps it within the palette.
            var color = Palette.FoundWords[(row * (3 * Columns + 1) + column * 3) % Palette.FoundWords.Length];
            var capsule = node.AddPicture(word, (column + .5f) * ColumnPitch, RowPitch / 2, new Capsule(color)).Node;
            capsule.AddText("Text", 12, 0, capsule.Width - 24, capsule.Height, Label.Plain(word, 21, Palette.Ink, Fonts.Words));
            DisplayDictionaryWordApi.Offer(capsule, word);
        }
        return node;
    }

    /// <summary>The book keeps words as they stood on the board: "SEALION" for "SEA LION".</summary>
    static List<string> Spelled(List<string> found)
    {
        var theme = CSVManager.Instance.Find(UserProfile.Instance.GetNameFromCategoryId(WordDictionary.CurrentCategoryId));
        // ConvertAll makes a new list, so the profile's own words keep their board form. If the
        // theme isn't found, they are shown in that form.
        return theme is null ? found : found.ConvertAll(theme.OwnWords.Spelled);
    }

    /// <summary>The mark of a found word, as on a board.</summary>
    sealed record Capsule(SKColor Color) : Surface(176, 50)
    {
        public override void Draw(SKCanvas canvas)
        {
            using var fill = Brush.Fill(Color.Fade(.5f));
            using var rim = Brush.Pen(Color.Fade(.75f), 3);
            canvas.DrawRoundRect(Box, Height / 2, Height / 2, fill);
            // The rim is drawn half its width of 3 inwards, so the stroke stays within the box;
            // its corner radius shrinks by the same 1.5, from 25 to 23.5.
            canvas.DrawRoundRect(SKRect.Inflate(Box, -1.5f, -1.5f), Height / 2 - 1.5f, Height / 2 - 1.5f, rim);
        }
    }
}
