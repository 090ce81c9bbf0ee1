namespace Gridlume.Tests;

/// <summary>Runs alone: a real connection has real time-outs, which the other tests would use up on a busy machine.</summary>
[Collection(nameof(RealServerTests)), CollectionDefinition(nameof(RealServerTests), DisableParallelization = true)]
public class RealServerTests : CloudStory
{
    [Fact]
    public async Task A_server_that_is_killed_costs_nothing_and_catches_up_when_it_is_back()
    {
        using var first = await ServerProcess.Start(FolderOf("server"), ServerProcess.NoLimits);
        var address = $"{first.Address}";
        var code = Play("desk", address, () =>
        {
            UserProfile.Instance.UpdateTotalCoin(100, CoinType.purchasedCoins);
            Game.WaitFor("sync", () => DataBaseManager.Instance.IsSyncing);
            first.Kill();
            Game.Sync();
            Assert.Equal((150, true), (Wallet.TotalCoins, CloudWallet.HasUnconfirmedChanges));
        });

        using var second = await ServerProcess.Start(FolderOf("server"), [.. ServerProcess.NoLimits, "--port", $"{new Uri(address).Port}"]);
        Play("desk", address, () => Assert.False(CloudWallet.HasUnconfirmedChanges));
        Play("laptop", address, () =>
        {
            DataBaseManager.Instance.SignIn(code);
            Game.Sync();
            Assert.Equal(150, Wallet.TotalCoins);
        });
    }

    [Fact]
    public async Task An_address_without_its_fingerprint_is_told_from_a_server_that_is_off()
    {
        using var server = await ServerProcess.Start(FolderOf("server"), ServerProcess.NoLimits);
        Settings.Write(FolderOf("desk"), "server", $"{server.Address}".Split('#')[0]);
        List<string> warnings = [];
        On("desk", start: options => Session.AtHome(options with { Logged = entry => warnings.Add(entry.Message) }));
        Game.Sync();
        Game.Sync();
        Assert.Single(warnings, warning => warning.Contains("certificate"));

        TryAgainPopUpMultiPlayer.OnConnectionTimeout();
        Game.Wait(.5);
        Assert.True(Game.Sees("Ask for the full address"));
    }

    /// <summary>A whole game on one thread, from its first sync to its end. Answers its code.</summary>
    Online.PlayerCode Play(string machine, string server, Action play)
    {
        Settings.Write(FolderOf(machine), "server", server);
        On(machine, start: Session.AtHome).Sync();
        play();
        var code = AWSManager.Instance.Code;
        Quit();
        return code;
    }
}
