using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// An entrance in stages: the body slides in from the left, the paper behind its content unrolls, then things appear one after
/// the other. Presses count once all are there.
/// </summary>
public sealed class PopUpTrasitionAnim : Component
{
    const float Apart = .1f;

    float paperHeight;

    public required Node MainContent { get; init; }
    public required Node WhiteImageToStretch { get; init; }
    public Node? TopContentAnim { get; init; }

    /// <summary>These fade in first, then the offers of a video pop up, then the others.</summary>
    public IReadOnlyList<Node> AlphaBendList { get; init; } = [];
    public IReadOnlyList<Node> WatchVideoBtn { get; init; } = [];
    public IReadOnlyList<Node> ScaleBendList { get; init; } = [];

    public float MainContentAnimFrom { get; init; } = Stage.Width;
    public float delayForMContent { get; init; } = .3f;
    public float delayForContent { get; init; } = .3f;
    public float BetweenDelay { get; init; }
    public float IntroDelay { get; init; }
    public Clip? introSound { get; init; }

    /// <summary>The way back: the paper rolls up, and the body leaves to the right.</summary>
    public void DispawnAnim() => WhiteImageToStretch.SizeTo(new(WhiteImageToStretch.Width, 0), delayForContent)
        .OnEnd(() => MainContent.MoveX(MainContentAnimFrom, delayForMContent).After(BetweenDelay));

    protected override void OnWake() => paperHeight = WhiteImageToStretch.Height;

    protected override void OnEnable()
    {
        MainContent.X = -MainContentAnimFrom;
        WhiteImageToStretch.Height = 0;
        TopContentAnim?.Active = false;
        foreach (var node in AlphaBendList) node.Opacity = 0;
        foreach (var node in WatchVideoBtn.Concat(ScaleBendList)) node.Scale = default;
        Start(IntroAnim);
    }

    IEnumerator<Wait> IntroAnim()
    {
        using var gate = InputController.Hold(this);
        yield return Wait.Seconds(IntroDelay);
        AudioManager.PlayOneShotAudio(Node, introSound);
        yield return Wait.Until(MainContent.MoveX(0, delayForMContent));
        yield return Wait.Seconds(BetweenDelay);
        WhiteImageToStretch.SizeTo(new(WhiteImageToStretch.Width, paperHeight), delayForContent);
        yield return Wait.Seconds(.15f);
        TopContentAnim?.Active = true;
        foreach (var node in AlphaBendList.Where(n => n.Active))
        {
            node.FadeTo(1, .3f);
            yield return Wait.Seconds(Apart);
        }
        foreach (var node in WatchVideoBtn.Concat(ScaleBendList.Where(n => n.Active)))
        {
            node.ScaleTo(1, .3f, Moves.Settle);
            UIAudioController.Instance.OnPlayAudioOneShot(Clips.LevelIntroSound, 0);
            yield return Wait.Seconds(Apart);
        }
    }
}
