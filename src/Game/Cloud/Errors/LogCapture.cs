using System.Text.Json;
using System.Text.Json.Serialization;
using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Sends each error that the game survives to the cloud, once a launch, and afterwards whether the game could still be used. An
/// error from before the cloud's start waits in a file.
/// </summary>
public sealed partial class LogCapture : Singleton<LogCapture>
{
    /// <summary>The number of the last row, while it waits to be marked.</summary>
    internal const string UnmarkedKey = "QueryIdPrevious";

    public const string FileName = "LogCapture.json";

    /// <summary>The number of the next row.</summary>
    const string NextKey = "Query_Id";

    sealed record AttributeFieldListWrapper(List<AttributeField?>? list);

    [JsonSerializable(typeof(AttributeFieldListWrapper))]
    sealed partial class FiledErrorJson : JsonSerializerContext;

    readonly HashSet<LogEntry> seen = [];
    bool isHandling;

    static AWSManager Cloud => AWSManager.Instance;

    static bool MayReport => GDPRController.HasConsent && !IpAddressManager.Instance.isTestDevice;

    static bool IsOnline => UserProfile.Instance.isInternetAvailable();

    public void uploadLastError()
    {
        if (!Constants.AWSSync || !MayReport || Run.Files.Read(FileName, LoadFromFile) is not { } filed) return;
        AttributeField[] fresh = [.. Cloud.OwnKey, ErrorRow.RegisterDate];
        var row = filed.ConvertAll(field => Array.Find(fresh, now => now.fieldKey == field.fieldKey) ?? field);
        var files = Run.Files;
        Cloud.InsertDataInAWS(Tables.Exceptions, row, isStored =>
        {
            if (isStored) files.Delete(FileName);
        });
    }

    protected override void OnEnable()
    {
        Run.Log.Written += HandleLog;
        StackManager.OnScreenStatusChangedEvent += OnScreenChangedEvent;
    }

    protected override void OnDisable()
    {
        Run.Log.Written -= HandleLog;
        StackManager.OnScreenStatusChangedEvent -= OnScreenChangedEvent;
    }

    /// <summary>None for a file that holds anything but whole fields.</summary>
    static List<AttributeField>? LoadFromFile(byte[] contents)
    {
        var fields = JsonSerializer.Deserialize(contents, FiledErrorJson.Default.AttributeFieldListWrapper)?.list;
        return fields is [_, ..] && fields.TrueForAll(IsWhole) ? [.. fields.OfType<AttributeField>()] : null;

        // A text that isn't of its type throws here, where that counts as damage, and not as the row is sent.
        static bool IsWhole(AttributeField? field) => field is { fieldKey: not null, fieldValue: not null } && field.ToValue() is not null;
    }

    void OnScreenChangedEvent(string name, bool opened) => ExceptionAccessible();

    void HandleLog(LogEntry entry)
    {
        if (entry.Kind != LogKind.Exception || isHandling || !MayReport || !seen.Add(entry)) return;
        isHandling = true;
        try
        {
            ExceptionAccessible();
            UploadData(entry);
        }
        catch (Exception error)
        {
            // This runs where the engine catches errors, so one more would end the frame.
            Run.Log.Warning($"An error couldn't be reported: {error.Message}");
        }
        finally
        {
            isHandling = false;
        }
    }

    /// <summary>The game has gone on after the last error.</summary>
    void ExceptionAccessible()
    {
        if (!Run.Preferences.Has(UnmarkedKey) || !MayReport || !IsOnline) return;
        var number = Run.Preferences.GetInt(UnmarkedKey, -1);
        Run.Preferences.Delete(UnmarkedKey);
        if (number > 0)
            Cloud.UpdateDataInAWS(Tables.Exceptions, [.. Cloud.OwnKey, new("QueryId", number)], [new("Accessible", "true")], UpdateExpressionType.SET);
    }

    void UploadData(LogEntry error)
    {
        var stored = Run.Preferences;
        if (Constants.AWSSync && !IsOnline)
        {
            stored.Delete(UnmarkedKey);
            return;
        }
        var number = stored.GetInt(NextKey, 1);
        var row = ErrorRow.Of(error, number);
        stored.SetInt(NextKey, number + 1);
        if (Constants.AWSSync)
        {
            stored.SetInt(UnmarkedKey, number);
            Cloud.InsertDataInAWS(Tables.Exceptions, row);
        }
        else
        {
            var filed = new AttributeFieldListWrapper([.. row, new("IsLaunchIssue", "true")]);
            Run.Files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(filed, FiledErrorJson.Default.AttributeFieldListWrapper));
        }
    }
}
