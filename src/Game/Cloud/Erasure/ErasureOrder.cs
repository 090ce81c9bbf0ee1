namespace Gridlume;

/// <summary>
/// The order by which the cloud erases the player's data. What the player has decided last on this device holds, and each sync repeats it:
/// the server may have been away, may have lost its rows, or is another one. The order of another machine is left alone.
/// </summary>
public static class ErasureOrder
{
    /// <summary>The cloud may have an order of this device that the player doesn't want.</summary>
    public static bool IsUnwanted => Consent.DeleteReqStatus && !GDPRController.IsErasurePending;

    static GDPR_Data Consent => GDPRController.UserGDPR_Data;

    static AWSManager Cloud => AWSManager.Instance;

    public static CloudCall Settle(CloudRow profile)
    {
        var isGiven = profile.Flag(ProfileRow.ErasureWanted) == true;
        if (GDPRController.IsErasurePending) return isGiven ? CloudCall.Unsent : Give();
        // The player may have taken it back while he was elsewhere, or alone.
        var isOwn = Consent.DeleteReqCurretTimeStamp != GDPR_Data.Never && profile.Text(ProfileRow.ErasureAskedAt) == Consent.DeleteReqCurretTimeStamp;
        return IsUnwanted || isGiven && isOwn ? TakeBack() : CloudCall.Unsent;
    }

    /// <summary>With the first write the cloud drops the order, too.</summary>
    static CloudCall TakeBack() => Cloud.UpdateDeleteReqData_Userprofile(false, GDPR_Data.Never, GDPRController.GetCurrentTime(), isWritten =>
    {
        if (!isWritten) return;
        Cloud.DeleteRecordFrom_DeleteReqTable();
        // The player may have asked anew while this was on its way.
        if (GDPRController.IsErasurePending) Give();
        else GDPRController.SetDeleteReqStatus(false);
    });

    static CloudCall Give() => GDPRController.UnixTimeStampToDateTime(Consent.DeleteReqTime) is not { } due
        ? CloudCall.Unsent
        : Cloud.UpdateDeleteReqData_DeleteTable(due, isWritten =>
        {
            if (isWritten && GDPRController.IsErasurePending)
                Cloud.UpdateDeleteReqData_Userprofile(true, Consent.DeleteReqTime, Consent.DeleteReqCurretTimeStamp);
        });
}
