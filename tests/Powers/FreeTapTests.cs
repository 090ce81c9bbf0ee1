using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Setting the device's clock back brings nothing.</summary>
public sealed class FreeTapTests : IDisposable
{
    static readonly DateTimeOffset Noon = Session.FirstDay;

    readonly TemporaryFolder folder = new();

    static UserProfile Profile => UserProfile.Instance;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_tap_comes_after_an_hour_of_real_time_and_ends_the_wait()
    {
        using (Start(Noon))
        {
            Profile.TapPowerTime_Manage();
            Assert.Equal("01:00:00", Profile.TapPower_Timer());
        }
        using (Start(Noon.AddMinutes(59).AddSeconds(50)))
        {
            Assert.Equal("00:00:10", Profile.TapPower_Timer());
        }
        using var session = Start(Noon.AddDays(-3));
        Profile.isGameplay = true;
        Assert.Equal("00:00:10", Profile.TapPower_Timer());
        Profile.SetPowerCount(GameDataType.TapRevealPower, 0);
        session.Wait(12);
        Profile.TapPowerTime_Manage();
        Assert.Equal((1, false), (Profile.GetPowerCount(GameDataType.TapRevealPower), session.Run.Preferences.Has("TapPower_Timer")));
    }

    Session Start(DateTimeOffset now) => new(folder.Path, now: now);
}
