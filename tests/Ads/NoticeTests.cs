using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class NoticeTests
{
    static string Top => StackManager.Instance.PeekScreenName();

    [Theory]
    [InlineData("", "MainScreen", true)]
    [InlineData("true", "Connection-Lost", false)]
    public void The_update_notice_closes_either_way_and_promises_coins_only_to_who_got_to_the_page(string offline, string then, bool isPromised)
    {
        using var game = new Session();
        game.Wait(1);
        Settings.Set("offline", offline);
        StackManager.Instance.SpawnUIScreen("UpdateAvailable");
        game.Wait(1);
        game.Tap("btnUpdate");
        game.Wait(1);
        Assert.Equal((then, isPromised, null), (Top, game.Run.Preferences.Has("Game_Version_Name"), game.TryGet("btnUpdate")));
    }

    [Fact]
    public void The_new_version_brings_the_coins_that_the_invitation_has_promised()
    {
        using var game = new Session();
        game.Wait(1);
        RemoteConfig.instance.gameupdate_coin = 50;
        StackManager.Instance.SpawnUIScreen("UpdateAvailable");
        game.Wait(1);
        game.Tap("btnUpdate");
        game.Wait(1);
        var coins = UserProfile.Instance.GetTotalCoin();
        game.Run.Preferences.SetString("Game_Version_Name", "0.9");
        game.Close();
        using (var updated = new Session(game.Folder)) Assert.Equal(coins + 50, UserProfile.Instance.GetTotalCoin());
        using var next = new Session(game.Folder);
        Assert.Equal(coins + 50, UserProfile.Instance.GetTotalCoin());
    }

    [Fact]
    public void A_sync_that_never_answers_keeps_the_player_for_a_quarter_of_a_minute()
    {
        using var game = new Session();
        DataBaseManager.Instance.Enabled = false;
        game.Wait(.5);
        DataBaseManager.Instance.FacebookLoginPopUp();
        game.Wait(14);
        game.Back();
        Assert.Equal("P_facebookSync", Top);
        game.Wait(1.5);
        Assert.Equal("MainScreen", Top);
    }
}
