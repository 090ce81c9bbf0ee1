using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>All that a video can add to what a player keeps.</summary>
/// <param name="Items">Patterns, letter styles, colours and avatars.</param>
/// <param name="ThemeVideos">Watched towards opening the ocean theme.</param>
/// <param name="Themes">1 when that is open.</param>
sealed record Holdings(
    int Coins = 0, int Keys = 0, int Hints = 0, int Magnifiers = 0, int Eyes = 0, int Taps = 0, int Lives = 0, int Items = 0, int ThemeVideos = 0, int Themes = 0)
{
    const int Ocean = 7;

    public static Holdings Now => new(
        Player.GetTotalCoin(),
        Player.GetTotalKey(),
        Player.GetPowerCount(GameDataType.CharRevealPower),
        Player.GetPowerCount(GameDataType.WordRevealPower),
        Player.GetPowerCount(GameDataType.EyePower),
        Player.GetPowerCount(GameDataType.TapRevealPower),
        LifeController.instance.livesCount,
        ItemKind.All.Sum(kind => kind.Items.Count(item => kind.Owns(item.Id))),
        Run.Current.Preferences.GetInt($"VideoCntToUnlockCat_{Ocean}"),
        CategoryLocks.IsOpen(Ocean) ? 1 : 0);

    static UserProfile Player => UserProfile.Instance;

    public static Holdings operator -(Holdings a, Holdings b) => new(
        a.Coins - b.Coins, a.Keys - b.Keys, a.Hints - b.Hints, a.Magnifiers - b.Magnifiers, a.Eyes - b.Eyes, a.Taps - b.Taps,
        a.Lives - b.Lives, a.Items - b.Items, a.ThemeVideos - b.ThemeVideos, a.Themes - b.Themes);
}
