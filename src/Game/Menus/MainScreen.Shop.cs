namespace Gridlume;

// What the shops change here. They open over this screen, which isn't enabled anew when they close.
public sealed partial class MainScreen
{
    /// <summary>The shop takes its place.</summary>
    public void disableRemoveAdBtn() => (btnRemoveAds.Active, ShopButton.Active) = (false, true);

    public void InAppRestoreStatus(bool status, IReadOnlyList<string> productList, bool automated)
    {
        if (status && productList.Contains(ProductIds.RemoveAds)) disableRemoveAdBtn();
    }

    void FollowShops()
    {
        InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;
        InAppDataManager.OnRestoreCompleted += InAppRestoreStatus;
        SS_Customise.OnAvatarChanged += ShowFace;
    }

    void LeaveShops()
    {
        InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;
        InAppDataManager.OnRestoreCompleted -= InAppRestoreStatus;
        SS_Customise.OnAvatarChanged -= ShowFace;
    }

    void ShowFace() => Face.Picture = new Avatar(UserProfile.Instance.playerAvatar, 44);

    void InAppPurchaseStatus(string productId, bool success)
    {
        if (success && productId == ProductIds.RemoveAds) disableRemoveAdBtn();
    }
}
