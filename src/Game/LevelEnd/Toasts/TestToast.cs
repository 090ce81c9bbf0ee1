namespace Gridlume;

/// <summary>Shows a line of a developer's, for trying something out.</summary>
public sealed class TestToast : Toast
{
    public static void Show(string message) => Show<TestToast>(nameof(TestToast), new GlyphTile(GlyphKind.Info, Palette.Medium), "txt_note", message);
}
