/*
 * Defines three-tone paints: the fixed colours that the pictures share and the ways to derive
 * more. A hue comes from three hex strings, or from one SKColor by implicit conversion, which
 * makes the light and deep tones itself, so a plain colour can be passed wherever a Hue is wanted.
 * Shaded moves each tone one step down, for parts that lie behind or below others. As a readonly
 * struct a hue is copied by value, and "with" changes one tone without touching the shared field.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>One paint of the picture box: light above, deep below. All pictures are painted with these few, so they look like one family.</summary>
public readonly record struct Hue(SKColor Light, SKColor Main, SKColor Deep)
{
    public static readonly Hue Gold = new("#FFDD78", "#FFA928", "#F08A17");
    public static readonly Hue Sun = new("#FFE68C", "#FFC73F", "#F79A22");
    public static readonly Hue Orange = new("#FFB066", "#FF8A3D", "#EE6C22");
    public static readonly Hue Cherry = new("#FF8088", "#F2506B", "#DD3459");
    public static readonly Hue Rose = new("#FF8FA3", "#F2607D", "#DC3E66");
    public static readonly Hue Pink = new("#FFC3D8", "#FF9CC0", "#F77FAB");
    public static readonly Hue Violet = new("#C19BFF", "#9A6BF2", "#7E4BE0");
    public static readonly Hue Blue = new("#7CC2FF", "#4C9DF0", "#3A86E0");
    public static readonly Hue Indigo = new("#7488E8", "#4A5EC4", "#38489E");
    public static readonly Hue Sky = new("#9BDBFF", "#5BB8F5", "#3E93E0");
    public static readonly Hue Teal = new("#70D8E6", "#38B6C9", "#2A9DB0");
    public static readonly Hue Mint = new("#6FDDBE", "#3EC2A0", "#28A586");
    public static readonly Hue Leaf = new("#8BE3A4", "#58C77E", "#3CAB68");
    public static readonly Hue Bread = new("#F4B878", "#DE9450", "#C87838");
    public static readonly Hue Wood = new("#D69A64", "#B8703A", "#9E5A2A");
    public static readonly Hue Bark = new("#A35632", "#8A4A2C", "#6E3220");
    public static readonly Hue Skin = new("#FFF4E2", "#FFDFB8", "#FFCB96");
    public static readonly Hue Cream = new("#FFFFFF", "#FFF1DA", "#F3D9B5");
    public static readonly Hue Snow = new("#FFFFFF", "#E6F0FF", "#C3D8FA");
    public static readonly Hue Silver = new("#E4EAFF", "#B9C4F5", "#8C9BE0");
    public static readonly Hue Steel = new("#D8E1FF", "#8FA6FA", "#7388EA");
    public static readonly Hue Sand = new("#F1D49A", "#EAC98B", "#E2BC7C");
    public static readonly Hue Lilac = new("#CDB8F8", "#C3ACF3", "#B9A0EE");
    public static readonly Hue Plum = new("#5546A0", "#3A2F78", "#2A2060");

    /// <summary>
    /// SKColor.Parse throws on text that is not a hex colour. The fields above run through here
    /// while the type is initialised, so one mistyped string among them would make the first use of
    /// the type fail, not just that one paint. Six digits without alpha give an opaque colour.
    /// </summary>
    public Hue(string light, string main, string deep) : this(SKColor.Parse(light), SKColor.Parse(main), SKColor.Parse(deep)) { }

    /// <summary>Any other colour under the same light.</summary>
    public static implicit operator Hue(SKColor color) => new(color.Lit(.22f), color, color.Dim(.10f));

    /// <summary>The same paint, seen against the light.</summary>
    public Hue Shaded => new(Main, Deep, Deep.Dim(.14f));

    /// <summary>Written out member by member, <see cref="Shaded"/> would never end.</summary>
    public override string ToString() => Main.ToString();
}
