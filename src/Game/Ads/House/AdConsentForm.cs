/*
 * Asks whether ads may be tailored and hands the answer to the caller's callback. Ask builds the
 * popup and begins the interruption; either button goes through Answer, which ends it. The choice
 * isn't stored here, so keeping it is up to the callback.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>May ads be tailored? Both answers look the same, since neither is the right one.</summary>
public sealed class AdConsentForm : Interruption
{
    public required Action<bool> Answered { get; init; }

    public static void Ask(Action<bool> answered)
    {
        var screen = new Node("AdConsentForm");
        var form = screen.Add(new AdConsentForm { Answered = answered });
        var (_, sheet) = screen.AddPopup(348, 440, night: .56f);
        sheet.AddTitle("txtTailoredAdverts");
        sheet.AddPoint(80, GlyphKind.Video, 0xFFF05A7C, "txtAdConsentAsk");
        sheet.AddPoint(156, GlyphKind.Shield, 0xFF4FB36C, "txtAdConsentLocal");
        sheet.AddPoint(232, GlyphKind.Gear, 0xFF4A9BF0, "txtRewardsAdsDesc_4");
        sheet.AddButton("btnDecline", 32, 316, 232, 84, Tone.Dusk, "txtNoThanks", 30, () => form.Answer(false));
        sheet.AddButton("btnConsent", 280, 316, 232, 84, Tone.Dusk, "txtAgree", 30, () => form.Answer(true));
        form.Begin();
        screen.DoSpawnAnimation(0);
    }

    void Answer(bool isTailored)
    {
        UIAudioController.Instance.PlayButtonTapSound();
        // The callback goes to End instead of being called here, which leaves it to End when the
        // answer is delivered.
        End(() => Answered(isTailored));
    }
}
