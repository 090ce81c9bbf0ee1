using Quillmoor.Controllers;

namespace Gridlume;

public sealed partial class LevelComplete
{
    /// <summary>After two certain levels the store asks for a review, once the player has seen what he has won.</summary>
    IEnumerator<Wait> LaunchNativeRate()
    {
        var (config, review) = (RemoteConfig.instance, NativeReview_Manager.Instance);
        if (UserProfile.CurrentLevel != config.first_review_lv_no && UserProfile.CurrentLevel != config.second_review_lv_no) yield break;
        review.RequestReviewFlow();
        if (!review.isRequestSuccess) yield break;
        using (InputController.Hold(this))
            yield return Wait.Seconds(1.5f);
        yield return Wait.Until(() => !UIScreenManager.Instance.IsHeld && InputController.CanInput && this.IsOnTop());
        InputController.Instance.DisableInputForDelay(.5f);
        review.LaunchReviewFlow();
    }
}
