using Gridlume.Online;

namespace Gridlume;

// Who the player is to the cloud: a secret code, and the identity that follows from it, which others may see.
public sealed partial class AWSManager
{
    const string CodeKey = "PlayerCode", IdentityKey = "UserUniqueId", ServerKey = "CloudServer";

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
        (code, identity) = (Store(other), null);
        Events.PlayerChanged.Raise();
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
        if (Run.Preferences.GetString(ServerKey) == CloudLink.Server) return;
        Run.Preferences.SetString(ServerKey, CloudLink.Server);
        Events.PlayerChanged.Raise();
    }

    PlayerCode? StoredCode() => Run.Preferences.GetString(CodeKey) is { Length: > 0 } stored ? PlayerCode.Read(DataEncryptor.Decrypt(stored)) : null;

    PlayerCode Store(PlayerCode secret)
    {
        Run.Preferences.SetString(CodeKey, DataEncryptor.Encrypt(secret.Secret));
        return secret;
    }
}
