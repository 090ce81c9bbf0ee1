namespace Gridlume.Online;

/// <summary>The rooms of a server, over WebSockets. Nothing is connected before the first link is opened.</summary>
public sealed class ServerRooms(ServerAddress address) : IRooms
{
    readonly Lazy<HttpMessageInvoker> connector = new(() => new(address.NewHandler()));
    readonly List<ServerLink> links = [];

    public IRoomLink Open(Packet hello)
    {
        var link = new ServerLink(address.Room, connector, hello);
        lock (links)
        {
            links.RemoveAll(old => old.Ended.IsCompleted);
            links.Add(link);
        }
        return link;
    }

    public void Dispose()
    {
        lock (links)
        {
            links.ForEach(link => link.Dispose());
            Task.WaitAll(links.Select(link => link.Ended));
        }
        if (connector.IsValueCreated)
            connector.Value.Dispose();
    }
}
