using Gridlume.Online;

namespace Gridlume.Tests;

public class CloudAccessTests : CloudStory
{
    static AWSManager Cloud => AWSManager.Instance;

    [Fact]
    public void Nothing_reaches_a_server_or_a_file_before_consent()
    {
        On("newcomer", start: options =>
        {
            var run = Launch.Start(options);
            Server.Connect();
            return run;
        }).WaitFor("question", () => Game.Sees("Accept") || Game.TryGet("GDPRPopup") is not null, atMost: 20);
        Game.Run.Log.Exception(new InvalidOperationException("Early"));
        Game.TakeErrors();
        var status = 0;
        Cloud.DownSpotAdLoadDataFromS3("", "", Operator.SaleSheet, (answer, _) => status = answer);
        Cloud.InsertDataInAWS(Tables.Support, []);
        Game.Wait(15);
        Assert.Equal((AWSManager.Offline, 0, false), (status, Server.Requests.Count, Game.Run.Files.Exists(LogCapture.FileName)));
    }

    [Fact]
    public void A_download_before_the_start_does_not_keep_the_sync_from_starting()
    {
        Game.Frame();
        List<(int, bool)> answers = [];
        foreach (var file in new[] { Operator.SaleSheet, "../tournament.json" })
            Cloud.DownSpotAdLoadDataFromS3("", "", file, (status, bytes) => answers.Add((status, bytes is [_, ..])));
        Game.Sync();
        Assert.Equal([(AWSManager.Downloaded, true), (AWSManager.NotFound, false)], answers);
        Assert.NotNull(RowOf(Tables.Profile));
    }

    [Fact]
    public void Offline_a_table_operation_is_silent_but_a_message_to_us_says_that_it_failed()
    {
        Game.Sync();
        List<string> heard = [];
        DataBaseManager.Instance.SendSupportDataToAWS("", "Hello", "A problem", isSent => heard.Add($"online {isSent}"));
        Game.Wait(.1);
        Settings.Set("offline", "true");
        Cloud.InsertDataInAWS(Tables.Support, [], _ => heard.Add("put"));
        DataBaseManager.Instance.SendFeedbackDataToAWS("a@b.c", "Hello", "Robin", isSent => heard.Add($"offline {isSent}"));
        Game.Wait(.1);
        Assert.Equal(["online True", "offline False"], heard);
        Assert.False(Assert.Single(Sent(Op.Put, Tables.Support)).Values.ContainsKey("Mail"));
    }

    [Fact]
    public void A_server_address_that_is_none_is_an_error_and_never_the_cloud_of_this_device()
    {
        On("home", start: options =>
        {
            Settings.Write(options.DataFolder, "server", "http://localhost:1");
            return Session.AtHome(options);
        }).Sync();
        Assert.Equal((true, true, false), (DataBaseManager.Instance.removedFBSyncLoading, CloudWallet.HasUnconfirmedChanges, File.Exists(Path.Combine(Game.Folder, LocalCloud.FileName))));
    }

    [Fact]
    public void A_constant_that_is_no_number_keeps_its_value_and_the_rest_are_read()
    {
        Game.Sync();
        Assert.NotEqual("", Stored.GetString("DynamicSaleDataUpdate2"));
        DataBaseManager.Instance.FillGLMConstantsData(
            new[] { ("Google_Update_App_Access", "x"), ("IsEnableFaceBook", "abc"), ("Unknown", "3"), ("DynamicSaleAutoOpenTime", "15") }
                .Select(constant => new CloudRow { ["ConstantName"] = constant.Item1, ["ConstantValue"] = constant.Item2 }));
        Assert.Equal([1, 1, 15], new[] { "GoogleUpdateAppAccess", "IsEnableFaceBook", "DynamicSaleAutoOpenTime" }.Select(key => Stored.GetInt(key)));
    }

    [Theory]
    [InlineData("999.0", "https://store.example/gridlume", "UpdateAvailable")]
    [InlineData("0.0.1000", "https://store.example/gridlume", "MainScreen")]
    [InlineData("999.0", "", "MainScreen")]
    public void A_newer_version_is_offered_where_there_is_a_page_to_get_it_from(string version, string page, string top)
    {
        Game.Sync();
        Settings.Set("storePage", page);
        DataBaseManager.Instance.FillGLMConstantsData([new() { ["ConstantName"] = "Google_Update_Version", ["ConstantValue"] = version }]);
        Assert.Equal(top, Top);
    }

    [Fact]
    public void Share_banners_go_on_with_the_first_that_is_missing()
    {
        Game.Sync();
        var (picture, available) = (new Icon(IconKind.Star, 16).ToPng(), 3);
        Server.Meddle = (request, answer) => request.Key.StartsWith("Banner_") && request.Key[7] - '0' <= available ? new(Outcome.Ok) { Bytes = picture } : answer();
        Assert.Equal(3, Fetch());
        available = 9;
        Server.Requests.Clear();
        Assert.Equal(5, Fetch());
        Assert.Equal(["Banner_4.jpg", "Banner_5.jpg"], Sent(Op.Object, "").Select(request => request.Key).Where(name => name.StartsWith("Banner_")));

        int Fetch()
        {
            ShareBanners.Instance.Start(ShareBanners.Instance.GetConstantVariableForNativeShareBanner);
            Game.Wait(.5);
            return UserDataManager.instance.nativeShareBannerImages.Count;
        }
    }
}
