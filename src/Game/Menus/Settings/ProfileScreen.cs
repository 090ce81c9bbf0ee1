using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The name and picture by which others know the player, and how his matches went.</summary>
public sealed partial class ProfileScreen : Component, IBackVeto
{
    const int LongestNickname = 15;
    const float PictureSide = 144;

    /// <summary>Who opened it: 0 home or the settings, 1 the end of a tournament, 2 the way to the leaderboard. The last two need a nickname.</summary>
    public int IsfromLeasderBoard { get; set; }

    public required Image avatar { get; init; }
    public required TextField inputField { get; init; }

    /// <summary>Says why a nickname won't do.</summary>
    public required LocalizeText Hint { get; init; }

    public required Button saveButton { get; init; }
    public required Node closeButton { get; init; }

    static UserProfileData Wallet => UserProfile.Instance.UserProfileData_;
    string nickName => inputField.Value.Trim();

    public void OnSaveButtonPressed() => this.Press(OnSaveButton, closedFor: 1);

    public void OnChangeAvatarButtonPressed() => this.Press(() => SS_Customise.Open(Origin.profile), closedFor: 1);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, closedFor: 1);

    public void OnClearTextButtonPressed() => this.Press(OnClearTextButton, Tap.Close, closedFor: 1);

    public bool OnBackButton() => IsfromLeasderBoard == 0 || IsName(Wallet.UserNickName);

    bool IBackVeto.AllowsBack() => OnBackButton();

    public void setProfilePicture() =>
        avatar.Picture = new Scene(new Avatar(UserProfile.Instance.playerAvatar, PictureSide * .94f), PictureSide, PictureSide) { Corner = PictureSide / 2 };

    public void CallForFocus() => inputField.Select();

    protected override void OnEnable()
    {
        SS_Customise.OnAvatarChanged += setProfilePicture;
        setProfilePicture();
        var isNamed = IsName(Wallet.UserNickName);
        var name = isNamed ? Wallet.UserNickName : IsName(Wallet.UserName) ? Wallet.UserName : "";
        // An older version took letters that can't be seen.
        inputField.Value = string.Concat(name.Where(IsWritable));
        inputField.IsSuggestion = !isNamed && inputField.Value != "";
        saveButton.Interactable = false;
        inputField.Edited += Judge;
        inputField.Finished += Judge;
        inputField.Overflowed += SayTooLong;
        inputField.Refused += SayUnwritable;
    }

    protected override void OnStart()
    {
        closeButton.Active = OnBackButton();
        if (closeButton.Active) return;
        // Saving is the only way out, so the name that is suggested can be taken as it stands.
        Judge(inputField.Value);
        Hint.Value = "txtNicknameNeeded".GetTextFromID();
        After(1, CallForFocus);
    }

    protected override void OnDisable()
    {
        SS_Customise.OnAvatarChanged -= setProfilePicture;
        inputField.Edited -= Judge;
        inputField.Finished -= Judge;
        inputField.Overflowed -= SayTooLong;
        inputField.Refused -= SayUnwritable;
        if (IsfromLeasderBoard == 2 && !Run.IsEnding && UserProfile.Instance.isInternetAvailable()) this.Open("LeaderBoard");
    }

    /// <summary>The wallet's word for "none" is no name.</summary>
    static bool IsName(string text) => text is not ("" or UserProfileData.Unset);

    /// <summary>Letters with any accents, digits and the usual signs: no emojis, and nothing that can't be seen.</summary>
    static bool IsWritable(char character) =>
        (char.IsLetterOrDigit(character) || character is >= ' ' and <= '~' or >= '\u0300' and <= '\u036F') && Fonts.Display.Has(character);

    void Judge(string text)
    {
        saveButton.Interactable = IsName(nickName);
        Hint.Value = nickName == UserProfileData.Unset ? "txtNicknameRefused".GetTextFromID() : "";
    }

    void SayTooLong() => Hint.setTextWithID("txtAtMostLetters", new TextFormation("###", LongestNickname));

    void SayUnwritable() => Hint.setTextWithID("txtUnwritable");

    void OnClearTextButton()
    {
        inputField.Value = "";
        CallForFocus();
    }

    void OnSaveButton()
    {
        if (!IsName(nickName)) return;
        Wallet.setUserNickName(nickName);
        UserProfile.Instance.OnProfileUpdateNotification();
        this.GoBack();
    }
}
