namespace Gridlume;

/// <summary>A level in the plain list, of the current theme and difficulty: won with its key, the next one, or still dark.</summary>
public sealed class SetClassicLevelUI(int LevelNo, ScrollView row) : Component
{
    static int LastUnlockLevel => UserProfile.LastUnlockLevelClassicWOT;

    protected override void OnEnable()
    {
        SetUI();
        SetLevelToCenter();
    }

    void SetUI()
    {
        var isWon = LevelNo < LastUnlockLevel;
        Node.Get<SlabSkin>()!.Tone = isWon ? Tone.Paper : LevelNo == LastUnlockLevel ? Tone.Gold : Tone.Unlit;
        if (isWon) Node.AddPicture("Key", Node.Width - 10, 8, new Icon(IconKind.Key, 36));
    }

    void SetLevelToCenter()
    {
        if (LevelNo == Math.Min(LastUnlockLevel, UserProfile.TotalLevel)) row.ScrollTo(new(Node.X - row.Node.Width / 2, 0));
    }
}
