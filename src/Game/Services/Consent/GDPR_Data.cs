namespace Gridlume;

/// <summary>
/// What the player has agreed to, and what the law of the player's region adds to it. Times are seconds since 1970 as text, "NULL"
/// when there is none: that is also how the cloud holds them.
/// </summary>
public sealed class GDPR_Data
{
    internal const string AmericanKey = "RDP_USER";
    internal const string EuropeanKey = "GDPR_user";

    public const string Never = "NULL";

    public bool ConsentReceived;
    public string ConsentTimeStamp = Never;
    public string PrivacyPolicyVersion = Never;
    public bool GDPR_user;
    public bool RDP_User;
    public bool ads_personalized_status = true;

    /// <summary>The player has chosen, as opposed to accepted.</summary>
    public bool ads_personalized_modified;
    public string ads_personalized_timeStamp = Never;

    public string DeleteReqTime = Never;
    public bool DeleteReqStatus;
    public string DeleteReqCurretTimeStamp = Never;

    public GDPR_Data()
    {
        var stored = Run.Current.Preferences;
        ConsentReceived = stored.GetInt("ConsentReceived") == 1;
        ConsentTimeStamp = stored.GetString("ConsentTimeStamp", Never);
        GDPR_user = stored.GetInt(EuropeanKey) == 1;
        RDP_User = stored.GetInt(AmericanKey) == 1;
        ads_personalized_status = stored.GetInt("ads_personalized_status", 1) == 1;
        ads_personalized_modified = stored.GetInt("ads_personalized_modified") == 1;
        ads_personalized_timeStamp = stored.GetString("ads_personalized_timeStamp", Never);
        DeleteReqTime = stored.GetString(GDPRController.EraseDateKey, Never);
        DeleteReqStatus = stored.GetInt(GDPRController.EraseAskedKey) == 1;
        DeleteReqCurretTimeStamp = stored.GetString("DeleteReqCurrentTimeStamp", Never);
    }

    /// <summary>Whether and when the player's data is to be erased isn't among this: <see cref="GDPRController"/> stores that as it changes.</summary>
    internal void Save()
    {
        var stored = Run.Current.Preferences;
        stored.SetInt("ConsentReceived", ConsentReceived ? 1 : 0);
        stored.SetString("ConsentTimeStamp", ConsentTimeStamp);
        stored.SetInt(EuropeanKey, GDPR_user ? 1 : 0);
        stored.SetInt(AmericanKey, RDP_User ? 1 : 0);
        stored.SetInt("ads_personalized_status", ads_personalized_status ? 1 : 0);
        stored.SetInt("ads_personalized_modified", ads_personalized_modified ? 1 : 0);
        stored.SetString("ads_personalized_timeStamp", ads_personalized_timeStamp);
        stored.SetString("DeleteReqCurrentTimeStamp", DeleteReqCurretTimeStamp);
    }
}
