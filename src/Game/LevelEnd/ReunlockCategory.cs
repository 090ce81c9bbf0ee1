using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Opens a locked theme for coins.</summary>
public sealed class ReunlockCategory : Component, IBackVeto
{
    bool isPaid;

    public int categoryIndex { get; set; }
    public bool isTimerCompleted { get; set; }

    /// <summary>The player comes from a won level, and goes on with the next one when he has paid.</summary>
    public bool isFromLevelComplete { get; set; }

    public required Label Title { get; init; }
    public required Label Category { get; init; }
    public required Image Picture { get; init; }

    static int Price => RemoteConfig.instance.category_unlock_required_coins;

    public static Node Layout()
    {
        ReunlockCategory offer = null!;
        var screen = new Node("ReunlockCategory");
        var (body, sheet) = screen.AddPopup(256, 548);
        var title = sheet.AddTitle("txt_unlockCategory");
        sheet.AddClose("btnClose", () => offer.OnCloseButtonPressed());
        sheet.AddSlab("Frame", 120, 68, 304, 194, Tone.Paper, 24, 6);
        var picture = sheet.AddArea("catImage", 128, 76, 288, 172).Add(new Image());
        sheet.AddPicture("Lock", 410, 240, new Icon(IconKind.Lock, 68));
        var name = sheet.AddText("catName", 32, 284, 480, 48, new("", 36, Palette.Ink));
        sheet.AddText("txtToSet", 32, 332, 480, 36, Label.Reading("txtUnlockWithCoinsOnly", Palette.QuietOnPaper));
        sheet.AddButton("btnCoins", 32, 396, 480, 104, Tone.Gold, () => offer.OnCoinsButtonPressed()).AddPriced("txtUnlock", Price);
        body.AddCoins();
        offer = screen.Add(new ReunlockCategory { Title = title, Category = name, Picture = picture });
        return screen;
    }

    public void OnCoinsButtonPressed() => this.Press(OnCoinsButton);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public bool AllowsBack()
    {
        if (!isFromLevelComplete) return true;
        if (isPaid && NextLevel.Exists) NextLevel.Start();
        // The back request itself then closes the won level's screen.
        StackManager.Instance.DeSpawnUIScreen();
        return true;
    }

    protected override void OnStart()
    {
        if (isFromLevelComplete || isTimerCompleted) Title.setTextWithID("txt_keepPlayingCaps");
        Category.setTextWithID($"Category_Name_{categoryIndex}");
        Picture.Picture = new Scene(new CategoryPicture(categoryIndex, 150), 288, 172);
    }

    void OnCoinsButton()
    {
        if (!this.Pay(Price)) return;
        isPaid = true;
        if (isFromLevelComplete)
        {
            CategoryLocks.Open(categoryIndex);
            this.GoBack();
        }
        else
        {
            EpisodeScreen.Instance?.CallCategoryUnlock(isFromVideo: false);
        }
    }
}
