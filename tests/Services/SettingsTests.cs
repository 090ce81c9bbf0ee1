using System.Net.NetworkInformation;
using System.Text;

namespace Gridlume.Tests;

public class SettingsTests
{
    [Fact]
    public void The_players_file_overrides_all_but_the_save_key_and_keeps_its_other_lines()
    {
        using var first = new Session();
        var key = Settings.Get("saveKey");
        first.Close();
        var file = Path.Combine(first.Folder, Settings.FileName);
        File.WriteAllText(file, "# mine\r\nsaveKey = 1\r\nlegalSite = https://a.test/?x=1\r\nserver = https://old.test\r\nsever = x\r\nnonsense", Encoding.UTF8);
        Settings.Write(first.Folder, "server", "https://new.test:7420#AB");

        List<string> told = [];
        using var second = new Session(first.Folder, options => Launch.Prepare(options with { Logged = entry => told.Add(entry.Message) }));
        Assert.Equal([key, "https://a.test/?x=1", "https://new.test:7420#AB"], new[] { "saveKey", "legalSite", "server" }.Select(Settings.Get));
        Assert.Single(told, message => message.Contains("\"sever\""));
        Assert.StartsWith("# mine", File.ReadAllText(file));
        Assert.DoesNotContain("old.test", File.ReadAllText(file));
        Assert.Throws<ArgumentException>(() => Settings.Set("server", "x\noffline = true"));
    }

    [Fact]
    public void A_data_folder_that_the_game_makes_is_closed_to_other_accounts()
    {
        if (OperatingSystem.IsWindows()) return;
        using var folder = new TemporaryFolder();
        var (played, addressed) = (folder.File("played"), folder.File("addressed"));
        new Session(played).Dispose();
        Settings.Write(addressed, "server", "https://new.test:7420#AB");
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        Assert.Equal((own, own), (File.GetUnixFileMode(played), File.GetUnixFileMode(addressed)));
    }

    [Theory]
    [InlineData("", "", false, true)]
    [InlineData("", "https://localhost:7420#AB", false, true)]
    [InlineData("", "https://far.test", true, true)]
    [InlineData("", "https://far.test", false, false)]
    [InlineData("", "https://far.test", null, false)]
    [InlineData("true", "", true, false)]
    public void Online_means_that_the_server_can_be_reached(string offline, string server, bool? hasNetwork, bool isOnline)
    {
        using var game = new Session(start: options => Launch.Prepare(options with { Platform = new Network(hasNetwork) }));
        Settings.Set("offline", offline);
        Settings.Set("server", server);
        Assert.Equal(isOnline, NativeConnectivity.IsInternetAvailable());
    }

    sealed class Network(bool? isUp) : Platform
    {
        public override bool HasNetwork => isUp ?? throw new NetworkInformationException();
    }
}
