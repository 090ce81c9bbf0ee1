using System.Text;
using SkiaSharp;

namespace Gridlume;

/// <summary>The page on privacy and terms, read in the browser: the maker's site where one is set, else the one that comes with the game.</summary>
public static class LegalPages
{
    const string Page = "privacypolicy";

    public static void OpenPrivacy() => Open("privacy");

    public static void OpenTerms() => Open("terms");

    static void Open(string part)
    {
        var site = Settings.Get("legalSite");
        var run = Run.Current;
        var translated = $"{Page}-{CSVManager.LanguageCode}";
        var ours = run.Resources.Has(translated) ? translated : Page;
        var isOpen = WebPage.CanOpen(site)
            ? run.Platform.OpenAddress($"{site.TrimEnd('/')}/{Page}.html#{part}/")
            : run.Cache.Write($"{ours}.html", Encoding.UTF8.GetBytes(run.Resources.Text(ours)!))
                && run.Platform.OpenPage(run.Cache.PathOf($"{ours}.html"), $"{part}/");
        if (!isOpen) Toast.Show(new Icon(IconKind.Lock, 68), "txtNoLegalPageTitle", "txtNoLegalPage");
    }

    /// <summary>The two links at the foot of a popup.</summary>
    public static void AddLegalLinks(this Node sheet, float y, Action privacy, Action terms)
    {
        Add("btnPrivacyPolicy", sheet.Width * .29f, "txtPrivacyPolicy", privacy);
        Add("btnTermsOfService", sheet.Width * .71f, "txtTermsOfService", terms);

        void Add(string name, float x, string text, Action pressed)
        {
            var link = sheet.AddArea(name, x - 110, y - 22, 220, 44).Add(new Button());
            link.Pressed += pressed;
            var label = link.Node.AddText("Text", 0, 0, 220, 40, new(text, 18, Palette.QuietOnPaper, Fonts.Bold));
            link.Node.Add(new Underline(label));
        }
    }

    /// <summary>As long as its text is.</summary>
    sealed class Underline(Text text) : Graphic
    {
        public override void Draw(Painter painter)
        {
            using var paint = Brush.Fill(0xFFCDB48A);
            var width = Math.Min(text.PreferredWidth, text.Node.Width);
            var line = SKRect.Create(-width / 2, 10, width, 2);
            painter.Reaches(line);
            painter.Canvas.DrawRoundRect(line, 1, 1, paint);
        }
    }
}
