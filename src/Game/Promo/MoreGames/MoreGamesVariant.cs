namespace Gridlume;

/// <summary>Each variant of the screen is there once at the most, and has listeners of its own.</summary>
public abstract class MoreGamesVariant<T> : MoreGamesScreen where T : MoreGamesVariant<T>
{
    sealed class Handle
    {
        public T? Screen;
        public Action<string, string>? Selected;
    }

    public static T? instance => State.Screen.Live();

    /// <summary>A game's id, and the key of the tab that is shown.</summary>
    public static event Action<string, string>? GameSelection { add => State.Selected += value; remove => State.Selected -= value; }

    static Handle State => Run.Current.State<Handle>();

    public override void OnStoreButtonPressed() => OnBannerClick();

    public void OnBannerClick() => this.Press(BannerClickHelper, Tap.Close, delay: .3f);

    protected override void OnWake()
    {
        if (instance is null) State.Screen = (T)this;
        else Node.Destroy();
    }

    protected override void GameIconSelection()
    {
        State.Selected.Raise(MoreGamesTab.Parent.LastGame, Tab.Key);
        State.Selected.Raise(MoreGamesTab.Child.LastGame, Tab.Key);
    }

    void BannerClickHelper()
    {
        if (this.IsOnline(StoreLink.NoConnection)) Promotion.RedirectToStore(Tab.LastGame);
    }
}
