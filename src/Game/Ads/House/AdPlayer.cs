using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Plays a card in front of the game. One with a reward ends by itself; any other waits to be closed.</summary>
public sealed partial class AdPlayer : Interruption, IUpdate
{
    const float VideoTime = 5, InterstitialTime = 2;

    Action<bool> ended = null!;
    float watched;
    int shownSeconds;

    public required bool HasReward { get; init; }

    /// <summary>Until the reward is earned or, without one, until it may be closed.</summary>
    public required float Seconds { get; init; }

    public required Node Card { get; init; }
    public required Node Figure { get; init; }
    public required Node Countdown { get; init; }
    public required Ring Ring { get; init; }
    public required Label SecondsLeft { get; init; }
    public required Label RewardIn { get; init; }
    public required Node CloseButton { get; init; }

    /// <param name="ended">Whether a reward was earned.</param>
    public static void Play(HouseCard card, AdType type, Action<bool> ended)
    {
        var hasReward = type is AdType.RewardedAd or AdType.RewardedInterstitialAd;
        // A banner is enlarged because the player wants it, and may be closed at once.
        var untilClose = type == AdType.BannerAd ? 0 : InterstitialTime;
        var player = Layout(card, hasReward, hasReward ? VideoTime : untilClose);
        player.ended = ended;
        var pictures = player.Run.Stage.Prepare(player.Node);
        player.Card.Active = false;
        player.Begin();
        player.Start(player.Enter(pictures));
    }

    public void Update()
    {
        if (!Card.Active || !Node.Touchable || Run.IsAway) return;
        watched += Run.Clock.RealDelta;
        ShowTime();
        if (HasReward && watched >= Seconds) Finish(isEarned: true);
    }

    public void OnCloseButtonPressed()
    {
        if (!CloseButton.IsRunning || !Node.Touchable) return;
        Finish(isEarned: false);
        UIAudioController.Instance.PlayButtonCloseSound();
    }

    protected override void OnEnable()
    {
        Run.KeyPressed += OnKey;
        AudioManager.StopSoundWhenPlayVideo(isPlaySound: false);
    }

    protected override void OnDisable() => Run.KeyPressed -= OnKey;

    IEnumerator<Wait> Enter(Task pictures)
    {
        yield return Wait.Until(pictures);
        ShowTime();
        (Card.Active, Card.Opacity) = (true, 0);
        Card.FadeTo(1, .18f);
        Figure.Scale = new(.6f);
        Figure.ScaleTo(1, .5f, Ease.OutBack);
        // It comes to rest: an ad that is left open must not keep the machine busy.
        Figure.Change(0, 1, VideoTime, share => Figure.Shift = new(0, 12 * MathF.Sin(share * MathF.Tau * 2)));
    }

    void ShowTime()
    {
        var left = Math.Max(0, Seconds - watched);
        Countdown.Active = left > 0;
        CloseButton.Active = HasReward || left == 0;
        if (left == 0) return;
        Ring.Share = left / Seconds;
        var seconds = (int)MathF.Ceiling(left);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        SecondsLeft.Value = $"{seconds}";
        RewardIn.Fill(seconds);
    }

    void OnKey(Key key)
    {
        if (key == Key.Back) OnCloseButtonPressed();
    }

    void Finish(bool isEarned)
    {
        AudioManager.StopSoundWhenPlayVideo(isPlaySound: true);
        End(() => ended(isEarned));
    }
}
