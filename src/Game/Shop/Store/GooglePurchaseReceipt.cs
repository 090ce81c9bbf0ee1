using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Gridlume;

/// <summary>What a receipt says. It is JSON inside the text "json", inside the text "Payload", inside the receipt.</summary>
public sealed record GooglePurchaseReceipt(string orderId, string packageName, string productId, long purchaseTime, int purchaseState, string purchaseToken)
{
    /// <summary>None if it is no receipt.</summary>
    public static GooglePurchaseReceipt? Read(string receipt)
    {
        try
        {
            return JsonSerializer.Deserialize(Unwrap(Unwrap(receipt, "Payload"), "json"), ReceiptJson.Default.GooglePurchaseReceipt);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }

        static string Unwrap(string json, string member) => JsonNode.Parse(json)?[member]?.GetValue<string>() ?? "";
    }

    public string Write(string store)
    {
        var payload = new JsonObject { ["json"] = JsonSerializer.Serialize(this, ReceiptJson.Default.GooglePurchaseReceipt) };
        return new JsonObject { ["Store"] = store, ["Payload"] = payload.ToJsonString() }.ToJsonString();
    }
}

[JsonSerializable(typeof(GooglePurchaseReceipt))]
sealed partial class ReceiptJson : JsonSerializerContext;
