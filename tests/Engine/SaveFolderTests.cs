using System.Text;

namespace Gridlume.Tests;

public sealed class SaveFolderTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("gridlume").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void What_a_frame_writes_is_read_at_once_and_stored_together()
    {
        using (var folder = Open("a"))
        {
            folder.Write("wallet", Bytes("10"));
            folder.Write("Sales/banner", Bytes("goods"));
            folder.Write("gone", Bytes("x"));
            folder.Delete("gone");
            Assert.Equal("10", Text(folder.Read("wallet")));
            Assert.False(folder.Exists("gone"));
            Assert.False(File.Exists(Path.Combine(root, "a", "wallet")));
            folder.Flush();
            Assert.Equal("10", File.ReadAllText(Path.Combine(root, "a", "wallet")));
            folder.Write("wallet", Bytes("7"));
        }
        using var next = Open("a");
        Assert.Equal(("7", "goods", false), (Text(next.Read("wallet")), Text(next.Read("Sales/banner")), next.Exists("gone")));
        next.DeleteAll();
        next.Flush();
        Assert.Equal([".lock"], Directory.GetFiles(Path.Combine(root, "a"), "*", SearchOption.AllDirectories).Select(Path.GetFileName));
    }

    /// <summary>A directory in the way stops the writing after the journal, as a power cut would.</summary>
    [Fact]
    public void An_interrupted_commit_is_carried_out_whole_or_not_at_all()
    {
        using (var folder = Open("a"))
        {
            folder.Write("coins", Bytes("100"));
            folder.Write("goods", Bytes("none"));
            folder.Flush();
            var obstacle = Path.Combine(root, "a", ".before", "goods");
            Directory.CreateDirectory(obstacle);
            folder.Write("coins", Bytes("50"));
            folder.Write("goods", Bytes("hat"));
            folder.Flush();
            Assert.NotNull(folder.Problem);
            Copy("a", "cut");
            Directory.Delete(Path.Combine(root, "cut", ".before", "goods"));
            File.WriteAllText(Path.Combine(root, "cut", "coins"), "50");
            Assert.Equal("50 none", OnDisk("cut"));

            Directory.Delete(obstacle);
            folder.Flush();
            Assert.Null(folder.Problem);
            Assert.Equal("50 hat", OnDisk("a"));
        }

        var journal = File.ReadAllBytes(Path.Combine(root, "cut", ".journal"));
        using (Open("cut")) { }
        Assert.Equal("50 hat", OnDisk("cut"));
        Assert.False(File.Exists(Path.Combine(root, "cut", ".journal")));

        // A journal that isn't whole never got as far as the files.
        for (var length = 0; length < journal.Length; length += 7)
        {
            File.WriteAllBytes(Path.Combine(root, "cut", ".journal"), journal[..length]);
            File.WriteAllText(Path.Combine(root, "cut", "coins"), "100");
            File.WriteAllText(Path.Combine(root, "cut", "goods"), "none");
            using var folder = Open("cut");
            Assert.Equal("100none", Text(folder.Read("coins")) + Text(folder.Read("goods")));
        }
    }

    [Fact]
    public void The_copy_before_stands_in_for_a_damaged_file_and_outlives_it()
    {
        var file = Path.Combine(root, "a", "level");
        using (var folder = Open("a"))
        {
            folder.Write("level", Bytes("3"));
            folder.Flush();
            folder.Write("level", Bytes("4"));
        }
        File.WriteAllText(file, "#?!");
        using (var folder = Open("a"))
        {
            Assert.Equal("3", folder.Read("level", Number));
            folder.Write("level", Bytes("5"));
        }
        File.WriteAllText(file, "");
        using (var folder = Open("a"))
        {
            Assert.Equal("3", folder.Read("level", Number));
        }
        File.Delete(file);
        using (var folder = Open("a"))
        {
            Assert.Equal("3", folder.Read("level", Number));
            folder.Delete("level");
            Assert.Null(folder.Read("level", Number));
        }
    }

    [Fact]
    public void A_damaged_copy_of_a_lost_file_harms_none_that_follow()
    {
        Directory.CreateDirectory(Path.Combine(root, "a", ".before"));
        File.WriteAllText(Path.Combine(root, "a", ".before", "level"), "#?!");
        using (var folder = Open("a"))
        {
            Assert.Null(folder.Read("level", Number));
            foreach (var level in new[] { "3", "4" })
            {
                folder.Write("level", Bytes(level));
                folder.Flush();
            }
        }
        File.WriteAllText(Path.Combine(root, "a", "level"), "");
        using (var folder = Open("a"))
            Assert.Equal("3", folder.Read("level", Number));
    }

    static string Number(byte[] contents) => int.Parse(Text(contents)!).ToString();

    [Fact]
    public void Without_a_disk_the_game_goes_on_and_saves_as_soon_as_it_can()
    {
        File.WriteAllText(Path.Combine(root, "a"), "a file where the folder should be");
        using var folder = Open("a");
        folder.Write("coins", Bytes("5"));
        folder.Flush();
        Assert.Equal("5", Text(folder.Read("coins")));
        Assert.NotNull(folder.Problem);

        File.Delete(Path.Combine(root, "a"));
        for (var frame = 0; frame < 300; frame++)
            folder.Commit();
        folder.Flush();
        Assert.Null(folder.Problem);
        Assert.Equal("5", File.ReadAllText(Path.Combine(root, "a", "coins")));
    }

    [Fact]
    public void A_second_game_never_writes_over_the_first()
    {
        using var first = Open("a");
        first.Write("coins", Bytes("5"));
        first.Flush();
        using (var second = Open("a"))
        {
            Assert.NotNull(second.Problem);
            second.Write("coins", Bytes("0"));
            Assert.Equal("0", Text(second.Read("coins")));
        }
        Assert.Equal("5", File.ReadAllText(Path.Combine(root, "a", "coins")));
    }

    [Theory]
    [InlineData("../other"), InlineData("/etc/x"), InlineData("a//b"), InlineData(""), InlineData(".journal"), InlineData("a\\..\\b"), InlineData("C:x")]
    public void Names_stay_inside_the_folder(string name)
    {
        using var folder = Open("a");
        Assert.Throws<ArgumentException>(() => folder.Write(name, []));
        Assert.Throws<ArgumentException>(() => folder.Read(name));
        Assert.Throws<ArgumentException>(() => folder.Delete(name));
    }

    [Fact]
    public void Preferences_keep_their_types_and_survive_damage()
    {
        using (var folder = Open("a"))
        {
            var preferences = new Preferences(folder);
            preferences.SetInt("Number Of\nCoins", -3);
            preferences.SetFloat("rate", 0.1f);
            preferences.SetString("name", "Zoë = 1\n\t%");
            preferences.SetInt("old", 1);
            preferences.Delete("old");
        }
        using (var folder = Open("a"))
        {
            var preferences = new Preferences(folder);
            Assert.Equal((-3, 0.1f, "Zoë = 1\n\t%"), (preferences.GetInt("Number Of\nCoins"), preferences.GetFloat("rate"), preferences.GetString("name")));
            Assert.Equal((7, 7f, false), (preferences.GetInt("rate", 7), preferences.GetFloat("old", 7), preferences.Has("old")));
            preferences.SetInt("Number Of\nCoins", 4);
        }
        var file = Path.Combine(root, "a", "Preferences.txt");
        File.WriteAllText(file, File.ReadAllText(file).Replace(" 4\n", " 9\n"));
        using (var folder = Open("a"))
        {
            Assert.Equal(-3, new Preferences(folder).GetInt("Number Of\nCoins"));
        }
    }

    SaveFolder Open(string name) => new(Path.Combine(root, name));

    string OnDisk(string name) => File.ReadAllText(Path.Combine(root, name, "coins")) + " " + File.ReadAllText(Path.Combine(root, name, "goods"));

    void Copy(string from, string to)
    {
        foreach (var directory in Directory.GetDirectories(Path.Combine(root, from), "*", SearchOption.AllDirectories).Prepend(Path.Combine(root, from)))
            Directory.CreateDirectory(directory.Replace(Path.Combine(root, from), Path.Combine(root, to)));
        foreach (var file in Directory.GetFiles(Path.Combine(root, from), "*", SearchOption.AllDirectories))
        {
            if (Path.GetFileName(file) != ".lock")
                File.Copy(file, file.Replace(Path.Combine(root, from), Path.Combine(root, to)));
        }
    }

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
    static string? Text(byte[]? contents) => contents is null ? null : Encoding.UTF8.GetString(contents);
}
