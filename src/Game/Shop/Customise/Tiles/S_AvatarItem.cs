namespace Gridlume;

public sealed class S_AvatarItem : ItemTile
{
    const int FirstNew = 29, LastNew = 38;

    public override ItemKind Kind => ItemKind.Avatar;

    /// <summary>One of the latest, until the player has obtained it here.</summary>
    public bool IsNew => data.Id is >= FirstNew and <= LastNew && Run.Preferences.GetInt(NewKey) == 0;

    string NewKey => $"NewAvatarId{data.Id}";

    public void MarkObtained()
    {
        if (IsNew) Run.Preferences.SetInt(NewKey, 1);
    }

    public override void setData(CustomiseItem item)
    {
        base.setData(item);
        var newTag = Node.Find("newTag") ?? Node.AddBadge("newTag", Tile.Width - 36, 6, "txtNew", 26).Node;
        newTag.Active = IsNew;
    }

    protected override Picture PictureOf(CustomiseItem item) => new Scene(((AvatarDetails)item).AvatarImage(98), PictureWidth, PictureHeight);
}
