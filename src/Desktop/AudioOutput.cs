using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Gridlume.Desktop;

/// <summary>The audio device. While there is none the game is silent, and its sounds end when they would have.</summary>
sealed unsafe class AudioOutput : IDisposable
{
    const int Samples = 2048;

    /// <summary>Seconds from one look for a device to the next. A look in vain takes a whole frame.</summary>
    const double LookAgainAfter = 5;

    /// <summary>Milliseconds in which any device has asked for the sound's end.</summary>
    const int LongestFade = 100;

    /// <summary>
    /// So many the device asks for, every 43 ms. With half of them, the music breaks off on a weak machine that has much to do; with twice as
    /// many, each tap is heard late.
    /// </summary>
    static ReadOnlySpan<byte> FramesAtOnce => "2048"u8;

    SDL_AudioStream* stream;
    GCHandle handle;
    Mixer? mixer;
    double sinceLook = LookAgainAfter;

    /// <summary>Called every frame; opens the device at the first, or as soon as there is one.</summary>
    /// <param name="seconds">Since the frame before.</param>
    /// <param name="mayLook">Now a late frame would not be felt.</param>
    public void Play(Mixer sounds, double seconds, bool mayLook)
    {
        mixer = sounds;
        if (stream is not null) return;
        sinceLook += seconds;
        if (mayLook && sinceLook >= LookAgainAfter) Open();
        if (stream is null) mixer.Advance(seconds);
    }

    public void Pause(bool pause)
    {
        mixer?.IsMuted = pause;
        if (stream is null) return;
        if (pause)
        {
            for (var waited = 0; !mixer!.IsSilent && waited < LongestFade; waited++) SDL_Delay(1);
            SDL_PauseAudioStreamDevice(stream);
        }
        else
        {
            SDL_ResumeAudioStreamDevice(stream);
        }
    }

    /// <summary>A device is gone. Where the sound was still on it, no other has taken over, and only a new start finds the next one.</summary>
    public void Leave(SDL_AudioDeviceID device)
    {
        // Of a device that nobody uses any more, nothing is known.
        if (SDL_GetAudioDeviceName(device) is not null) Stop();
    }

    public void Stop()
    {
        if (stream is null) return;
        SDL_DestroyAudioStream(stream);
        stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        sinceLook = LookAgainAfter;
    }

    public void Dispose()
    {
        Stop();
        if (handle.IsAllocated) handle.Free();
    }

    void Open()
    {
        sinceLook = 0;
        using var hush = new Hush();
        // Where there is no device, each look would load ALSA's library anew, which loses 140 KB whenever it is unloaded.
        if (OperatingSystem.IsLinux()) NativeLibrary.TryLoad("libasound.so.2", out _);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, FramesAtOnce);
        // With PulseAudio, SDL looks for new devices on a thread that shares a lock with the sound. By itself it gives that thread the lowest
        // priority, and the music breaks off beside busy programs. So it gets the usual one, or a higher one where players may have that.
        SDL_SetHint(SDL_HINT_THREAD_PRIORITY_POLICY, "rr"u8);
        var isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_THREAD_PRIORITY_POLICY);
        if (!isReady) return;
        if (!handle.IsAllocated) handle = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Clip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(handle));
        if (stream is not null) SDL_ResumeAudioStreamDevice(stream);
        else SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint self, SDL_AudioStream* stream, int needed, int total)
    {
        var mixer = ((AudioOutput)GCHandle.FromIntPtr(self).Target!).mixer!;
        var buffer = stackalloc float[Samples];
        for (var left = needed / sizeof(float); left > 0; left -= Samples)
        {
            var count = Math.Min(left, Samples);
            mixer.Mix(new(buffer, count));
            SDL_PutAudioStreamData(stream, (nint)buffer, count * sizeof(float));
        }
    }
}
