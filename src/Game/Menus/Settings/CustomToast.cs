/*
 * Shows a small plate that appears when enabled, vanishes after a while and then destroys the
 * whole toast, so nobody has to close it.
 */
namespace Gridlume;

/// <summary>Says for a moment, near the lower edge, that something was copied.</summary>
public sealed class CustomToast : Component
{
    const float Width = 220, Height = 64, Reading = 1.6f;

    public static Node Layout()
    {
        var toast = new Node(nameof(CustomToast)).Fill();
        var plate = toast.AddSlab("img-bg", 0, 0, Width, Height, Tone.Mint, 30, 4).Node;
        plate.AddRow("Row", 16, 0, Width - 32, Height - 4, new Sign(GlyphKind.Check, 30), new Label("txtCopied", 25));
        plate.AnchorMin = plate.AnchorMax = new(.5f, 0);
        plate.Add(new UIPopup_Position { Portrait = new(Usual: new(0, 115), ExtraTall: new(0, 205)) });
        toast.Add<CustomToast>();
        return toast;
    }

    protected override void OnEnable()
    {
        // Relies on the plate being the toast's first child, as Layout adds it.
        var plate = Node.Children[0];
        plate.Appear();
        // Destroys the toast's own node, not just the plate, so nothing empty stays behind.
        plate.Vanish(Reading).OnEnd(Node.Destroy);
    }
}
