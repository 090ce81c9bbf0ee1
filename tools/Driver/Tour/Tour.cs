using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// One player's way through the whole game: from a first launch, by presses alone, along the <see cref="Route"/>. Then the screens
/// that no press has led to are opened by name, and closed.
/// </summary>
public sealed class Tour : IDisposable
{
    readonly List<string> faults = [];
    readonly World world;
    readonly Walker walker;

    /// <param name="launched">Is told of each start of the game, before its first frame.</param>
    public Tour(Action<Session>? launched = null)
    {
        world = new(seed: 1, Sightings);
        walker = new(world);
        world.Launched += launched;
    }

    public Sightings Sightings { get; } = new();

    /// <summary>Walks that didn't get where they should, and errors that the game has logged.</summary>
    public IReadOnlyList<string> Faults => faults;

    public void WalkByPresses()
    {
        world.Start(Session.FirstDay);
        foreach (var walk in Route.Walks) Walk(walk);
    }

    public void OpenTheRestByName()
    {
        foreach (var screen in Sightings.UnseenScreens) Walk(Route.WayToPlaceOf(screen), opens: screen);
    }

    public void Dispose() => world.Dispose();

    /// <summary>After one that has failed the game starts anew, so that the others still tell something.</summary>
    /// <param name="opens">A screen that is opened by name where the walk ends, and closed.</param>
    void Walk(string walk, string? opens = null)
    {
        var name = $"{walk} {opens}";
        try
        {
            foreach (var step in Walker.StepsOf(walk)) walker.Take(step);
            if (opens is not null) OpenAndClose(opens);
            walker.Visitor.GoHome();
        }
        catch (Exception fault)
        {
            faults.Add($"{name}\n    {fault.Message}");
            world.Change("offline", "false");
            world.Start(world.Now);
            walker.Take(":wait");
        }
        faults.AddRange(world.TakeErrors().Select(error => $"{name}\n    {error}"));
    }

    void OpenAndClose(string screen)
    {
        world.Game.FrameWith(() => StackManager.Instance.SpawnUIScreen(screen));
        world.Game.Wait(.6);
        walker.Visitor.Close(screen);
    }
}
