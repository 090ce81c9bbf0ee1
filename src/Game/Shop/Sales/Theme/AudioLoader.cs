using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>While a sale runs, its music plays in the menus.</summary>
public sealed class AudioLoader : Singleton<AudioLoader>
{
    public Clip? ThemeAudioClip { get; private set; }

    protected override void OnEnable() => SingleDaySaleController.OnSingleDaySaleResponse += OnSale;

    protected override void OnDisable() => SingleDaySaleController.OnSingleDaySaleResponse -= OnSale;

    void OnSale(bool isRunning)
    {
        var art = isRunning ? SpecialsaleController.Instance.Art : null;
        if (art?.MusicFault is { } fault) Run.Log.Warning($"Failed to load audio file: {fault}");
        var isMenuMusic = UIAudioController.Instance.UIBgSound.Clip == (ThemeAudioClip ?? Clips.GameBGMusic);
        ThemeAudioClip = art?.Music;
        if (ThemeAudioClip is not null) Run.Log.Info("AudioClip loaded and playing!");
        if (isMenuMusic && !UserProfile.Instance.isGameplay) UIAudioController.Instance.StartGameBGMusic();
    }
}
