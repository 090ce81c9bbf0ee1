using GamePlayLogic;

namespace Gridlume;

/// <summary>Words that have their turn one after the other. Those that were missed can have another.</summary>
public sealed class WordQueue(IEnumerable<WORD> words)
{
    readonly Queue<WORD> waiting = new(words);
    readonly List<WORD> missed = [];

    /// <summary>None when all have had their turn.</summary>
    public WORD? Current => waiting.TryPeek(out var word) ? word : null;

    public void Take() => waiting.Dequeue();

    public void Miss() => missed.Add(waiting.Dequeue());

    /// <summary>The missed words line up again, in the order in which they were missed.</summary>
    public void Refill()
    {
        missed.ForEach(waiting.Enqueue);
        missed.Clear();
    }
}
