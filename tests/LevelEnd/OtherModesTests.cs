using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class OtherModesTests
{
    [Theory]
    [InlineData("100_0_0_0", GameMode.UpWord_NoTimer)]
    [InlineData("0_100", GameMode.RushMode)]
    [InlineData("0_0_0_0", GameMode.Multiplayer)]
    public void Other_modes_are_offered_by_their_shares(string shares, GameMode mode)
    {
        using var session = new Session();
        RemoteConfig.instance.lc_othermode_button_probabilty = shares;
        Assert.Equal(mode, UserProfile.Instance.GetModebesedOnFrequency());
    }
}
