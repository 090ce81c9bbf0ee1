/*
 * Checks that sound settings outlive a session and that background music obeys the newest request
 * without jumps. The tests move a Session forward in time, toggle AudioManager or ask
 * UIAudioController for a tune, then look at UIBgSound's state or at the mixed samples.
 * PlaySteadily gives UIBgSound a constant tone, so that Hear can report the music's gain as a
 * plain average.
 */
using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Players who want silence get it, and find the game as they left it.</summary>
public class SoundSettingTests
{
    [Fact]
    public void Settings_are_kept_and_music_follows_them_at_once()
    {
        using var first = new Session();
        first.Frame();
        Assert.Equal((true, true, true), Settings());
        var music = UIAudioController.Instance.UIBgSound;
        UIAudioController.Instance.EnableBGSoundForUI();
        AudioManager.ToggleMusicStatus();
        first.Wait(.5);
        // Switching back on half a second after switching off has to reverse the fade, so that
        // three seconds later the volume is 1 again.
        AudioManager.ToggleMusicStatus();
        first.Wait(3);
        Assert.Equal((true, 1), (music.IsPlaying, music.Volume));
        AudioManager.ToggleMusicStatus();
        first.Wait(1.1);
        Assert.False(music.IsPlaying);
        AudioManager.ToggleVibrateStatus();
        first.Close();

        using var second = new Session(first.Folder);
        second.Frame();
        // Three toggles leave music off and one leaves vibration off, while sound was not touched.
        // The first session must be closed before this one opens its folder.
        Assert.Equal((true, false, false), Settings());

        static (bool, bool, bool) Settings() => (AudioManager.isSoundEnable, AudioManager.isMusicEnable, AudioManager.isVibrateEnabled);
    }

    [Fact]
    public void A_tune_fades_below_the_one_that_takes_over()
    {
        using var session = new Session();
        var audio = PlaySteadily(session);

        audio.StartGameBGMusic();

        Assert.InRange(Hear(session, .5f), .1f, .15f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_ad_breaks_no_tune_off_in_the_middle_of_a_note(bool isFading)
    {
        using var session = new Session();
        var audio = PlaySteadily(session);
        if (isFading) audio.DisableBGSoundForUI();
        session.Wait(.2);

        AudioManager.StopSoundWhenPlayVideo(false);

        // Just .05 seconds after the ad's request the tone must still be heard. A hard stop would
        // give 0 here.
        Assert.InRange(Hear(session, .05f), .1f, .25f);
        Assert.Equal(0, Hear(session, 1.1f));
    }

    [Fact]
    public void The_last_wish_for_music_holds()
    {
        using var session = new Session();
        var audio = UIAudioController.Instance;
        var music = audio.UIBgSound;
        session.Wait(1);

        // A level is left before its music has begun.
        audio.StartGameplayBGMusic();
        audio.StartGameBGMusic();
        session.Wait(1);
        Assert.Same(Clips.GameBGMusic, music.Clip);

        // The menu comes back while its music fades.
        audio.DisableBGSoundForUI();
        session.Wait(.3);
        audio.StartGameBGMusic();
        session.Wait(1.5);
        Assert.True(music.IsPlaying);

        // An ad begins while it swells, and another track under the ad.
        AudioManager.StopSoundWhenPlayVideo(false);
        session.Wait(2);
        Assert.Equal(0, music.Volume);
        audio.StartGameplayBGMusic();
        session.Wait(4);
        Assert.Equal(0, music.Volume);
        AudioManager.StopSoundWhenPlayVideo(true);
        Assert.Equal((true, 1), (music.IsPlaying, music.Volume));
    }

    static UIAudioController PlaySteadily(Session session)
    {
        session.Wait(4);
        var audio = UIAudioController.Instance;
        // Every sample is 16384, half of a short's range, so an average shows loudness and not the
        // shape of a wave.
        audio.UIBgSound.Clip = new("steady", [.. Enumerable.Repeat((short)16384, 96000)]);
        audio.UIBgSound.Play();
        session.Frame();
        return audio;
    }

    /// <returns>How loud it is after so many seconds.</returns>
    static float Hear(Session session, float seconds)
    {
        var heard = new float[(int)(2 * Clip.Rate * seconds)];
        session.Run.Sound.Mix(heard);
        // Only the last 480 samples count, which gives the level at the end of the stretch. The
        // stretch must hold at least that many, or the slice throws.
        return heard[^480..].Average();
    }
}
