/*
 * Handlers for the home screen's side buttons, each opening one screen by its name through Press;
 * the name must match the screen's exactly, since no compiler checks it.
 */
namespace Gridlume;

// What lies beside the modes.
public sealed partial class MainScreen
{
    public void OnProfileButtonPressed() => this.Press(() => this.Open("ProfileScreen"), closedFor: 1);

    public void OnSettingsButtonPressed() => this.Press(() => this.Open("SettingsScreen"), closedFor: 1);

    public void OnAchievementButtonPressed() => this.Press(() => this.Open("AchievementScreen"), closedFor: 1);

    public void OnShopButtonPressed() => this.Press(() => this.Open("P_CoinPurchase1"), closedFor: 1);

    /// <summary>
    /// Opens the same screen as the shop button, but leaves closedFor at Press's own default.
    /// </summary>
    public void onAddCoinsBtnPressed() => this.Press(() => this.Open("P_CoinPurchase1"));

    public void OnRemoveAdsButtonPressed() => this.Press(() => this.Open("RemoveAdsNote"), closedFor: 1);

    public void OnLeaderboardButtonClick() => this.Press(() => this.Open("LeaderBoard"));

    public void Btn_Dictionary_ToalWord() => this.Press(() => this.Open("WordDictionary"));
}
