/*
 * Holds what is kept of the player between runs: balances, powers, owned items, names, match
 * results and consent. The fields start with the values of a new wallet, and Exchange ties each to
 * its element in the stored record. They are public, but writing to one directly neither saves it
 * nor tells the screens; the methods that book and set values do that. A new field also needs its
 * line in Exchange, or it isn't part of the record.
 */
namespace Gridlume;

/// <summary>
/// The player's wallet and name. It is saved after every change; what changes in one frame reaches the disk
/// together. Nothing here keeps a balance above zero: who spends asks first.
/// </summary>
public sealed partial class UserProfileData : IXmlRecord
{
    /// <summary>
    /// Used both to open and to save the wallet, so the two always meet the same record. Another
    /// name would leave existing wallets behind.
    /// </summary>
    const string FileName = "UserData";

    /// <summary>Stands for a text that was never set.</summary>
    public const string Unset = "NA";

    /// <summary>
    /// What the player can spend now. The counts after it are running sums by origin and use, and
    /// BookCoins moves them along with this one.
    /// </summary>
    public int TotalCoins = 50;
    /// <summary>
    /// Grows by the positive size of what is spent.
    /// </summary>
    public int SpentCoins;
    public int FreeCoins = 100;
    public int PurchasedCoins;
    public int TotalKeys = 10;
    public int SpentKeys;
    public int FreeKeys = 10;
    public int PurchasedKeys;

    /// <summary>
    /// What a new player has of each power. CountOf and SetCount match these four to their
    /// GameDataType.
    /// </summary>
    public int PowerMagnifyCount = 1;
    public int PowerHintCount = 1;
    public int PowerEyeCount = 3;
    public int PowerTapCount = 3;

    /// <summary>
    /// Time as StoredTime writes it, renewed by each save that stands for something the player did.
    /// </summary>
    public string LastPlayedTime = Unset;

    // Ids of the items that the player owns, as texts.
    public readonly List<string> EnablePattern = [];
    /// <summary>
    /// Owned doesn't mean in use: CustomiseState keeps that in the preferences. The lists are
    /// read-only as references, so they are filled in place and not replaced.
    /// </summary>
    public readonly List<string> EnableFont = [];
    public readonly List<string> EnableColor = [];
    public readonly List<string> EnableAvatar = [];

    public string AdvertisingId = Unset;
    /// <summary>The game that wrote this, and since when.</summary>
    public string Version = Unset;
    /// <summary>
    /// When Version last changed, set together with it by NoteVersion.
    /// </summary>
    public string UpdatedDateTime = Unset;

    public int TotalPlayedGames;
    public int TapHintUsed;
    /// <summary>Whole seconds in levels.</summary>
    public double TotalPlayedTime;

    public string UserNickName = Unset;
    /// <summary>
    /// A generated "Guest" name with a number, apart from the nickname, which setUserNickName
    /// changes.
    /// </summary>
    public string UserName = Unset;

    public int TotalMultiplayerWon;
    public int TotalMultiplayerLost;
    public int TotalMultiplayerTied;
    /// <summary>Items "achievement_stars_all", joined by ";".</summary>
    public string CompletedAchievementIds = Unset;
    /// <summary>
    /// Up one for a win and down one for a loss, but not below 0. A tie leaves it.
    /// </summary>
    public int UserRank;
    /// <summary>
    /// Goes below zero when losses follow each other.
    /// </summary>
    public int TwoPlayerWinstick;
    public string PushToken = Unset;

    // What the player's record in the cloud says about consent.
    public bool ConsentReceived;
    public string ConsentTimeStamp = Unset;
    public string PrivacyPolicyVersion = Unset;
    public bool GDPR_user;
    /// <summary>
    /// Starts as true, unlike the other flags here.
    /// </summary>
    public bool ads_personalized_status = true;
    public bool ads_personalized_modified;
    public string ads_personalized_timeStamp = Unset;
    public string delete_request_timestamp = Unset;
    public string delete_request_current_timestamp = Unset;
    public bool delete_request_status;

    /// <summary>
    /// Fields go by reference, so that XmlFields can fill them as well as read them. The texts are
    /// the names in stored wallets and often differ from those of the fields: a field may be
    /// renamed freely, but a changed text no longer matches what was saved.
    /// </summary>
    public void Exchange(XmlFields fields)
    {
        fields.Element("Coins", ref TotalCoins);
        fields.Element("SpentCoin", ref SpentCoins);
        fields.Element("FreeCoin", ref FreeCoins);
        fields.Element("PurchasedCoin", ref PurchasedCoins);
        fields.Element("Keys", ref TotalKeys);
        fields.Element("SpentKey", ref SpentKeys);
        fields.Element("FreeKey", ref FreeKeys);
        fields.Element("PurchasedKey", ref PurchasedKeys);
        fields.Element("PowerMagnifyCount", ref PowerMagnifyCount);
        fields.Element("PowerHintCount", ref PowerHintCount);
        // This name and the next begin with a small letter, unlike the two before. XML tells them
        // apart, so the spelling must stay.
        fields.Element("powerEyeCount", ref PowerEyeCount);
        fields.Element("powerTapCount", ref PowerTapCount);
        fields.Element("LastPlayedTime", ref LastPlayedTime);
        // The lists need no reference, since their contents change and not the lists.
        fields.Elements("Patterns", EnablePattern);
        fields.Elements("Fonts", EnableFont);
        fields.Elements("Colors", EnableColor);
        fields.Elements("Avatars", EnableAvatar);
        fields.Element("AdvertisingId", ref AdvertisingId);
        fields.Element("Version", ref Version);
        fields.Element("UpdatedDateTime", ref UpdatedDateTime);
        fields.Element("TotalPlayedGames", ref TotalPlayedGames);
        fields.Element("TapHintUsed", ref TapHintUsed);
        fields.Element("TotalPlayedTime", ref TotalPlayedTime);
        fields.Element("UserNickName", ref UserNickName);
        fields.Element("UserName", ref UserName);
        fields.Element("TotalMultiplayerWon", ref TotalMultiplayerWon);
        fields.Element("TotalMultiplayerLost", ref TotalMultiplayerLost);
        fields.Element("TotalMultiplayerTied", ref TotalMultiplayerTied);
        fields.Element("CompletedAchievementIds", ref CompletedAchievementIds);
        fields.Element("UserRank", ref UserRank);
        fields.Element("TwoPlayerWinstick", ref TwoPlayerWinstick);
        fields.Element("PushToken", ref PushToken);
        fields.Element("ConsentReceived", ref ConsentReceived);
        fields.Element("ConsentTimeStamp", ref ConsentTimeStamp);
        fields.Element("PrivacyPolicyVersion", ref PrivacyPolicyVersion);
        fields.Element("GDPR_user", ref GDPR_user);
        fields.Element("ads_personalized_status", ref ads_personalized_status);
        fields.Element("ads_personalized_modified", ref ads_personalized_modified);
        fields.Element("ads_personalized_timeStamp", ref ads_personalized_timeStamp);
        fields.Element("delete_request_timestamp", ref delete_request_timestamp);
        fields.Element("delete_request_current_timestamp", ref delete_request_current_timestamp);
        fields.Element("delete_request_status", ref delete_request_status);
    }
}
