using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The way to another game's page in the store.</summary>
public static class StoreLink
{
    /// <summary>This game's code in the makers' campaigns.</summary>
    public const string OwnCampaign = "GLM";

    /// <summary>The notices that come in place of a page.</summary>
    public const string NoPage = "SampleHasNoPage", NoConnection = "ConnectionLostPopup";

    const string Scheme = "market://";

    /// <summary>Both values may come from a downloaded list, so they are escaped.</summary>
    public static string To(string package, string? campaign = null) => $"{Scheme}details?id={Uri.EscapeDataString(package)}"
        + (campaign is null ? "" : $"&referrer=utm_source%3DSA%26utm_campaign%3D{Uri.EscapeDataString(campaign)}");

    /// <summary>No program on a desktop answers to a phone store's scheme, so the store's web site of the settings takes its place.</summary>
    public static void Open(string package, string? campaign = null)
    {
        var site = Settings.Get("storeSite");
        if (WebPage.CanOpen(site)) Run.Current.Platform.OpenAddress($"{site.TrimEnd('/')}/{To(package, campaign)[Scheme.Length..]}");
        else StackManager.Instance.SpawnUIScreen(NoPage);
    }
}
