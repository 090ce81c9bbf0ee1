using System.Reflection;

namespace Gridlume.Tests;

public class ClipTests
{
    static readonly Assembly Content = typeof(Clips).Assembly;

    [Fact]
    public void Every_sound_that_the_game_names_is_there_and_no_other()
    {
        var names = typeof(Clips).GetProperties().Select(property => property.Name)
            .Concat(Enumerable.Range(1, 13).Select(position => $"Word_Select_Sound_{position}"));
        var files = Content.GetManifestResourceNames().Where(name => name.StartsWith("sounds/")).Select(Path.GetFileNameWithoutExtension);
        Assert.Equal(names.Order(), files.Order());
    }

    [Fact]
    public void A_clip_is_heard_from_its_first_sample_to_its_last()
    {
        // This one is made to loop, so it sounds at both ends.
        var clip = Clip.Read("search", () => Content.GetManifestResourceStream("sounds/find_opponent_Counter.opus")!);
        var mixer = new Mixer();
        var voice = mixer.Play(clip);
        var buffer = new float[960];
        bool WaitForSound()
        {
            mixer.Mix(buffer);
            return buffer.Any(sample => sample != 0);
        }
        Assert.True(SpinWait.SpinUntil(WaitForSound, TimeSpan.FromSeconds(20)));

        int frames = 0;
        while (voice.IsPlaying)
        {
            frames += 480;
            mixer.Mix(buffer);
        }
        frames += Array.FindLastIndex(buffer, sample => sample != 0) / 2 + 1;
        Assert.Equal(clip.Length, (float)frames / Clip.Rate, 0.0005f);
    }
}
