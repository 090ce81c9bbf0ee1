using System.Net;
using System.Net.Sockets;
using System.Text;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class DefinitionTests : IDisposable
{
    const string Senses = """{"results":[{"lexicalEntries":[{"entries":[{"senses":[{"definitions":["one","two"]},{},{"definitions":["lost"]}]}]}]}]}""";

    readonly Session session = new();
    readonly TcpListener dictionary = new(IPAddress.Loopback, 0);

    public DefinitionTests()
    {
        dictionary.Start();
        Settings.Set("wordnikKey", "a&b");
        Settings.Set("oxfordAppId", "7c5d");
        Settings.Set("oxfordKey", "secret");
        session.Wait(1);
    }

    IEnumerable<string> Lines => session.Get("Lines").GetAllBelow<Label>().Select(line => line.Value);

    public void Dispose()
    {
        dictionary.Dispose();
        session.Dispose();
    }

    [Theory]
    [InlineData("200 OK", """[{"partOfSpeech":"noun","text":"An <i>eared</i> seal."},{"text":"Second.","partOfSpeech":"verb"},{"text":"Third."}]""", "(noun)An eared seal.|Second.|(verb)Third.")]
    [InlineData("200 OK", """[{"text":"Kept."},7,{"text":"Lost."}]""", "Kept.")]
    [InlineData("200 OK", "<html>", "No Answer Found")]
    [InlineData("404 Not Found", """[{"text":"No."}]""", "No Answer Found")]
    public void A_list_of_definitions_is_read_as_far_as_it_makes_sense(string status, string body, string lines)
    {
        Open("wordnikHost");
        var asked = Answer(Accept(), status, body);
        Assert.StartsWith("GET /v4/word.json/sea%20lion%3F/definitions?limit=200&", asked[0]);
        Assert.EndsWith("&api_key=a%26b HTTP/1.1", asked[0]);
        Assert.Contains("Content-Type: application/json", asked);
        Assert.Equal(lines.Split('|'), Lines);
        Assert.Null(session.TryGet("btnOxford"));
    }

    [Fact]
    public void A_second_question_drops_the_answer_to_the_first()
    {
        Open("wordnikHost", "oxfordHost");
        using var slow = Accept();
        session.Tap("btnOxford");
        session.Frame();
        var asked = Answer(Accept(), "200 OK", Senses);
        Answer(slow, "200 OK", """[{"text":"Late."}]""");

        Assert.Equal("GET /api/v2/entries/en-gb/sea%20lion%3F?strictMatch=false HTTP/1.1", asked[0]);
        Assert.Contains("app_key: secret", asked);
        Assert.Equal(["one", "two"], Lines);
    }

    [Fact]
    public void The_key_follows_no_redirect()
    {
        Open("oxfordHost");
        Answer(Accept(), $"302 Found\r\nLocation: http://{dictionary.LocalEndpoint}/elsewhere", "");
        Assert.Equal(["No Answer Found"], Lines);
        Assert.False(dictionary.Pending());
    }

    [Fact]
    public void In_a_level_only_found_words_are_looked_up()
    {
        Settings.Set("oxfordHost", $"{dictionary.LocalEndpoint}");
        session.OpenLevel(GameMode.Classic_WithoutTimer);
        Assert.Null(session.TryGet("Meaning"));
        session.FindWords(1);
        session.Wait(1);
        var word = session.Get("Meaning").Parent!.Get<Text>()!.Value;
        session.Tap("Meaning");
        session.Wait(1);
        Assert.Equal(word, DisplayDictionaryWordApi.instance!.wordname.Value);
    }

    void Open(params string[] hosts)
    {
        foreach (var host in hosts) Settings.Set(host, $"{dictionary.LocalEndpoint}");
        StackManager.Instance.SpawnUIScreen("WordDefinition")!.Get<DisplayDictionaryWordApi>()!.Word = "SEA LION?";
        session.Wait(.5);
    }

    TcpClient Accept()
    {
        Assert.True(dictionary.Server.Poll(TimeSpan.FromSeconds(20), SelectMode.SelectRead), "The game has asked nothing.");
        return dictionary.AcceptTcpClient();
    }

    /// <returns>The lines of the request.</returns>
    List<string> Answer(TcpClient client, string status, string body)
    {
        using var reader = new StreamReader(client.GetStream());
        List<string> asked = [];
        while (reader.ReadLine() is { Length: > 0 } line) asked.Add(line);
        client.GetStream().Write(Encoding.UTF8.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n{body}"));
        // The game hangs up when it has read all of it.
        reader.ReadToEnd();
        SpinWait.SpinUntil(HasAnswered, TimeSpan.FromSeconds(20));
        return asked;
    }

    bool HasAnswered()
    {
        session.Run.Frame(0);
        return Lines.Any();
    }
}
