/*
 * Turns SampleGame.All into two comma-separated lists and the pictures that their rows name.
 * WriteTo splits the games into those for kids and the others, writes the cloud's list into
 * operator/objects and the built-in one into content itself, then draws the pictures beside the
 * cloud's list. Row, End and the column constants must agree on the order and number of columns,
 * as nothing is quoted or checked.
 */
namespace Gridlume.Gallery;

/// <summary>Writes the sample games into content/: the built-in list, and the list and pictures that the cloud hands out.</summary>
static class SampleGameFiles
{
    /// <summary>Games fetch a picture again when its row has another stamp.</summary>
    const string Stamp = "2026-06-01 00:00:00";

    const string FirstColumns = "GameId,GameName,IconName,BannerName,IOSAppId,WindowAppId,PackageName";
    const string LastColumns = "Plateform,GameType,ReferalShuffix,,,,,,,UpdateDateAndTime";

    public static int WriteTo(string content)
    {
        var objects = Path.Combine(content, "operator", "objects");
        var (kids, others) = (SampleGame.All.Where(game => game.IsForKids).ToList(), SampleGame.All.Where(game => !game.IsForKids).ToList());
        // The two priority columns hold game ids here, the others first and the kids' second. Ids
        // joins them with semicolons because a comma would start a new column.
        var own = $"GRIDLUME,Gridlume,,,,{SpotAdController.WindowsAppId},{ProductIds.Game},{Ids(others)},{Ids(kids)},{End("WORDS")}";
        WriteList(Path.Combine(objects, SpotAdController.ListName),
            [$"{FirstColumns},GameDispalyPriorityParent,GameDispalyPriorityChild,{LastColumns}", own, .. SampleGame.All.Select(game => Row(game, ",,"))]);
        // Without the priority columns, Row gets an empty string where the cloud's rows get two
        // commas.
        WriteList(Path.Combine(content, SpotAdController.BuiltInList + ".csv"), [$"{FirstColumns},{LastColumns}", .. others.Select(game => Row(game, ""))]);

        // The games can be drawn side by side because each writes only files that bear its own
        // name.
        Parallel.ForEach(SampleGame.All, game =>
        {
            var file = Path.Combine(objects, game.Name);
            File.WriteAllBytes(file + ".png", new SampleIcon(game).ToPng(1.5f));
            File.WriteAllBytes(file + "_banner.jpg", new SampleBanner(game).ToJpeg(1.5f, 80));
            if (!game.IsForKids) File.WriteAllBytes(file + ".jpg", new SampleBanner(game, SpotAdLandscapeIcon.Width, SpotAdLandscapeIcon.Height).ToJpeg(1, 80));
        });
        return 0;
    }

    static string Id(SampleGame game) => game.Name.ToUpperInvariant();

    static string Ids(IEnumerable<SampleGame> games) => string.Join(';', games.Select(Id));

    static string Row(SampleGame game, string priorities) =>
        $"{Id(game)},{game.Name},{game.Name}.png,{game.Name}_banner.jpg,,,{game.PackageName},{priorities}{End(game.IsForKids ? "KIDS" : "CASUAL")}";

    static string End(string type) => $"GOOGLE,{type},{StoreLink.OwnCampaign},,,,,,,{Stamp}";

    static void WriteList(string file, string[] lines) => File.WriteAllText(file, string.Join('\n', lines) + '\n');
}
