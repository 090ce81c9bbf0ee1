/*
 * Changes the wallet and keeps the saved record and the screens in step with it. Methods alter the
 * fields first and then call UserProfileDataClassToXml, which stamps the time, hands the wallet to
 * XmlToClass and raises WalletSaved. Coins, keys and powers go through Saved, which also announces
 * the new total. Open loads the wallet at the start, with Create as the source of a new one, and
 * needs the session's catalogue to be there by then.
 */
namespace Gridlume;

public sealed partial class UserProfileData
{
    /// <summary>The player's wallet, or a new one.</summary>
    internal static UserProfileData Open()
    {
        // NoteVersion runs after loading, so that it compares the version in the record with the
        // running one. It only sets fields; they reach the record with the next save.
        var wallet = XmlToClass.Open(FileName, Create);
        wallet.NoteVersion();
        return wallet;
    }

    /// <summary>The wallet of a new player.</summary>
    public static UserProfileData Create()
    {
        var catalogue = Run.Current.State<SessionState>().Catalogue;
        // With the upper bound exclusive, as in System.Random, the numbers run from 100000 to
        // 1000000, so the name can have six or seven digits.
        var wallet = new UserProfileData { UserName = $"Guest{Run.Current.Random.Next(100_000, 1_000_001)}" };
        wallet.EnablePattern.AddRange(Free(catalogue.PatternDataList));
        wallet.EnableFont.AddRange(Free(catalogue.FontDataList));
        wallet.EnableColor.AddRange(Free(catalogue.ColorDataList));
        wallet.EnableAvatar.AddRange(Free(catalogue.AvatarDataList));
        wallet.LastPlayedTime = StoredTime.Write(Run.Current.Clock.Now);
        wallet.NoteVersion();
        return wallet;

        // Items that start switched off are owned too. Whether an owned item is in use is kept
        // apart, in the preferences that CustomiseState writes.
        static IEnumerable<string> Free(IEnumerable<CustomiseItem> items) =>
            items.Where(item => item.productType is ProductType.DefaultOn or ProductType.DefaultOff).Select(item => $"{item.Id}");
    }

    /// <param name="updateTimeStamp">The player did something, as opposed to the cloud.</param>
    public void UserProfileDataClassToXml(bool updateTimeStamp = true)
    {
        // The stamp comes before the write so that the record carries it. With false, the old time
        // stays and WalletSaved isn't raised, so a change from the cloud doesn't pass for play.
        if (updateTimeStamp)
            LastPlayedTime = StoredTime.Write(Run.Current.Clock.Now);
        XmlToClass.ClassToXml(this, FileName);
        if (updateTimeStamp)
            Run.Current.State<SessionState>().WalletSaved.Raise();
    }

    /// <summary>Tells the screens all counts, after the wallet was replaced.</summary>
    public void Announce()
    {
        UserProfile.callOnGameDataUpdatedEvent(GameDataType.Coin, TotalCoins);
        UserProfile.callOnGameDataUpdatedEvent(GameDataType.Key, TotalKeys);
        // Counts on the powers standing in one run in GameDataType, from WordRevealPower to
        // TapRevealPower. A kind put between them would be announced too, with the 3 that CountOf
        // gives for what it doesn't know.
        for (var power = GameDataType.WordRevealPower; power <= GameDataType.TapRevealPower; power++)
            UserProfile.callOnGameDataUpdatedEvent(power, CountOf(power));
    }

    /// <param name="coinsFromAdmin">Given by the makers of the game, and so booked as free.</param>
    internal void BookCoins(int amount, CoinType type, bool coinsFromAdmin)
    {
        // A row of the cloud may hold any number.
        TotalCoins = (int)Math.Min((long)TotalCoins + amount, int.MaxValue);
        // The total above takes the amount with its sign, so spending must come in negative: 50
        // coins with -20 leave 30, while SpentCoins grows by 20. The sum is made as a long, so
        // that a large gift stops at int.MaxValue instead of wrapping round. Coins from the makers
        // count as free whatever the type says.
        switch (coinsFromAdmin ? CoinType.freeCoins : type)
        {
            case CoinType.freeCoins: FreeCoins += amount; break;
            case CoinType.purchasedCoins: PurchasedCoins += amount; break;
            case CoinType.spentCoins:
                SpentCoins += Math.Abs(amount);
                UserDataManager.instance.Statistics.UpdateSpentCoinData(Math.Abs(amount));
                break;
        }
        Saved(GameDataType.Coin, TotalCoins);
    }

    /// <summary>
    /// Takes signed amounts as BookCoins does: 10 keys with -3 leave 7, and SpentKeys grows by 3.
    /// </summary>
    internal void BookKeys(int amount, KeyType type)
    {
        TotalKeys += amount;
        switch (type)
        {
            case KeyType.freeKeys: FreeKeys += amount; break;
            case KeyType.purchasedKeys: PurchasedKeys += amount; break;
            case KeyType.spentKeys: SpentKeys += Math.Abs(amount); break;
        }
        Saved(GameDataType.Key, TotalKeys);
    }

    /// <summary>Takes all keys away without booking them as spent: they were exchanged.</summary>
    internal void EmptyKeys()
    {
        TotalKeys = 0;
        Saved(GameDataType.Key, TotalKeys);
    }

    /// <summary>The number of a power that the player has. Other things than powers there are always enough of.</summary>
    internal int CountOf(GameDataType power) => power switch
    {
        GameDataType.WordRevealPower => PowerMagnifyCount,
        GameDataType.CharRevealPower => PowerHintCount,
        GameDataType.EyePower => PowerEyeCount,
        GameDataType.TapRevealPower => PowerTapCount,
        _ => 3,
    };

    /// <summary>
    /// Replaces the count rather than adding to it. A kind that isn't a power returns early, with
    /// nothing saved or announced.
    /// </summary>
    internal void SetCount(GameDataType power, int count)
    {
        switch (power)
        {
            case GameDataType.WordRevealPower: PowerMagnifyCount = count; break;
            case GameDataType.CharRevealPower: PowerHintCount = count; break;
            case GameDataType.EyePower: PowerEyeCount = count; break;
            case GameDataType.TapRevealPower: PowerTapCount = count; break;
            default: return;
        }
        Saved(power, count);
    }

    /// <summary>Makes the balance that of the player's other device.</summary>
    public void ResetCoins(int value)
    {
        // All four are cleared first, so that the booking leaves the total and the free coins both
        // at the value, with nothing spent or purchased. BookCoins then saves and announces once.
        TotalCoins = SpentCoins = FreeCoins = PurchasedCoins = 0;
        BookCoins(value, CoinType.freeCoins, coinsFromAdmin: true);
    }

    /// <summary>Coins that the makers of the game add to this player.</summary>
    public void UpdateFromCoinsToAddData(int coins)
    {
        // Zero or less is passed over, so this way can't take coins from the player.
        if (coins > 0)
            BookCoins(coins, CoinType.freeCoins, coinsFromAdmin: true);
    }

    /// <summary>
    /// An empty text leaves the old nickname as it is.
    /// </summary>
    public void setUserNickName(string text) => Set(ref UserNickName, text);

    /// <param name="ids">An item "achievement_stars_all" or, from the server, all of them.</param>
    public void setCompletedAchievementID(string ids, bool fromServer = false)
    {
        if (!fromServer)
        {
            // The first id replaces the unset text, and later ones are appended: "a" and then "b"
            // give "a;b".
            Set(ref CompletedAchievementIds, CompletedAchievementIds is "" or Unset ? ids : $"{CompletedAchievementIds};{ids}");
            return;
        }
        // The server sends the whole list, so it replaces the player's instead of being joined to
        // it. An empty or unset list isn't passed on to the achievements.
        CompletedAchievementIds = ids;
        if (ids is not ("" or Unset))
            UserDataManager.instance.AchievementSaveInXml(ids);
    }

    /// <param name="increase">The level took the player further; others don't count.</param>
    public void UpdateTotalPlayedGamesInDatabase(bool increase)
    {
        if (increase)
        {
            TotalPlayedGames++;
            UserProfileDataClassToXml();
        }
    }

    /// <param name="result">1 for a win, -1 for a loss, anything else for a tie.</param>
    public void setMultiplayerMatchResult(int result)
    {
        // Must come before the switch, which changes the rank: this keeps the one from before the
        // match.
        UserProfile.Instance.PreUserRank = UserRank;
        switch (result)
        {
            case 1:
                TotalMultiplayerWon++;
                TwoPlayerWinstick++;
                UserRank++;
                break;
            case -1:
                TotalMultiplayerLost++;
                // A loss cuts a winning streak to 0, and the next one goes below: 5 becomes 0,
                // then -1.
                TwoPlayerWinstick = Math.Min(TwoPlayerWinstick - 1, 0);
                // The rank stops at 0, however many matches are lost.
                UserRank = Math.Max(UserRank - 1, 0);
                break;
            default:
                TotalMultiplayerTied++;
                break;
        }
        UserProfileDataClassToXml();
    }

    public void UpdateTapHintUsed()
    {
        TapHintUsed++;
        UserProfileDataClassToXml();
    }

    public void UpdateTotalPlayedTime(double seconds)
    {
        // The fraction is dropped at each call and not carried over: 10 and 2.9 seconds make 12.
        TotalPlayedTime = Math.Truncate(TotalPlayedTime + seconds);
        UserProfileDataClassToXml();
    }

    public void AddToEnabledPatterns(int id) => Own(EnablePattern, id);
    public void AddToEnabledFonts(int id) => Own(EnableFont, id);
    public void AddToEnabledColors(int id) => Own(EnableColor, id);
    public void AddToEnabledAvatars(int id) => Own(EnableAvatar, id);

    /// <summary>
    /// UpdatedDateTime moves only when the version differs, so it tells since when this version has
    /// been in use and not when the game was last opened.
    /// </summary>
    void NoteVersion()
    {
        if (Version != Launch.Version)
        {
            Version = Launch.Version;
            UpdatedDateTime = StoredTime.Write(Run.Current.Clock.Now);
        }
    }

    /// <summary>
    /// Keeps each id once in its list. An item already owned causes no save.
    /// </summary>
    void Own(List<string> ids, int id)
    {
        if (!ids.Contains($"{id}"))
        {
            ids.Add($"{id}");
            UserProfileDataClassToXml();
        }
    }

    /// <summary>
    /// Takes the field by reference, so that one method serves several texts. Empty text changes
    /// nothing and isn't saved, so a text can't be cleared this way.
    /// </summary>
    void Set(ref string field, string text)
    {
        if (text != "")
        {
            field = text;
            UserProfileDataClassToXml();
        }
    }

    /// <summary>
    /// The wallet is handed over for saving before the screens hear of it, so whoever handles the
    /// event finds the change already booked.
    /// </summary>
    void Saved(GameDataType kind, int total)
    {
        UserProfileDataClassToXml();
        UserProfile.callOnGameDataUpdatedEvent(kind, total);
    }
}
