/*
 * Checks how labels and pictures find their words in the chosen language, how that choice is made
 * and kept, and what stands in when a translation is missing. Start launches the game on a Device
 * that reports a given language and swaps in a small Spanish table. Tests then switch with
 * ChangeLocale and read labels, pictures or GetTextFromID.
 */
namespace Gridlume.Tests;

/// <summary>What players read is in their language, at once and everywhere.</summary>
public class TextTests
{
    /// <summary>
    /// Each entry stands for a case: ### is replaced by a filled-in value, a lone @ shows as no
    /// text at all, and of two entries with the same name the first wins.
    /// </summary>
    const string Spanish = """
        <resources>
          <string name="txtSettings">Ajustes</string>
          <string name="txt_levelNo">Nivel ###</string>
          <string name="txtPlay">@</string>
          <string name="txtSettings">never read</string>
        </resources>
        """;

    /// <summary>
    /// The table is added after the launch, so it takes effect for texts looked up in Spanish from
    /// then on.
    /// </summary>
    static Session Start(string language = "EN", string spanish = Spanish, string? folder = null) => new(folder, options =>
    {
        var run = Launch.Start(options with { Platform = new Device(language) });
        run.Resources.Add("Locales/strings-ES", spanish);
        return run;
    });

    sealed class Device(string language) : Platform
    {
        public override string Language => language;
    }

    [Fact]
    public void Everything_shown_follows_the_language()
    {
        using var session = Start();
        var screen = session.Run.Root.Add("Screen");
        Label Show(string caption) => screen.Add(caption).Add(new Label(caption, 21));
        var byId = Show("txtSettings");
        var byText = Show("Settings");
        var level = Show("txt_levelNo");
        level.Fill(12);
        var wordless = Show("txtPlay");
        var name = Show("Marta");
        var overwritten = Show("txtSettings");
        // Setting a value by hand cuts the label loose from its ID, so "3/9" has to survive the
        // change of language.
        overwritten.Value = "3/9";
        // A label on a hidden node must change too, or a screen kept for later would return in the
        // old language.
        byId.Node.Active = false;
        Assert.Equal(["Settings", "Settings", "Level 12", "Play", "Marta", "3/9"], Values());

        Locale? heard = null;
        LocaleManager.OnLocaleChangedEvent += locale => heard = locale;
        LocaleManager.Instance.ChangeLocale("Spanish");
        Assert.Equal("ES", heard?.languageLocale);
        Assert.Equal(["Ajustes", "Ajustes", "Nivel 12", "", "Marta", "3/9"], Values());
        // An unknown ID leaves the label's text alone instead of blanking it or showing the ID.
        name.setTextWithID("txtUnknown");
        Assert.Equal("Marta", name.Value);

        string[] Values() => [.. new[] { byId, byText, level, wordless, name, overwritten }.Select(l => l.Value)];
    }

    [Fact]
    public void A_picture_with_words_follows_the_language_where_it_has_one()
    {
        using var session = Start();
        var (english, spanish) = (new Flag("EN", 40), new Flag("ES", 40));
        session.Run.Resources.Add("Logos/Title_EN", english);
        session.Run.Resources.Add("Logos/Title_ES", spanish);
        session.Run.Resources.Add("Logos/Maker_EN", english);
        Image Show(string id)
        {
            var image = new Image();
            // The picture and its LocaleImage are added while the node is being built, with folder
            // and ID already set. Maker exists only in English and must keep that picture in
            // Spanish.
            session.Run.Root.Add(id, node =>
            {
                node.Add(image);
                node.Add(new LocaleImage { loadFolderName = "Logos", imageID = id });
            });
            return image;
        }
        var (title, maker) = (Show("Title"), Show("Maker"));
        LocaleManager.Instance.ChangeLocale("Spanish");
        Assert.Equal((spanish, english), (title.Picture, maker.Picture));
    }

    [Fact]
    public void The_device_chooses_the_language_once_and_then_the_player()
    {
        using var first = Start("ES");
        var texts = LocaleManager.Instance;
        Assert.Equal("Spanish", texts.currentLocale.languageName);
        texts.ChangeLocale("English");
        // The device speaks Spanish, but its language counts only until one has been chosen, so
        // English stays.
        texts.UseDeviceLanguage();
        Assert.Equal("English", texts.currentLocale.languageName);
        texts.ChangeLocale("Portuguese");
        first.Close();

        using var second = Start("ES", folder: first.Folder);
        Assert.Equal("Jogar", LocaleManager.Instance.GetTextFromID("txtPlay"));
        // A stored name that no language has leads to English and not back to the device's
        // Spanish.
        second.Run.Preferences.SetString("CurrentLanguage", "Atlantean");
        second.Close();

        using var third = Start("ES", folder: first.Folder);
        Assert.Equal("Play", LocaleManager.Instance.GetTextFromID("txtPlay"));
    }

    /// <summary>
    /// One table is cut off, the other has an entry without a name. Either gives a single error and
    /// English words instead of a crash.
    /// </summary>
    [Theory]
    [InlineData("<resources><string")]
    [InlineData("<resources><string>Ajustes</string></resources>")]
    public void What_a_language_lacks_is_said_in_English(string spanish)
    {
        using var session = Start(spanish: spanish);
        LocaleManager.Instance.ChangeLocale("Spanish");
        Assert.Equal("Settings", LocaleManager.Instance.GetTextFromID("txtSettings"));
        session.Frame();
        Assert.Single(session.TakeErrors());
    }

    [Fact]
    public void Thousands_are_marked_as_the_language_does_it()
    {
        using var session = new Session();
        // The method takes a difference, so the current total is subtracted to arrive at exactly
        // 1240.
        UserProfile.Instance.UpdateTotalCoin(1240 - UserProfile.Instance.GetTotalCoin(), CoinType.freeCoins);
        session.Wait(1);
        Assert.True(session.Sees("1,240"));
        LocaleManager.Instance.ChangeLocale("Portuguese");
        // No wait here: numbers already on screen must be rewritten at once.
        Assert.True(session.Sees("1.240"));
    }

    [Fact]
    public void Every_theme_has_a_name()
    {
        using var session = Start();
        // A theme's line starts with its number, and the first word completes the ID, so a line "7
        // ..." needs Category_Name_7.
        var themes = session.Run.Resources.Text("categories")!.Split('\n').Where(line => line.Length > 0 && char.IsDigit(line[0]));
        Assert.All(themes, theme => Assert.NotEmpty(LocaleManager.Instance.GetTextFromID("Category_Name_" + theme.Split(' ')[0])));
    }
}
