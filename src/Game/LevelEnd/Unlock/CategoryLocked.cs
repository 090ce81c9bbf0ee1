using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Opens the current theme: for good with keys, or for some hours with a video.</summary>
public sealed class CategoryLocked : Component, IBackVeto
{
    internal const string OpenedByVideoKey = "TotalUnlockedCategories";

    /// <summary>After so many themes, videos open only one at a time.</summary>
    const int AtOnce = 3;

    bool hasUnlockedCategory;

    public required Label txtToSet { get; init; }

    /// <summary>The player comes from a won level, and goes on with the next one when the theme is open.</summary>
    public bool isFromLevelComplete { get; set; }

    static int requiredKeys => RemoteConfig.instance.category_unlock_required_keys;

    static int Hours => RemoteConfig.instance.category_unlock_with_video_hours;

    static int Theme => Math.Max(1, UserProfile.Instance.GetCurruntCategoryId(false));

    public static Node Layout()
    {
        var screen = new Node("CategoryLocked");
        var (body, sheet) = screen.AddPopup(252, 620);
        var description = sheet.AddText("txtToSet", 40, 272, 464, 84, Label.Reading("txtCategoryLockedDesc1", Palette.Ink, 25));
        var offer = screen.Add(new CategoryLocked { txtToSet = description });
        sheet.AddTitle("txt_unlockCategory");
        sheet.AddClose("btnClose", offer.OnCloseButtonPressed);
        sheet.AddPicture("Picture", 272, 164, new Scene(UserProfile.Instance.GetCategorySprite(150), 480, 192) { Corner = 24 });
        sheet.AddPicture("Lock", 480, 236, new Icon(IconKind.Lock, 68));
        sheet.AddButton("btnKeys", 32, 372, 480, 104, Tone.Gold, offer.OnKeysButtonPressed).AddPriced("txtUnlock", requiredKeys, currency: IconKind.Key);
        var txtUnlockNow = new Label("txt_unlockNow", 25);
        txtUnlockNow.Fill(Hours);
        var video = sheet.AddVideoButton("btnWatchVideo", 32, 492, 480, 84, Tone.Dusk, txtUnlockNow, offer.OnVideoButtonPressed);
        screen.Add(new VideoButton { Button = video.Node });
        body.AddWallet(GameDataType.Key, 488, offer.OnKeyPlusButtonPressed, width: 128);
        return screen;
    }

    public void OnVideoButtonPressed() => this.Press(OnVideoButton);

    public void OnKeysButtonPressed() => this.Press(OnKeysButton);

    public void OnKeyPlusButtonPressed() => this.Press(() => this.Open("P_KeyPurchase1"));

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public bool AllowsBack()
    {
        if (isFromLevelComplete) NextLevel.LeaveUnlockOffer(hasUnlockedCategory);
        return true;
    }

    protected override void OnStart() =>
        txtToSet.setTextWithID(isFromLevelComplete ? "txt_timeOVer" : "txtCategoryLockedDesc1", new TextFormation("###", requiredKeys));

    void OnVideoButton()
    {
        if (Run.Preferences.GetInt(OpenedByVideoKey) >= AtOnce && UserProfile.Instance.isCategoryTimerRunning()) this.Open("P_TimerInProgress");
        else VideoOffer.Show(this, AdPlacement.Category, OnVideoAdCompleted);
    }

    void OnVideoAdCompleted()
    {
        Run.Preferences.Increment(OpenedByVideoKey);
        Unlock(isFromVideo: true);
    }

    /// <summary>A price of nothing, or less, is a mistake and buys nothing. What was bought on the other machine isn't sold again.</summary>
    void OnKeysButton()
    {
        if (CategoryLocks.IsOpenForGood(Theme) || requiredKeys > 0 && this.Pay(requiredKeys, GameDataType.Key)) Unlock(isFromVideo: false);
    }

    void Unlock(bool isFromVideo)
    {
        hasUnlockedCategory = true;
        if (isFromLevelComplete || EpisodeScreen.Instance is not { } chooser)
        {
            ActivateTimerForCategory(isFromVideo);
            return;
        }
        chooser.Unlock.Offered = Theme;
        chooser.CallCategoryUnlock(isFromVideo);
    }

    void ActivateTimerForCategory(bool isFromVideo)
    {
        if (isFromVideo) CategoryLocks.OpenFor(Theme, TimeSpan.FromHours(Hours));
        else CategoryLocks.Open(Theme);
        this.GoBack();
    }
}
