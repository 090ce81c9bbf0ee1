using Gridlume.Online;

namespace Gridlume;

// What the privacy screens write.
public sealed partial class AWSManager
{
    public CloudCall UpdatePersonalizeData() => UpdateDataInAWS(Tables.Profile, OwnKey, ProfileRow.AdsChoice(), UpdateExpressionType.SET);

    /// <summary>Taking a request back here also removes its row of the erasure table, in the same write.</summary>
    public CloudCall UpdateDeleteReqData_Userprofile(
        bool DeleteStatus, string Delete_Req_TimeStamp, string Delete_ReqCurrent_TimeStamp, Action<bool>? callback = null) => UpdateDataInAWS(
            Tables.Profile,
            OwnKey,
            ProfileRow.Erasure(DeleteStatus, Delete_Req_TimeStamp, Delete_ReqCurrent_TimeStamp),
            UpdateExpressionType.SET,
            callback);

    /// <summary>The row by which a server erases the player when the time has come.</summary>
    public CloudCall UpdateDeleteReqData_DeleteTable(DateTime due, Action<bool>? callback = null) => UpdateDataInAWS(
        Tables.Erasures,
        [new("Unique_Id", UniqueId)],
        [new("GameName", GDPRController.GameName), new("Delete_Time", CloudTime.Write(due))],
        UpdateExpressionType.SET,
        callback);

    public CloudCall DeleteRecordFrom_DeleteReqTable() => Send(Op.Delete, Tables.Erasures);
}
