using static Gridlume.SaleTextSet.SelectTextName;

namespace Gridlume;

/// <summary>The sale's button on the home screen: its picture, its title and the time left.</summary>
public sealed class SaleContainer : Component
{
    /// <summary>Set once the sale of this sheet has opened its screen by itself.</summary>
    public const string HasLaunched = "SaleAutoLaunch";

    const float PictureSide = 68;

    public required Image img50 { get; init; }

    /// <summary>Hidden until a sale runs.</summary>
    public static SaleContainer Add(Node parent, Action pressed)
    {
        var button = parent.AddButton("btnSingleDaySale", 0, 0, 188, 60, Tone.Rose, pressed, 18, 4).Node;
        button.Active = false;
        var content = button.Add("festivalsale_Content").Fill();
        var title = content.AddText("txtsale", 72, 3, 106, 28, new("txtSale", 21)).Node;
        title.Add(new SaleTitle("_MainMenuTitle"));
        title.Theme(Main_SaleFontColor);
        var time = content.AddText("txtTimer", 72, 29, 106, 22, new("", 18, font: Fonts.Bold)).Node;
        time.Add<SingleDaySaleTimer>();
        time.Theme(Main_UptoFontColor);
        return button.Add(new SaleContainer { img50 = button.AddPicture("img50", 38, 22, new Icon(IconKind.Coins, 52)) });
    }

    public void SetPayingUserDesign(bool isPayingUser)
    {
        if (isPayingUser) Show(SaleArt.PayerButton);
    }

    /// <summary>Opens the sale's screen, once for each sheet.</summary>
    public void Launch()
    {
        if (Run.Preferences.Has(HasLaunched)) return;
        Run.Preferences.SetInt(HasLaunched, 1);
        SingleDaySaleController.Instance.ShowSingleDaySale(autoSpawn: true);
    }

    protected override void OnEnable()
    {
        Show(SaleArt.Button);
        SetPayingUserDesign(SingleDaySaleController.Instance.HighestInAppAmount > 0);
    }

    void Show(string picture) => img50.Picture = SpecialsaleController.Instance.LoadDynamicSaleIcons(picture)?.Sized(PictureSide, PictureSide) ?? img50.Picture;
}
