using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>The switches that a player finds in the settings and while a level is paused. Each acts at once.</summary>
public static class SettingSwitches
{
    sealed record Setting(string Name, GlyphKind Glyph, SKColor Color, string Text, bool IsOn, Action Flip);

    /// <summary>Height of all rows.</summary>
    public static float Height => All().Count * Parts.RowPitch;

    /// <param name="isWholeList">No rows follow, so the last one has no line below it.</param>
    public static void AddSettingSwitches(this Node sheet, float y, bool isWholeList = true)
    {
        var settings = All();
        foreach (var (i, setting) in settings.Index())
        {
            var hasLine = !isWholeList || i < settings.Count - 1;
            var toggle = sheet.AddSwitchRow(setting.Name, y + i * Parts.RowPitch, setting.Glyph, setting.Color, setting.Text, hasLine);
            toggle.Governs(setting.IsOn, _ => setting.Flip());
        }
    }

    /// <summary>Like a button, it needs the input gate open and closes it. Its click comes last, so that sound switched on is heard.</summary>
    public static void Governs(this Toggle toggle, bool isOn, Action<bool> set, float closedFor = InputController.UsualDelay)
    {
        toggle.IsOn = isOn;
        toggle.Yields = () => InputController.CanInput;
        toggle.Switched += on =>
        {
            InputController.Instance.DisableInputForDelay(closedFor);
            set(on);
            UIAudioController.Instance.PlaySoundClip(Clips.Button_Swap);
        };
    }

    static List<Setting> All()
    {
        List<Setting> settings =
        [
            new("tSound", GlyphKind.Sound, 0xFF4A9BF0, "txtSound", AudioManager.isSoundEnable, OnSoundBtnPressed),
            new("tMusic", GlyphKind.Music, 0xFF9A6BF2, "txtMusic", AudioManager.isMusicEnable, OnMusicBtnPressed),
            new("tVibrate", GlyphKind.Vibration, 0xFF38B6A0, "txtVibration", AudioManager.isVibrateEnabled, OnVibrationBtnPressed),
            new("tNightMode", GlyphKind.Moon, 0xFF5A46B8, "txtNightBoard", UserProfile.Instance.isNightMode, OnNightModeBtnPressed),
        ];
        if (!VibrationController.Instance.HasVibrator()) settings.RemoveAll(setting => setting.Name == "tVibrate");
        return settings;
    }

    public static void OnSoundBtnPressed() => AudioManager.ToggleSoundStatus();

    public static void OnMusicBtnPressed() => AudioManager.ToggleMusicStatus();

    public static void OnVibrationBtnPressed() => AudioManager.ToggleVibrateStatus();

    public static void OnNightModeBtnPressed()
    {
        UserProfile.Instance.ToggleNightModeStatus();
        GamePlayData.instance?.setDefaultNightModeUI();
        GamePlayData.instance?.SetNightModeUI();
        Surroundings.TakeAllAnew();
    }
}
