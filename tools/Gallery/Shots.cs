namespace Gridlume.Gallery;

/// <summary>Each shot plays a new game up to a picture worth seeing.</summary>
static class Shots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["start"] = session => session.Wait(1),
        ["kit"] = Kit.Show,
    };
}
