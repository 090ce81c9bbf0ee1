using Gridlume.Online;

namespace Gridlume;

// Rows that only the makers read: statistics, purchases, and what players write to us.
public sealed partial class DataBaseManager
{
    Routine? statisticsPush;

    static AggregateData Statistics => UserDataManager.instance.Statistics;

    /// <summary>Adds what was counted here to the cloud's counters. One push at a time, so nothing is sent twice.</summary>
    public void UpdateAggregatedDataInAWS()
    {
        if (statisticsPush is not { IsFinished: false }) statisticsPush = Start(PushStatistics());
    }

    /// <summary>Counts a finished category of classic levels.</summary>
    public void UpdateAggregatedCompletedCatagoryInXML(GameMode gameMode)
    {
        if (!gameMode.IsClassic) return;
        var counter = gameMode == GameMode.Classic_WithTimer ? "ClassicWithTimerCompleted" : "ClassicWithoutTimerCompleted";
        Statistics.GetAggregatedData(UserProfile.Instance.GetCurruntCategoryId(false))[counter]++;
        Statistics.UpdateAggregateClassInXML();
        UpdateAggregatedDataInAWS();
    }

    public void InsertNewPurchaseDataInAWS(
        string order_Id, string sku, string inAppType, string baseprice, string price, string currancyCode, string plateform, int playingDay,
        int purchasedCoins, int sessionCount, int shopOpenCount, bool fbLogin, string eventName, int totalInApps) =>
        Cloud.InsertDataInAWS(Tables.Purchases,
        [
            .. Cloud.OwnKey,
            new("Order_Id", order_Id),
            new("sku", sku),
            new("InAppType", inAppType),
            new("Baseprice", baseprice),
            new("price", price),
            new("CurrancyCode", currancyCode),
            new("Plateform", plateform),
            new("PlayingDay", playingDay),
            new("PurchasedCoins", purchasedCoins),
            new("SessionCount", sessionCount),
            new("ShopOpenCount", shopOpenCount),
            new("FBLogin", $"{fbLogin}"),
            new("EventName", eventName),
            new("TotalInApps", totalInApps),
        ]);

    /// <param name="done">Always called, with whether the row was stored.</param>
    public void SendFeedbackDataToAWS(string email, string message, string name, Action<bool>? done = null) =>
        Start(SendMessage(Tables.Feedback, email, message, new("UserName", name), done));

    /// <inheritdoc cref="SendFeedbackDataToAWS"/>
    public void SendSupportDataToAWS(string email, string message, string queryType, Action<bool>? done = null) =>
        Start(SendMessage(Tables.Support, email, message, new("QueryType", queryType), done));

    /// <summary>The same as a web form. Nothing calls this: feedback goes to the cloud.</summary>
    public void SubmitUserQuery(string email, string queryType, string comment) => Start(SendComment($"{email} ## {queryType} ## {comment}"));

    IEnumerator<Wait> SendComment(string comment)
    {
        if (!GDPRController.HasConsent) yield break;
        var device = Run.Platform.Device;
        var form = new OrderedDictionary<string, string>
        {
            ["AppVersion"] = Launch.Version,
            ["OS"] = device.OperatingSystem,
            ["platform"] = UserProfile.PlatForm,
            ["Model"] = device.Model,
            ["isPaying"] = UserProfile.Instance.GetTotalInApps() != 0 ? "1" : "0",
            ["Comment"] = comment,
            ["appname"] = GDPRController.GameName,
        };
        var answer = new WebRequest(Settings.Get("feedbackForm")) { Form = form }.Send();
        yield return Wait.Until(answer);
        Run.Log.Info($"Feedback form: {answer.Result.Error ?? "sent"}");
    }

    static IEnumerator<Wait> SendMessage(string table, string email, string message, AttributeField about, Action<bool>? done)
    {
        List<AttributeField> row =
        [
            new("GameName", GDPRController.GameName),
            new("RegisterDate", CloudTime.Write(IpAddressManager.Instance.newServerTime)),
            new("Comment", message),
            new("Platform", UserProfile.PlatForm),
            new("Unique_Id", Cloud.UniqueId),
            about,
        ];
        if (email != "") row.Add(new("Mail", email));
        var put = Cloud.InsertDataInAWS(table, row);
        yield return put.Answered;
        done.Raise(put.Succeeded);
    }

    static IEnumerator<Wait> PushStatistics()
    {
        foreach (var entry in Statistics.CategoryData.ToList())
        {
            var sent = AggregateCategoryData.CloudCounters.Where(name => entry[name] > 0).ToDictionary(name => name, name => entry[name]);
            if (sent.Count == 0) continue;
            AttributeField[] key = [new("CategoryId", $"{entry.CategoryId}"), new("CategoryName", CategoryName(entry.CategoryId))];
            IReadOnlyList<AttributeField> counts = [.. sent.Select(count => new AttributeField(count.Key, count.Value))];
            var push = Cloud.UpdateDataInAWS(Tables.CategoryCounters, key, counts, UpdateExpressionType.ADD, isAdded =>
            {
                if (isAdded) Statistics.Subtract(entry, sent);
            });
            yield return push.Answered;
            if (!push.Succeeded) yield break;
        }
    }

    static string CategoryName(int id) => id == -1 ? "Casual" : UserProfile.Instance.GetNameFromCategoryId(id);
}
