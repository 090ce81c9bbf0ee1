namespace Gridlume;

/// <summary>For a strip whose words are to pass over the open sky: takes its ground away, a moment after it has appeared.</summary>
public sealed class UpWordTragetContainerImageHandler(Graphic ImgTargetBG) : Component
{
    protected override void OnEnable() => After(.1f, () => ImgTargetBG.Enabled = false);
}
