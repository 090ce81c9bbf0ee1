using SkiaSharp;

namespace Gridlume;

/// <summary>How a way to play looks wherever a button leads to it.</summary>
/// <param name="Name">Of that button.</param>
public sealed record ModeFace(string Name, IconKind Icon, SKColor Light, string Text);
