using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Keeps this device and the cloud in step. Every sync reads first, merges, and then writes what the cloud lacks. Levels and
/// belongings are those of both sides together; the wallet is that of the side that has played more, or, at equal counts, of the one
/// that has changed it.
/// </summary>
public sealed partial class DataBaseManager : Singleton<DataBaseManager>
{
    public enum SyncDirection { NotDefined, AWSToLocal, LocalToAWS }

    /// <summary>Changes that follow each other closely go up together.</summary>
    const float PushDelay = 1;

    /// <summary>Seconds between two looks at what the player's other machine has done.</summary>
    const float LookInterval = 30;

    const string WaitingNotice = "P_facebookSync";

    /// <summary>The wallet as the cloud is last known to have had it from, or given it to, this device.</summary>
    const string ConfirmedKey = "CloudConfirmedWallet";

    /// <summary>The player has typed a code, and its wallet hasn't arrived yet.</summary>
    const string NewCodeKey = "CloudWalletAwaited";

    Routine? sync;

    /// <summary>Something has happened that the running sync may have missed.</summary>
    bool isSyncDue;

    /// <summary>The last sync could read the cloud, so writing without reading again can't overwrite much.</summary>
    bool isInStep;

    bool isMerging;

    /// <summary>A sync has ended, one way or the other.</summary>
    public bool removedFBSyncLoading { get; private set; }

    public bool IsSyncing => sync is { IsFinished: false };

    /// <summary>The wallet has changed since the cloud last confirmed it.</summary>
    public bool HasUnconfirmedChanges => ProfileRow.Summary != Run.Preferences.GetString(ConfirmedKey);

    static AWSManager Cloud => AWSManager.Instance;

    /// <summary>A whole sync, with the operator's constants and the statistics.</summary>
    public void GetUserDataFromAWS()
    {
        isInStep = false;
        Sync();
        ReadConstants();
        UpdateAggregatedDataInAWS();
    }

    /// <summary>Something worth keeping has happened: a level was won, or the wallet has changed.</summary>
    public void UpdateLevelProgressDataInAWS()
    {
        if (Constants.AWSSync && !isMerging && !IsPending(Sync)) After(PushDelay, Sync);
    }

    /// <summary>Goes on as the player behind a code, with their wallet whatever the counts. Levels and belongings of this device stay.</summary>
    public void SignIn(PlayerCode code)
    {
        Run.Preferences.SetInt(NewCodeKey, 1);
        Cloud.ChangePlayer(code);
    }

    /// <summary>Begins again with nothing, as the player behind a code or as a new one.</summary>
    public void ResetSyncGLMData(PlayerCode? code)
    {
        var (profile, store) = (UserProfile.Instance, UserDataManager.instance);
        profile.UpdateShopOpenCount(reset: true);
        profile.UpdateTotalAdsSeen(reset: true, isRescue: false);
        profile.UpdateTotalAdBannerClicked(reset: true);
        profile.UpdateTotalInterestitialAdsClicked(reset: true);
        profile.UpdateTotalInApps(reset: true);
        profile.UpdateTotalPlayedDays(reset: true);
        store.ResetWallet();
        store.ParseXML_CategoryDetails(reset: true);
        foreach (var road in LevelRow.Roads) road.Set(1);
        store.DeleteAchievementData();
        store.ParseXML_AchievementData();
        if (code is null) Cloud.RemoveCognitoId();
        else SignIn(code);
    }

    public void FacebookLoginPopUp()
    {
        if (!removedFBSyncLoading) StackManager.Instance.SpawnUIScreen(WaitingNotice);
    }

    public void removeFBSyncLoading()
    {
        if (StackManager.Instance.PeekScreenName() == WaitingNotice) this.GoBack();
        removedFBSyncLoading = true;
    }

    protected override void OnEnable()
    {
        AWSManager.OnAWSUniqueIdFatched += OnAWSUniqueIdFatched;
        AWSManager.OnPlayerChanged += OnPlayerChanged;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        UserProfile.OnWalletSaved += UpdateLevelProgressDataInAWS;
        Run.Paused += OnPaused;
        Every(LookInterval, LookForNews, first: LookInterval);
    }

    protected override void OnDisable()
    {
        AWSManager.OnAWSUniqueIdFatched -= OnAWSUniqueIdFatched;
        AWSManager.OnPlayerChanged -= OnPlayerChanged;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        UserProfile.OnWalletSaved -= UpdateLevelProgressDataInAWS;
        Run.Paused -= OnPaused;
        Cancel(LookForNews);
        WriteBeforeLeaving();
    }

    void OnAWSUniqueIdFatched(bool success) => GetUserDataFromAWS();

    void OnPlayerChanged()
    {
        sync?.Stop();
        Run.Preferences.Delete(ConfirmedKey);
    }

    void OnSessionChanged(SessionInfo session)
    {
        if (!session.isFreshLaunchSession && Constants.AWSSync) GetUserDataFromAWS();
    }

    void OnPaused(bool paused)
    {
        if (paused) Leave();
        else LookForNews();
    }

    void Leave()
    {
        WriteBeforeLeaving();
        if (!IsSyncing) return;
        // What it has read is older than that write, and would pass for a change made on another device.
        sync!.Stop();
        After(0, Sync);
    }

    /// <summary>
    /// A game that stays open would else miss what is bought on the other machine, and undo it with its next won level. This also
    /// catches up with a server that was away.
    /// </summary>
    void LookForNews()
    {
        if (!Constants.AWSSync || AWSManager.IsLocal || IsSyncing) return;
        if (!isInStep || HasUnconfirmedChanges)
        {
            Sync();
            return;
        }
        Cloud.QueryDataFromAWS(Tables.Profile, OnQueryDataFatched: (rows, _) =>
        {
            if (rows is not [var profile] || ProfileRow.SummaryOf(profile) == ProfileRow.Summary) return;
            isInStep = false;
            Sync();
        });
    }

    /// <summary>No more frames may come to read and merge in, so what waits for a sync goes up as it is.</summary>
    void WriteBeforeLeaving()
    {
        var hasNews = IsPending(Sync) || IsSyncing;
        if (!isInStep || !hasNews) return;
        SyncGLMLevelData(known: []);
        if (HasUnconfirmedChanges) SyncGLMUserProfileData(known: []);
        GPGSHelper.Instance.Write();
    }

    /// <summary>One at a time; one that is asked for meanwhile follows.</summary>
    void Sync()
    {
        Cancel(Sync);
        isSyncDue = IsSyncing;
        if (!isSyncDue) sync = Start(Exchange());
    }

    IEnumerator<Wait> Exchange()
    {
        var profile = Cloud.QueryDataFromAWS(Tables.Profile);
        yield return profile.Answered;
        if (profile.Succeeded)
        {
            var levels = Cloud.QueryDataFromAWS(Tables.Levels);
            var playGames = GPGSHelper.Instance.Read();
            yield return Wait.Until(() => levels.IsFinished && playGames.IsFinished);
            isInStep = levels.Succeeded;
            if (isInStep) yield return SyncGLMData(profile.Row, levels.Row, playGames).Answered;
        }
        else
        {
            isInStep = false;
        }
        removeFBSyncLoading();
        if (isSyncDue) After(0, Sync);
    }

    /// <summary>Merges all that was read, in one frame, and sends the outcome back. Answers the last write.</summary>
    CloudCall SyncGLMData(CloudRow? profile, CloudRow? levels, PlayGamesRows playGames)
    {
        isMerging = true;
        try
        {
            Merge(ProfileRow.IsSound(profile) ? profile : null, levels, playGames);
        }
        finally
        {
            isMerging = false;
        }

        // Levels first: who sees the new count of games then also finds the levels that go with it.
        SyncGLMLevelData(levels ?? []);
        var written = profile is null ? InsertNewUserDataInAWS() : SyncGLMUserProfileData(profile);
        GPGSHelper.Instance.Write();
        return profile?.Number(ProfileRow.CoinsToAdd) is > 0 and { } gift ? Collect(gift) : written;
    }

    void Merge(CloudRow? profile, CloudRow? levels, PlayGamesRows playGames)
    {
        // The profile row has the whole wallet and is written first. The saved game's coins count only in its absence.
        GPGSHelper.Instance.Merge(playGames, withCoins: profile is null);
        if (levels is not null) LevelRow.Merge(levels);
        if (profile is not null)
        {
            if (DirectionFor(profile) == SyncDirection.AWSToLocal) TakeWallet(profile);
            ProfileRow.Merge(profile);
        }
        Run.Preferences.Delete(NewCodeKey);
        MainScreen.instance?.AfterGPGSSync();
    }

    SyncDirection DirectionFor(CloudRow profile)
    {
        var lead = profile.Number(ProfileRow.Games) - UserDataManager.instance.Wallet.TotalPlayedGames;
        var changedElsewhere = !HasUnconfirmedChanges && ProfileRow.SummaryOf(profile) != ProfileRow.Summary;
        var cloudWins = Run.Preferences.Has(NewCodeKey) || lead > 0 || (lead == 0 && changedElsewhere);
        return cloudWins ? SyncDirection.AWSToLocal : SyncDirection.LocalToAWS;
    }

    void TakeWallet(CloudRow profile)
    {
        ProfileRow.TakeWallet(profile);
        Run.Preferences.SetString(ConfirmedKey, ProfileRow.Summary);
    }

    // Of a row that is there, only what differs is written: the other machine may have changed the rest since it was read.

    static void SyncGLMLevelData(CloudRow known)
    {
        if (known.Lacks(LevelRow.GetLevelDataAttributesForLaunch()) is [_, ..] changes)
            Cloud.UpdateDataInAWS(Tables.Levels, Cloud.OwnKey, changes, UpdateExpressionType.SET);
    }

    CloudCall SyncGLMUserProfileData(CloudRow known)
    {
        var confirm = Confirmation();
        if (known.Lacks(ProfileRow.GetUserDataAttributesForLaunch(insertRequest: false)) is [_, ..] changes)
            return Cloud.UpdateDataInAWS(Tables.Profile, Cloud.OwnKey, changes, UpdateExpressionType.SET, confirm);
        confirm(true);
        return CloudCall.Unsent;
    }

    CloudCall InsertNewUserDataInAWS() => Cloud.InsertDataInAWS(Tables.Profile, ProfileRow.GetUserDataAttributesForLaunch(insertRequest: true), Confirmation());

    /// <summary>Notes that the cloud has the wallet as it is now, once a write has succeeded.</summary>
    Action<bool> Confirmation()
    {
        // If the answer is lost, the cloud may have either wallet: being back at the confirmed one then proves nothing.
        if (HasUnconfirmedChanges) Run.Preferences.Delete(ConfirmedKey);

        // An answer may come as the game ends, when no manager is left to ask.
        var (cloud, player, sent) = (Cloud, Cloud.UniqueId, ProfileRow.Summary);
        return isWritten =>
        {
            if (isWritten && player == cloud.UniqueId) Run.Preferences.SetString(ConfirmedKey, sent);
        };
    }

    /// <summary>Coins that the operator has put into the row. They are taken out of it first, so they are credited once.</summary>
    static CloudCall Collect(int gift) => Cloud.UpdateDataInAWS(Tables.Profile, Cloud.OwnKey, [new(ProfileRow.CoinsToAdd, 0)], UpdateExpressionType.SET, isTaken =>
    {
        if (isTaken) UserDataManager.instance.Wallet.UpdateFromCoinsToAddData(gift);
    });
}
