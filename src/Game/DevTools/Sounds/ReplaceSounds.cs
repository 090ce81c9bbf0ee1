/*
 * Builds the sound replacer's panel and, on each enabling, hands its status label and button to
 * the AudioReplaceManager, which does the work and must exist by then.
 */
namespace Gridlume;

/// <summary>The panel of the <see cref="AudioReplaceManager"/>. Its work goes on when this is closed.</summary>
public sealed class ReplaceSounds : Component
{
    public required Label replaceText { get; init; }
    public required Button replaceButton { get; init; }

    public static Node Layout()
    {
        // Declared ahead of its value because the two button callbacks capture the variable, not
        // its content. They read it when pressed, by which time the component has been assigned
        // below.
        ReplaceSounds panel = null!;
        var root = new Node("ReplaceSound");
        var sheet = root.AddToolPanel("txtTesterSounds", 640, () => panel.OnClose()).Sheet;
        var start = sheet.AddButton("btnReplace", 32, 72, 480, 96, Tone.Gold, "txtTesterReplace", 30, () => panel.StartReplace());
        var status = sheet.AddStatus("replaceText", 188, 420);
        (status.Align, status.VerticalAlign) = (Align.Start, Align.Start);
        panel = root.Add(new ReplaceSounds { replaceText = status, replaceButton = start });
        return root;
    }

    public void StartReplace() => this.Press(AudioReplaceManager.Instance.StartReplacingAudio, delay: 0);

    public void OnClose() => Node.Dismiss(.1f);

    protected override void OnEnable() => (AudioReplaceManager.Instance.replace_text, AudioReplaceManager.Instance.ReplaceBtn) = (replaceText, replaceButton);
}
