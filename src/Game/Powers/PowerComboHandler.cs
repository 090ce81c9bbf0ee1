using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The combo: the magnifier finds several words in a row, once in a level. The first one is free, the others cost a video.</summary>
public sealed class PowerComboHandler : Component
{
    const string Given = "FreePowerComboGiven", Unlocked = "PowerComboUnlocked";
    const float Apart = .4f;

    /// <summary>For so long it waits for rows that bring another word.</summary>
    const float Patience = 5;

    /// <summary>With so few seconds on the clock it no longer comes in time.</summary>
    const float TooLate = 4;

    public required RevealPower Reveal { get; init; }

    /// <summary>It has begun, and its button goes.</summary>
    public event Action? Used;

    public static bool IsFree => Run.Current.Preferences.GetInt(Given) == 0;

    public static bool IsPayable => IsFree || VideoOffer.IsReady;

    /// <summary>Now, or once the first video is there.</summary>
    public static bool MayBePaid => IsPayable || NativeConnectivity.IsInternetAvailable();

    static RemoteConfig Config => RemoteConfig.instance;

    PuzzleMode Mode => Reveal.Mode;

    bool BringsTime => Mode.Facts.Powers.ComboBringsTime;

    /// <summary>Whether the level has a combo, if it can be paid. Once it was on offer, it is in the first levels too.</summary>
    public static bool CheckForPowerCombo()
    {
        var stored = Run.Current.Preferences;
        var isKnown = UserProfile.CurrentLevel >= Config.power_combo_cap_level || stored.GetInt(Unlocked) == 1;
        var isUsedUp = UserProfile.Instance.PowerComboUsedCount > Config.power_combo_per_session;
        if (Config.power_combo_available != 1 || isUsedUp || !isKnown) return false;
        stored.SetInt(Unlocked, 1);
        return true;
    }

    public void OnPowerComboBtnPressed() => this.Press(OnPowerComboBtn, delay: 0);

    public void OnPowerComboBtn()
    {
        if (!Mode.Screen.isUsePower() || BringsTime && Mode.Screen.Clock.Left <= TooLate) return;
        if (!BringsTime && Mode.Hinted(Reveal.Kind) is null) Node.Refuse();
        else if (IsFree) Begin();
        else VideoOffer.Show(this, AdPlacement.PowerCombo, Begin);
    }

    void Begin()
    {
        Run.Preferences.SetInt(Given, 1);
        UserProfile.Instance.PowerComboUsedCount++;
        UserProfile.Instance.powerUsedCount++;
        UserProfile.Instance.DD_Instance.CalculateComboTime();
        if (BringsTime) GamePlayUI.Instance?.AddTimeToContinueGame(isFromPowerCombo: true);
        // On the magnifier, which stays when this button has gone.
        Reveal.Start(GiveRewards());
        Used.Raise();
    }

    IEnumerator<Wait> GiveRewards()
    {
        // Also between its words: rows that stood still under another screen would bring none.
        using var use = Reveal.Occupy();
        using var gate = InputController.Hold(Reveal);
        for (var i = 0; i < Config.power_combo_magnify_count && Mode.Screen.isUsePower(); i++)
        {
            var until = Run.Clock.Time + Patience;
            while (Mode.Hinted(Reveal.Kind) is null && Mode.Screen.isUsePower() && Run.Clock.Time < until)
                yield return Wait.Frame;
            Reveal.OnHintPower();
            yield return Wait.Seconds(Apart);
        }
    }
}
