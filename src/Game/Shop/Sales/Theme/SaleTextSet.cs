using SkiaSharp;

namespace Gridlume;

/// <summary>Gives the label on or below its node the colours that the sale sheet has for it. What can't be read leaves it as it is.</summary>
public sealed class SaleTextSet(SaleTextSet.SelectTextName TextColor) : Component
{
    /// <summary>The columns of the sheet. Those with "s_" are for the coin shop, those with "Main_" for the home screen.</summary>
    public enum SelectTextName
    {
        None, HeaderFontColor, BuybtnFontColor, RewardFontColor, CoinFontColor, DiscountTagFontColor, DiscountTag2FontColor, MoreDealFontColor,
        TimerFontColor, s_HeaderFontColor, s_Header2FontColor, s_BuybtnFontColor, s_RewardFontColor, s_CoinFontColor, s_DiscountTagFontColor,
        s_DiscountTag2FontColor, Main_UptoFontColor, Main_SaleFontColor, OfferBottomTag1FontColor, OfferBottomTag2FontColor, s_TimerFontColor,
        Reward2FontColor, Coin2FontColor,
    }

    /// <summary>As web pages write it: a name, or "#" and 3, 4, 6 or 8 digits, the opacity last.</summary>
    public static SKColor? ReadColor(string text)
    {
        text = text.Trim();
        if (!text.StartsWith('#')) return System.Drawing.Color.FromName(text) is { IsKnownColor: true } named ? (uint)named.ToArgb() : (SKColor?)null;
        var opacity = text.Length switch { 5 => 1, 9 => 2, _ => 0 };
        return SKColor.TryParse(text[^opacity..] + text[1..^opacity], out var color) ? color : (SKColor?)null;
    }

    protected override void OnEnable()
    {
        var (color, outline) = SpecialsaleController.Instance.Sale?.ColorsOf(TextColor) ?? ("", "");
        foreach (var label in Node.GetAllBelow<Label>())
            (label.Color, label.Outline) = (ReadColor(color) ?? label.Color, ReadColor(outline) ?? default);
    }
}
