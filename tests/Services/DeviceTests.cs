using SkiaSharp;

namespace Gridlume.Tests;

public sealed class DeviceTests
{
    readonly RecordingPlatform device = new() { Name = "laptop-qmtest042" };

    [Fact]
    public void The_clock_counts_pauses_and_long_frames_and_a_tagged_device_is_the_makers()
    {
        using var session = device.Start();
        var before = IpAddressManager.Instance.newServerTime;
        session.Run.Pause(true);
        session.Run.Rest(90);
        session.Run.Pause(false);
        session.Run.Frame(5);

        Assert.Equal(95, (IpAddressManager.Instance.newServerTime - before).TotalSeconds, 2);
        Assert.Equal(["game_background", "game_foreground"], FirebaseController.Logs.Where(line => line.StartsWith("game_")));
        Assert.Equal((true, GameUser.Live), (IpAddressManager.Instance.isTestDevice, IpAddressManager.Instance.gameUserType));
    }

    [Theory]
    [InlineData(7, false, 120)]
    [InlineData(11, false, 60)]
    [InlineData(20, true, 0)]
    [InlineData(20, false, 780)]
    [InlineData(22, true, 660)]
    public void A_reminder_keeps_out_of_the_night(int hour, bool mayBeEarlier, int minutes)
    {
        using var session = device.Start(now: new(2026, 6, 1, hour, 15, 0, TimeSpan.FromHours(2)));
        Assert.Equal(minutes, NotificationController.Instance.setTime(60, mayBeEarlier));
    }

    [Fact]
    public void Sharing_saves_a_picture_copies_the_text_and_says_where()
    {
        using var session = device.Start();
        Settings.Set("storePage", "https://store.example/gridlume");
        UserProfile.Instance.isNativePopupOpens = true;
        NativeShareController.Instance.ShareWithImage("Look!");
        session.Wait(1);

        Assert.Equal("Look!\nhttps://store.example/gridlume", device.Clipboard);
        Assert.Equal(new(1200, 630), Shared(session));
        Assert.True(session.Sees("Gridlume.png"));
        session.Wait(3.5);
        Assert.False(UserProfile.Instance.isNativePopupOpens);
    }

    [Fact]
    public void Of_the_downloaded_files_only_pictures_are_shared()
    {
        using var session = device.Start();
        var (cache, store) = (session.Run.Cache, UserDataManager.instance);
        cache.Write("NativeShareBanners/Banner_1.jpg", [.. new Well(64, 32).ToJpeg().Reverse()]);
        cache.Write("NativeShareBanners/Banner_2.jpg", [1, 2, 3]);
        cache.Write("NativeShareBanners/Banner_3.jpg", [.. new Well(3000, 8).ToJpeg().Reverse()]);
        store.GetNativeShareBannerImagesFromStorePath();
        Assert.Equal("Banner_1.jpg", Assert.Single(store.nativeShareBannerImages).name);

        NativeShareController.Instance.ShareWithImage("Look!");
        session.Wait(1);
        Assert.Equal(("Look!", new SKSizeI(64, 32)), (device.Clipboard, Shared(session)));

        NativeShareController.Instance.ShareWithImage("First!", isLeaderboard: true);
        session.Wait(1);
        Assert.Equal(new(1200, 630), Shared(session));
    }

    static SKSizeI Shared(Session session) => Photo.Decode(session.Run.Cache.Read("Gridlume.png"))!.Pixels;
}
