using Gridlume.Online;

namespace Gridlume;

// Who the player is to the cloud: a secret code, and the identity that follows from it, which others may see.
public sealed partial class AWSManager
{
    const string CodeKey = "PlayerCode", IdentityKey = "UserUniqueId", ServerKey = "CloudServer", Alone = "none";

    sealed class Listeners
    {
        public Action<bool>? Started, Identified;
        public Action? PlayerChanged;
    }

    PlayerCode? code;
    string? identity;

    public static event Action<bool>? OnAWSInitDone { add => Events.Started += value; remove => Events.Started -= value; }

    /// <summary>The cloud has started, or goes on under another code.</summary>
    public static event Action<bool>? OnAWSUniqueIdFatched { add => Events.Identified += value; remove => Events.Identified -= value; }

    /// <summary>Another code or another server: nothing that was learned of the cloud holds any longer.</summary>
    public static event Action? OnPlayerChanged { add => Events.PlayerChanged += value; remove => Events.PlayerChanged -= value; }

    /// <summary>Empty before the player has agreed to the privacy terms.</summary>
    public string UniqueId => GDPRController.HasConsent ? identity ??= Code.Identity(Region) : "";

    /// <summary>Made when it is first needed. Show it to nobody but its owner, and only when asked.</summary>
    public PlayerCode Code => code ??= StoredCode() ?? Store(PlayerCode.New());

    /// <summary>The key of the player's own row in most tables.</summary>
    public AttributeField[] OwnKey => [new("UniqueId", UniqueId)];

    /// <summary>Who plays on which server.</summary>
    string Account => $"{UniqueId} {NameOf(Run.Preferences.GetString(ServerKey))}";

    static Listeners Events => Run.Current.State<Listeners>();

    static string Region =>
        Settings.Get(IpAddressManager.Instance.gameUserType == GameUser.Local ? "identityPoolTest" : "identityPoolLive").Split(':')[0];

    public void FetchUserCognitoId(Action<RequestStatus> callback) => callback(MaySend ? RequestStatus.Success : RequestStatus.Exception);

    /// <summary>Gives up the code: from now on the player is a stranger to the cloud.</summary>
    public void RemoveCognitoId() => ChangePlayer(PlayerCode.New());

    /// <summary>The profile row behind a code that isn't this device's yet.</summary>
    public CloudCall QueryProfileOf(PlayerCode other) => Send(Op.Read, Tables.Profile, asPlayer: other);

    public void ChangePlayer(PlayerCode other)
    {
        var left = Account;
        (code, identity) = (Store(other), null);
        GoOnFrom(left);
        AnnounceIdentity();
    }

    void AnnounceIdentity()
    {
        Run.Preferences.SetString(IdentityKey, UniqueId);
        Constants.AWSSync = true;
        Events.Identified.Raise(true);
    }

    void NoticeOtherServer()
    {
        // An earlier version noted nothing without a server.
        if (Run.Preferences.GetString(ServerKey) == "") CloudWallet.ForgetServer();
        var left = Account;
        Run.Preferences.SetString(ServerKey, IsLocal ? Alone : CloudLink.Server);
        if (left != Account) GoOnFrom(left);
    }

    /// <summary>Points and prize of a tournament wait until the player is back where they were won.</summary>
    void GoOnFrom(string left)
    {
        StoredTournament.Leave(left);
        Events.PlayerChanged.Raise();
        StoredTournament.ReturnTo(Account);
    }

    /// <summary>What a server is known by, wherever it is now.</summary>
    static string NameOf(string server) => server == "" ? Alone : ServerAddress.Read(server)?.Name ?? server;

    PlayerCode? StoredCode() => Run.Preferences.GetString(CodeKey) is { Length: > 0 } stored ? PlayerCode.Read(DataEncryptor.Decrypt(stored)) : null;

    PlayerCode Store(PlayerCode secret)
    {
        Run.Preferences.SetString(CodeKey, DataEncryptor.Encrypt(secret.Secret));
        return secret;
    }
}
