using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A newcomer is first asked about privacy, with the home screen already there behind the question.</summary>
public sealed class FirstTimeGameLaunch : Component
{
    public required Node MainScreen { get; init; }

    protected override void OnStart()
    {
        if (GDPRController.HasConsent) Run.Preferences.SetInt("PersonalizeOfferAcceptSet", 1);
        else Start(AskForConsent());
    }

    IEnumerator<Wait> AskForConsent()
    {
        StackManager.Instance.PushMainScreen(MainScreen);
        // The popup opens the gate.
        InputController.Instance.DisableInput();
        yield return Wait.Until(() => LoadingScene.HasLeft);
        StackManager.Instance.SpawnUIScreen("GDPRPopup");
    }
}
