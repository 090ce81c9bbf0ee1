global using CloudRow = Gridlume.Online.Row;
using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>
/// One machine's way to the story's cloud. A request takes its time there and back, and may get lost on either way. They go one at a time,
/// in order, whether the game has frames or not.
/// </summary>
/// <param name="address">Where this machine looks for the server.</param>
sealed class SlowCloud(Story story, string address) : ICloud
{
    const double Patience = 10, Parting = 2;

    readonly Queue<Letter> letters = [];
    bool isCut;

    public Task Idle => Task.CompletedTask;

    /// <summary>The game waits for an answer that won't come, and doesn't know it yet.</summary>
    public bool IsInterrupted => letters.TryPeek(out var first) && first.IsAnswerLost;

    public Task<Answer> Send(Request request)
    {
        var letter = new Letter(request);
        letters.Enqueue(letter);
        if (letters.Count == 1) Post(letter, story.Now);
        return letter.Answer.Task;
    }

    public void Carry() => Carry(story.Now);

    /// <summary>The game is killed. What is on its way arrives or doesn't, and nobody hears of it.</summary>
    public void Cut()
    {
        if (letters.TryPeek(out var first) && story.Dice.Next(2) == 0) Deliver(first);
        letters.Clear();
        isCut = true;
    }

    /// <summary>A game that is closed waits a moment for its last writes.</summary>
    public void Dispose() => Carry(story.Now.AddSeconds(Parting));

    void Carry(DateTimeOffset until)
    {
        while (letters.TryPeek(out var first) && first.Arrives <= until)
        {
            Deliver(first);
            if (first.Returns > until) return;
            letters.Dequeue();
            first.Answer.SetResult(first.IsAnswerLost ? Outcome.Failed : first.Given!);
            if (letters.TryPeek(out var next)) Post(next, first.Returns);
        }
    }

    void Post(Letter letter, DateTimeOffset now)
    {
        letter.IsLost = isCut || !story.Server.IsReachedAt(address) || story.Dice.NextDouble() < story.Losses.Requests;
        letter.IsAnswerLost = letter.IsLost || story.Dice.NextDouble() < story.Losses.Answers;
        letter.Arrives = now.AddSeconds(OneWay());
        letter.Returns = letter.Arrives.AddSeconds(letter.IsAnswerLost && story.Dice.Next(2) == 0 ? Patience : OneWay());
    }

    double OneWay() => .02 + story.Dice.NextDouble() * .15;

    void Deliver(Letter letter) =>
        letter.Given ??= letter.IsLost || !story.Server.IsReachedAt(address) ? Outcome.Failed : story.Server.Answer(letter.Request);

    sealed class Letter(Request request)
    {
        public Request Request => request;
        public TaskCompletionSource<Answer> Answer { get; } = new();
        public Answer? Given { get; set; }
        public bool IsLost { get; set; }
        public bool IsAnswerLost { get; set; }
        public DateTimeOffset Arrives { get; set; }
        public DateTimeOffset Returns { get; set; }
    }
}
