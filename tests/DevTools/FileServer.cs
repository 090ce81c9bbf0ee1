/*
 * Serves byte arrays by exact request path over HTTP to tests on this machine. The constructor
 * starts listening before it starts the Serve loop, which takes one connection at a time, reads
 * one request, answers and closes. A test may call Put while Serve runs, as the two share
 * concurrent collections.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Gridlume.Tests;

/// <summary>A web server on loopback that hands out what it is given, and notes what it is asked for.</summary>
sealed class FileServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, which Address can name once Start has run.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentDictionary<string, byte[]> files = [];

    public FileServer()
    {
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    public ConcurrentQueue<string> Asked { get; } = [];

    public void Put(string path, byte[] contents) => files[path] = contents;

    public void Put(string path, string text) => Put(path, Encoding.UTF8.GetBytes(text));

    public void Dispose() => listener.Dispose();

    async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            using var reader = new StreamReader(stream);
            if ((await reader.ReadLineAsync())?.Split(' ') is not [_, var path, _]) continue;
            while (await reader.ReadLineAsync() is { Length: > 0 }) { }
            // Noted before the answer goes out, so a client that has its answer finds its path
            // here.
            Asked.Enqueue(path);
            var (status, body) = files.TryGetValue(path, out var file) ? ("200 OK", file) : ("404 Not Found", []);
            byte[] answer = [.. Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"), .. body];
            await stream.WriteAsync(answer);
        }
    }
}
