/*
 * Plays short clips made by Ramp and Steady on one Mixer and compares the samples it writes with
 * values worked out by hand. The samples are interleaved in stereo at 48000 frames a second, so a
 * frame takes two places in the buffer and a second 96000. Most tests pull sound through the Mix
 * helper, which joins buffers of the given sizes. The last one moves time on with Advance instead.
 */
namespace Gridlume.Tests;

public class MixerTests
{
    readonly Mixer mixer = new();

    [Fact]
    public void A_loop_repeats_to_the_sample_whatever_the_size_of_the_buffer()
    {
        var clip = Ramp(frames: 700);
        mixer.Play(clip, loop: true);

        var heard = Mix(480, 1, 333, 2048);

        // 700 frames are 1400 samples. The buffer sizes do not divide that evenly, so the loop
        // point falls inside buffers.
        for (var i = 0; i < heard.Length; i++)
            Assert.Equal((i % 1400) * 10 / 32768f, heard[i]);
    }

    [Fact]
    public void One_clip_can_play_over_itself_and_each_voice_ends_on_its_own()
    {
        var clip = Steady(frames: 480, level: 0.25f);
        var first = mixer.Play(clip);
        // The delay of 0.005 s is 240 frames, so the second voice begins at sample 480 and adds
        // 0.125 to 0.25. It ends 240 frames into the next buffer.
        var second = mixer.Play(clip, volume: 0.5f, delay: 0.005f);

        var heard = Mix(480);
        Assert.Equal(0.25f, heard[478]);
        Assert.Equal(0.375f, heard[480]);

        heard = Mix(480);
        Assert.Equal(0.125f, heard[478]);
        Assert.Equal(0, heard[480]);
        Assert.False(first.IsPlaying || second.IsPlaying);
    }

    [Fact]
    public void Neither_a_change_of_a_voice_nor_a_pause_clicks()
    {
        var voice = mixer.Play(Steady(frames: 48000, level: 0.5f));
        var heard = new List<float>(Mix(480));
        Action[] changes = [() => voice.Volume = 0.2f, () => voice.Volume = 1, () => mixer.IsMuted = true, () => mixer.IsMuted = false, voice.Stop];
        foreach (var change in changes)
        {
            change();
            heard.AddRange(Mix(480));
            Assert.Equal(mixer.IsMuted, mixer.IsSilent);
            if (mixer.IsMuted) Assert.Equal(0, heard[^1]);
        }

        // Takes one channel only, since neighbours in the buffer belong to different channels. A
        // jump from 0.5 to 0 would break the limit of 0.003, a ramp over the buffer does not.
        var steps = heard.Where((_, i) => i % 2 == 0).ToArray();
        Assert.All(steps.Zip(steps[1..]), pair => Assert.True(Math.Abs(pair.First - pair.Second) < 0.003f));
        Assert.Equal(0, steps[^1]);
    }

    /// <summary>
    /// The fade runs at a fixed rate: full volume takes the whole 0.2 s, half volume 0.1 s. A
    /// silent voice gives the index -1, which is within the tolerance of 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0.2f)]
    [InlineData(0.5f, 0.1f)]
    [InlineData(0, 0)]
    public void A_voice_can_die_away_slowly_and_then_is_over(float volume, float until)
    {
        var voice = mixer.Play(Steady(frames: 48000, level: 0.5f));
        Mix(480);
        voice.Volume = volume;
        Mix(12000);
        voice.Stop(0.2f);

        var heard = Mix(12000);

        Assert.False(voice.IsPlaying);
        Assert.Equal(until, Array.FindLastIndex(heard, sample => sample != 0) / 96000f, 0.001f);
    }

    [Fact]
    public void Many_loud_voices_neither_overflow_nor_leave_garbage()
    {
        var clip = Steady(frames: 48000, level: 0.9f);
        for (var i = 0; i < 40; i++)
            mixer.Play(clip);
        var buffer = new float[960];
        // The first call may still allocate. Only the second is measured.
        mixer.Mix(buffer);

        var before = GC.GetAllocatedBytesForCurrentThread();
        mixer.Mix(buffer);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // Forty voices of 0.9 add up to 36, which has to be brought down to at most 1.
        Assert.All(buffer, sample => Assert.InRange(sample, 0.9f, 1));
    }

    [Fact]
    public void Without_a_device_voices_end_by_time()
    {
        var clip = Steady(frames: 48000, level: 0.5f);
        var once = mixer.Play(clip, delay: 0.5f);
        var loop = mixer.Play(clip, loop: true);

        // The delayed voice ends at 0.5 + 1 = 1.5 s. 89 frames make 1.48 s, 91 make 1.52 s.
        for (var frame = 0; frame < 89; frame++)
            mixer.Advance(1 / 60.0);
        Assert.True(once.IsPlaying);

        mixer.Advance(2 / 60.0);
        Assert.False(once.IsPlaying);
        Assert.True(loop.IsPlaying);
    }

    static Clip Ramp(int frames) => new("ramp", [.. Enumerable.Range(0, frames * 2).Select(i => (short)(i * 10))]);

    /// <summary>
    /// The level must stay below 1, because 32768 does not fit into a short.
    /// </summary>
    static Clip Steady(int frames, float level) =>
        new("steady", [.. Enumerable.Repeat((short)(level * 32768), frames * 2)]);

    float[] Mix(params int[] frames)
    {
        var heard = new List<float>();
        foreach (var count in frames)
        {
            var buffer = new float[count * 2];
            mixer.Mix(buffer);
            heard.AddRange(buffer);
        }
        return [.. heard];
    }
}
