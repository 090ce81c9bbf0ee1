using System.Security.Cryptography;

namespace Gridlume.Online;

/// <summary>What a player shows to get their seat back. It travels in the values of Joined and Rejoin.</summary>
public sealed class Ticket(Guid room, byte[] secret)
{
    const int Length = 16;

    readonly byte[] secret = secret;

    public Guid Room => room;

    internal Dictionary<string, byte[]> Values => new() { ["room"] = room.ToByteArray(), ["ticket"] = secret };

    public static Ticket? Of(Packet packet) =>
        packet.Values.GetValueOrDefault("room") is { Length: Length } room && packet.Values.GetValueOrDefault("ticket") is { Length: Length } secret
            ? new(new Guid(room), secret)
            : null;

    internal static Ticket New(Guid room) => new(room, RandomNumberGenerator.GetBytes(Length));

    internal bool Matches(Ticket shown) => CryptographicOperations.FixedTimeEquals(secret, shown.secret);
}
