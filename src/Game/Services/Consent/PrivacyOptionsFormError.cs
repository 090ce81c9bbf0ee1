/*
 * Shows the txtPrivacyFormError text as a notice, whose close button despawns a screen through
 * StackManager.
 */
using Quillmoor.Controllers;

namespace Gridlume;

public sealed class PrivacyOptionsFormError : ConsentNotice
{
    public static Node Layout() => Layout(new PrivacyOptionsFormError(), "txt_note", "txtPrivacyFormError");

    public override void OnCloseButtonPressed() => this.Press(() => StackManager.Instance.DeSpawnUIScreen(), delay: .01f);
}
