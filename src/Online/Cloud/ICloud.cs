namespace Gridlume.Online;

/// <summary>The cloud as a game sees it. Disposing waits a moment for what is still under way.</summary>
public interface ICloud : IDisposable
{
    /// <summary>
    /// Returns at once. Requests are carried out one at a time, in order, on the pool; the task never fails, its answer does.
    /// The request's values must not be changed afterwards.
    /// </summary>
    Task<Answer> Send(Request request);

    /// <summary>Ends when all that has been sent so far has its answer.</summary>
    Task Idle { get; }
}
