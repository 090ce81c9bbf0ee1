using System.Numerics;
using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>The sounds of the interface, the motion of a pressed button, and the one source of music.</summary>
public sealed class UIAudioController : Singleton<UIAudioController>
{
    const float FadeIn = 2.5f, FadeOut = 1;

    /// <summary>6 dB down, so that the notes of the letters stand in front of the music.</summary>
    const float MusicGain = .5f;

    AudioSource effects = null!;
    Clip? buttonTap, buttonClose;
    Tween? fadeOut;
    Routine? comingLevelMusic;

    /// <summary>The music.</summary>
    public AudioSource UIBgSound { get; private set; } = null!;

    bool IsFadingOut => fadeOut is { IsFinished: false };

    public void PlayButtonTapSound(bool scaleDownMore = false) => PlayPress(buttonTap, scaleDownMore);

    public void PlayButtonCloseSound(bool scaleDownMore = false) => PlayPress(buttonClose, scaleDownMore);

    public void PlaySoundClip(Clip? clip)
    {
        if (clip is not null) PlayPress(clip, false);
    }

    /// <summary>Notes the press for crash reports, and lets a button that is no slab dip for a moment. Slabs sink under the finger.</summary>
    public void PlayButtonClickAnimation(Node? button, bool scaleDownMore)
    {
        if (button is null) return;
        // All packs in the coin shop have the same name, which would tell nothing.
        var pressed = $"{StackManager.Instance.PeekScreenName()}_{button.Name}";
        if (pressed != "P_CoinPurchase1_btn") FirebaseController.LogCrashlyticsLogs(pressed);
        var dip = ("dip", button);
        if (button.Get<SlabSkin>() is not null || Run.Tweens.Named(dip).Any()) return;
        var scale = button.Scale;
        var depth = new Vector2(scaleDownMore ? .2f : .1f);
        button.Change(0, 1, .2f, share => button.Scale = scale - depth * (1 - Math.Abs(2 * share - 1))).Named(dip);
    }

    public void OnPlayAudioOneShot(Clip? clip, float delay) => Start(PlayLater(clip, delay));

    public void PlayMusicClip(AudioSource source, Clip? clip)
    {
        if (AudioManager.isSoundEnable && clip is not null) AudioManager.audio_play(source, clip);
    }

    /// <summary>Holds from now on: music that was fading in stays at it, and music that was fading out ends.</summary>
    public void SetVolumeOfSounds(float volume)
    {
        if (IsFadingOut) UIBgSound.Stop(FadeOut);
        Run.Tweens.Kill(UIBgSound);
        effects.Volume = UIBgSound.Volume = volume;
    }

    /// <summary>Starts the music softly, unless it plays already.</summary>
    public void EnableBGSoundForUI()
    {
        if (!AudioManager.isMusicEnable || UIBgSound.IsPlaying && !IsFadingOut) return;
        LetDieAway();
        // Under an ad the volume is 0, and the music begins unheard.
        UIBgSound.Volume = .3f * effects.Volume;
        UIBgSound.VolumeTo(effects.Volume, FadeIn);
        AudioManager.Audio_Play(UIBgSound);
    }

    public void DisableBGSoundForUI()
    {
        comingLevelMusic?.Stop();
        if (!UIBgSound.IsPlaying) return;
        Run.Tweens.Kill(UIBgSound);
        fadeOut = UIBgSound.VolumeTo(0, FadeOut).OnEnd(UIBgSound.Stop);
    }

    /// <summary>The music of the menus.</summary>
    public void StartGameBGMusic()
    {
        comingLevelMusic?.Stop();
        Switch(AudioLoader.Instance.ThemeAudioClip ?? Clips.GameBGMusic);
    }

    /// <summary>The music of a level: two tracks in turn by session, and one for matches.</summary>
    public void StartGameplayBGMusic()
    {
        var odd = Run.Preferences.GetInt(Career.SessionsKey, 1) % 2 == 1;
        var track = UserProfile.CurrentGameMode == GameMode.Multiplayer ? Clips.GamePlayBGMusicMultiplayer
            : odd ? Clips.GamePlayBGMusic1
            : Clips.GamePlayBGMusic2;
        comingLevelMusic?.Stop();
        comingLevelMusic = Start(PlayBGMusic(track));
    }

    /// <summary>Vibrates, on a device that can.</summary>
    public void VibrateDevice()
    {
        if (AudioManager.isVibrateEnabled) VibrationController.Instance.Vibrate();
    }

    protected override void OnWake()
    {
        AudioManager.InitAudioStatus();
        effects = Node.Add<AudioSource>();
        UIBgSound = Node.Add(new AudioSource { Loops = true, Gain = MusicGain });
        buttonTap = Clips.ButtonTapSound;
        buttonClose = Clips.Close_Button;
        Run.Sound.Prepare(buttonTap);
        Run.Sound.Prepare(buttonClose);
        UIBgSound.Clip = Clips.GameBGMusic;
    }

    protected override void OnEnable() => AudioManager.OnMusicStatusChangedEvent += OnMusicChanged;

    protected override void OnDisable() => AudioManager.OnMusicStatusChangedEvent -= OnMusicChanged;

    void OnMusicChanged(bool on)
    {
        if (on) EnableBGSoundForUI();
        else DisableBGSoundForUI();
    }

    void PlayPress(Clip? clip, bool scaleDownMore)
    {
        AudioManager.PlayOneShotAudio(effects, clip);
        PlayButtonClickAnimation(Run.Stage.Selected, scaleDownMore);
    }

    IEnumerator<Wait> PlayLater(Clip? clip, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        AudioManager.PlayOneShotAudio(effects, clip);
    }

    IEnumerator<Wait> PlayBGMusic(Clip track)
    {
        yield return Wait.Seconds(.5f);
        Switch(track);
    }

    void Switch(Clip clip)
    {
        if (UIBgSound.Clip == clip && UIBgSound.IsPlaying && !IsFadingOut) return;
        LetDieAway();
        UIBgSound.Clip = clip;
        EnableBGSoundForUI();
    }

    /// <summary>What plays fades below the music that begins: a tune that breaks off in the middle of a note is heard as a fault.</summary>
    void LetDieAway()
    {
        Run.Tweens.Kill(UIBgSound);
        UIBgSound.Stop(FadeOut);
    }
}
