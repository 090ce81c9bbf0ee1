using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Keeps this device and the cloud in step. Every sync reads first, merges, and then writes what the cloud lacks. Levels and
/// belongings are those of both sides together; whose wallet holds is told by <see cref="CloudHolds"/>.
/// </summary>
public sealed partial class DataBaseManager : Singleton<DataBaseManager>
{
    public enum SyncDirection { NotDefined, AWSToLocal, LocalToAWS }

    /// <summary>Changes that follow each other closely go up together.</summary>
    const float PushDelay = 1;

    /// <summary>Seconds between two looks at what the player's other machine has done.</summary>
    const float LookInterval = 30;

    const string WaitingNotice = "P_facebookSync";

    /// <summary>The game goes on under a code whose wallet hasn't arrived yet.</summary>
    const string NewCodeKey = "CloudWalletAwaited";

    sealed class Listeners
    {
        public Action? Merged;
    }

    Routine? sync;

    /// <summary>Something has happened that the running sync may have missed.</summary>
    bool isSyncDue;

    bool isMerging;

    /// <summary>Another machine may have changed the wallet, the levels and all that is owned: screens show them anew.</summary>
    public static event Action? OnMerged
    {
        add => Run.Current.State<Listeners>().Merged += value;
        remove => Run.Current.State<Listeners>().Merged -= value;
    }

    /// <summary>
    /// The cloud was read a moment ago. So what changes now builds on what the other machine has done, and writing without reading again
    /// can't overwrite much.
    /// </summary>
    public bool IsInStep { get; private set; }

    /// <summary>The cloud has answered the last time that it was read, and has kept what it was sent. So it has a copy.</summary>
    public bool HasAnswer { get; private set; }

    /// <summary>A sync has ended, one way or the other.</summary>
    public bool removedFBSyncLoading { get; private set; }

    public bool IsSyncing => sync is { IsFinished: false };

    static AWSManager Cloud => AWSManager.Instance;

    /// <summary>A whole sync, with the operator's constants and the statistics.</summary>
    public void GetUserDataFromAWS()
    {
        IsInStep = false;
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
    /// <param name="profile">That player's row. The wallet is taken at once: the server may go away, and what is bought then must add to it.</param>
    public void SignIn(PlayerCode code, CloudRow? profile = null)
    {
        Run.Preferences.SetInt(NewCodeKey, 1);
        Cloud.ChangePlayer(code);
        if (profile is null) return;
        CloudWallet.Take(profile);
        Run.Preferences.Delete(NewCodeKey);
    }

    /// <summary>
    /// To be waited for before the game itself adds to the wallet: what the other machine has done meanwhile must be in it first. It has
    /// worked if <see cref="IsInStep"/> then holds.
    /// </summary>
    public Wait NextSync()
    {
        Sync();
        return Wait.Until(() => !IsSyncing && !IsPending(Sync));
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
        CloudWallet.Begin();
        AWSManager.OnAWSUniqueIdFatched += OnAWSUniqueIdFatched;
        AWSManager.OnPlayerChanged += OnPlayerChanged;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        UserProfile.OnWalletSaved += UpdateLevelProgressDataInAWS;
        Run.Left += OnPaused;
        Every(LookInterval, LookForNews, first: LookInterval);
    }

    protected override void OnDisable()
    {
        AWSManager.OnAWSUniqueIdFatched -= OnAWSUniqueIdFatched;
        AWSManager.OnPlayerChanged -= OnPlayerChanged;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        UserProfile.OnWalletSaved -= UpdateLevelProgressDataInAWS;
        Run.Left -= OnPaused;
        Cancel(LookForNews);
        WriteBeforeLeaving();
    }

    void OnAWSUniqueIdFatched(bool success) => GetUserDataFromAWS();

    void OnPlayerChanged() => sync?.Stop();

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
        // The other machine may play for hours now. A game that is closed before its next sync has nothing to say to that.
        IsInStep = false;
        if (!IsSyncing) return;
        // What it has read is old when the player is back. Going on from there would write over what the other machine has done meanwhile.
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
        if (!IsInStep || !HasAnswer || CloudWallet.HasUnconfirmedChanges || ErasureOrder.IsUnwanted) Sync();
        else Start(Look());
    }

    IEnumerator<Wait> Look()
    {
        var look = Cloud.QueryDataFromAWS(Tables.Profile);
        yield return look.Answered;
        HasAnswer = look.Succeeded;
        // A sync that has begun meanwhile knows more, and may be that of another player.
        if (IsSyncing || look.Row is { } profile && CloudWallet.TryConfirm(profile)) yield break;
        IsInStep = false;
        if (HasAnswer) Sync();
    }

    /// <summary>No more frames may come to read and merge in, so what waits for a sync goes up as it is.</summary>
    void WriteBeforeLeaving()
    {
        var hasNews = IsPending(Sync) || IsSyncing;
        if (!IsInStep || !hasNews) return;
        SyncGLMLevelData(known: []);
        // A wallet that is on its way isn't sent again: the second one could come so late that it undoes what the other machine has done.
        if (CloudWallet.HasUnsentChanges) SyncGLMUserProfileData(known: []);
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
            IsInStep = levels.Succeeded;
            HasAnswer &= IsInStep;
            if (IsInStep)
            {
                var sent = SyncGLMData(profile.Row, levels.Row, playGames);
                yield return Wait.Until(() => sent.All(call => call.IsFinished));
                if (sent.Any(call => call.Outcome == Outcome.TooLate))
                {
                    // The other machine has won levels in between. This device's wallet gives way to that one.
                    IsInStep = false;
                    After(PushDelay, Sync);
                }
                else
                {
                    // A server whose disk is full still answers, but keeps nothing.
                    HasAnswer = sent.All(call => call.Succeeded || call == CloudCall.Unsent);
                }
            }
        }
        else
        {
            IsInStep = HasAnswer = false;
        }
        removeFBSyncLoading();
        if (isSyncDue) After(0, Sync);
    }

    /// <summary>Merges all that was read, in one frame, and sends the outcome back.</summary>
    CloudCall[] SyncGLMData(CloudRow? profile, CloudRow? levels, PlayGamesRows playGames)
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
        var won = SyncGLMLevelData(levels ?? []);
        var written = profile is null ? InsertNewUserDataInAWS() : SyncGLMUserProfileData(profile);
        GPGSHelper.Instance.Write();
        var settled = ErasureOrder.Settle(profile ?? []);
        var collected = profile?.Number(ProfileRow.CoinsToAdd) is > 0 and { } gift ? Collect(gift) : CloudCall.Unsent;
        return [won, written, settled, collected];
    }

    void Merge(CloudRow? profile, CloudRow? levels, PlayGamesRows playGames)
    {
        CloudWallet.Settle(profile ?? []);
        // The profile row has the whole wallet and is written first. The saved game's coins count only in its absence.
        GPGSHelper.Instance.Merge(playGames, withCoins: profile is null);
        if (levels is not null) LevelRow.Merge(levels);
        if (profile is not null)
        {
            if (DirectionFor(profile) == SyncDirection.AWSToLocal) CloudWallet.Take(profile);
            ProfileRow.Merge(profile);
        }
        UserDataManager.instance.CountFinishedThemes();
        Run.Preferences.Delete(NewCodeKey);
        MainScreen.instance?.AfterGPGSSync();
        Run.State<Listeners>().Merged.Raise();
    }

    SyncDirection DirectionFor(CloudRow profile) =>
        ProfileRow.SummaryOf(profile) != ProfileRow.Summary && CloudHolds(profile) ? SyncDirection.AWSToLocal : SyncDirection.LocalToAWS;

    /// <summary>Whether the cloud's wallet holds against this device's, where the two differ.</summary>
    bool CloudHolds(CloudRow profile)
    {
        if (Run.Preferences.Has(NewCodeKey)) return true;
        var lead = profile.Number(ProfileRow.Games) - UserDataManager.instance.Wallet.TotalPlayedGames;
        if (lead != 0) return lead > 0;
        // Without a server there is no other machine: the cloud's file is damaged, or was cut off by a power failure.
        return !AWSManager.IsLocal && !CloudWallet.HasUnconfirmedChanges && !CloudWallet.IsAheadOf(profile);
    }

    // Of a row that is there, only what differs is written: the other machine may have changed the rest since it was read.

    static CloudCall SyncGLMLevelData(CloudRow known) => known.Lacks(LevelRow.GetLevelDataAttributesForLaunch()) is [_, ..] changes
        ? Cloud.UpdateDataInAWS(Tables.Levels, Cloud.OwnKey, changes, UpdateExpressionType.SET)
        : CloudCall.Unsent;

    CloudCall SyncGLMUserProfileData(CloudRow known)
    {
        var changes = ProfileRow.ChangesOf(known);
        if (CloudWallet.TryConfirm(known))
            return changes is [] ? CloudCall.Unsent : Cloud.UpdateDataInAWS(Tables.Profile, Cloud.OwnKey, changes, UpdateExpressionType.SET);
        var numbers = CloudWallet.NextWrite(known);
        return Cloud.UpdateDataInAWS(Tables.Profile, Cloud.OwnKey, [.. numbers, .. changes], UpdateExpressionType.SET, Confirmation());
    }

    CloudCall InsertNewUserDataInAWS()
    {
        var numbers = CloudWallet.NextWrite(known: []);
        return Cloud.InsertDataInAWS(Tables.Profile, [.. ProfileRow.GetUserDataAttributesForLaunch(insertRequest: true), .. numbers], Confirmation());
    }

    /// <summary>Notes that the cloud has the wallet as it is now, once the write that is about to be sent has succeeded.</summary>
    static Action<bool> Confirmation()
    {
        // An answer may come as the game ends, when no manager is left to ask.
        var (cloud, player, number, sent) = (Cloud, Cloud.UniqueId, CloudWallet.Number, ProfileRow.Summary);
        return isWritten =>
        {
            if (isWritten && player == cloud.UniqueId && number == CloudWallet.Number) CloudWallet.Confirm(sent);
        };
    }

    /// <summary>Coins that the operator has put into the row. They are taken out of it first, so they are credited once.</summary>
    static CloudCall Collect(int gift) => Cloud.UpdateDataInAWS(
        Tables.Profile, Cloud.OwnKey, [new(ProfileRow.CoinsToAdd, 0)], UpdateExpressionType.SET, isTaken =>
    {
        if (isTaken) UserDataManager.instance.Wallet.UpdateFromCoinsToAddData(gift);
    });
}
