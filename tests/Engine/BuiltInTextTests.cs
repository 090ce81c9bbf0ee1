/*
 * Feeds a Run a fake assembly whose one text resource opens with a byte order mark and ends its
 * lines in CR LF, and checks that Resources.Text gives it without the mark and with plain line
 * feeds.
 */
using System.Reflection;
using System.Text;

namespace Gridlume.Tests;

public class BuiltInTextTests
{
    [Fact]
    public void A_text_from_a_Windows_editor_reads_like_any_other()
    {
        using var folder = new TemporaryFolder();
        using var run = new Run(new() { DataFolder = folder.Path, Content = new WindowsEditor("1 Animals\r\n2 Food\r\n") });
        Assert.Equal("1 Animals\n2 Food\n", run.Resources.Text("categories"));
    }

    sealed class WindowsEditor(string text) : Assembly
    {
        public override string[] GetManifestResourceNames() => ["categories.txt"];

        public override Stream GetManifestResourceStream(string name) => new MemoryStream([.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)]);
    }
}
