using System.Globalization;
using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>Some text in one style.</summary>
readonly record struct Stretch(string Text, Font Font, float Size, SKColor Color);

/// <summary>
/// Styles within a text: <c>&lt;color=#rrggbb&gt;</c>, <c>&lt;size=35&gt;</c> and <c>&lt;b&gt;</c>, up to their closing tags. Closing
/// tags without a beginning are passed over; anything else in angle brackets is text.
/// </summary>
static class Markup
{
    public static IEnumerable<Stretch> Read(string text, Stretch style, Font bold)
    {
        var styles = new Stack<(string Tag, Stretch Before)>();
        var start = 0;
        while (start < text.Length)
        {
            var open = text.IndexOf('<', start);
            var close = open < 0 ? -1 : text.IndexOf('>', open);
            if (close < 0) break;
            if (open > start) yield return style with { Text = text[start..open] };
            var tag = text[(open + 1)..close];
            if (tag.StartsWith('/'))
            {
                if (styles.TryPeek(out var top) && top.Tag == tag[1..]) style = styles.Pop().Before;
            }
            else if (Styled(style, tag, bold) is { } styled)
            {
                styles.Push((tag.Split('=')[0], style));
                style = styled;
            }
            else
            {
                yield return style with { Text = text[open..(close + 1)] };
            }
            start = close + 1;
        }
        if (start < text.Length) yield return style with { Text = text[start..] };
    }

    static Stretch? Styled(Stretch style, string tag, Font bold)
    {
        if (tag == "b") return style with { Font = bold };
        if (tag.StartsWith("color=") && SKColor.TryParse(tag[6..], out var color)) return style with { Color = color };
        if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var size)) return style with { Size = size };
        return null;
    }
}
