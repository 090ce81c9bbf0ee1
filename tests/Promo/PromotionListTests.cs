/*
 * Follows the promotion list from the server through parsing and picture downloads to the cache,
 * and checks the links and screen rules made from such data. Sessions of one test share a cloud
 * and a folder, so a later session finds what an earlier one has cached. Serve and the objects
 * dictionary replace single server files, and TakeRequests tells which files were really asked
 * for. Sessions that follow each other are closed in turn, so that the next one starts from what
 * was left on disk.
 */
using System.Text;
using Gridlume.Online;
using static Gridlume.Promoting;

namespace Gridlume.Tests;

public sealed class PromotionListTests : IDisposable
{
    /// <summary>
    /// The reader takes no game from the first line, so each list needs one.
    /// </summary>
    const string Header = "header\n";

    readonly SharedCloud cloud = new();
    readonly TemporaryFolder folder = new();

    /// <summary>What the server hands out in place of its own files.</summary>
    readonly Dictionary<string, Answer> objects = [];

    /// <summary>
    /// The dictionary is looked up at each request, so a test can change answers between sessions.
    /// Replaced files still count in cloud.Requests.
    /// </summary>
    public PromotionListTests() =>
        cloud.Meddle = (request, answer) => request.Op == Op.Object && objects.TryGetValue(request.Key, out var own) ? own : answer();

    /// <summary>The files of promotion that were asked for since the last look.</summary>
    List<string> TakeRequests()
    {
        // Other objects a session loads are left out, so that the counts cover just the list and
        // its pictures.
        var files = cloud.Requests.Where(request => request.Op == Op.Object).Select(request => request.Key)
            .Where(file => file == SpotAdController.ListName || Path.GetExtension(file) is ".png" or ".jpg").ToList();
        // Clears the other requests too; the next call sees only what came later.
        cloud.Requests.Clear();
        return files;
    }

    public void Dispose()
    {
        cloud.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void The_samples_are_fetched_once_for_each_server_and_kept_scrambled()
    {
        using (var first = Start())
        {
            first.DownloadPromotion();
            Assert.Equal(SampleGame.All.Select(game => game.Name), Promotion.ParentGameList.Concat(Promotion.ChildGameList).Select(game => game.GameName));
            // One request for the list, then an icon and a banner for each game.
            Assert.Equal(1 + 2 * SampleGame.All.Count, TakeRequests().Count);
            // The cached icon holds the served bytes back to front, so reversing it must give the
            // server's file.
            Assert.Equal(new Operator().Object("Orbinook.png", default)!, Enumerable.Reverse(first.Run.Cache.Read("SpotAdData/Icon/Orbinook.png")!));
            Assert.DoesNotContain("Orbinook", Encoding.UTF8.GetString(first.Run.Cache.Read("SpotAdData/CSV/SpotAd_GameDetails.csv")!));
            // With one picture gone, the next start must fetch that one and nothing else.
            first.Run.Cache.Delete("SpotAdData/Banner/Orbinook_banner.jpg");
        }
        using (var second = Start())
        {
            second.DownloadPromotion();
            Assert.Equal(["Orbinook_banner.jpg"], TakeRequests());
        }
        using var elsewhere = Start();
        // Same folder, other server: the cached copies no longer count and everything is fetched
        // again.
        Settings.Set("server", "https://localhost:7421");
        elsewhere.DownloadPromotion();
        Assert.Equal(1 + 2 * SampleGame.All.Count, TakeRequests().Count);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]
    public void A_newcomer_fetches_nothing_and_after_a_look_at_more_games_only_the_kids_icons(bool hasLooked, int requests)
    {
        Serve(Own("A", "K;L"), Game("A", "Orbinook"), Game("K", "Bubblenib", "KIDS"), Game("L", "Ringaloom", "KIDS"));
        using var session = Start();
        session.Run.Preferences.SetInt("MoreGamesOpen", hasLooked ? 1 : 0);
        session.Wait(12);
        // The three requests are the list and the icons of K and L. The pictures of A are not
        // fetched, so the spot ad stays unavailable in both cases.
        Assert.Equal((requests, true, hasLooked, false), (TakeRequests().Count, Promotion.IsSpotAdShow, Promotion.IsKidsIconDownloaded, Promotion.IsSpotAdAvailable));
        Assert.Equal(16, Promotion.SpotAdDataList_Local.Count);
    }

    [Fact]
    public void A_bad_row_or_picture_costs_only_itself()
    {
        // The bytes begin with the PNG signature but hold no picture, so a check of the signature
        // alone would let them through.
        objects["Junk.png"] = new(Outcome.Ok) { Bytes = [0x89, (byte)'P', (byte)'N', (byte)'G', 1, 2, 3] };
        // A has two rows, of which the first counts. PATH climbs out of the folder with its file
        // names, NOROW has no row, SHORT has 10 columns instead of 19, APPLE belongs to another
        // store and GLM is the game itself.
        Serve(Own("B;PATH;NOROW;SHORT;APPLE;GLM;A;JUNK;GONE", "K"), Game("A", "Orbinook"), Game("A", "Wagglesby"), Game("B", "Pemberloon"), Game("K", "Bubblenib", "KIDS"),
            Game("PATH", "x/../../Out"), "SHORT,Short,s.png,s.jpg,,,p,,,GOOGLE", Game("APPLE", "Tootlelane").Replace("google", "ios"), Game("JUNK", "Junk"), Game("GONE", "Gone"));
        using var session = Start();
        session.DownloadPromotion();

        // The order is that of the game's own row, not of the rows below it. Junk and Gone stay
        // listed although their pictures cannot be used.
        Assert.Equal(["Pemberloon", "Orbinook", "Junk", "Gone"], Promotion.ParentGameList.Select(game => game.GameName));
        // Only pictures that could be read are kept in the cache.
        Assert.Equal(["Bubblenib.png", "Orbinook.png", "Pemberloon.png"], session.Run.Cache.Names("SpotAdData/Icon").Select(Path.GetFileName));
        Assert.DoesNotContain(TakeRequests(), file => file.Contains("Out"));
    }

    [Fact]
    public void An_endless_list_or_row_is_cut_short()
    {
        // The name stands three times in its row, which makes it longer than 15,000 characters.
        // That row is dropped, and of the thousand that follow only 200 are read.
        var rows = Enumerable.Range(0, 1000).Select(number => Game($"G{number}", "Orbinook")).Prepend(Game("LONG", new string('x', 5000)));
        var games = SpotAdDetails.Read(Header + string.Join('\n', rows), hasPriorities: true).ToList();
        Assert.Equal(("G0", 200), (games[0].GameId, games.Count));
    }

    /// <summary>
    /// A carriage return left on the line would end up in the last column, and the closing line
    /// break must not yield a second entry.
    /// </summary>
    [Fact]
    public void A_list_from_a_Windows_editor_gives_the_same_campaign() =>
        Assert.Equal("GLM", SpotAdDetails.Read($"header\r\n{Own("A", "K")}\r\n", hasPriorities: true).Single().ReferalShuffix);

    [Fact]
    public void A_lost_answer_and_a_row_without_stamp_are_fetched_again_at_the_next_start()
    {
        Serve(Own("A", "K"), Game("A", "Orbinook"), Game("K", "Bubblenib", "KIDS", stamp: ""));
        // One failed answer is enough to keep the whole promotion from becoming available.
        objects["Orbinook_banner.jpg"] = Outcome.Failed;
        using (var first = Start())
        {
            first.AllowPromotion();
            first.Wait(12);
            Assert.False(Promotion.IsSpotAdAvailable);
        }
        objects.Remove("Orbinook_banner.jpg");
        // Throws away the requests of the first session, so that the last check sees only the
        // second.
        TakeRequests();
        using var second = Start();
        second.DownloadPromotion();
        // The list and Orbinook.png come from the cache. Both pictures of Bubblenib are fetched
        // again because without a stamp a cached copy is not relied on.
        Assert.Equal(["Bubblenib.png", "Orbinook_banner.jpg", "Bubblenib_banner.jpg"], TakeRequests());
    }

    [Fact]
    public void A_damaged_copy_of_the_list_is_replaced()
    {
        Serve(Own("A", "K"), Game("A", "Orbinook"), Game("K", "Bubblenib", "KIDS"));
        using (var first = Start())
        {
            first.DownloadPromotion();
            // Three stray bytes take the place of the list; the second session must notice and
            // fetch it anew.
            first.Run.Cache.Write("SpotAdData/CSV/SpotAd_GameDetails.csv", [1, 2, 3]);
        }
        using var second = Start();
        second.DownloadPromotion();
        Assert.Single(Promotion.ParentGameList);
    }

    /// <summary>
    /// Package and campaign are percent-encoded, so an ampersand in a package becomes %26 and
    /// cannot start a parameter of its own. Without a campaign the referrer is left out altogether.
    /// </summary>
    [Theory]
    [InlineData("com.a.b", "GLM", "market://details?id=com.a.b&referrer=utm_source%3DSA%26utm_campaign%3DGLM")]
    [InlineData("a&x=/..", "B #", "market://details?id=a%26x%3D%2F..&referrer=utm_source%3DSA%26utm_campaign%3DB%20%23")]
    [InlineData("com.a.b", null, "market://details?id=com.a.b")]
    public void Nothing_from_a_list_can_change_a_store_link(string package, string? campaign, string link) => Assert.Equal(link, StoreLink.To(package, campaign));

    /// <summary>
    /// A lone number holds for the screen asked about; otherwise entries of screen and type come
    /// before the semicolon and the fallback after it. Pause_0;2 does not name Won_End, so 2
    /// applies. Case and blanks do not matter, as WON_End _1 shows. An entry with an unreadable
    /// type gives 0, not the fallback.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("1", 1)]
    [InlineData("10", 0)]
    [InlineData("x", 0)]
    [InlineData("Pause_0;2", 2)]
    [InlineData("won_end_3, WON_End _1,Won_End_;0", 1)]
    [InlineData("Won_End_x;2", 0)]
    public void A_screens_strip_follows_the_remote_rule(string rule, int type) => Assert.Equal(type, SpotAdController.StripType(rule, "Won_End"));

    /// <summary>
    /// Columns eight and nine name the promoted games and the kids' games, separated by semicolons.
    /// </summary>
    static string Own(string games, string kids) => $"GLM,Gridlume,,,,,com.quillmoor.gridlume,{games},{kids},GOOGLE,WORDS,glm";

    /// <summary>
    /// Picture names come from the game's name, not its id, so rows with the same name share their
    /// files. The stamp is the nineteenth and last column.
    /// </summary>
    static string Game(string id, string name, string type = "CASUAL", string stamp = "1") => $"{id},{name},{name}.png,{name}_banner.jpg,,,com.x.{id},,,google,{type},X,,,,,,,{stamp}";

    void Serve(params string[] rows) => objects[SpotAdController.ListName] = new(Outcome.Ok) { Bytes = Encoding.UTF8.GetBytes(Header + string.Join('\n', rows)) };

    Session Start() => new(folder.Path, cloud.Start);
}
