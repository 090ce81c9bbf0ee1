using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The eye of levels whose words are hidden: it opens, and shows one of them for a moment.</summary>
public sealed class EyePower : Power
{
    const float Opening = .4f;

    public required FindTheWordTwist Twist { get; init; }

    /// <summary>Runs out while the word is seen.</summary>
    public required Ring Ring { get; init; }

    public override GameDataType Kind => GameDataType.EyePower;

    /// <summary>As long as all words are seen there is none to show.</summary>
    protected override WORD? Target() => Twist.HidesWords ? base.Target() : null;

    protected override void OnEmpty()
    {
        if (!RefillByVideo(AdPlacement.Eyepower, "ingame_eye_power")) StackManager.Instance.SpawnUIScreen(nameof(ExtramodePower_PurchaseScreen));
    }

    protected override IEnumerator<Wait> Play(WORD word)
    {
        Blink();
        Ring.ShareTo(1, Opening);
        yield return Wait.Seconds(Opening);
        Screen.PlayClip(Clips.Eye_Power_Display);
        Twist.ExtraModeFindWordEnable(word);
        Mode.Targets.LabelOf(word)?.Node.Swell();
        yield return Wait.Until(Ring.ShareTo(0, FindTheWordTwist.Glimpse));
        Twist.ExtraModeSingleFindWordDisable(word);
        Blink();
    }

    void Blink()
    {
        Screen.PlayClip(Clips.Eye_blink_sound);
        Node.Find("Icon")!.ScaleTo(new Vector2(1, .1f), .1f).Loop(2);
    }
}
