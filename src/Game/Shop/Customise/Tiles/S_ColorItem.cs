namespace Gridlume;

public sealed class S_ColorItem : ItemTile
{
    public override ItemKind Kind => ItemKind.Color;

    protected override Picture PictureOf(CustomiseItem item) =>
        new LineSample(PictureWidth, PictureHeight, SampleWord(item), ((ColorDetails)item).Colour, LinePattern.Plain);
}
