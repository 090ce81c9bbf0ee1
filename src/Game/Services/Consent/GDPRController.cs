using System.Globalization;

namespace Gridlume;

/// <summary>The player's consent, the choice about adverts, and the erasure of all that the game knows.</summary>
public static class GDPRController
{
    internal const string TermsAnsweredKey = "PersonalizeOfferAcceptSet";
    internal const string EraseAskedKey = "DeleteReqStatus";
    internal const string AcceptedKey = "GDPRPopup";
    internal const string ConsentKey = "PersionalizeEnabled";
    internal const string EraseDateKey = "DataEraseEndDate";

    /// <summary>The policy that players agree to now.</summary>
    public const string PrivacyPolicyVersion = "1.0.0";
    public const string GameName = "Gridlume";

    /// <summary>1 while the player's data waits to be erased.</summary>
    public const string ErasurePendingKey = "delete_request_status";

    const string LogoutKey = "IsRequiredToLogoutFB";
    const string Flow = "GDPRPopupNewFlow";

    static readonly IReadOnlySet<string> lstEuropeCountryCode =
        new HashSet<string> { "EUR", "BGN", "CZK", "DKK", "HRK", "HUF", "PLN", "RON", "SEK", "GBP" };

    public static GDPR_Data UserGDPR_Data => Run.Current.State<GDPR_Data>();

    /// <summary>Stores what the player has agreed to.</summary>
    public static void SetGDPR_Data() => UserGDPR_Data.Save();

    /// <summary>Nothing is counted, shown or sent before.</summary>
    public static bool HasConsent => Run.Current.Preferences.GetInt(ConsentKey) == 1;

    /// <summary>The privacy popup has been answered.</summary>
    public static bool IsPopupAccepted => Run.Current.Preferences.GetInt(AcceptedKey) == 1;

    /// <summary>The player's data is going to be erased.</summary>
    public static bool IsErasurePending => Run.Current.Preferences.Has(EraseDateKey);

    /// <summary>The deadline has passed; the next launch begins without the player's data.</summary>
    public static bool IsErasureDue => IsErasurePending && MinutesToErasure() <= 0;

    /// <summary>Runs before anything else of the player is read: erases it if its time has come, and asks again who agreed to an older policy.</summary>
    public static void Prepare()
    {
        var stored = Run.Current.Preferences;
        if (IsErasureDue) DeleteAllPrefeerenceAndXml();
        if (stored.Has(Flow)) return;
        stored.SetInt(Flow, stored.Has(AcceptedKey) ? 2 : 1);
        stored.Delete(AcceptedKey);
    }

    /// <summary>Whether the player's data is waiting to be erased. When its time has come, the game starts anew without it.</summary>
    public static bool IsDeleteRequestInProcess()
    {
        if (!IsErasurePending) return false;
        if (MinutesToErasure() > 0) return true;
        Run.Current.Platform.Restart();
        return false;
    }

    /// <summary>Takes the player's region from the currency in which the store asks for money.</summary>
    public static void checkCountry(string currency)
    {
        var data = UserGDPR_Data;
        (data.GDPR_user, data.RDP_User) = (lstEuropeCountryCode.Contains(currency), currency == "USD");
        Run.Current.Preferences.SetInt(GDPR_Data.EuropeanKey, data.GDPR_user ? 1 : 0);
        Run.Current.Preferences.SetInt(GDPR_Data.AmericanKey, data.RDP_User ? 1 : 0);
    }

    public static string GetCurrentTime() => $"{Run.Current.Clock.Now.ToUnixTimeSeconds()}";

    /// <param name="serverTime">UTC.</param>
    public static string GetCurrentTimestampServer(DateTime serverTime) => $"{(long)(serverTime - DateTime.UnixEpoch).TotalSeconds}";

    /// <summary>When data that is asked to be erased now will be: in the last minute of the day a week from today.</summary>
    public static string GetDataErasureTimestampServer(DateTime serverTime) =>
#if DEBUG
        GetCurrentTimestampServer(serverTime.AddMinutes(5));
#else
        GetCurrentTimestampServer(serverTime.Date + new TimeSpan(7, 23, 59, 0));
#endif

    /// <summary>In UTC. None for a text that is no number of seconds.</summary>
    public static DateTime? UnixTimeStampToDateTime(string seconds) =>
        uint.TryParse(seconds, CultureInfo.InvariantCulture, out var since) ? DateTime.UnixEpoch.AddSeconds(since) : null;

    /// <summary>The cloud may have an order to erase the player's data, or hasn't heard yet that it is taken back.</summary>
    public static void SetDeleteReqStatus(bool isAsked)
    {
        UserGDPR_Data.DeleteReqStatus = isAsked;
        if (isAsked) Run.Current.Preferences.SetInt(EraseAskedKey, 1);
        else Run.Current.Preferences.Delete(EraseAskedKey);
    }

    public static void SetDeleteReqTime(string deadline)
    {
        Run.Current.Preferences.SetInt(ErasurePendingKey, 1);
        Run.Current.Preferences.SetString(EraseDateKey, deadline);
        UserGDPR_Data.DeleteReqTime = deadline;
        SetDeleteReqStatus(true);
    }

    /// <summary>The player keeps their data. What the cloud was asked for stands until it has been taken back there, too.</summary>
    public static void CancelDataDeleteReq()
    {
        foreach (var key in new[] { EraseDateKey, ErasurePendingKey }) Run.Current.Preferences.Delete(key);
        UserGDPR_Data.DeleteReqTime = GDPR_Data.Never;
    }

    /// <summary>Whoever was signed in to a social network when their data was erased is signed out.</summary>
    public static void CheckFacebookLogoutStatus()
    {
        if (Run.Current.Preferences.GetInt(LogoutKey) != 1 || !FacebookManager.Instance.IsUserLoggedIn()) return;
        Run.Current.Preferences.SetInt(LogoutKey, 0);
        FacebookManager.Instance.Logout();
    }

    /// <summary>The player agrees to the privacy terms as they are now. The outside services may start.</summary>
    public static void Agree()
    {
        Run.Current.Preferences.SetInt(TermsAnsweredKey, 1);
        Run.Current.Preferences.SetInt(ConsentKey, 1);
        var data = UserGDPR_Data;
        (data.ConsentReceived, data.ConsentTimeStamp, data.PrivacyPolicyVersion) = (true, GetCurrentTime(), PrivacyPolicyVersion);
        SetGDPR_Data();
        GoogleAdMobController.Instance.SetPersonalizeStatus();
        SDKInitializer.Instance.InitializeSDKs();
    }

    public static void ChoosePersonalizedAds(bool on)
    {
        var data = UserGDPR_Data;
        (data.ads_personalized_status, data.ads_personalized_modified, data.ads_personalized_timeStamp) = (on, true, GetCurrentTime());
        SetGDPR_Data();
        GoogleAdMobController.Instance.SetPersonalizeStatus();
    }

    /// <summary>The name under which support knows a player.</summary>
    public static string GetEncryptedUniqueId(string identity) => DisplayId.Of(identity);

    static void DeleteAllPrefeerenceAndXml()
    {
        CloudLink.EraseLocal();
        Run.Current.Files.DeleteAll();
        Run.Current.Preferences.DeleteAll();
        Run.Current.Cache.Clear();
        Run.Current.Preferences.SetInt(LogoutKey, 1);
    }

    /// <summary>A date that can't be read never comes: nothing is erased by mistake.</summary>
    static double MinutesToErasure() =>
        long.TryParse(Run.Current.Preferences.GetString(EraseDateKey), CultureInfo.InvariantCulture, out var deadline)
            ? (deadline - Run.Current.Clock.Now.ToUnixTimeSeconds()) / 60.0
            : double.PositiveInfinity;
}
