/*
 * Asks the player to pay or cancel, and reports the choice through two callbacks. Ask builds the
 * node tree and hangs it on the root; OnEnable then holds input and play time, listens for keys
 * and slides the sheet in. Both buttons and the Back key end in Answer, which calls Buy or Decline
 * once, shows the check mark if it was paid, and slides the sheet out before destroying its node.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The test store's question. It is the store's and not the game's, so it lies above all screens and on no stack, and the game
/// stands still until it is answered.
/// </summary>
public sealed class TestStoreSheet : Component
{
    const float Top = 600, Height = 480, Sliding = .26f, Thanking = .7f;

    bool isAnswered;

    public required Night Night { get; init; }
    public required Node Sheet { get; init; }
    public required Node Choices { get; init; }
    public required Node PaidMark { get; init; }

    /// <summary>Answers whether it was paid.</summary>
    public required Func<bool> Buy { get; init; }
    public required Action Decline { get; init; }

    public static void Ask(SkuData product, Func<bool> buy, Action cancel)
    {
        // The buttons are made before the component that needs their nodes. Their handlers capture
        // this variable and read it only when pressed, by which time it has been assigned.
        TestStoreSheet question = null!;
        var root = new Node("TestStoreSheet") { Layer = 90 }.Fill();
        var night = root.Add("Night").Fill().Add(new Night(.5f));
        night.Node.Add<TouchShield>();
        var sheet = root.AddSheet("Sheet", 48, Top, Popup.Width, Height).Node;
        sheet.AddTitle("txtTestStore", 30, 70);
        AddProduct(sheet, product);
        var note = new Label("txtTestPurchase", 25, Palette.QuietOnPaper, Fonts.Bold);
        sheet.AddRow("Note", 32, 188, 480, 40, new Sign(GlyphKind.Info, 28, Palette.QuietOnPaper), note);
        var choices = sheet.AddArea("Choices", 32, 248, 480, 192);
        choices.AddButton("btnStoreBuy", 0, 0, 480, 104, Tone.Gold, "txtBuy", 44, () => question.Answer(buys: true));
        choices.AddButton("btnStoreCancel", 0, 120, 480, 72, Tone.Dusk, "txtCancelPurchase", 25, () => question.Answer(buys: false));
        var paid = sheet.AddPicture("Paid", 272, 340, new BadgePlate(120, 120, Tone.Mint) { OnPaper = true }).Node;
        paid.AddSign("Check", 60, 60, GlyphKind.Check, 92, Palette.Light);
        paid.Active = false;
        question = root.Add(new TestStoreSheet { Night = night, Sheet = sheet, Choices = choices, PaidMark = paid, Buy = buy, Decline = cancel });
        Run.Current.Root.Add(root);
    }

    protected override void OnEnable()
    {
        InputController.Hold(this);
        PlayTime.Hold(this);
        Run.KeyPressed += OnKey;
        Slide(0, 1, Ease.OutCubic);
    }

    /// <summary>
    /// The run outlives the sheet, so a handler left behind would keep a destroyed sheet answering
    /// keys.
    /// </summary>
    protected override void OnDisable() => Run.KeyPressed -= OnKey;

    static void AddProduct(Node sheet, SkuData product)
    {
        var row = sheet.AddSurface("Product", 32, 60, 480, 116, (w, h) => new Dent(w, h) { Strength = .55f }).Node;
        row.AddPicture("Icon", 64, 58, new Icon(product.sku == ProductIds.RemoveAds ? IconKind.NoAds : IconKind.Coins, 80));
        var name = new Label($"txtProduct_{product.inappdescription}", 30, Palette.Ink) { Align = Align.Start };
        row.AddText("Name", 124, 18, 336, 44, name).Fill(product.Coins.Grouped());
        row.AddText("Price", 124, 62, 336, 36, new(product.price, 25, Palette.QuietOnPaper) { Align = Align.Start });
    }

    void OnKey(Key key)
    {
        if (key == Key.Back) Answer(buys: false);
    }

    void Answer(bool buys)
    {
        // The sheet is still there during the thanks and the slide out. Without this flag a second
        // press, or the Back key, could charge again or decline a paid order.
        if (isAnswered) return;
        isAnswered = true;
        UIAudioController.Instance.PlaySoundClip(buys ? Clips.ButtonTapSound : Clips.Close_Button);
        if (!buys) Decline();
        // Buy runs only if the player chose to buy. It can still return false, as with
        // StoreBehavior.Fail, and then the sheet leaves without thanks.
        var isPaid = buys && Buy();
        if (isPaid) ShowPaid();
        // A paid sheet stays .7 seconds for the check mark and then takes .26 to slide out; an
        // unpaid one doesn't wait for the .7.
        After(isPaid ? Thanking : 0, () => Slide(1, 0, Ease.InSine).OnEnd(Node.Destroy));
    }

    void ShowPaid()
    {
        (Choices.Active, PaidMark.Active) = (false, true);
        PaidMark.Kindle();
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Green_Check_mark, 0);
    }

    /// <summary>From below the canvas (0) to its place (1), or back.</summary>
    Tween Slide(float from, float to, Ease ease)
    {
        // Sets the starting look at once, so that the sheet doesn't depend on the tween's first
        // step for it.
        Show(from);
        return this.Change(from, to, Sliding, Show, ease);

        // With a height of 480, a share of 0 gives a shift of -240 and no opacity, .5 gives -120
        // and half opacity, and 1 gives no shift and full opacity.
        void Show(float share) => (Night.Opacity, Sheet.Opacity, Sheet.Shift) = (share, share, new(0, (share - 1) * Height / 2));
    }
}
