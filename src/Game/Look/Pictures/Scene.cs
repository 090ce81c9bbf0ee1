using SkiaSharp;

namespace Gridlume;

/// <summary>A picture that knows which light it looks best in.</summary>
public interface IScenic
{
    Daylight Daylight { get; }
}

/// <summary>
/// The picture of a tile: a figure in a field of daylight. Unlit, it is a violet shape in the dusk, for what is still locked.
/// </summary>
public sealed record Scene(Figure Figure, float Width, float Height) : Picture
{
    public bool Lit { get; init; } = true;
    public float Corner { get; init; } = 16;

    public override SKSize Size => new(Width, Height);

    public override void Draw(SKCanvas canvas)
    {
        using var field = Shape.Rect(-Width / 2, -Height / 2, Width, Height, Corner);
        canvas.Within(field, () =>
        {
            if (Lit)
                Shine(canvas, field);
            else
                Wait(canvas, field);
        });
    }

    void Shine(SKCanvas canvas, SKPath field)
    {
        var light = (Figure as IScenic)?.Daylight ?? Daylight.Lilac;
        canvas.Flat(field, light.Top, light.Bottom);
        canvas.Spot(0, Height * -.19f, Height * .83f, SKColors.White, .8f);
        (Figure with { Shade = .22f }).Draw(canvas);
    }

    void Wait(SKCanvas canvas, SKPath field)
    {
        canvas.Flat(field, SKColor.Parse("#46329A"), SKColor.Parse("#3B2888"));
        canvas.Unlit(() => (Figure with { Shade = 0 }).Draw(canvas));
    }
}

/// <summary>The light of one hour, from the top of a picture to its bottom.</summary>
public readonly record struct Daylight(SKColor Top, SKColor Bottom)
{
    public static readonly Daylight Honey = new("#FFF0CF", "#FFCF8F");
    public static readonly Daylight Blush = new("#FFE9E2", "#FFC0BE");
    public static readonly Daylight Pink = new("#FFEAF3", "#FFC2DC");
    public static readonly Daylight Lilac = new("#EEE4FF", "#C9B0FF");
    public static readonly Daylight Periwinkle = new("#E9E6FF", "#BDBBFF");
    public static readonly Daylight Blue = new("#E2F0FF", "#A5CFFB");
    public static readonly Daylight Sky = new("#DDF5FF", "#9FDCFB");
    public static readonly Daylight Aqua = new("#DFF6F6", "#9FDEE2");
    public static readonly Daylight Mint = new("#E4F7EA", "#A9E3C1");
    public static readonly Daylight Leaf = new("#E8F8E2", "#B5E3B0");

    Daylight(string top, string bottom) : this(SKColor.Parse(top), SKColor.Parse(bottom)) { }
}
