/*
 * Pins down how saved data is enciphered, named, written and read back, since files already on
 * players' devices must stay readable. The layers are tested from the bottom up: DataEncryptor's
 * text cipher, XMLParser's documents and folders, XmlToClass's records with their spare copy, and
 * MySerializer's typed payloads. Purse and Pocket are small records that between them use each
 * kind of field tested here. Tests that touch files or the cipher start a session first.
 */
using System.Text;
using System.Xml.Linq;
using static Gridlume.XMLParser;

namespace Gridlume.Tests;

public class StoredFilesTests
{
    /// <summary>
    /// A bare Run is enough here, as these tests need storage but no screens.
    /// </summary>
    static Session Start() => new(start: options => new Run(options));

    sealed class Purse : IXmlRecord
    {
        /// <summary>
        /// The starting values matter: a field missing from a file keeps the one given here.
        /// </summary>
        public int Coins = 50;
        public double Time;
        public bool IsOpen;
        public string Owner = "NA";
        public List<string> Hats = [];
        public List<Pocket> Pockets = [];

        /// <summary>
        /// Serves both directions, which is why fields are passed by ref: writing takes their
        /// values, reading replaces them. The order of the calls is the order of elements in the
        /// file, and a test below pins it.
        /// </summary>
        public void Exchange(XmlFields fields)
        {
            fields.Element("Coins", ref Coins);
            fields.Element("Time", ref Time);
            fields.Element("IsOpen", ref IsOpen);
            fields.Element("Owner", ref Owner);
            fields.Elements("Hat", Hats);
            fields.Elements("Pocket", Pockets);
        }
    }

    sealed class Pocket : IXmlRecord
    {
        public int Id;
        public void Exchange(XmlFields fields) => fields.Attribute("Id", ref Id);
    }

    [Theory]
    [InlineData(""), InlineData("<a>ñ</a>"), InlineData("sixteen letters!")]
    public void Texts_come_back_from_their_cipher(string text)
    {
        using var session = Start();
        var cipher = DataEncryptor.Encrypt(text);
        Assert.NotEqual(text, cipher);
        // Enciphering must give the same result each time, because hidden files and folders are
        // found again by enciphering their names anew.
        Assert.Equal(cipher, DataEncryptor.Encrypt(text));
        Assert.Equal(text, DataEncryptor.Decrypt(cipher));
        // Encrypt's own result may contain a slash, as the pinned one below does. This variant
        // serves as a file or folder name, where a slash would split the path.
        Assert.DoesNotContain('/', DataEncryptor.GetEncryptedString(text));
    }

    /// <summary>Saves of every version must stay readable, so the cipher is pinned to the byte.</summary>
    [Fact]
    public void The_cipher_stays_what_it_is()
    {
        using var session = Start();
        Assert.Equal("xfHInqSC/VNpAxnFMgB31T++pXyS9mdwh1ffiT6cQE0=", DataEncryptor.Encrypt("<Resources></Resources>"));
        // What can't be deciphered comes back unchanged instead of throwing, even when it is
        // well-formed Base64 as in the next case. That is how plain documents get through a reader
        // that expects a cipher.
        Assert.Equal("no cipher", DataEncryptor.Decrypt("no cipher"));
        Assert.Equal("AAAAAAAAAAAAAAAAAAAAAA==", DataEncryptor.Decrypt("AAAAAAAAAAAAAAAAAAAAAA=="));
    }

    [Fact]
    public void Documents_are_stored_enciphered_and_plain_ones_are_accepted()
    {
        using var session = Start();
        SaveXML(new XDocument(new XElement("a", new XElement("b"))), "new.xml", doEncrypt: true);
        session.Run.Files.Write("old.xml", Encoding.UTF8.GetBytes("\uFEFF<a><b /></a>"));
        // The next check reads the disk directly, past the run's own Files, so pending writes have
        // to be there by then.
        session.Run.Files.Flush();

        Assert.DoesNotContain('<', File.ReadAllText(Path.Combine(session.Folder, "new.xml")));
        foreach (var name in new[] { "new.xml", "old.xml" })
            Assert.Equal("b", ParseXML(name, FileLocation.PersistantResource, isEncrypted: true)!.Root!.Elements().Single().Name);
        // An enciphered document read as plain isn't XML, and gives null just as a missing one
        // does.
        Assert.Null(ParseXML("new.xml", FileLocation.PersistantResource, isEncrypted: false));
        Assert.Null(ParseXML("none.xml", FileLocation.PersistantResource, isEncrypted: true));
        Assert.Null(ParseXML("none", FileLocation.ApplicationResource, isEncrypted: false));
    }

    [Fact]
    public void Folders_hide_their_names()
    {
        using var session = Start();
        var folder = DataEncryptor.GetEncryptedString("levels");
        session.Run.Files.Write(folder + "/Level-1.xml", "<a/>"u8.ToArray());
        session.Run.Files.Write(folder + "/" + DataEncryptor.GetEncryptedString("secret"), []);

        // The flag concerns the folder's name. Level-1.xml itself is stored under its plain name,
        // and is found only when "levels" is enciphered.
        Assert.True(FileExistsInDirectory("Level-1.xml", "levels", doEncrypt: true));
        Assert.False(FileExistsInDirectory("Level-1.xml", "levels", doEncrypt: false));
        Assert.NotNull(ParseXML("Level-1.xml", FileLocation.PersistantResource, isEncrypted: false, "levels"));
        // Given plain names, the call must find the file whose folder and own name are both
        // enciphered.
        DeleteFile("secret", "levels");
        Assert.Equal([folder + "/Level-1.xml"], session.Run.Files.Names());
        DeleteDirectory("levels");
        Assert.False(DirectoryExists("levels"));
    }

    [Fact]
    public void Records_come_back_whole_and_older_ones_with_their_defaults()
    {
        using var session = Start();
        // The control character isn't allowed in XML and is dropped on writing, so the owner comes
        // back as "A<&🏮". Leaving it in would make the whole file unreadable.
        var purse = new Purse { Coins = -7, Time = 0.1, IsOpen = true, Owner = "A<\u0001&🏮", Hats = ["1", "2"], Pockets = [new() { Id = 4 }] };
        XmlToClass.ClassToXml(purse, "Purse");
        var read = XmlToClass.xmlToClass<Purse>("Purse")!;
        Assert.Equal((-7, 0.1, true, "A<&🏮"), (read.Coins, read.Time, read.IsOpen, read.Owner));
        Assert.Equal(["1", "2"], read.Hats);
        Assert.Equal(4, read.Pockets.Single().Id);

        // An unknown element beside a known one is skipped, and the absent Coins stays at 50.
        var old = XmlToClass.stringToClass<Purse>("<Resources><Unknown/><Time>2.5</Time></Resources>");
        Assert.Equal((50, 2.5), (old.Coins, old.Time));
    }

    /// <summary>Other versions read the file too.</summary>
    [Fact]
    public void The_text_of_a_record_stays_what_it_is()
    {
        using var session = Start();
        XmlToClass.ClassToXml(new Purse { Time = 0.5, Owner = "", Hats = ["<\"ñ\">\n&", "\u0002🏮"], Pockets = [new() { Id = 4 }] }, "Purse");
        // An empty text is written as a pair of tags, quotes stay bare and a line break inside a
        // value is kept. The literal takes its line ends from this source file, so saving it with
        // others would make the comparison fail.
        Assert.Equal(
            """
            <?xml version="1.0" encoding="utf-8"?>
            <Resources xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance" xmlns:xsd="http://www.w3.org/2001/XMLSchema">
              <Coins>50</Coins>
              <Time>0.5</Time>
              <IsOpen>false</IsOpen>
              <Owner></Owner>
              <Hat>&lt;"ñ"&gt;
            &amp;</Hat>
              <Hat>🏮</Hat>
              <Pocket Id="4" />
            </Resources>
            """,
            DataEncryptor.Decrypt(Encoding.UTF8.GetString(session.Run.Files.Read("Purse.xml")!)));
    }

    /// <summary>
    /// The texts fail for different reasons: a foreign root, a number that isn't one, or a record
    /// without a single field of its own. The last rule keeps another record's file from passing as
    /// a Purse full of defaults.
    /// </summary>
    [Theory]
    [InlineData("<Purse><Coins>1</Coins></Purse>")]
    [InlineData("<Resources><Coins>many</Coins></Resources>")]
    [InlineData("<Resources><Level No='1'/></Resources>")]
    [InlineData("<Resources><Pocket><Level/></Pocket></Resources>")]
    [InlineData("<Resources></Resources>")]
    public void Another_records_file_is_refused_and_the_spare_is_read(string text)
    {
        using var session = Start();
        XmlToClass.ClassToXml(new Purse { Coins = 3 }, "Purse");
        session.Run.Files.Flush();
        File.WriteAllText(Path.Combine(session.Folder, "Purse.xml"), text);
        // Neither the 1 in the first text nor the default 50 would do: 3 can only come from what
        // was saved before. Parsing a string has no spare to turn to, so it throws.
        Assert.Equal(3, XmlToClass.xmlToClass<Purse>("Purse")!.Coins);
        Assert.Throws<FormatException>(() => XmlToClass.stringToClass<Purse>(text));
    }

    [Fact]
    public void A_list_may_be_empty() => Assert.Equal(0, XmlToClass.stringToClass<Word_Dictionary>("<Resources></Resources>").Count("EN"));

    [Fact]
    public void Payloads_keep_their_types()
    {
        var sent = new Dictionary<string, object> { ["0"] = true, ["1"] = 5, ["2"] = 0.1f, ["3"] = "ñ", ["4"] = new List<string> { "a" }, ["5"] = new byte[] { 1, 2 } };
        var got = Assert.IsType<Dictionary<string, object>>(MySerializer.GetObjFromBytes(MySerializer.GetDataBytes(sent)));
        Assert.Equal(sent, got);
        // Asking for a type converts where it can: the text "5" comes back as the number 5.
        Assert.Equal(5, MySerializer.GetObjFromBytes<int>(MySerializer.GetDataBytes("5")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""["System.IO.FileInfo",{"FileName":"x"}]""")]
    [InlineData("""["Gridlume.UserProfileData",{}]""")]
    [InlineData("""["System.Int32","x"]""")]
    [InlineData("""["System.Int32",1""")]
    [InlineData("""{"a":1}""")]
    public void Foreign_payloads_are_dropped(string text)
    {
        Assert.Null(MySerializer.GetObjFromBytes(Encoding.UTF8.GetBytes(text)));
        // The sender learns of an unsupported type by an exception, whereas the reader above gets
        // null.
        Assert.Throws<ArgumentException>(() => MySerializer.GetDataBytes(new FileInfo("x")));
    }
}
