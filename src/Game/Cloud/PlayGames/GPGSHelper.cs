using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

public enum SaveGameOperation { Save, Open, Delete }

/// <summary>
/// The play-games layer: signing in, the saved game, and twenty achievements. The player's code is the account, so signing in can't
/// fail. Its rows travel with every sync of <see cref="DataBaseManager"/>, which reads before it writes.
/// </summary>
public sealed class GPGSHelper : Singleton<GPGSHelper>, IOutsideService
{
    public const string SyncKey = "GPGS_SyncStatus";

    const string filename = "GLMGameData", FeatsName = "Progress", Contents = "Data";

    sealed class Listeners
    {
        public Action? Changed;
    }

    bool isGPGSLogin;

    // What the cloud held at the last sync. None unless that read succeeded; then nothing is written either.
    string? knownSavedGame;
    CloudRow? knownFeats;

    string? lastWritten;

    /// <summary>The player has signed in, or switched the saved game on or off.</summary>
    public static event Action? OnGPGSUpdateResponse
    {
        add => Run.Current.State<Listeners>().Changed += value;
        remove => Run.Current.State<Listeners>().Changed -= value;
    }

    public string MeId => isGPGSLogin ? Cloud.UniqueId : "";

    float IOutsideService.StartsAfter => 0;

    static AWSManager Cloud => AWSManager.Instance;

    /// <summary>The silent sign-in. A player who waits for their data to be erased is left alone.</summary>
    public void Init()
    {
        if (Constants.isGPGSEnable && Run.Preferences.GetInt(GDPRController.ErasurePendingKey) != 1) Login(callAchievement: false);
    }

    public void Login(bool callAchievement)
    {
        if (!GDPRController.HasConsent || isGPGSLogin) return;
        isGPGSLogin = true;
        Run.Preferences.SetInt("GPGS_LoginStatus", 1);
        ConnectSync();
        if (ModeLevel.Total.Value > 1) UpdateAchievementsProgress(FeatIds.LevelWon, 1);
        if (isSynced()) SavedGameServices(SaveGameOperation.Open);
        if (callAchievement) After(.5f, ShowAchievement);
    }

    public bool isLoggedIn() => isGPGSLogin;

    public bool isSynced() => isGPGSLogin && Run.Preferences.GetInt(SyncKey, 1) == 1;

    public void DisconnectSync()
    {
        Run.Preferences.SetInt(SyncKey, 0);
        knownSavedGame = null;
        ConnectSync();
    }

    /// <summary>Tells the screens how things stand.</summary>
    public void ConnectSync() => Run.State<Listeners>().Changed.Raise();

    public void SavedGameServices(SaveGameOperation status)
    {
        if (!isGPGSLogin) return;
        if (status == SaveGameOperation.Delete) Commit("");
        else DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
    }

    public void UpdateCurrentGPGSData()
    {
        if (isSynced()) SavedGameServices(SaveGameOperation.Save);
    }

    public void ShowAchievement()
    {
        if (isGPGSLogin) StackManager.Instance.SpawnUIScreen("GPGS_Achievements");
    }

    /// <param name="id">1 to 20; any other does nothing.</param>
    /// <param name="value">Steps, for one that has several.</param>
    public void UpdateAchievementsProgress(int id, int value)
    {
        if (!isGPGSLogin || Feat.Find(id) is not { IsUnlocked: false } feat) return;
        if (feat.Steps == 1) UnlockAchievement(feat);
        else IncrementAchievement(feat, value);
        DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
    }

    internal PlayGamesRows Read() => new(
        isSynced() ? Cloud.QueryDataFromAWS(Tables.SavedGames, [new("Name", filename)]) : CloudCall.Unsent,
        isGPGSLogin ? Cloud.QueryDataFromAWS(Tables.Achievements, [new("Name", FeatsName)]) : CloudCall.Unsent);

    /// <param name="withCoins">The coins of a saved game that is further replace the wallet's.</param>
    internal void Merge(PlayGamesRows rows, bool withCoins)
    {
        knownFeats = rows.Feats.Succeeded ? rows.Feats.Row ?? [] : null;
        foreach (var feat in Feat.All) feat.RaiseTo(knownFeats?.Number(feat.Id) ?? 0);

        knownSavedGame = rows.SavedGame.Succeeded && isSynced() ? rows.SavedGame.Row?.Text(Contents) ?? "" : null;
        // After a won level the cloud mostly has what this game wrote a moment ago, and that needn't be read in a frame.
        if (knownSavedGame is not null && knownSavedGame != lastWritten) LoadSaveStringdata(knownSavedGame, withCoins);
    }

    internal void Write()
    {
        if (knownSavedGame is not null && GPGSData.OfThisDevice().ToJson() is var text && text != knownSavedGame) Commit(text);
        var feats = Feat.All.Where(feat => feat.Progress > 0).Select(feat => new AttributeField(feat.Id, feat.Progress));
        if (knownFeats?.Lacks(feats) is [_, ..] gained) Cloud.UpdateDataInAWS(Tables.Achievements, [new("Name", FeatsName)], gained, UpdateExpressionType.SET);
    }

    void IOutsideService.StartService()
    {
        Task.Run(GPGSData.Rehearse);
        Init();
    }

    protected override void OnEnable() => AWSManager.OnPlayerChanged += Forget;

    protected override void OnDisable() => AWSManager.OnPlayerChanged -= Forget;

    void Forget() => (knownSavedGame, knownFeats, lastWritten) = (null, null, null);

    static void UnlockAchievement(Feat feat) => feat.RaiseTo(feat.Steps);

    static void IncrementAchievement(Feat feat, int incVal) => feat.RaiseTo((long)feat.Progress + incVal);

    void LoadSaveStringdata(string text, bool withCoins)
    {
        if (GPGSData.Read(text) is not { } saved) return;
        var lead = saved.TotalCompletedLevels - ModeLevel.Total.Value;
        if (withCoins && lead > 0 && saved.coinBalance != UserProfile.Instance.GetTotalCoin())
            UserDataManager.instance.Wallet.ResetCoins(saved.coinBalance);
        saved.MergeProgress();
        if (lead <= 0) return;
        // Who has played elsewhere needs no introduction.
        Run.Preferences.SetInt(EpisodeScreen.CategoryHelpKey, 1);
        Run.Preferences.SetInt(EpisodeScreen.GridHelpKey, 1);
    }

    void Commit(string text)
    {
        lastWritten = text;
        var description = $"Updated Game at: {StoredTime.Write(Run.Clock.Now)}";
        Cloud.InsertDataInAWS(Tables.SavedGames, [new("Name", filename), new("Description", description), new(Contents, text)]);
    }
}
