namespace Gridlume;

static class WordsFound
{
    /// <summary>What the end of a level says after the number of its found words: how long they took.</summary>
    public static string InTime => LocaleManager.Instance.GetFormattedTextFromID(
        UserProfile.Instance.CompleteLevelSpelCnt == 1 ? "txt_wordFound_1" : "txt_wordFound",
        new TextFormation("###", GamePlayData.instance?.SpentTime.GetLevelSpendTotalTime() ?? ""));
}
