namespace Gridlume;

public sealed class S_FontItem : ItemTile
{
    public override ItemKind Kind => ItemKind.Font;

    protected override Picture PictureOf(CustomiseItem item) => new LetterSample(PictureWidth, PictureHeight, ((FontDetails)item).Style);
}
