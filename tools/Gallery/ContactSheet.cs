/*
 * Draws a whole family of pictures into one PNG. The public Save turns the family's name into a
 * list of Make factories, because each picture is built anew for every width and ground. The
 * private Save lays them out in a grid, once on a dark upper half and once on a paper lower half,
 * and Draw places each around its centre.
 */
using SkiaSharp;

namespace Gridlume.Gallery;

/// <summary>Every picture of a family on one sheet: large, at its size and at 40 pixels, on the night sky and on paper.</summary>
static class ContactSheet
{
    public static bool Save(string family, string file)
    {
        // Families drawn in a single colour look at onPaper and take ink on paper, cream on the
        // dark half. The icons ignore it and look alike on both.
        var pictures = family switch
        {
            "icons" =>
            [
                .. All(Enum.GetValues<IconKind>(), (kind, width, _) => new Icon(kind, width)),
                .. All(Enum.GetValues<GiftColor>(), (color, width, _) => new Gift(color, width)),
                .. All([1, 2, 3], (place, width, _) => new Medal(place, width)),
                .. All([1, 5, 10], (league, width, _) => new LeagueStar(league, width)),
                .. All(Enum.GetValues<EmojiKind>(), (kind, width, _) => new Emoji(kind, width)),
                .. All(Enum.GetValues<TreasureKind>(), (kind, width, _) => new Treasure(kind, width)),
                .. All(Enum.GetValues<GiftLid>(), (lid, width, _) => new GiftBox(GiftColor.Green, width, lid)),
                .. All([true, false], (lit, width, _) => new PaperLantern(width, lit)),
                .. All([1, 2], (place, width, _) => new TrophyCup(place, width)),
                .. All([true, false], (open, width, _) => new StarWindow(width / 2, open)),
                (width, _) => new RubbedCard(width),
                .. All([false, true], (pressing, width, _) => new PointingHand(width, pressing)),
                .. All(LocaleData.LocaleManagerData, (locale, width, _) => new Flag(locale.languageLocale, width)),
            ],
            "glyphs" => All(Enum.GetValues<GlyphKind>(), (kind, width, onPaper) => new Glyph(kind, width, onPaper ? Palette.Ink : Palette.Cream)),
            "themes" => All(Themes(), (theme, width, onPaper) => Tile(width, wide => new CategoryPicture(theme, wide), onPaper)),
            "avatars" => All(Enumerable.Range(0, Avatar.Count), (id, width, onPaper) => Tile(width, wide => new Avatar(id, wide), onPaper)),
            "lines" => All(Enum.GetValues<LinePattern>(), (pattern, width, onPaper) => new WordLine(new(width * .7f, 0), width * .4f, Palette.FoundWords[(int)pattern % Palette.FoundWords.Length], !onPaper) { Pattern = pattern }),
            "letters" => All(LetterStyle.All, (style, width, onPaper) => new TextPicture("ABC", style.Font, width * .4f * style.SizePercent / 100, onPaper ? Palette.Ink : Palette.Cream)),
            _ => null,
        };
        // An unknown family writes nothing. The false lets the caller read the same two arguments
        // as names of shots instead.
        if (pictures is null)
            return false;
        Save(pictures, family is "themes" or "avatars" ? 169 : 48, file);
        return true;
    }

    static int[] Themes()
    {
        // The themes can be read only while a session runs. The ids are copied into an array
        // before it is disposed of; a lazy query would read them too late.
        using var session = new Session();
        return [.. CSVManager.Instance.AllFilesData.Select(theme => theme.Id)];
    }

    /// <summary>Lit on paper, still locked on the night sky; the smallest without its scene.</summary>
    static Picture Tile(float width, Func<float, Figure> figure, bool lit) =>
        width <= 40 ? figure(width) : new Scene(figure(width * .49f), width, width * .57f) { Lit = lit };

    delegate Picture Make(float width, bool onPaper);

    /// <summary>
    /// Only remembers the kind. The picture is made when a width and a ground are asked for.
    /// </summary>
    static Make[] All<T>(IEnumerable<T> kinds, Func<T, float, bool, Picture> picture) =>
        [.. kinds.Select(kind => new Make((width, onPaper) => picture(kind, width, onPaper)))];

    static void Save(Make[] pictures, float size, string file)
    {
        const int gap = 12;
        var columns = size > 100 ? 4 : 8;
        // Three sizes wide for the large picture and the small one, plus four gaps: at size 48
        // that is 192. The tallest large picture sets the height of all cells.
        var cell = new SKSize(size * 3 + gap * 4, pictures.Max(picture => picture(size * 2, false).Size.Height) + gap * 2);
        // Rounds the rows up: 17 pictures in 8 columns give (17 + 7) / 8 = 3. The height is that
        // of one half, so the surface is twice as high.
        var (width, height) = (cell.Width * columns, cell.Height * ((pictures.Length + columns - 1) / columns));
        using var surface = SKSurface.Create(new SKImageInfo((int)width, (int)height * 2));
        var canvas = surface.Canvas;
        using (var dusk = Brush.Fill(0, height, 0xFF261760, 0xFF674DC6))
            canvas.DrawRect(0, 0, width, height, dusk);
        using (var paper = Brush.Fill(Palette.Cream))
            canvas.DrawRect(0, height, width, height, paper);
        // Goes through the list twice. From pictures.Length on, the same places are filled again,
        // one height lower.
        for (var i = 0; i < pictures.Length * 2; i++)
        {
            var (place, onPaper) = (i % pictures.Length, i >= pictures.Length);
            var (x, y) = (place % columns * cell.Width + gap, place / columns * cell.Height + (onPaper ? height : 0));
            var (large, small, tiny) = (pictures[place](size * 2, onPaper), pictures[place](size, onPaper), pictures[place](40, onPaper));
            // These are centres. At size 48 the large picture spans 12 to 108 of its cell and the
            // small one 120 to 168, with the tiny one below it in the same column.
            Draw(canvas, large, x + size, y + cell.Height / 2);
            Draw(canvas, small, x + size * 2.5f + gap, y + gap + small.Size.Height / 2);
            Draw(canvas, tiny, x + size * 2.5f + gap, y + cell.Height - gap - tiny.Size.Height / 2);
        }
        // The full path is taken first, as a bare file name has no directory part and
        // CreateDirectory throws on an empty one.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    static void Draw(SKCanvas canvas, Picture picture, float x, float y)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // Pictures draw around the origin, so the box is centred on it. Spill widens it for what
        // reaches past the picture's size; anything further out is cut off and can't run into a
        // neighbour.
        var box = SKRect.Create(-picture.Size.Width / 2, -picture.Size.Height / 2, picture.Size.Width, picture.Size.Height);
        box.Inflate(picture.Spill, picture.Spill);
        canvas.ClipRect(box);
        picture.Draw(canvas);
        canvas.Restore();
    }
}
