using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Asks whether to go on with the classic level that was left in the middle.</summary>
public sealed class ContinueClassicGamePlay : Component
{
    public void OnContinueButtonPressed() => this.Press(Continue, Tap.None);

    /// <summary>The player wants another level; this one is forgotten.</summary>
    public void OnSkipButtonPressed() => this.Press(Skip, Tap.None);

    /// <summary>The player may come back to it.</summary>
    public void OnCloseButtonPressed() => this.Press(Close, Tap.None);

    void Continue()
    {
        Close();
        UserDataManager.instance.ClassicDetail();
    }

    void Skip()
    {
        UserDataManager.instance.SavedGame.RemoveClassic();
        Close();
    }

    void Close() => StackManager.Instance.DeSpawnUIScreen();
}
