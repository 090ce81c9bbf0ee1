namespace Gridlume;

public enum ConsentStatus { Unknown, NotRequired, Required, Obtained }

/// <summary>The question that some regions want an ad network to ask. Each call answers later, with an error's message or none.</summary>
public interface IAdConsent
{
    ConsentStatus Status { get; }
    bool CanRequestAds { get; }
    bool IsPrivacyOptionsRequired { get; }

    void Update(Action<string?> done);
    void ShowFormIfRequired(Action<string?> done);
    void ShowPrivacyOptionsForm(Action<string?> done);
    void Reset();
}
