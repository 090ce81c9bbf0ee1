namespace Gridlume;

/// <summary>Shows games of the downloaded list. A tap on one asks whether to open its store page.</summary>
/// <param name="question">The popup that asks.</param>
public abstract class PromoSurface(string question) : Component
{
    protected static SpotAdController Promotion => SpotAdController.instance!;

    /// <param name="Obj">Named by a game's id.</param>
    public void OnGameIconClick(Node Obj)
    {
        var id = Obj.Name;
        this.Press(() => Ask(id), closedFor: .5f, delay: .3f);
    }

    /// <summary>A dark band along the lower edge of whatever it is added to.</summary>
    protected Node AddBand(string name, float height)
    {
        var band = new Node(name) { AnchorMin = new(0, 0), AnchorMax = new(1, 0), Pivot = new(.5f, 0), SizeDelta = new(0, height) };
        band.Add(new Panel((width, tall) => new Well(width, tall)));
        band.Add(this);
        return band;
    }

    void Ask(string id)
    {
        if (this.IsOnline(StoreLink.NoConnection)) this.Open(question)?.Get<RedirectToStorePopup>()!.GameId = id;
    }
}
