namespace Gridlume;

// What the word book and its definitions ask of the profile.
public sealed partial class UserProfile
{
    /// <summary>The words of the theme that is open in the word book.</summary>
    public List<string> DisplayedFindWord_Dictionary { get; set; } = [];

    // These run on the popup that shows the answer, and so end with it.

    public IEnumerator<Wait> DictionaryWeb_Request_WordNik(string word) => AskDictionary(WordnikService.Request(word), GetjsonValue_Dictionary);

    public IEnumerator<Wait> DictionaryWeb_Request_oxford(string word) => AskDictionary(OxfordService.Request(word), GetjsonValue_Dictionary_oxford);

    public List<string> GetjsonValue_Dictionary(string body) => DictionaryService.Read(body, WordnikService.Definitions);

    public List<string> GetjsonValue_Dictionary_oxford(string body) => DictionaryService.Read(body, OxfordService.Definitions);

    IEnumerator<Wait> AskDictionary(WebRequest request, Func<string, List<string>> read)
    {
        var asking = request.Send();
        yield return Wait.Until(asking);
        var answer = asking.Result;
        // Never the address: it may hold the key.
        if (!answer.IsSuccess) Run.Log.Info(answer.Status == 0 ? "The dictionary can't be reached." : $"The dictionary answers with HTTP {answer.Status}.");
        DisplayDictionaryWordApi.instance?.ShowAnswer(answer.IsSuccess ? read(answer.Text) : []);
    }
}
