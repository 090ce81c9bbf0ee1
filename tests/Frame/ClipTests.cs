/*
 * Checks the sounds built into the game's assembly and the ways they are read: short clips through
 * Clip and Mixer, long music through MusicStream, and WAV data through Clip.FromWave. Sounds can
 * become ready some time after they are opened, so the tests that play the built-in ones ask again
 * until there is something to hear, for 20 seconds at most. Mixed sound has two sides, which is
 * why buffers hold two numbers for each moment.
 */
using System.Reflection;

namespace Gridlume.Tests;

public class ClipTests
{
    static readonly Assembly Content = typeof(Clips).Assembly;

    [Fact]
    public void Every_sound_that_the_game_names_is_there_and_no_other()
    {
        // The properties of Clips have to be named like the files. The numbered sounds have no
        // property and are added by hand. Comparing both sorted lists finds missing files as well
        // as surplus ones.
        var names = typeof(Clips).GetProperties().Select(property => property.Name)
            .Concat(Enumerable.Range(1, 13).Select(position => $"Word_Select_Sound_{position}"));
        var files = Content.GetManifestResourceNames().Where(name => name.StartsWith("sounds/")).Select(Path.GetFileNameWithoutExtension);
        Assert.Equal(names.Order(), files.Order());
    }

    [Fact]
    public void A_file_comes_round_after_exactly_its_length()
    {
        var clip = Clip.Read("tick", () => Content.GetManifestResourceStream("sounds/Clock_Tick.opus")!);
        Assert.Equal(1, clip.Length);
        var mixer = new Mixer();
        mixer.Play(clip, loop: true);
        // Room for one second on two sides, which is one whole round of this clip.
        var first = new float[Clip.Rate * 2];
        bool IsHeard()
        {
            // Each try overwrites the buffer, so in the end it holds the first round that could be
            // heard. The next round equals it only if the clip began at the start of a buffer and
            // has no gap at its seam.
            mixer.Mix(first);
            return first.Any(sample => sample != 0);
        }
        Assert.True(SpinWait.SpinUntil(IsHeard, TimeSpan.FromSeconds(20)));

        var second = new float[first.Length];
        mixer.Mix(second);
        Assert.Equal(first, second);
        // The tick has to begin within the first 100 moments, so no silence is left in front of
        // it. If nothing is louder than 0.01, the index is -1 and fails too.
        Assert.InRange(Array.FindIndex(first, sample => Math.Abs(sample) > 0.01f), 0, 200);
    }

    [Fact]
    public void Music_that_is_decoded_as_it_plays_loses_no_sample_and_comes_round()
    {
        static Stream Open() => Content.GetManifestResourceStream("sounds/GamePlayBGMusicMultiplayer.opus")!;
        var whole = OggOpus.Decode(Open).SelectMany(block => block).ToArray();
        var music = Assert.IsType<MusicStream>(Clip.Read("music", Open).Open());

        // Goes ten times Clip.Rate samples beyond the end, so that the music has to start over and
        // match the beginning again.
        for (var played = 0; played < whole.Length + 10 * Clip.Rate;)
        {
            var position = played % whole.Length;
            Assert.True(SpinWait.SpinUntil(() => !music.From(position).IsEmpty, TimeSpan.FromSeconds(20)));
            var ready = music.From(position);
            // A piece stops at the end of the music, because the reference has to be compared from
            // 0 again after it.
            var count = Math.Min(Math.Min(ready.Length, 9998), whole.Length - position);
            Assert.True(ready[..count].SequenceEqual(whole.AsSpan(position, count)), $"It differs after {played} samples.");
            music.Pass(count);
            played += count;
        }
    }

    [Theory]
    [InlineData(1, 8, 1, 22050)]
    [InlineData(1, 16, 2, 48000)]
    [InlineData(1, 24, 2, 44100)]
    [InlineData(3, 32, 6, 96000)]
    public void A_WAV_file_of_any_usual_kind_sounds_as_it_was_recorded(short kind, short bits, short sides, int rate)
    {
        // Half a second at half the full level, after a chunk that means nothing here.
        var sample = kind == 3 ? BitConverter.GetBytes(0.5f) : [.. new byte[bits / 8 - 1], (byte)(bits == 8 ? 192 : 64)];
        byte[] data = [.. Enumerable.Repeat(sample, rate / 2 * sides).SelectMany(bytes => bytes)];
        // The LIST chunk has 3 bytes and one to fill up to an even place. Block size and byte rate
        // are zero and the length of the data is the highest possible, so the reader has to work
        // with the other fields and the bytes that are there.
        byte[] file =
        [
            .. "RIFF"u8, 0, 0, 0, 0, .. "WAVE"u8, .. "LIST"u8, 3, 0, 0, 0, 1, 2, 3, 0,
            .. "fmt "u8, 16, 0, 0, 0, .. BitConverter.GetBytes(kind), .. BitConverter.GetBytes(sides), .. BitConverter.GetBytes(rate),
            0, 0, 0, 0, 0, 0, .. BitConverter.GetBytes(bits), .. "data"u8, 255, 255, 255, 255, .. data,
        ];

        var clip = Clip.FromWave("theme", file);

        Assert.Equal(0.5f, clip.Length, 0.0001f);
        var mixer = new Mixer();
        mixer.Play(clip);
        var heard = new float[48000];
        mixer.Mix(heard);
        Assert.All(heard[2000..^2000], level => Assert.Equal(0.5f, level, 0.001f));
        // Forty bytes end in the middle of the format chunk, whose 16 bytes begin at 32.
        Assert.Throws<InvalidDataException>(() => Clip.FromWave("torn", file.AsSpan(0, 40)));
    }

    [Fact]
    public void A_small_WAV_file_that_would_play_for_too_long_is_refused()
    {
        // One byte a sample and 4000 a second make 301 seconds out of 1.2 million bytes. The limit
        // is thus on the playing time, not on the size of the file.
        const int rate = 4000;
        byte[] file =
        [
            .. "RIFF"u8, 0, 0, 0, 0, .. "WAVE"u8, .. "fmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, .. BitConverter.GetBytes(rate), 0, 0, 0, 0, 0, 0, 8, 0,
            .. "data"u8, 255, 255, 255, 255, .. new byte[301 * rate],
        ];

        Assert.Contains("seconds", Assert.Throws<InvalidDataException>(() => Clip.FromWave("drone", file)).Message);
    }
}
