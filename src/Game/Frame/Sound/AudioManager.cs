using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>Whether sounds, music and vibration are on, and the helpers that play nothing when they are off.</summary>
public static class AudioManager
{
    sealed class Settings
    {
        public bool Sound = true, Music = true, Vibration = true;
        public Action<bool>? SoundChanged, MusicChanged, VibrationChanged;
    }

    static Settings State => Run.Current.State<Settings>();

    public static event Action<bool>? OnSoundStatusChangedEvent { add => State.SoundChanged += value; remove => State.SoundChanged -= value; }
    public static event Action<bool>? OnMusicStatusChangedEvent { add => State.MusicChanged += value; remove => State.MusicChanged -= value; }
    public static event Action<bool>? OnVibrateStatusChangedEvent { add => State.VibrationChanged += value; remove => State.VibrationChanged -= value; }

    public static bool isSoundEnable => State.Sound;
    public static bool isMusicEnable => State.Music;
    public static bool isVibrateEnabled => State.Vibration;

    // The first two keys hold the opposite of what their names say: 1 is off.

    public static void InitAudioStatus()
    {
        var stored = Run.Current.Preferences;
        SetSoundStatus(stored.GetInt("isSoundEnable") == 0);
        SetMusicStatus(stored.GetInt("isMusicEnable") == 0);
        SetVibrateStatus(stored.GetInt("isVibrateEnabled", 1) == 1);
    }

    public static void SetSoundStatus(bool on)
    {
        State.Sound = on;
        Run.Current.Preferences.SetInt("isSoundEnable", on ? 0 : 1);
        State.SoundChanged.Raise(on);
    }

    public static void SetMusicStatus(bool on)
    {
        State.Music = on;
        Run.Current.Preferences.SetInt("isMusicEnable", on ? 0 : 1);
        State.MusicChanged.Raise(on);
    }

    public static void SetVibrateStatus(bool on)
    {
        State.Vibration = on;
        Run.Current.Preferences.SetInt("isVibrateEnabled", on ? 1 : 0);
        State.VibrationChanged.Raise(on);
    }

    public static void ToggleSoundStatus() => SetSoundStatus(!isSoundEnable);
    public static void ToggleMusicStatus() => SetMusicStatus(!isMusicEnable);
    public static void ToggleVibrateStatus() => SetVibrateStatus(!isVibrateEnabled);

    /// <summary>Silences everything around a video, and back.</summary>
    public static void StopSoundWhenPlayVideo(bool isPlaySound) => UIAudioController.Instance.SetVolumeOfSounds(isPlaySound ? 1 : 0);

    /// <summary>Plays a clip once over whatever the source plays, if sounds are on.</summary>
    public static void PlayOneShotAudio(AudioSource? source, Clip? clip, float delay = 0)
    {
        if (isSoundEnable) source?.PlayOnce(AudioReplaceManager.Heard(clip), delay);
    }

    public static void PlayOneShotAudio(Node? target, Clip? clip) => PlayOneShotAudio(target?.Get<AudioSource>(), clip);

    /// <summary>Starts a source with a clip or its own, if music is on.</summary>
    public static void Audio_Play(AudioSource? source, Clip? clip = null)
    {
        if (isMusicEnable) audio_play(source, clip);
    }

    public static void audio_play(AudioSource? source, Clip? clip = null)
    {
        if (source is null) return;
        source.Clip = clip ?? source.Clip;
        source.Play(AudioReplaceManager.Heard(source.Clip));
    }
}
