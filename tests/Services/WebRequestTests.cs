using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Gridlume.Tests;

public class WebRequestTests
{
    [Theory]
    [InlineData("200 OK\r\nContent-Length: 5\r\n\r\nhello", 200, "hello")]
    [InlineData("404 Not Found\r\nContent-Length: 2\r\n\r\nno", 404, "no")]
    [InlineData("200 OK\r\nTransfer-Encoding: chunked\r\n\r\nb\r\nhello world\r\n0\r\n\r\n", 0, "")]
    [InlineData("200 OK\r\nContent-Length: 9\r\n\r\nstalls", 0, "")]
    public async Task An_answer_counts_when_it_is_whole_in_time_and_small_enough(string sent, int status, string text)
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Task<WebAnswer> sending;
        using (new Session(start: Launch.Prepare))
        {
            var patience = TimeSpan.FromSeconds(sent.EndsWith("stalls") ? 3 : 60);
            sending = new WebRequest($"http://{listener.LocalEndpoint}/word") { Headers = { ["app_key"] = "k" }, SizeLimit = 10, Timeout = patience }.Send();
        }

        var serving = Serve(listener, sent, sending);
        var answer = await sending;
        Assert.Equal((status, text, status == 200), (answer.Status, answer.Text, answer.IsSuccess));
        if (status != 0) Assert.Contains("app_key: k", await serving);
    }

    [Theory]
    [InlineData("", "file:///etc/hosts", "no web address")]
    [InlineData("true", "https://far.test", "offline")]
    public async Task Nothing_is_asked_offline_or_outside_the_web(string offline, string address, string error)
    {
        Task<WebAnswer> sending;
        using (new Session(start: Launch.Prepare))
        {
            Settings.Set("offline", offline);
            sending = new WebRequest(address).Send();
        }
        Assert.Contains(error, (await sending).Error);
    }

    /// <summary>Answers one request, keeps the line open until the asker is done, and returns what was asked.</summary>
    static async Task<List<string>> Serve(TcpListener listener, string answer, Task done)
    {
        using var client = await listener.AcceptTcpClientAsync();
        using var reader = new StreamReader(client.GetStream());
        var asked = new List<string>();
        while (await reader.ReadLineAsync() is { Length: > 0 } line) asked.Add(line);
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes("HTTP/1.1 " + answer));
        await done;
        return asked;
    }
}
