namespace MULTI_PLAYER;

/// <summary>
/// One of the managers that <see cref="MPlayerManager"/> makes. All live as long as the game, so they listen to each other for good.
/// </summary>
public abstract class MatchService<T> : MatchListener where T : MatchService<T>
{
    sealed class Handle
    {
        public T? Service;
    }

    protected MatchService() => Run.Current.State<Handle>().Service = (T)this;

    public static T instance => Run.Current.State<Handle>().Service ?? throw new InvalidOperationException($"There is no {typeof(T).Name} yet.");
}
