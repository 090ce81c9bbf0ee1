using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Brings the home screen to life each time it is shown: its buttons come up one after the other. A newcomer is shown where
/// to begin.
/// </summary>
public sealed class MainScreenUiSetter : Component
{
    internal const string HintKey = "HandHelp_MainScreen";

    const float Apart = .035f;

    /// <summary>In front of everything else on the screen.</summary>
    const int HintLayer = 3;

    public required IReadOnlyList<Node> ButtonForScaleAnim { get; init; }
    public required Node Logo { get; init; }
    public required Node Hand { get; init; }
    public required Night Night { get; init; }

    /// <param name="modes">The first is the one that a newcomer is led to.</param>
    public static void Add(Node screen, Node panel, Node logo, IReadOnlyList<ModeCard> modes)
    {
        var dark = screen.Add(new Node("BlackBg") { Active = false }.Fill());
        var hand = modes[0].Button.Node.AddPicture("help_anim", 482, 108, new PointingHand(148, Pressing: true)).Node;
        hand.Active = false;
        var entrance = panel.Add(new MainScreenUiSetter
        {
            ButtonForScaleAnim = [.. modes.Select(mode => mode.Button.Node)],
            Logo = logo,
            Hand = hand,
            Night = dark.Add(new Night()),
        });
        dark.Add<TouchShield>().Touched += entrance.EndHint;
    }

    protected override void OnEnable()
    {
        StackManager.OnScreenStatusChangedEvent += OnScreenStatusChanged;
        Logo.Active = LoadingScene.HasLeft;
        if (GDPRController.HasConsent) foreach (var button in ButtonForScaleAnim) button.Opacity = 0;
        Start(ShowLogo());
        Start(InitAnimations());
    }

    protected override void OnDisable()
    {
        StackManager.OnScreenStatusChangedEvent -= OnScreenStatusChanged;
        Cancel(HelpIntro);
        if (!Run.IsEnding) EndHint();
    }

    /// <summary>The name comes flying from the loading scene.</summary>
    IEnumerator<Wait> ShowLogo()
    {
        yield return Wait.Until(() => LoadingScene.HasLeft);
        Logo.Active = true;
    }

    IEnumerator<Wait> InitAnimations()
    {
        yield return Wait.Until(() => LoadingScene.Leaves && GDPRController.HasConsent);
        StartAnimation();
    }

    void StartAnimation()
    {
        for (var i = 0; i < ButtonForScaleAnim.Count; i++)
            if (ButtonForScaleAnim[i].Opacity < 1) ButtonForScaleAnim[i].Appear(i * Apart);
        if (UserProfile.LastUnlockLevelRushMode > 1) Run.Preferences.SetInt(RushMode.Played, 1);
        if (UserProfile.LastUnlockLevelUpWord_NoTimer > 1 || UserProfile.LastUnlockLevelUpWord_Timer > 1) Run.Preferences.SetInt(RisingMode.Played, 1);
        // 1: the game was closed while the hint showed.
        if (Run.Preferences.GetInt(Lesson.FirstTimedLevel.Key) == 0 && Run.Preferences.GetInt(HintKey) is 0 or 1) After(1, HelpIntro);
    }

    void HelpIntro()
    {
        Run.Preferences.SetInt(HintKey, 1);
        Hand.Active = Night.Node.Active = Night.Node.Touchable = true;
        Run.Tweens.Kill(Night);
        Hand.Opacity = Night.Opacity = 0;
        Night.Change(0, 1, .3f, depth => Night.Opacity = depth);
        Hand.FadeTo(1, .2f).After(.2f);
        Hand.ScaleTo(.88f, .45f, Ease.InOutSine).Loop();
        ButtonForScaleAnim[0].Layer = HintLayer;
    }

    void OnScreenStatusChanged(string name, bool opened)
    {
        if (name != "MainScreen" && Run.Preferences.GetInt(HintKey) == 1) EndHint();
    }

    public void EndHint()
    {
        Run.Preferences.SetInt(HintKey, 2);
        Hand.Active = Night.Node.Touchable = false;
        Run.Tweens.Kill(Hand);
        Run.Tweens.Kill(Night);
        Night.Change(Night.Opacity, 0, .15f, depth => Night.Opacity = depth).OnEnd(() =>
        {
            Night.Node.Active = false;
            ButtonForScaleAnim[0].Layer = null;
        });
    }
}
