namespace Gridlume;

static class WordsFound
{
    /// <summary>What the end of a level says after the number of its found words: how long they took.</summary>
    public static string InTime => LocaleManager.Instance.GetFormattedTextFromID(
        UserProfile.Instance.CompleteLevelSpelCnt == 1 ? "txt_wordFound_1" : "txt_wordFound",
        new TextFormation("###", GamePlayData.instance?.SpentTime.GetLevelSpendTotalTime() ?? ""));

    /// <summary>The same for a level that has ended short of its goal.</summary>
    public static string OfGoal => LocaleManager.Instance.GetFormattedTextFromID("txtWordsOfGoal",
        new TextFormation("###", UserProfile.Instance.CompleteLevelSpelCnt), new TextFormation("@@@", UserProfile.Instance.TotalLevelSpelCnt));
}
