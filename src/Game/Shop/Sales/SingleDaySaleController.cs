using System.Globalization;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Runs the sale that has been downloaded: from the moment its window holds and the player has come far enough, until its end.</summary>
public sealed class SingleDaySaleController : Singleton<SingleDaySaleController>
{
    internal const string HighestNextKey = "HighestInAppAmountValue_Next";
    internal const string HighestKey = "HighestInAppAmountValue";

    const string LastAutoOpen = "DySaleLastAutoOpenTime";

    sealed class Listeners
    {
        public Action<bool>? Response;
    }

    /// <summary>A sale has begun (true) or ended.</summary>
    public static event Action<bool>? OnSingleDaySaleResponse
    {
        add => Run.Current.State<Listeners>().Response += value;
        remove => Run.Current.State<Listeners>().Response -= value;
    }

    public bool isSingleDaySaleAvailable { get; private set; }

    /// <summary>That of the sheet, if there is one.</summary>
    public WindowSaleHandler? Window { get; private set; }

    /// <summary>Whatever the sheet calls it, a sale that runs is a festival sale.</summary>
    public RunnungSale runnungSale { get; private set; }

    /// <summary>What the sheet calls it, which selects its titles.</summary>
    public RunnungSale notificationSale { get; private set; }

    /// <summary>0 for a player who had never paid when the sale began.</summary>
    public double HighestInAppAmount { get; private set; }

    static bool HasEnoughLevels => Career.LevelsWon >= Constants.DynamicSale_MinLevel;

    static SpecialsaleController Loader => SpecialsaleController.Instance;

    /// <summary>Takes the window of a new sheet. The sale of the last one ends.</summary>
    public void SetSaleData()
    {
        if (isSingleDaySaleAvailable) StopSingleDaySale();
        Window = Loader.Sale is { } row ? WindowSaleHandler.Read(row.SaleName, row.StartDate, row.EndDate) : null;
        runnungSale = Window?.saleName ?? RunnungSale.None;
    }

    /// <summary>Starts the sale if it is due. If only its art is missing, that is fetched, and this check comes again.</summary>
    /// <param name="isFromLevelComplete">The caller has counted the levels.</param>
    public void CheckforSingleDaySale(bool isFromLevelComplete)
    {
        if (isSingleDaySaleAvailable || Window is not { Holds: true } window) return;
        if (Loader.isAllFilesFilled && (isFromLevelComplete || HasEnoughLevels)) Begin(window);
        else if (HasEnoughLevels) Loader.DownloadZip(Loader.ZipName);
    }

    /// <param name="autoSpawn">Nobody has asked for it, so it opens only if it hasn't done that lately.</param>
    public void ShowSingleDaySale(bool autoSpawn)
    {
        if (!isSingleDaySaleAvailable || !HasEnoughLevels) return;
        if (autoSpawn && !TakeAutomaticTurn()) return;
        InputController.Instance.DisableInputForDelay(1);
        this.Open($"{runnungSale}_SaleScreenPortrait");
    }

    /// <param name="IDToReturn">1 to 7, or 0 for the one that suits the player.</param>
    public SingleDaySaleInfo? GetOfferToDisplay(int IDToReturn)
    {
        var id = IDToReturn != 0 ? IDToReturn : HighestInAppAmount switch { 0 => 2, < 4 => 6, _ => 7 };
        return SingleDaySaleInfo.All.FirstOrDefault(offer => offer.ID == id);
    }

    public void StopSingleDaySale()
    {
        isSingleDaySaleAvailable = false;
        SingleDaySale_TimerController.Instance.StopTimer();
        SingleDaySale_TimerController.Instance.UpdateTimer();
        Run.State<Listeners>().Response.Raise(false);
    }

    /// <summary>Notes a price that was paid. A first payment during a sale changes its offers only from the next run.</summary>
    public void setHightestInAppAmount(string Baseprice)
    {
        if (Amount(Baseprice) <= Amount(Run.Preferences.GetString(HighestNextKey))) return;
        Run.Preferences.SetString(HighestNextKey, Baseprice);
        if (isSingleDaySaleAvailable && Amount(Run.Preferences.GetString(HighestKey)) <= 0) return;
        HighestInAppAmount = Amount(Baseprice);
        Run.Preferences.SetString(HighestKey, Baseprice);
        MainScreen.instance?.btnSingleDaySale.SetPayingUserDesign(true);
    }

    public void UpdateInappCountAfterPurchase()
    {
        var start = Window?.startDateSale ?? default;
        Run.Preferences.Increment($"{runnungSale}_InAppCount_{start.Month}{start.Year:0000}");
    }

    static double Amount(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    void Begin(WindowSaleHandler window)
    {
        isSingleDaySaleAvailable = true;
        runnungSale = RunnungSale.festivalsale;
        notificationSale = window.saleName;
        HighestInAppAmount = Amount(Run.Preferences.GetString(HighestKey));
        Run.Log.Debug($"Sale from {window.startDateSale} to {window.endDateSale}; it is {WindowSaleHandler.Now}.");
        SingleDaySale_TimerController.Instance.StartTimer();
        Run.State<Listeners>().Response.Raise(true);
    }

    /// <summary>A time that can't be read counts as never.</summary>
    bool TakeAutomaticTurn()
    {
        // Both times are local ones.
        var last = StoredTime.ReadUtc(Run.Preferences.GetString(LastAutoOpen))?.DateTime ?? default;
        var isDue = (WindowSaleHandler.Now - last).TotalMinutes > Run.Preferences.GetInt("DynamicSaleAutoOpenTime", 60);
        if (isDue) Run.Preferences.SetString(LastAutoOpen, StoredTime.Write(Run.Clock.Now));
        return isDue;
    }
}
