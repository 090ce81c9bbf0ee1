namespace Gridlume;

public sealed class S_PatternItem : ItemTile
{
    public override ItemKind Kind => ItemKind.Pattern;

    protected override Picture PictureOf(CustomiseItem item) =>
        new LineSample(
            PictureWidth, PictureHeight, SampleWord(item), Palette.FoundWords[item.Id % Palette.FoundWords.Length], ((PatternDetails)item).OriginalPattern);
}
