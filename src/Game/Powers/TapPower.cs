using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// A tap on a listed word lets all cells with its first letter pulse. The button explains that. Once all are used, it shows when the next
/// free ones come, and leads to the shop.
/// </summary>
public sealed class TapPower : Power
{
    const float Pulse = .3f;

    /// <summary>On the button's lower edge, where it has one.</summary>
    public Badge? Clock { get; init; }

    public override GameDataType Kind => GameDataType.TapRevealPower;

    protected override bool IsCounted => false;

    bool IsRefilled => Mode.Facts.Powers.RefillsTaps;

    public override void OnPressed() => this.Press(() =>
    {
        if (Count > 0) StackManager.Instance.SpawnUIScreen(Lesson.TapButton.Screen);
        else if (Screen.isUsePower()) SS_PowerPurchase.Open(3);
    });

    /// <summary>Whether a tap on it would do something: show its letters, or open the shop.</summary>
    public bool HelpsWith(TargetLabel label) => (Count > 0 || IsRefilled) && Screen.isUsePower() && WordOf(label) is not null;

    public void OnWordTapped(TargetLabel label)
    {
        if (!InputController.CanInput || WordOf(label) is not { } word || !Use(word: word)) return;
        label.Node.Swell();
        Profile.UserProfileData_.UpdateTapHintUsed();
        Analytics.LogQuickHintTapEvent();
        if (Count <= 0) Profile.TapPowerTime_Manage();
        tapPower_Display();
    }

    /// <summary>Begins the wait for a free tap, shows it, or ends it.</summary>
    public void tapPower_Display()
    {
        if (Count <= 0 && IsRefilled) Profile.TapPowerTime_Manage();
        if (Clock is null) return;
        Clock.Node.Active = Count <= 0 && IsRefilled;
        if (Clock.Node.Active) Clock.Value = Profile.TapPower_Timer();
    }

    /// <summary>A word that is found already costs nothing.</summary>
    WORD? WordOf(TargetLabel label) => Mode.Open.FirstOrDefault(word => word.Text == label.Word);

    protected override void OnEnable() => Every(1, tapPower_Display);

    protected override void OnEmpty()
    {
        // A double click on a word must not go on in the shop, whose offers come to lie under the pointer.
        if (IsRefilled) this.Press(() => SS_PowerPurchase.Open(3), delay: 0);
    }

    protected override IEnumerator<Wait> Play(WORD word)
    {
        // A second press would cost another tap and show the same. What is shown may be dragged over meanwhile.
        InputController.Instance.DisableInputForDelay(1);
        InputController.Instance.AllowDrags();
        Screen.PlayClip(Clips.Power_Help_Sound);
        foreach (var letter in Board.Letters.Where(letter => char.ToUpperInvariant(letter.Letter) == word.Text[0]))
            Board.Motion.Pulse(letter, Pulse, times: 2);
        yield return Wait.Seconds(Pulse);
    }
}
