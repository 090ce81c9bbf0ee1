using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The three twists and rush, each on a card that shows what it is about and starts its next level.</summary>
public sealed partial class EpisodeExtraMode : ModeChooser
{
    const float UntilLevel = .5f;

    Label nextRush = null!;

    static int RushLevel => Stored.GetInt(RushMode.Unlocked, 1);

    /// <param name="card">From 1.</param>
    public void OnPlayButtonPressed(int card)
    {
        if (!InputController.CanInput) return;
        UIAudioController.Instance.DisableBGSoundForUI();
        this.Press(() => OnPlayButton(Cards[card - 1]), delay: UntilLevel);
    }

    public void OnInfoButtonPressed(int card) => this.Press(() => this.Open(Cards[card - 1].Help));

    public void OnGiftInfoButtonPressed() => this.Press(() => this.Open("GiftBoxInfo"));

    public void OnBackButtonPressed() => OnCloseButtonPressed();

    protected override void ShowNews() => nextRush.Fill(RushLevel);

    protected override void OnStart() => After(.5f, NewDailyChallangeCall);

    static void OnPlayButton(Card card)
    {
        if (card.Twist is { } twist) LevelStarter.LoadExtra(twist);
        else UserProfile.Instance.LoadRushModeLevel(RushLevel, isFromLevelComplete: false);
    }
}
