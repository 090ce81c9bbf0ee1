using Gridlume;
using Gridlume.Gallery;

// Gallery icons|themes|... FILE                      a contact sheet of drawings
// Gallery sale-art ZIP                               the pictures of the sample sale, into its archive
// Gallery sample-games CONTENT                       the lists and pictures of the sample games, into the folder of content
// Gallery [--language ES] [--size WxH] [SHOT ...]    screens in states worth seeing, to out/SHOT.png; all without a name.
//                                                    Names the labels that are short of room.
if (args is ["sale-art", var archive]) return WeekendSaleArt.AddTo(archive);
if (args is ["sample-games", var content]) return SampleGameFiles.WriteTo(content);
if (args is [var family, var file] && ContactSheet.Save(family, file)) return 0;

var (width, height) = (640, 1136);
Locale? language = null;
for (; args is ["--size" or "--language", var value, ..]; args = args[2..])
{
    if (args[0] == "--size" && value.Split('x') is [var w, var h])
    {
        (width, height) = (int.Parse(w), int.Parse(h));
    }
    else if ((language = LocaleData.LocaleManagerData.FirstOrDefault(locale => locale.languageLocale == value.ToUpperInvariant())) is null)
    {
        Console.Error.WriteLine($"There is no {args[0][2..]} {value}.");
        return 1;
    }
}
var unknown = args.Where(name => !Shots.All.ContainsKey(name)).ToArray();
if (unknown.Length > 0)
{
    Console.Error.WriteLine($"No shot called {string.Join(", ", unknown)}. There are: {string.Join(", ", Shots.All.Keys)}");
    return 1;
}
Parallel.ForEach(args.Length > 0 ? args : [.. Shots.All.Keys], new ParallelOptions { MaxDegreeOfParallelism = 4 }, name =>
{
    using var session = new Session();
    LocaleManager.Instance.ChangeLocale(language);
    session.Run.Stage.Resize(width, height);
    Shots.All[name](session);
    var picture = language is null ? $"out/{name}.png" : $"out/{language.languageLocale}/{name}.png";
    session.Save(picture, width, height);
    var squeezed = session.Labels.Where(label => label.Overflows || label.FittedSize < label.Size * .75f)
        .Select(label => $"\n  \"{label.Value}\" {(label.Overflows ? "doesn't fit" : $"is squeezed to {label.FittedSize / label.Size:0%}")}");
    Console.WriteLine(picture + string.Concat(squeezed));
});
return 0;
