using System.Net;
using System.Net.Sockets;

namespace Gridlume.Server;

/// <summary>Lets an error at the start say what it is about. The libraries name neither file nor option, or fill the log with their stacks.</summary>
static class StartChecks
{
    /// <param name="subject">The file or option that the work is about.</param>
    public static async Task<T> About<T>(string subject, Func<Task<T>> work)
    {
        try
        {
            return await work();
        }
        catch (Exception error) when (error is not FormatException)
        {
            throw new InvalidOperationException($"{subject}: {error.Message}", error);
        }
    }

    /// <summary>Whether the server could listen there. Gives the address with a port that is free, if any will do.</summary>
    public static IPEndPoint Bind(string option, IPEndPoint address)
    {
        using var probe = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            probe.Bind(address);
            return (IPEndPoint)probe.LocalEndPoint!;
        }
        catch (SocketException error)
        {
            throw new InvalidOperationException($"{option} {address}: {error.Message}", error);
        }
    }
}
