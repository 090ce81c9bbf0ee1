namespace Gridlume;

/// <summary>The strip that is meant for the settings.</summary>
public sealed class SpotAdsSetting() : IconStrip("RedirectionWarningScreen")
{
    public static Node Layout() => new SpotAdsSetting().AddStrip("HouseAds_Setting");
}
