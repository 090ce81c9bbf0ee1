namespace Gridlume;

/// <summary>Fills the image of its node with a picture of the sale; with none, if the sale doesn't have it.</summary>
public sealed class SaleTextureSet(string ImgName) : Component
{
    protected override void OnEnable() =>
        Node.Get<Image>()!.Picture = SpecialsaleController.Instance.LoadDynamicSaleIcons(ImgName)?.Sized(Node.Width, Node.Height);
}
