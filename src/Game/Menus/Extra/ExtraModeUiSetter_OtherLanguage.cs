using System.Numerics;

namespace Gridlume;

/// <summary>Outside English one card of the extra modes is left out, and the others close the gap.</summary>
public sealed class ExtraModeUiSetter_OtherLanguage : Component
{
    public required Vector2 OtherLanguagePosition { get; init; }
    public required bool DeactivateInOtherLanguage { get; init; }

    public void UpdatePosition()
    {
        if (CSVManager.LanguageCode == "EN") return;
        if (DeactivateInOtherLanguage) Node.Active = false;
        else Node.Position = OtherLanguagePosition;
    }

    protected override void OnEnable() => UpdatePosition();
}
