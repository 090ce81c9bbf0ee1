using Gridlume.Server;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Orleans;
using Orleans.Runtime;

namespace Gridlume.Tests;

/// <summary>The rooms' home, without sockets.</summary>
public sealed class RoomGrainTests
{
    [Fact]
    public async Task Rooms_are_made_although_the_clock_was_set_back_and_end_with_their_players()
    {
        var clock = new Clock();
        var builder = Host.CreateEmptyApplicationBuilder(new());
        builder.Services.AddSingleton<TimeProvider>(clock);
        builder.UseOrleans(silo => Cluster.Configure(silo, new()));
        using var host = builder.Build();
        await host.StartAsync();
        var grains = host.Services.GetRequiredService<IGrainFactory>();

        clock.IsSetBack = true;
        var (ann, bob) = (Guid.NewGuid(), Guid.NewGuid());
        var first = await Seek(ann);
        Assert.Equal(first, await Seek(bob));
        clock.IsSetBack = false;
        Assert.Equal(1, await CountRooms());

        // A closed room takes nobody, though the lobby has sent only one there.
        var (cyd, dan) = (Guid.NewGuid(), Guid.NewGuid());
        var closed = await Seek(cyd);
        await closed.Receive(cyd, new Packet(Kind.Close).ToBytes());
        var next = await Seek(dan);
        Assert.NotEqual(closed, next);

        foreach (var (player, room) in new[] { (ann, first), (bob, first), (cyd, closed), (dan, next) })
        {
            await room.Receive(player, new Packet(Kind.Leave).ToBytes());
            await room.Lose(player);
        }
        await Patience.Until(async () => await CountRooms() == 0);
        await host.StopAsync();

        Task<IRoomGrain> Seek(Guid link) => grains.GetGrain<ILobbyGrain>(0).Seek(link, new Packet(Kind.Seek).ToBytes());

        async Task<int> CountRooms() => (await grains.GetGrain<IManagementGrain>(0).GetSimpleGrainStatistics())
            .Where(kind => kind.GrainType.Contains(nameof(RoomGrain))).Sum(kind => kind.ActivationCount);
    }

    sealed class Clock : TimeProvider
    {
        public bool IsSetBack { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow().AddHours(IsSetBack ? -1 : 0);
    }
}
