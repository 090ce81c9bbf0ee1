namespace Gridlume;

/// <summary>Starts the outside services, once a launch and only with consent: right after the launch or, the first time, after the privacy popup.</summary>
public sealed class SDKInitializer : Singleton<SDKInitializer>
{
    bool isSDkInitializeCalled;

    public void InitializeSDKs()
    {
        var stored = Run.Preferences;
        if (isSDkInitializeCalled || !GDPRController.HasConsent || stored.GetInt(GDPRController.TermsAnsweredKey, -1) != 1) return;
        isSDkInitializeCalled = true;
        foreach (var service in Run.Root.GetAllBelow<IOutsideService>(inactiveToo: true)) After(service.StartsAfter, service.StartService);
        After(3, () => FirebaseController.LogCrashlyticsLogsDebug("initialize_sdk_end"));
        if (stored.GetInt("fbase_start_tut") != 0) return;
        stored.SetInt("fbase_start_tut", 1);
        After(3, Analytics.StartTutorial);
    }

    protected override void OnStart() => After(.2f, InitializeSDKs);
}
