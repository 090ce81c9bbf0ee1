/*
 * Checks how testers swap the game's sounds for WAV files from a server. The constructor sets up a
 * table of tags and file names and a page of links; Replace taps the panel's button and waits for
 * the last file. AudioReplaceManager.Heard then gives the clip to play for one of Clips. The test
 * framework makes a new instance for each test, so server and folder are its own.
 */
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class SoundReplacerTests : IDisposable
{
    readonly FileServer server = new();
    readonly TemporaryFolder folder = new();

    public SoundReplacerTests()
    {
        // The entries try one case each: no name, a doubled tag, a path out of the folder, a name
        // the page lacks, a link in single quotes, a file that is not there and one that is no
        // WAV.
        server.Put("/sounds/AudioDetails.xml", """
            <sounds>
              <audio tag="Star_Sound" />
              <audio tag="KeyCollect" audioToReplace="hum" />
              <audio tag="KeyCollect" audioToReplace="second" />
              <audio tag="Versus" audioToReplace="../outside" />
              <audio tag="Bar_Up" audioToReplace="unlisted" />
              <audio tag="Bar_Down" audioToReplace="quoted" />
              <audio tag="Chat_sound" audioToReplace="missing" />
              <audio tag="Pic_Change" audioToReplace="broken" />
            </sounds>
            """);
        server.Put("/sounds/", """
            <a href="second.wav">2</a> <a href="../outside.wav">o</a> <a href='quoted.wav'>q</a> <a href="missing.wav">m</a>
            <a href="broken.wav">b</a> <a href="hum.wav">h</a>
            """);
        server.Put("/sounds/broken.wav", "no sound");
        server.Put("/sounds/hum.wav", Hum(seconds: 3));
    }

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Only_files_that_table_and_page_both_name_are_fetched_and_a_bad_one_costs_only_itself()
    {
        using var game = TesterPlay.Start(server);
        Replace(game);

        // Files are asked for in the page's order, not the table's. The page links second.wav too,
        // but the first KeyCollect entry, hum, already has the tag.
        Assert.Equal(["AudioDetails.xml", "", "missing.wav", "broken.wav", "hum.wav"], server.Asked.Select(path => path.Replace("/sounds/", "")));
        Assert.Equal(["KeyCollect"], AudioReplaceManager.dict_DownLoadFiles.Keys);
        Assert.True(game.Sees("HTTP 404 Not Found error missing.wav") && game.Sees("error broken.wav"));
        Assert.True(game.Get("btnReplace").Get<Button>()!.Interactable);
    }

    [Fact]
    public void Every_way_to_play_a_sound_plays_its_replacement()
    {
        using var game = TesterPlay.Start(server);
        Replace(game);
        game.TapEach("btnClose");
        AudioManager.SetMusicStatus(false);
        game.OpenLevel(GameMode.Casual);
        var source = game.Run.Root.Add("Source").Add<AudioSource>();
        Action<Clip>[] ways = [clip => AudioManager.PlayOneShotAudio(source, clip), clip => AudioManager.audio_play(source, clip), clip => GamePlaySound.instance!.PlayAudioClip(clip)];
        foreach (var play in ways)
        {
            // Longer than the 3 seconds of hum, so the sound before has ended.
            game.Wait(4);
            play(Clips.KeyCollect);
            var heard = new float[2000];
            game.Run.Sound.Mix(heard);
            // Samples of 8 bits rest at 128, so Hum's bytes of 160 come to (160 - 128) / 128 =
            // .25.
            Assert.InRange(heard[1000..].Average(), .2f, .3f);
        }
    }

    [Fact]
    public void Replacements_outlast_a_restart_until_a_fresh_run_and_never_reach_a_player()
    {
        using (var first = TesterPlay.Start(server, folder.Path)) Replace(first);
        server.Asked.Clear();
        using (var player = new Session(folder.Path))
        {
            player.Wait(1);
            // A player's session on the same folder hears the clip itself, though the replacement
            // is still stored there.
            Assert.Same(Clips.KeyCollect, AudioReplaceManager.Heard(Clips.KeyCollect));
            Assert.Null(player.Run.Root.GetBelow<AudioReplaceManager>());
        }

        using var again = TesterPlay.Start(server, folder.Path);
        again.Await(() => AudioReplaceManager.Heard(Clips.KeyCollect)!.Length == 3);
        Assert.Empty(server.Asked);

        // In the middle of a reload.
        server.Put("/sounds/hum.wav", Hum(seconds: 2));
        AudioReplaceManager.Instance.Enabled = false;
        AudioReplaceManager.Instance.Enabled = true;
        AudioReplaceManager.Instance.StartReplacingAudio();
        // This wait relies on the restart having emptied the dictionary: with the old clip still
        // in it, it would end at once and the length would be 3.
        again.Await(() => AudioReplaceManager.dict_DownLoadFiles.Count > 0);
        Assert.Equal(2, AudioReplaceManager.Heard(Clips.KeyCollect)!.Length);
    }

    static void Replace(Session game)
    {
        game.TapEach("LevelManager", "SoundButton");
        game.Tap("btnReplace");
        // The page links hum.wav last, so its line means that the other files have been dealt
        // with. The line break before the name keeps out lines that begin with "error".
        game.AwaitText("\nhum.wav");
    }

    /// <summary>A WAV file of 8 bits that stays at a quarter of the full level.</summary>
    static byte[] Hum(int seconds) =>
    [
        .. "RIFF\0\0\0\0WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, .. BitConverter.GetBytes(Clip.Rate), .. BitConverter.GetBytes(Clip.Rate), 1, 0, 8, 0,
        .. "data"u8, .. BitConverter.GetBytes(seconds * Clip.Rate), .. Enumerable.Repeat<byte>(160, seconds * Clip.Rate),
    ];
}
