using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Shows a game of the downloaded list, and asks before its store page opens.</summary>
public sealed class RedirectToStorePopup : Component
{
    /// <summary>Set by whoever opens the popup.</summary>
    public string GameId { get; set; } = "";

    public RawImage bannerImage { get; private set; } = null!;

    public static Node Layout()
    {
        var screen = new Node();
        var popup = screen.Add<RedirectToStorePopup>();
        popup.bannerImage = screen.AddStoreQuestion(popup.OnYesButtonClick, popup.OnLaterButtonClick);
        return screen;
    }

    public void OnYesButtonClick() => Answer(() => SpotAdController.instance?.RedirectToStore(GameId));

    public void OnLaterButtonClick() => Answer(this.GoBack);

    protected override void OnStart()
    {
        FirebaseController.LogCrashlyticsLogs("Redirect_" + GameId);
        var promotion = SpotAdController.instance;
        if (promotion?.ParentGameList.Find(game => game.GameId.Equals(GameId, StringComparison.OrdinalIgnoreCase)) is { } game)
            bannerImage.Art = promotion.LoadSpotAdBanner(game.BannerName);
    }

    /// <summary>An answer counts even while the gate is closed.</summary>
    void Answer(Action action)
    {
        InputController.Instance.DisableInputForDelay(.7f);
        UIAudioController.Instance.PlayButtonTapSound();
        CancelAll();
        After(.3f, () =>
        {
            if (this.IsOnTop()) action();
        });
    }
}
