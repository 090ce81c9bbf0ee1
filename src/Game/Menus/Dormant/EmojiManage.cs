namespace Gridlume;

/// <summary>Takes a face back that has been shown.</summary>
public sealed class EmojiManage : Component
{
    public void emojiEndAnim() => Node.Vanish();
}
