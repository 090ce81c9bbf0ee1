namespace Gridlume;

/// <summary>The flight of coins or keys into a counter. It knows their goal, and sparkles there when all have arrived.</summary>
public sealed class setCoinAnimTarget : Component
{
    /// <summary>The picture of the counter.</summary>
    public required Node target { get; set; }

    /// <summary>Stands on the target whenever the flight is shown.</summary>
    public required Node objectToMove { get; init; }

    /// <summary>A flight across the parent, hidden until it is sent.</summary>
    public static setCoinAnimTarget Add(Node parent, Node target)
    {
        var flight = parent.Add(new Node("coinAnim") { Active = false }.Fill());
        return flight.Add(new setCoinAnimTarget { target = target, objectToMove = flight.Add("Landing") });
    }

    /// <param name="arrived">Called with the number of each piece as it arrives, from 1.</param>
    public void Send(Picture piece, Node from, int count, Action<int>? arrived = null)
    {
        // Shown anew each time: the counter may have moved since.
        Node.Active = false;
        Node.Active = true;
        Node.ToFront();
        Node.Send(piece, from, target, count, number =>
        {
            if (number == count) objectToMove.AddSpray(Spray.Sparkle, 0, 0, 44, 44);
            arrived?.Invoke(number);
        });
    }

    protected override void OnEnable() => objectToMove.CanvasPosition = target.CanvasPosition;
}
