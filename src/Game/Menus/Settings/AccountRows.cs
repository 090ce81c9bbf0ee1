/*
 * Keeps the settings' sign-in rows in step with two services. AddTo builds the rows and then the
 * component, whose OnEnable listens to both services and shows their present state. A press on the
 * sync button either disconnects or begins a sign-in, whose result reaches OnGPGSResponseUpdate by
 * event or by a direct call. The social row works likewise through
 * FacebookManager_OnLoginResponse.
 */
namespace Gridlume;

/// <summary>The rows of the settings that are about signing in: the saved game in the cloud, the player's code, a social network.</summary>
public sealed class AccountRows : Component
{
    /// <summary>A sign-in that was begun here waits for its result.</summary>
    bool isGpgsSignInButtonPressed;

    public required Node GPGSLoginBtn { get; init; }
    public required LocalizeText txtFBLoginStatus { get; init; }

    /// <summary>What signing in to the social network brings.</summary>
    public required Badge facebookCoinIcon { get; init; }

    static GPGSHelper Games => GPGSHelper.Instance;

    public static void AddTo(Node list)
    {
        // The buttons are made before the component, so their lambdas read this variable when
        // pressed, by which time it is set.
        AccountRows rows = null!;
        var sync = list.AddListRow("GPGSLoginBtn", 0, GlyphKind.Gamepad, 0xFF4FB36C, "txtSyncEntry");
        var connect = AddAction(sync, "Btn-Connect", () => rows.LoginToGPGS());
        // Both labels lie in the same place; setGPGSUI shows one and hides the other.
        connect.AddText("Connect", 10, 0, 136, 44, new("txtConnect", 21));
        connect.AddText("DisConnect", 10, 0, 136, 44, new("txtDisconnect", 21));

        var code = list.AddLinkRow("btnPlayerCode", 0, GlyphKind.Lock, 0xFF4A9BF0, "txtPlayerCode");
        code.Pressed += () => code.Press(() => code.Open("PlayerCode"));

        var social = list.AddListRow("fb_login", 0, GlyphKind.Smile, 0xFF4A9BF0, "txtSocialAccount");
        social.Active = Constants.isFacebookAvaiable;
        var signIn = AddAction(social, "btnSocial", () => rows.OnFacebookButtonPressed());
        // A stored reward goes before the remote one.
        var reward = list.Run.Preferences.GetInt(SS_FacebookLogin.RewardKey, RemoteConfig.instance.fb_login_reward);
        rows = list.Add(new AccountRows
        {
            GPGSLoginBtn = sync,
            txtFBLoginStatus = signIn.AddText("Status", 10, 0, 136, 44, new("txt_login", 21)),
            facebookCoinIcon = signIn.AddBadge("Reward", 132, -6, $"+{reward}", 25, Tone.Gold),
        });
    }

    public void LoginToGPGS() => this.Press(delay: 0, action: () =>
    {
        if (Games.isSynced())
        {
            Games.DisconnectSync();
            GPGS_Sync.TellDisconnected();
            return;
        }
        // Set before Login, since the event may come while Login still runs. The handler clears
        // the mark, so if it is still set afterwards, the handler is called by hand.
        isGpgsSignInButtonPressed = true;
        Games.Login(callAchievement: false);
        // One who is signed in already, or can't be, causes no event.
        if (isGpgsSignInButtonPressed) OnGPGSResponseUpdate();
    });

    public void OnGPGSResponseUpdate()
    {
        // The mark lets one press open one popup. An event that comes later, or without a press,
        // merely refreshes the row and the saved game.
        if (isGpgsSignInButtonPressed)
        {
            isGpgsSignInButtonPressed = false;
            if (Games.isLoggedIn()) Run.Preferences.SetInt(GPGSHelper.SyncKey, 1);
            this.Open(Games.isLoggedIn() ? "GPGS_Sync-Connected" : "GPGS_Sync-Failed");
        }
        setGPGSUI();
        if (Games.isSynced()) Games.SavedGameServices(SaveGameOperation.Open);
    }

    public void setGPGSUI()
    {
        GPGSLoginBtn.Active = Constants.isGPGSEnable;
        // These paths repeat the names given in AddTo; if one is renamed there alone, Find has
        // nothing to return and this fails.
        GPGSLoginBtn.Find("Btn-Connect/Connect")!.Active = !Games.isSynced();
        GPGSLoginBtn.Find("Btn-Connect/DisConnect")!.Active = Games.isSynced();
    }

    public void OnFacebookButtonPressed() => this.Press(closedFor: 2, action: () =>
    {
        if (!this.IsOnline()) return;
        // Signing out is asked about first, in DisconnectFromFacebook; signing in begins at once.
        if (FacebookManager.Instance.IsUserLoggedIn()) this.Open("DisconnectFromFacebook");
        else FacebookManager.Instance.Login();
    });

    public void FacebookManager_OnLoginResponse(bool success)
    {
        txtFBLoginStatus.setTextWithID(success ? "txt_logout" : "txt_login");
        facebookCoinIcon.Node.Active = !success;
    }

    protected override void OnEnable()
    {
        // These events belong to the classes and not to an object, so OnDisable has to take the
        // handlers off again, or they would still run for closed settings and pile up when
        // reopened.
        GPGSHelper.OnGPGSUpdateResponse += OnGPGSResponseUpdate;
        FacebookManager.OnLoginResponse += FacebookManager_OnLoginResponse;
        setGPGSUI();
        // No event tells of a sign-in that happened earlier, so the handler is called once with
        // the present state.
        FacebookManager_OnLoginResponse(FacebookManager.Instance.IsUserLoggedIn());
    }

    protected override void OnDisable()
    {
        GPGSHelper.OnGPGSUpdateResponse -= OnGPGSResponseUpdate;
        FacebookManager.OnLoginResponse -= FacebookManager_OnLoginResponse;
    }

    /// <summary>A small button at the end of a row, whose name makes room for it.</summary>
    static Node AddAction(Node row, string name, Action pressed)
    {
        // The name now ends at 62 + 252 = 314, 10 short of the button.
        row.Find("Text")!.Place(62, 0, 252, 64);
        return row.AddButton(name, 324, 8, 156, 48, Tone.Dusk, pressed).Node;
    }
}
