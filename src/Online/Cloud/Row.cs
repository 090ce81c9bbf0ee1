namespace Gridlume.Online;

/// <summary>Flat values by name, in the order in which they were given.</summary>
public sealed class Row : OrderedDictionary<string, Value>
{
    public Row()
    {
    }

    public Row(IEnumerable<KeyValuePair<string, Value>> values) : base(values)
    {
    }

    public Value? Find(string name) => TryGetValue(name, out var value) ? value : null;

    /// <summary>A copy in which the changes stand over what was there.</summary>
    public Row With(Row changes)
    {
        var changed = new Row(this);
        foreach (var (name, value) in changes)
            changed[name] = value;
        return changed;
    }
}
