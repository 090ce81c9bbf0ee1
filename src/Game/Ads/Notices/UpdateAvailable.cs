namespace Gridlume;

/// <summary>Invites the player to fetch a newer version. The coins for it come with that version's first start.</summary>
public sealed class UpdateAvailable : Component
{
    internal const string InvitedKey = "Game_Version_Name";

    /// <summary>The coins that go with the invitation. The new version's first start doesn't know the makers' values yet.</summary>
    internal const string PromisedKey = "Game_Version_Coins";

    public static Node Layout()
    {
        var coins = RemoteConfig.instance.gameupdate_coin;
        var screen = new Node();
        var notice = screen.Add<UpdateAvailable>();
        var (_, sheet) = screen.AddPopup(328, 480);
        sheet.AddTitle("txtUpdateTitle");
        sheet.AddClose("btnClose", notice.OnCloseButtonPressed);
        if (coins > 0) sheet.AddTreasure("coinContent", 72, 152, new Icon(IconKind.Coins, 108) { Shade = .3f }, $"+{coins}");
        else sheet.AddPicture("updateContent", 272, 148, new Scene(new Icon(IconKind.Lantern, 120), 480, 152) { Corner = 24 });
        sheet.AddText("txtDescToSet", 40, 236, 464, 80, Label.Reading(coins > 0 ? "txtUpdateRewards" : "txt_update_new", Palette.Ink, 25));
        sheet.AddButton("btnUpdate", 32, 328, 480, 104, Tone.Gold, "txtUpdate", 44, notice.OnUpdateButtonPressed)
            .Node.AddBadge("txtNotificationCountToSet", 464, 8, "1");
        return screen;
    }

    public void OnUpdateButtonPressed() => this.Press(OnUpdateButton);

    public void OnCloseButtonPressed() => this.Press(this.GoBack);

    void OnUpdateButton()
    {
        this.GoBack();
        if (!this.IsOnline("Connection-Lost")) return;
        StorePage.Open();
        Run.Preferences.SetString(InvitedKey, Launch.Version);
        Run.Preferences.SetInt(PromisedKey, RemoteConfig.instance.gameupdate_coin);
    }
}
