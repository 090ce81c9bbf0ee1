namespace Gridlume;

/// <summary>What is being played, and how far each mode has come. Read through <see cref="UserProfile"/>.</summary>
public sealed class SessionState
{
    public GameMode CurrentGameMode = GameMode.Classic_WithTimer;
    public DifficultyType mode = DifficultyType.WithTimer;
    public Language language = Language.EN;
    public string category = "";
    public string CurrentSpecialMode = "";
    public int CurrentLevel = 1;
    public int slotno;
    public MultiPlayer_SubMode multiplayerSubmode;

    public int LastUnlockLevelClassicWT = 1;
    public int LastUnlockLevelClassicWOT = 1;
    public int LastUnlockLevelCasual = 1;
    public int LastUnlockLevelRushMode = 1;
    public int LastUnlockLevelUpWord_Timer = 1;
    public int LastUnlockLevelUpWord_NoTimer = 1;

    /// <summary>What can be bought or earned at the moment.</summary>
    public CustomiseData_Scriptable Catalogue = CustomiseData_Scriptable.Read(Run.Current.Resources.Text("customise")!);

    /// <summary>Something in the wallet changed: what, and how much there is now.</summary>
    public Action<GameDataType, int>? WalletChanged;

    public Action? WalletSaved;
}
