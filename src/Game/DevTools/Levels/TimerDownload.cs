using System.Xml;

namespace Gridlume;

/// <summary>Asks for the timers of a tester's folder.</summary>
sealed class TimerDownload(string folder)
{
    public const string FileName = "TimerSlot.xml";

    const string FolderKey = "DownloadUser";

    readonly Task<WebAnswer> asking = TestServer.Get(folder, FileName);

    /// <summary>Empty before the first download.</summary>
    public static string LastFolder
    {
        get => Run.Current.Preferences.GetString(FolderKey);
        set => Run.Current.Preferences.SetString(FolderKey, value);
    }

    public Wait Answered => Wait.Until(asking);

    /// <summary>Puts the timers that have come into use: all of them, or none.</summary>
    /// <returns>What went wrong, if anything.</returns>
    public string? Apply()
    {
        var fault = asking.Result.Error ?? Apply(asking.Result.Text);
        if (fault is not null) Run.Current.Log.Warning($"{FileName}: {fault}");
        return fault;
    }

    static string? Apply(string document)
    {
        try
        {
            XmlToClass.stringToClass<TimerSlotXMLData>($"{ForeignXml.Parse(document)}").UpdateSlotData();
            return null;
        }
        catch (Exception e) when (e is XmlException or FormatException or OverflowException)
        {
            return e.Message;
        }
    }
}
