using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>
/// Swaps the game's sounds for WAV files from the test server. A table there says which file replaces which sound. What was fetched
/// is kept, and plays again after a restart.
/// </summary>
public sealed partial class AudioReplaceManager : Singleton<AudioReplaceManager>
{
    const string Folder = "Sounds/", TableName = "AudioDetails.xml", Ending = ".wav";
    const int LargestSound = 32 << 20, LargestPage = 256 << 10, StatusLines = 14;

    sealed class Replacements
    {
        public readonly Dictionary<string, Clip> Clips = [];
    }

    /// <summary>A sound's name, and that of its file without the ending.</summary>
    readonly OrderedDictionary<string, string> dict_AudioToReplace = [];

    /// <summary>The last table that could be read.</summary>
    XDocument? AudioDetail;
    Routine? work;

    /// <summary>By the name of the sound that each replaces. Asking makes no manager, so it is simply empty in a player's game.</summary>
    public static Dictionary<string, Clip> dict_DownLoadFiles => Run.Current.State<Replacements>().Clips;

    /// <summary>Those of the panel, while it is open.</summary>
    public Label? replace_text { get => field.Live(); set; }
    public Button? ReplaceBtn { get => field.Live(); set; }

    static string Soundpath => Settings.Get("testSounds").TrimEnd('/') + "/";

    [GeneratedRegex("""<a [^>]*href=(?:'(?<href>.*?)')|(?:"(?<href>.*?)")""", RegexOptions.IgnoreCase)]
    private static partial Regex Links();

    /// <summary>What is heard for a clip: its replacement, or the clip itself.</summary>
    public static Clip? Heard(Clip? clip) => clip is null ? null : dict_DownLoadFiles.GetValueOrDefault(clip.Name, clip);

    public bool FileExist(string fileName) => Run.Cache.Exists(Folder + fileName);

    /// <summary>Whatever is under way ends, so that no old clip gets in among the new ones.</summary>
    public void StartReplacingAudio()
    {
        if (!GamePlayData.withCreator) return;
        work?.Stop();
        work = Start(StartProcess);
    }

    /// <summary>It is there before the first scene, and must not go with it while it is still reading.</summary>
    protected override void OnWake()
    {
        base.OnWake();
        Run.Scenes.Keep(Node);
    }

    protected override void OnEnable()
    {
        if (GamePlayData.withCreator) work = Start(CheckForOldData);
        else Node.Destroy();
    }

    /// <summary>Names from the server must not lead out of the folder.</summary>
    static bool IsPlainName(string name) => !name.AsSpan().ContainsAny("/\\:") && !name.StartsWith('.');

    static List<string> SoundsOn(string page) =>
        [.. Links().Matches(page).Select(link => link.Value.Replace("\"", "")).Where(name => name.EndsWith(Ending, StringComparison.Ordinal)).Distinct()];

    IEnumerator<Wait> CheckForOldData()
    {
        if (Run.Cache.Read(Folder + TableName) is not { } table) yield break;
        Read(table);
        ListReplacements();
        foreach (var file in dict_AudioToReplace.Values.Distinct().Select(name => name + Ending).Where(FileExist).ToList())
            foreach (var wait in DownLoadAudioFromDataPath(file)) yield return wait;
    }

    IEnumerable<Wait> DownLoadAudioFromDataPath(string fileName)
    {
        var (cache, tag) = (Run.Cache, TagOf(fileName)!);
        var decoding = Task.Run(() => Clip.FromWave(tag, cache.Read(Folder + fileName)));
        yield return Wait.Until(decoding);
        if (decoding.Exception is null) dict_DownLoadFiles[tag] = decoding.Result;
    }

    IEnumerator<Wait> StartProcess()
    {
        ReplaceBtn?.Interactable = false;
        foreach (var wait in ParseAudioDetails()) yield return wait;
        if (dict_AudioToReplace.Count > 0)
            foreach (var wait in StartDownload(Soundpath)) yield return wait;
        ReplaceBtn?.Interactable = true;
    }

    IEnumerable<Wait> ParseAudioDetails()
    {
        dict_AudioToReplace.Clear();
        dict_DownLoadFiles.Clear();
        replace_text?.Value = "Start Replacing....";
        Run.Cache.Delete(Folder);
        var asking = new WebRequest(Soundpath + TableName).Send();
        yield return Wait.Until(asking);
        if ((asking.Result.Error ?? Read(asking.Result.Body)) is { } fault) SayError(fault, TableName);
        else Run.Cache.Write(Folder + TableName, asking.Result.Body);
        ListReplacements();
    }

    /// <summary>Fetches the files that both the table and the server's page of the folder name.</summary>
    IEnumerable<Wait> StartDownload(string url)
    {
        var asking = new WebRequest(url) { SizeLimit = LargestPage }.Send();
        var listing = Task.Run(async () => SoundsOn((await asking).Text));
        yield return Wait.Until(listing);
        if (asking.Result.Error is { } fault) SayError(fault, url);
        foreach (var file in listing.Result.Where(file => TagOf(file) is not null))
            foreach (var wait in DownloadAudio(file, url)) yield return wait;
    }

    IEnumerable<Wait> DownloadAudio(string soundName, string path)
    {
        var tag = TagOf(soundName)!;
        var asking = new WebRequest(path + soundName) { SizeLimit = LargestSound, Timeout = TimeSpan.FromMinutes(1) }.Send();
        yield return Wait.Until(asking);
        var answer = asking.Result;
        var decoding = Task.Run(() => Clip.FromWave(tag, answer.Body));
        yield return Wait.Until(decoding);
        if ((answer.Error ?? decoding.Exception?.InnerException!.Message) is { } fault)
        {
            SayError(fault, soundName);
            yield break;
        }
        Run.Cache.Write(Folder + soundName, answer.Body);
        dict_DownLoadFiles[tag] = decoding.Result;
        Say(soundName);
    }

    /// <returns>What is wrong with the table, if anything.</returns>
    string? Read(byte[] table)
    {
        try
        {
            AudioDetail = ForeignXml.Parse(Encoding.UTF8.GetString(table).TrimStart('\uFEFF'));
            return null;
        }
        catch (XmlException e)
        {
            return e.Message;
        }
    }

    /// <summary>The first entry of a sound counts. One that lacks a name, or whose file would lie elsewhere, is passed over.</summary>
    void ListReplacements()
    {
        foreach (var audio in AudioDetail?.Root!.Elements("audio") ?? [])
        {
            if ((string?)audio.Attribute("tag") is { } tag && (string?)audio.Attribute("audioToReplace") is { } file && IsPlainName(file))
                dict_AudioToReplace.TryAdd(tag, file);
        }
    }

    /// <summary>A file replaces only the first sound that asks for it.</summary>
    string? TagOf(string fileName) => dict_AudioToReplace.FirstOrDefault(entry => entry.Value + Ending == fileName).Key;

    void SayError(string fault, string fileName) => Say($"{fault} error {fileName}");

    void Say(string line) => replace_text?.Value = string.Join('\n', replace_text.Value.Split('\n').Append(line).TakeLast(StatusLines));
}
