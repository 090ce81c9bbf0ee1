using System.Globalization;
using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

// What the operator sets for all players.
public sealed partial class DataBaseManager
{
    public bool isNativeShareBannerConstantFetched { get; private set; }

    public void FillGLMConstantsData(IEnumerable<CloudRow> rows)
    {
        foreach (var constant in rows.Select(AttributeData.From).OfType<AttributeData>()) Apply(constant);
    }

    /// <summary>The stamps by which the shop knows that the sale's sheets have changed.</summary>
    public void FillDynamicSaleConstantData(IEnumerable<CloudRow> rows)
    {
        foreach (var (name, stamp) in rows.Select(AttributeSaleData.From).OfType<AttributeSaleData>())
        {
            var preference = name switch
            {
                "GLM_Google_DynamicSaleDataUpdate" => "DynamicSaleDataUpdate2",
                "DynamicSaleLocalizationUpdate2" => "DynamicSaleLocalizationUpdate2",
                _ => null,
            };
            if (preference is not null) Run.Preferences.SetString(preference, stamp);
        }
        SpecialsaleController.Instance.LoadDynamicSale();
    }

    /// <summary>Offers a newer version to a player who is at home, if there is a page to get it from.</summary>
    public void CheckForGameUpdate(string retrievedVersion)
    {
        if (InAppUpdateController.IsOlder(Launch.Version, retrievedVersion) && StorePage.Exists && StackManager.Instance.PeekScreenName() == "MainScreen")
            StackManager.Instance.SpawnUIScreen("UpdateAvailable");
    }

    public void FacbookBtnFormAWS()
    {
        Constants.isFacebookAvaiable = false;
        if (Run.Preferences.GetInt("IsEnableFaceBook", 1) != 0) FacebookManager.Instance.InitFacebook();
    }

    void ReadConstants()
    {
        Cloud.ScanDataFromAWS(Tables.Constants, OnScanDataFatched: (rows, _) => FillGLMConstantsData(rows ?? []));
        Cloud.ScanDataFromAWS(Tables.SaleStamps, OnScanDataFatched: (rows, _) => FillDynamicSaleConstantData(rows ?? []));
    }

    void Apply(AttributeData constant)
    {
        var (name, value, flag) = constant;
        var stored = Run.Preferences;
        int? number = int.TryParse(value, CultureInfo.InvariantCulture, out var whole) ? whole : null;
        switch (name)
        {
            case "Google_Update_Version":
                CheckForGameUpdate(value);
                break;
            case "Google_FbEventLogEnable":
                FacebookManager.Instance.ChangeAutoLogAppEventStatus(flag);
                break;
            case "Google_Force_Update":
                InAppUpdateController.Instance.SetGameUpdatePreference(value);
                break;
            case "Google_Update_App_Access" when number is { } access:
                stored.SetInt(InappUpdatePopup.MayWaitKey, access);
                break;
            case "NativeShareBannerFlag" when number is { } set:
                ShareBanners.UseSet(set);
                isNativeShareBannerConstantFetched = true;
                break;
            case "IsEnableFaceBook":
                stored.SetInt(name, number ?? 1);
                FacbookBtnFormAWS();
                break;
            case "SingleDaySaleCapLevel":
                stored.SetInt(name, number ?? 5);
                break;
            case "DynamicSaleAutoOpenTime":
                stored.SetInt(name, number ?? 60);
                break;
        }
    }
}
