/*
 * Handles the controller's button event while enabled: it takes the game's look, picks the
 * alignment for the banner's shape, and applies picture, size, place and caption style to the
 * button. The button needs its own Image and a child node named Text with a Label.
 */
using System.Numerics;

namespace Gridlume;

/// <summary>Dresses and places the house banner's play button as the shown game wants it.</summary>
public sealed class PlayButtonPosition : Component
{
    public void OnButtonPositionChange(BannerAdDetails bannerAdDetails, BannerAdType adType)
    {
        var look = bannerAdDetails.buttonProperties;
        var place = look.AlignmentFor(adType);
        Node.Get<Image>()!.Picture = look.spriteImages;
        Node.AnchorMin = Node.AnchorMax = place.Anchor;
        // The size is set first, because the next line uses Width and Height to find the button's
        // middle.
        Node.SizeDelta = new(look.spriteImages.Size.Width, look.spriteImages.Size.Height);
        // A button 200 wide with offset 10 gets X 110 at the left edge, -110 at the right edge and
        // 10 in the middle.
        Node.Position = new(Inwards(place.Anchor.X, Node.Width, place.position.X), Inwards(place.Anchor.Y, Node.Height, place.position.Y));

        var label = Node.Find("Text")!.Get<Label>()!;
        label.Node.SizeDelta = Node.Size * new Vector2(.86f, .8f);
        (label.Font, label.Size, label.Color) = (look.fontType, look.fontSize, look.fontColor);
        label.Outline = look.HasStrock ? look.strockColor : default;
        // A quarter of the absolute X, so -8 gives 2.
        label.Heft = look.HasStrock ? Math.Abs(look.strockSize.X) / 4 : 0;
        (label.Lip, label.LipDepth) = (look.HasShadow ? look.shadowColor : default, Math.Abs(look.shadowSize.Y));
    }

    protected override void OnEnable() => StaticBannerAdsController.OnButtonPositionChange += OnButtonPositionChange;

    protected override void OnDisable() => StaticBannerAdsController.OnButtonPositionChange -= OnButtonPositionChange;

    /// <summary>From an edge the offset leads to the button's own edge, from the middle to its middle.</summary>
    static float Inwards(float anchor, float length, float offset) => anchor switch
    {
        0 => length / 2 + offset,
        1 => -(length / 2 + offset),
        _ => offset,
    };
}
