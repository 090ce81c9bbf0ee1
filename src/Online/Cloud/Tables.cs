namespace Gridlume.Online;

/// <summary>The cloud's tables, and what a player may do with each.</summary>
public static class Tables
{
    public const string Profile = "GLM_UserProfile";
    public const string Levels = "GLM_LevelProgress";
    public const string SavedGames = "SavedGames";
    public const string Achievements = "Achievements";
    public const string Purchases = "GLM_Purchasedetails";
    public const string Exceptions = "GLM_ExceptionData";
    public const string Feedback = "qm_feedbackdata";
    public const string Support = "SupportData";
    public const string CategoryCounters = "GLM_AggregatedData";
    public const string SaleCounters = "GLM_DySale_Details";
    public const string Erasures = "Personalizedata_DeleteReq_Info";
    public const string Slots = "GLM_Tournament_Slot";
    public const string Tournaments = "GLM_Tournament";
    public const string Constants = "GLM_Constants";
    public const string SaleStamps = "DynamicSaleDetails";

    /// <summary>Null for a table that there isn't.</summary>
    internal static Op[]? Rights(string table) => table switch
    {
        Profile or Levels or SavedGames or Achievements => [Op.Read, Op.Put, Op.Set],
        Purchases or Exceptions or Feedback or Support => [Op.Put, Op.Set],
        CategoryCounters or SaleCounters => [Op.Add],
        Erasures => [Op.Set, Op.Delete],
        Slots => [Op.Read, Op.Board, Op.Put, Op.Set],
        Tournaments or Constants or SaleStamps => [Op.Scan],
        _ => null,
    };

    internal static bool HasOneRowPerPlayer(string table) => table is Profile or Levels or Erasures;
}
