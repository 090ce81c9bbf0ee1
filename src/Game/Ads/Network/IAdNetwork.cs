namespace Gridlume;

public enum AdType { BannerAd, InterstitialAd, RewardedAd, RewardedInterstitialAd, OpenAd }

/// <param name="Extras">"npa" is "1" where the ad must not be tailored to the player. Without it the network goes by its own form.</param>
public sealed record AdRequest(IReadOnlyDictionary<string, string> Extras);

public sealed record AdError(string Domain, int Code, string Message);

/// <summary>Where ads come from. Every answer comes later, on the game's thread.</summary>
public interface IAdNetwork
{
    IAdConsent Consent { get; }

    /// <param name="started">Whether that worked.</param>
    void Start(Action<bool> started);

    void SetDoNotSell(bool doNotSell);

    /// <param name="answered">With an ad, an error or neither. A banner answers again whenever it has renewed itself.</param>
    void Load(AdType type, AdRequest request, Action<IAd?, AdError?> answered);
}
