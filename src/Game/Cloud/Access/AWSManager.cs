using Gridlume.Online;

namespace Gridlume;

public enum UpdateExpressionType { SET, ADD }

/// <summary>
/// The one gate to the cloud's tables and files. Before it has started, and while offline, a table operation sends nothing and
/// calls nobody back; the <see cref="CloudCall"/> that it returns ends in any case.
/// </summary>
public sealed partial class AWSManager : Singleton<AWSManager>, IOutsideService, IUpdate
{
    public enum RequestStatus { Success = 1, Exception, Processing }

    /// <summary>How a download ends.</summary>
    public const int Downloaded = 1, NotFound = 0, Offline = -1;

    const float UntilLastError = 7;

    bool hasStarted;

    public bool isAWSAvailable { get; private set; }

    /// <summary>There is no server: all rows stay in a database on this device.</summary>
    public static bool IsLocal => CloudLink.Server == "";

    float IOutsideService.StartsAfter => 1.2f;

    /// <summary>
    /// Nothing goes out before the player has agreed, or once their data is due to be erased. Nor from a game that has stopped saving for
    /// good: the cloud would keep what the device is going to forget. A full disk is no reason: then the cloud may save what was bought.
    /// </summary>
    static bool MaySend =>
        GDPRController.HasConsent && !GDPRController.IsErasureDue && !Run.Current.Files.HasStopped && UserProfile.Instance.isInternetAvailable();

    public void callInitOfAwsData()
    {
        if (hasStarted) return;
        hasStarted = isAWSAvailable = true;
        Events.Started.Raise(true);
        NoticeOtherServer();
        AnnounceIdentity();
        After(UntilLastError, LogCapture.Instance.uploadLastError);
    }

    public void EnableAWS() => isAWSAvailable = true;

    /// <summary>All rows of one of the operator's tables. The callback gets none after an error; every answer is the last page.</summary>
    public CloudCall ScanDataFromAWS(
        string table, IReadOnlyList<QueryConditions>? conditions = null, Action<IReadOnlyList<CloudRow>?, bool>? OnScanDataFatched = null) =>
        Send(Op.Scan, table, call: new() { Conditions = conditions ?? [], Ended = Page(OnScanDataFatched) });

    /// <summary>The player's own row with that key, or no row.</summary>
    public CloudCall QueryDataFromAWS(
        string table, IEnumerable<QueryConditions>? key = null, Action<IReadOnlyList<CloudRow>?, bool>? OnQueryDataFatched = null)
    {
        var fields = key?.Select(part => new AttributeField(part.fieldName, part.fieldValue)) ?? [];
        return Send(Op.Read, table, KeyOf(fields), call: new() { Ended = Page(OnQueryDataFatched) });
    }

    /// <summary>Changes or adds to some values of a row, and makes the row if there is none.</summary>
    public CloudCall UpdateDataInAWS(
        string table, IReadOnlyList<AttributeField> key, IReadOnlyList<AttributeField> values, UpdateExpressionType UET,
        Action<bool>? OnUpdateDataStatus = null)
    {
        // Counters hold nothing but numbers, and a slot row is only ever made by joining.
        var namesItself = UET == UpdateExpressionType.SET && table != Tables.Slots;
        var op = UET == UpdateExpressionType.ADD ? Op.Add : Op.Set;
        return Send(op, table, KeyOf(key), namesItself ? [.. key, .. values] : values, Reporting(OnUpdateDataStatus));
    }

    /// <summary>Writes a whole row, its key among the values.</summary>
    public CloudCall InsertDataInAWS(string table, IReadOnlyList<AttributeField> values, Action<bool>? OnInsertDataStatus = null)
    {
        var key = KeyName(table) is { } name ? KeyOf(values.Where(field => field.fieldKey == name)) : $"{Guid.NewGuid()}";
        return Send(Op.Put, table, key, values, Reporting(OnInsertDataStatus));
    }

    /// <summary>Everybody in the player's slot of a tournament.</summary>
    public CloudCall QuerySlot(string tournamentId) => Send(Op.Board, Tables.Slots, tournamentId);

    public CloudCall GetServerTime() => Send(Op.Time);

    // The operator's files lie in one folder, so only their names count. The callback gets a status and the bytes.

    public CloudCall DownSpotAdLoadDataFromS3(string BucketName, string FolderInBucket, string FileName, Action<int, byte[]?>? S3DownloadStatus = null)
    {
        EnableAWS();
        return DownLoadDataFromS3(BucketName, FolderInBucket, FileName, S3DownloadStatus);
    }

    public CloudCall DownDynamicSaleDataFromS3(string BucketName, string FolderInBucket, string FileName, Action<int, byte[]?>? S3DownloadStatus = null) =>
        DownLoadDataFromS3(BucketName, FolderInBucket, FileName, S3DownloadStatus);

    public CloudCall DownLoadDataFromS3(string BucketName, string FolderInBucket, string FileName, Action<int, byte[]?>? S3DownloadStatus = null)
    {
        if (MaySend)
        {
            var call = new CloudCall { Ended = ended => S3DownloadStatus?.Invoke(ended.Succeeded ? Downloaded : NotFound, ended.Bytes) };
            return CloudLink.Current.Send(new(Code, Op.Object, Key: FileName), call);
        }
        S3DownloadStatus?.Invoke(Offline, null);
        return CloudCall.Unsent;
    }

    public void Update() => CloudLink.Current.HandOutAnswers();

    void IOutsideService.StartService() => callInitOfAwsData();

    protected override void OnDestroy() => CloudLink.Current.Close();

    CloudCall Send(Op op, string table = "", string key = "", IEnumerable<AttributeField>? values = null, CloudCall? call = null, PlayerCode? asPlayer = null)
    {
        if (!isAWSAvailable || !MaySend) return CloudCall.Unsent;
        var row = new CloudRow();
        foreach (var field in values ?? []) row[field.fieldKey] = field.ToValue();
        return CloudLink.Current.Send(new(asPlayer ?? Code, op, table, key, row) { Region = Region }, call ?? new());
    }

    static CloudCall Reporting(Action<bool>? status) => new() { Ended = call => status?.Invoke(call.Succeeded) };

    static Action<CloudCall> Page(Action<IReadOnlyList<CloudRow>?, bool>? page) => call => page?.Invoke(call.Succeeded ? call.Rows : null, true);

    /// <summary>Whose row it is follows from the player's code, so the identity is no part of a key.</summary>
    static string KeyOf(IEnumerable<AttributeField> key) =>
        string.Join('/', key.Where(field => field.fieldKey is not ("UniqueId" or "Unique_Id")).Select(field => field.fieldValue));

    /// <summary>None where every row is a new one.</summary>
    static string? KeyName(string table) => table switch
    {
        Tables.Profile or Tables.Levels => "UniqueId",
        Tables.Slots => "Tournament_Id",
        Tables.Purchases => "Order_Id",
        Tables.Exceptions => "QueryId",
        Tables.SavedGames or Tables.Achievements => "Name",
        _ => null,
    };
}
