using System.Globalization;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Offers a newer version at home, once in a session at the most; more insistently when the makers require it.</summary>
public sealed class InAppUpdateController : Singleton<InAppUpdateController>
{
    /// <summary>The required version without its dots, and as it is written: only that tells which of two is older.</summary>
    const string RequiredKey = "ForceUpdateVersion", RequiredTextKey = "ForceUpdateVersionText";

    /// <summary>How often the store was tried since the required version changed, and the session of its last offer.</summary>
    const string TriesKey = "ForceUpdateNativeShown", OfferedInKey = "EAP_InAppUpdate_Session";

    const int TriesWithStore = 2;

    public bool shownInThisSession { get; private set; }

    /// <summary>The store's offer is open.</summary>
    public bool InProcess { get; private set; }

    Preferences Stored => Run.Preferences;

    public void InappUpdateFlowProcess()
    {
        Stop(Flow);
        Start(Flow);
    }

    /// <summary>Never without a page to get it from: the player would be locked out.</summary>
    public bool DoForceUpdate() => StorePage.Exists && IsOlder(Launch.Version, Stored.GetString(RequiredTextKey));

    public void ForceUpdateFlow()
    {
        if (Stored.GetInt(TriesKey) < TriesWithStore)
        {
            StartInAppUpdateFlow(isForced: true);
            return;
        }
        shownInThisSession = true;
        StackManager.Instance.SpawnUIScreen("InappUpdatePopup");
    }

    public void StartInAppUpdateFlow(bool isForced)
    {
        if (InProcess || !StorePage.Exists || !UserProfile.Instance.isInternetAvailable()) return;
        var offeredIn = Stored.GetInt(OfferedInKey);
        if (!DoForceUpdate() && !IsOlder(Launch.Version, Settings.Get("storeVersion"))) NoteTry(offeredIn: 0);
        else if (isForced || offeredIn == 0 || Career.Sessions >= offeredIn + RemoteConfig.eap_inappudpate_sessioncount) Start(Offer());
    }

    /// <summary>The cloud names the oldest version that may still be played.</summary>
    public void SetGameUpdatePreference(string version)
    {
        if (!int.TryParse(version.Replace(".", ""), CultureInfo.InvariantCulture, out var digits) || digits == 0) return;
        if (version == Stored.GetString(RequiredTextKey)) return;
        Stored.SetInt(RequiredKey, digits);
        Stored.SetString(RequiredTextKey, version);
        Stored.SetInt(TriesKey, 0);
        InappUpdateFlowProcess();
    }

    /// <summary>Number by number, a missing one counting as 0. What is no version is neither older nor newer than any.</summary>
    public static bool IsOlder(string version, string other)
    {
        if (Numbers(version) is not { } ours || Numbers(other) is not { } theirs) return false;
        for (var i = 0; i < Math.Max(ours.Count, theirs.Count); i++)
        {
            var difference = ours.ElementAtOrDefault(i) - theirs.ElementAtOrDefault(i);
            if (difference != 0) return difference < 0;
        }
        return false;
    }

    static List<int>? Numbers(string version)
    {
        List<int> numbers = [];
        foreach (var piece in version.Split('.', StringSplitOptions.TrimEntries))
        {
            if (!int.TryParse(piece, NumberStyles.None, CultureInfo.InvariantCulture, out var number)) return null;
            numbers.Add(number);
        }
        return numbers;
    }

    IEnumerator<Wait> Flow()
    {
        yield return Wait.Seconds(.2f);
        yield return Wait.Until(() => MainScreen.instance is { IsRunning: true });
        if (Career.Sessions <= 1 || shownInThisSession || StackManager.Instance.PeekScreenName() != "MainScreen") yield break;
        if (DoForceUpdate()) ForceUpdateFlow();
        else StartInAppUpdateFlow(isForced: false);
    }

    IEnumerator<Wait> Offer()
    {
        InProcess = true;
        yield return StoreSheet.Show(StoreSheet.Update);
        (InProcess, shownInThisSession) = (false, true);
        NoteTry(offeredIn: Career.Sessions);
    }

    void NoteTry(int offeredIn)
    {
        Stored.Increment(TriesKey);
        Stored.SetInt(OfferedInKey, offeredIn);
    }
}
