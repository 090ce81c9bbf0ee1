using System.Globalization;
using Gridlume.Online;

namespace Gridlume;

/// <summary>The player's wallet, name and consent as a row of the cloud, and back.</summary>
public static class ProfileRow
{
    public const string Games = WalletNumber.Games, CoinsToAdd = "CoinsToAdd", ErasureWanted = "delete_request_status", ErasureAskedAt = "delete_request_current_timestamp";

    const string Unset = UserProfileData.Unset, Achievements = "CompletedAchievementIds";

    /// <summary>The one count that goes below zero: lost matches in a row.</summary>
    const string Streak = "TwoPlayerWinstick";

    delegate ref T Field<T>(UserProfileData wallet);

    // What goes up and down with play. Of these, one side's values are taken as a whole.

    static readonly (string Name, Field<int> Of)[] Counts =
    [
        ("CoinBalance", wallet => ref wallet.TotalCoins),
        ("KeyBalance", wallet => ref wallet.TotalKeys),
        ("PowerMagnifyCount", wallet => ref wallet.PowerMagnifyCount),
        ("PowerHintCount", wallet => ref wallet.PowerHintCount),
        ("PowerEyeCount", wallet => ref wallet.PowerEyeCount),
        ("PowerTapCount", wallet => ref wallet.PowerTapCount),
        (Games, wallet => ref wallet.TotalPlayedGames),
        ("TotalMultiplayerLost", wallet => ref wallet.TotalMultiplayerLost),
        ("TotalMultiplayerWon", wallet => ref wallet.TotalMultiplayerWon),
        ("TotalMultiplayerTied", wallet => ref wallet.TotalMultiplayerTied),
        (Streak, wallet => ref wallet.TwoPlayerWinstick),
        ("UserRank", wallet => ref wallet.UserRank),
    ];

    static readonly (string Name, Field<string> Of)[] Names =
        [("UserName", wallet => ref wallet.UserName), ("UserNickName", wallet => ref wallet.UserNickName)];

    /// <summary>What only ever grows: the player owns all that either side knows of.</summary>
    static readonly (string Name, Func<UserProfileData, List<string>> Of)[] Owned =
    [
        ("Patterns", wallet => wallet.EnablePattern),
        ("Fonts", wallet => wallet.EnableFont),
        ("Colors", wallet => wallet.EnableColor),
        ("Avatars", wallet => wallet.EnableAvatar),
    ];

    static UserProfileData Wallet => UserDataManager.instance.Wallet;

    static GDPR_Data Consent => GDPRController.UserGDPR_Data;

    /// <summary>The counts and names on this device. Two wallets are alike when these texts are.</summary>
    public static string Summary => string.Join('|', Balances().Select(balance => balance.fieldValue));

    public static string SummaryOf(CloudRow row) => string.Join('|', Balances().Select(balance => row.Find(balance.fieldKey)));

    /// <summary>A row that doesn't say how much was played, or has a count that is none, is as good as no row.</summary>
    public static bool IsSound(CloudRow? row) =>
        row?.Number(Games) >= 0 && Counts.All(count => row.Find(count.Name) is not { } value || IsCount(count.Name, value.Whole));

    /// <param name="insertRequest">For a new row. An existing one keeps its coins to add and its erasure request, which others write.</param>
    public static List<AttributeField> GetUserDataAttributesForLaunch(bool insertRequest)
    {
        var (wallet, profile) = (Wallet, UserProfile.Instance);
        List<AttributeField> fields =
        [
            new("FacebookId", FacebookManager.Instance.meId),
            .. Balances(),
            new("PurchasedCoins", wallet.PurchasedCoins),
            new("FreeCoins", wallet.FreeCoins),
            new("SpentCoins", wallet.SpentCoins),
            new("LastPlayedTime", wallet.LastPlayedTime),
            new("ConsentReceived", Consent.ConsentReceived),
            new("ConsentTimeStamp", Consent.ConsentTimeStamp),
            new("PrivacyPolicyVersion", GDPRController.PrivacyPolicyVersion),
            new("GDPR_user", Consent.GDPR_user),
            .. AdsChoice(),
            .. Owned.Select(items => new AttributeField(items.Name, OrUnset(string.Join(',', items.Of(wallet))))),
            new("AdvertisingId", OrUnset(wallet.AdvertisingId)),
            new("IpAddress", Unset),
            new("LastPlayedDate", $"{IpAddressManager.Instance.newServerTime:yyyy-MM-dd}"),
            new("Platform", UserProfile.PlatForm),
            new("SessionCount", Math.Max(1, SessionManager.Instance.currentSessionInfo.currentSessionCount)),
            new("LanguageCode", LocaleManager.Instance.currentLocale.languageLocale),
            new("ShopOpenCount", $"{profile.GetShopOpenCount()}"),
            new("TotalAdSeen", $"{profile.GetTotalAdsSeen()}"),
            new("TotalAdBannerClicked", $"{profile.GetTotalAdBannerClicked()}"),
            new("TotalInApps", $"{profile.GetTotalInApps()}"),
            new("Version", wallet.Version),
            new("UpdatedDateTime", wallet.UpdatedDateTime),
            new("TotalPlayingDays", $"{profile.GetTotalPlayedDays()}"),
            new("TapHintUsed", $"{wallet.TapHintUsed}"),
            new("TotalPlayedTime", wallet.TotalPlayedTime.ToString(CultureInfo.InvariantCulture)),
            new(Achievements, wallet.CompletedAchievementIds),
            new("PushToken", wallet.PushToken),
        ];
        if (!insertRequest) return fields;
        return
        [
            .. AWSManager.Instance.OwnKey,
            .. fields,
            new(CoinsToAdd, 0),
            .. Erasure(isWanted: false, GDPR_Data.Never, GDPR_Data.Never),
        ];
    }

    /// <summary>
    /// What a write has to change in a row. The wallet goes whole or not at all: the other machine may have written since the row was
    /// read, and half of one wallet over half of another would be neither.
    /// </summary>
    public static AttributeField[] ChangesOf(CloudRow known)
    {
        var fields = GetUserDataAttributesForLaunch(insertRequest: false);
        if (SummaryOf(known) == Summary) return known.Lacks(fields);
        var wallet = Balances().ToList();
        return [.. wallet, .. known.Lacks(fields.Except(wallet))];
    }

    public static AttributeField[] AdsChoice() =>
    [
        new("ads_personalized_modified", Consent.ads_personalized_modified),
        new("ads_personalized_status", Consent.ads_personalized_status),
        new("ads_personalized_timeStamp", Consent.ads_personalized_timeStamp),
    ];

    public static AttributeField[] Erasure(bool isWanted, string deadline, string askedAt) =>
        [new(ErasureWanted, isWanted), new("delete_request_timestamp", deadline), new(ErasureAskedAt, askedAt)];

    /// <summary>Makes the wallet the row's. What the row lacks stays as it is.</summary>
    public static void TakeWallet(CloudRow row)
    {
        var wallet = Wallet;
        foreach (var (name, field) in Counts) field(wallet) = row.Number(name) ?? field(wallet);
        foreach (var (name, field) in Names) field(wallet) = Printable(row.Text(name)) ?? field(wallet);
        wallet.LastPlayedTime = Printable(row.Text("LastPlayedTime")) ?? wallet.LastPlayedTime;
        wallet.PushToken = Printable(row.Text("PushToken")) ?? wallet.PushToken;
        Consent.ConsentTimeStamp = wallet.ConsentTimeStamp = Printable(row.Text("ConsentTimeStamp")) ?? Consent.ConsentTimeStamp;
        Consent.PrivacyPolicyVersion = wallet.PrivacyPolicyVersion = Printable(row.Text("PrivacyPolicyVersion")) ?? Consent.PrivacyPolicyVersion;
        Consent.GDPR_user = wallet.GDPR_user = row.Flag("GDPR_user") ?? Consent.GDPR_user;
        GDPRController.SetGDPR_Data();
        wallet.UserProfileDataClassToXml(updateTimeStamp: false);
        wallet.Announce();
    }

    /// <summary>Takes what holds whichever side has played more: all that is owned or achieved, and the later choice about ads.</summary>
    public static void Merge(CloudRow row)
    {
        var wallet = Wallet;
        var before = Gains();
        foreach (var (name, items) in Owned)
            items(wallet).AddRange([.. Items(row.Text(name), ',').Where(id => ushort.TryParse(id, out _)).Except(items(wallet))]);
        var achieved = Items(wallet.CompletedAchievementIds, ';');
        if (Items(Printable(row.Text(Achievements)), ';').Except(achieved).ToList() is { Count: > 0 } elsewhere)
            wallet.setCompletedAchievementID(string.Join(';', [.. achieved, .. elsewhere]), fromServer: true);
        TakeAdsChoice(row);
        if (Gains() != before) wallet.UserProfileDataClassToXml(updateTimeStamp: false);

        (int, string, string) Gains() => (Owned.Sum(items => items.Of(wallet).Count), wallet.CompletedAchievementIds, wallet.ads_personalized_timeStamp);
    }

    /// <summary>A choice stands over an answer that was only accepted, and the later over the earlier.</summary>
    static void TakeAdsChoice(CloudRow row)
    {
        var (wallet, chosenAt, isChosen) = (Wallet, Seconds(row.Text("ads_personalized_timeStamp")), row.Flag("ads_personalized_modified") ?? false);
        var own = (Consent.ads_personalized_modified, Seconds(Consent.ads_personalized_timeStamp));
        if ((isChosen, chosenAt).CompareTo(own) <= 0 || row.Flag("ads_personalized_status") is not { } isTailored) return;
        Consent.ads_personalized_status = wallet.ads_personalized_status = isTailored;
        Consent.ads_personalized_modified = wallet.ads_personalized_modified = isChosen;
        Consent.ads_personalized_timeStamp = wallet.ads_personalized_timeStamp = $"{chosenAt}";
        GDPRController.SetGDPR_Data();
        GoogleAdMobController.Instance.SetPersonalizeStatus();

        static long Seconds(string? time) => long.TryParse(time, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
    }

    static IEnumerable<AttributeField> Balances() =>
        Counts.Select(count => new AttributeField(count.Name, count.Of(Wallet))).Concat(Names.Select(name => new AttributeField(name.Name, name.Of(Wallet))));

    static bool IsCount(string name, int? whole) => name == Streak ? whole is not null : whole >= 0;

    static string[] Items(string? list, char separator) => list is null or Unset ? [] : list.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    static string OrUnset(string text) => text == "" ? Unset : text;

    /// <summary>None for a text that the wallet's file couldn't hold.</summary>
    static string? Printable(string? text) => text?.Any(sign => char.IsControl(sign) || sign >= '\uFFFE') == false ? text : null;
}
