namespace Gridlume;

/// <summary>While a sale runs, a picture of it hangs from the top of the node's parent, in place of the image's own.</summary>
public sealed class SaleThemeTextureSet(string ImgName) : Component
{
    Picture? own;

    Image Image => Node.Get<Image>()!;

    /// <summary>As wide as the canvas.</summary>
    public Picture? LoadDynamicThemeIcons(string IconName) => SpecialsaleController.Instance.LoadDynamicSaleIcons(IconName) is { } photo
        ? photo.Sized(Stage.Width, Math.Min(Stage.Height, Stage.Width * photo.Pixels.Height / photo.Pixels.Width))
        : own;

    protected override void OnWake() => own = Image.Picture;

    protected override void OnEnable()
    {
        SingleDaySaleController.OnSingleDaySaleResponse += Dress;
        Dress(SingleDaySaleController.Instance.isSingleDaySaleAvailable);
    }

    protected override void OnDisable() => SingleDaySaleController.OnSingleDaySaleResponse -= Dress;

    void Dress(bool isRunning)
    {
        var picture = isRunning ? LoadDynamicThemeIcons(ImgName) : own;
        if (picture == Image.Picture) return;
        Image.Picture = picture;
        if (picture is null) return;
        Node.Place(0, 0, picture.Size.Width, picture.Size.Height).Opacity = 0;
        Node.FadeTo(1, .6f);
    }
}
