namespace Gridlume;

/// <summary>The faces that this game is set in: three weights of one family.</summary>
public static class Fonts
{
    /// <summary>Titles, buttons, numbers and the letters on the board.</summary>
    public static readonly Face Display = new("ExtraBold", .095f);

    /// <summary>Rows of a list, captions.</summary>
    public static readonly Face Bold = new("Bold", .06f);

    /// <summary>Whole sentences.</summary>
    public static readonly Face Reading = new("SemiBold");

    /// <summary>Words that are looked for: a little air lets their letters be compared with the board's.</summary>
    public static readonly Face Words = Display.Spaced(.04f);

    /// <summary>The word under the finger.</summary>
    public static readonly Face Answer = Display.Spaced(.1f);
}
