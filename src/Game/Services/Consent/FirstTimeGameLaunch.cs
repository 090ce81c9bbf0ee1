using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A newcomer is first asked about privacy, with the home screen already there behind the question.</summary>
public sealed class FirstTimeGameLaunch : Component
{
    public required Node MainScreen { get; init; }

    protected override void OnStart()
    {
        if (GDPRController.HasConsent) Run.Preferences.SetInt(GDPRController.TermsAnsweredKey, 1);
        else AskForConsent();
    }

    /// <summary>While the loading scene is still in front, so that home isn't seen before the question.</summary>
    void AskForConsent()
    {
        StackManager.Instance.PushMainScreen(MainScreen);
        // The popup opens the gate.
        InputController.Instance.DisableInput();
        StackManager.Instance.SpawnUIScreen("GDPRPopup");
    }
}
