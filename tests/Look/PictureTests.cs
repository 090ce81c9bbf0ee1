using System.Numerics;
using SkiaSharp;

namespace Gridlume.Tests;

public class PictureTests
{
    static IEnumerable<int> Themes =>
        Shipped.Read("categories.txt").Split('\n').Where(line => line.Length > 0 && line[0] != '#').Select(line => int.Parse(line.Split(' ')[0]));

    public static TheoryData<Picture> Family =>
    [
        .. Enum.GetValues<IconKind>().Select(kind => new Icon(kind, 48)),
        .. Enum.GetValues<GiftColor>().Select(color => new Gift(color, 48)),
        .. Enum.GetValues<EmojiKind>().Select(kind => new Emoji(kind, 48)),
        .. Enum.GetValues<TreasureKind>().Select(kind => new Treasure(kind, 80)),
        .. Themes.Select(theme => new CategoryPicture(theme, 80)),
        .. Enumerable.Range(Avatar.Stranger, Avatar.Count + 1).Select(id => new Avatar(id, 80)),
        .. Enum.GetValues<GiftLid>().Select(lid => new GiftBox(GiftColor.Green, 200, lid)),
        .. Enum.GetValues<LinePattern>().Select(pattern => new WordLine(new(120, 60), 60, SKColors.Red) { Pattern = pattern }),
        .. LetterStyle.All.Select(style => new TextPicture("WORÑ", style.Font, 40, SKColors.Black)),
        new TrophyCup(1, 236), new PaperLantern(340), new PaperLantern(140, Lit: false), new PointingHand(200, Pressing: true),
        new CardBack(168, 204), new StarWindow(74, Open: true), new StarWindow(74, Open: false), new RubbedCard(220),
        new Medal(1, 48), new LeagueStar(10, 48), new Flag("NO", 60),
        new Scene(new CategoryPicture(1, 82), 169, 96),
        .. Enum.GetValues<GlyphKind>().Select(kind => new Glyph(kind, 48, SKColors.White)),
    ];

    public static TheoryData<Picture> Surfaces =>
    [
        new Slab(185, 181, Tone.Paper), new SlabFace(248, 76, Tone.Gold, 24, Pressed: true), new Slab(60, 60, Tone.Rose, 18, 4).Face,
        new Well(592, 120), new Well(480, 168) { OnPaper = true }, new Pane(29), new Dent(480, 76), Field.Warm(480, 112),
        new Sheet(544, 776), new SheetGlow(544, 776), new Board(592, 716, BoardColor.Night, 7, 9, 75),
        new Aura(185, 181, 24), new Aura(166, 50, 25, 8), new Lamp(190), new Beams(470), new Spark(13),
        new BarTrack(232, 26), new BarFill(228, 22, BarFill.Gold), new SwitchTrack(true), new SwitchKnob(true),
        new Ribbon(496, 84), new BadgePlate(30, 30, Tone.Rose), new DialFace(28, false), new DialFace(28, true), new CellSteps(),
        new WordLine(new Vector2(225, 225), 75, SKColors.Red), new WordLine(new Vector2(0, 75), 75, SKColors.Red, OnNight: true),
        new GlyphTile(GlyphKind.Sound, SKColors.Blue), new DoneMark(), new RingDisc(29), new SpeechBubble(88, 70, 0, 48), new Mote(9, SKColors.Gold),
        new Logo(112), new GridLetter("Ñ", 50, SKColors.Black) { Lip = SKColors.White },
        new Lettering("Äußerst fröhlich", Fonts.Display, 36, SKColors.White) { Shade = .45f, Lip = SKColors.Red, LipDepth = 3, Heft = .4f },
    ];

    [Theory, MemberData(nameof(Surfaces), DisableDiscoveryEnumeration = true), MemberData(nameof(Family), DisableDiscoveryEnumeration = true)]
    public void Are_drawn_and_keep_to_the_room_they_ask_for(Picture picture)
    {
        var (width, height) = ((int)(picture.Size.Width + picture.Spill * 2), (int)(picture.Size.Height + picture.Spill * 2));
        const int margin = 20;
        using var bitmap = Drawn(picture, margin);
        var room = SKRectI.Create(margin - 1, margin - 1, width + 2, height + 2);
        var ink = bitmap.Pixels.Index().Where(pixel => pixel.Item.Alpha > 2).Select(pixel => new SKPointI(pixel.Index % bitmap.Width, pixel.Index / bitmap.Width)).ToList();
        Assert.True(ink.Count > width * height / 20, "hardly anything is drawn");
        Assert.DoesNotContain(ink, pixel => !room.Contains(pixel));
    }

    [Fact]
    public void Every_theme_has_a_picture_of_its_own()
    {
        var noTheme = 0;
        AssertAllDiffer(Themes.Append(noTheme), theme => new CategoryPicture(theme, 40));
    }

    [Fact]
    public void Every_language_has_a_flag_and_painted_words_of_its_own()
    {
        var languages = LocaleData.LocaleManagerData.Select(locale => locale.languageLocale);
        AssertAllDiffer(languages, code => new Flag(code, 40));
        AssertAllDiffer(languages, code => new WordTeaser(20, code));
        AssertAllDiffer(languages, code => new HalfLitBoard(code));
    }

    /// <summary>The usual measure for what can be read: the lights of ink and ground, of which 3 to 1 is the least for large letters.</summary>
    [Fact]
    public void The_nights_letters_stand_out_where_two_found_words_cross()
    {
        using var board = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(board);
        var crossings = Palette.FoundWords.SelectMany(_ => Palette.FoundWords, (below, above) =>
        {
            canvas.Clear(BoardColor.Night.Top);
            new WordLine(new(120, 0), 60, below, OnNight: true).Draw(canvas);
            new WordLine(new(0, 120), 60, above, OnNight: true).Draw(canvas);
            return (Light(BoardColor.Night.Ink) + .05) / (Light(board.GetPixel(0, 0)) + .05);
        });
        Assert.All(crossings, contrast => Assert.InRange(contrast, 3, 21));

        static double Light(SKColor color) => .2126 * Linear(color.Red) + .7152 * Linear(color.Green) + .0722 * Linear(color.Blue);
        static double Linear(byte part) => Math.Pow((part / 255.0 + .055) / 1.055, 2.4);
    }

    static void AssertAllDiffer<T>(IEnumerable<T> things, Func<T, Picture> picture) =>
        Assert.Empty(things.GroupBy(thing => Convert.ToHexString(Drawn(picture(thing)).Bytes)).Where(same => same.Count() > 1).Select(same => string.Join(" = ", same)));

    static SKBitmap Drawn(Picture picture, int margin = 0)
    {
        var bitmap = new SKBitmap((int)(picture.Size.Width + picture.Spill * 2) + margin * 2, (int)(picture.Size.Height + picture.Spill * 2) + margin * 2);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(bitmap.Width / 2f, bitmap.Height / 2f);
        picture.Draw(canvas);
        return bitmap;
    }
}
