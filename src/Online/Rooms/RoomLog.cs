namespace Gridlume.Online;

/// <summary>What a room remembers for those who weren't there: kept events and writes of properties, in one numbered order.</summary>
sealed class RoomLog
{
    const int MaxKeptBytes = 256 * 1024;
    const int MaxProps = 16;
    const int MaxPropBytes = 300 * 1024;

    /// <summary>About what an entry takes beside its bytes, or empty events could fill the memory.</summary>
    const int EntryBytes = 64;

    readonly List<Entry> entries = [];
    readonly Dictionary<string, Prop> props = [];
    readonly Dictionary<int, int> keptBytes = [];

    public int NextNumber { get; private set; } = 1;

    /// <summary>Whether the actor may hold these properties beside the others that it was the last to write.</summary>
    public bool HasSpaceFor(int actor, IReadOnlyDictionary<string, byte[]> changes)
    {
        var others = props.Where(prop => prop.Value.Actor == actor && !changes.ContainsKey(prop.Key)).Select(prop => prop.Value.Bytes);
        var held = others.Concat(changes.Values).ToList();
        return held.Count <= MaxProps && held.Sum(bytes => bytes.Length) <= MaxPropBytes;
    }

    public void Keep(Packet packet, byte[] bytes)
    {
        NextNumber++;
        if (packet.Kind == Kind.RoomProps)
        {
            foreach (var (name, value) in packet.Values)
                props[name] = new(packet.Number, packet.Actor, packet.Time, value);
        }

        entries.Add(new(packet.Number, packet.Actor, packet.Flags.HasFlag(Marks.ToAll), bytes));
        keptBytes[packet.Actor] = keptBytes.GetValueOrDefault(packet.Actor) + bytes.Length + EntryBytes;
        while (keptBytes[packet.Actor] > MaxKeptBytes)
            ForgetOldest(packet.Actor);
    }

    /// <summary>What the actor would have got after the packet with this number. A property outlasts the write that set it.</summary>
    public IEnumerable<byte[]> After(int number, int actor) => entries
        .UnionBy(props.GroupBy(prop => prop.Value.Number).Select(WriteOf), entry => entry.Number)
        .Where(entry => entry.Number > number && (entry.ToAll || entry.Actor != actor))
        .OrderBy(entry => entry.Number)
        .Select(entry => entry.Bytes);

    static Entry WriteOf(IEnumerable<KeyValuePair<string, Prop>> written)
    {
        var (number, actor, time, _) = written.First().Value;
        var values = written.ToDictionary(prop => prop.Key, prop => prop.Value.Bytes);
        var packet = new Packet(Kind.RoomProps) { Actor = actor, Flags = Marks.ToAll | Marks.Kept, Number = number, Time = time, Values = values };
        return new(number, actor, ToAll: true, packet.ToBytes());
    }

    void ForgetOldest(int actor)
    {
        var oldest = entries.FindIndex(entry => entry.Actor == actor);
        keptBytes[actor] -= entries[oldest].Bytes.Length + EntryBytes;
        entries.RemoveAt(oldest);
    }

    readonly record struct Entry(int Number, int Actor, bool ToAll, byte[] Bytes);

    readonly record struct Prop(int Number, int Actor, double Time, byte[] Bytes);
}
