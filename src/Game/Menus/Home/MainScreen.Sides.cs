using Quillmoor.Controllers;

namespace Gridlume;

// What lies beside the modes.
public sealed partial class MainScreen
{
    public void OnProfileButtonPressed() => OpenPage("ProfileScreen");

    public void OnSettingsButtonPressed() => OpenPage("SettingsScreen");

    public void OnShopButtonPressed() => this.Press(() => this.Open("P_CoinPurchase1"), closedFor: 1);

    public void onAddCoinsBtnPressed() => this.Press(() => this.Open("P_CoinPurchase1"));

    public void OnRemoveAdsButtonPressed() => this.Press(() => this.Open("RemoveAdsNote"), closedFor: 1);

    public void Btn_Dictionary_ToalWord() => OpenPage("WordDictionary");

    public void onCloseBtnPressed() => this.Press(this.GoBack, Tap.Close);

    public void onThemeSaleBtnPressed() => onCloseBtnPressed();

    /// <summary>Its pictures are made in the moment between the press and its opening.</summary>
    void OpenPage(string screen)
    {
        if (InputController.CanInput) StackManager.Instance.Prepare(screen);
        this.Press(() => this.Open(screen), closedFor: 1);
    }
}
