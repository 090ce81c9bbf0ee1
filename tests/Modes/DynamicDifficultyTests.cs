using static Gridlume.DynamicDifficulty.PlayerType;

namespace Gridlume.Tests;

public class DynamicDifficultyTests
{
    /// <summary>Ten words of Easy may take 120 seconds: 24 are rated 80, 72 are rated 40, and 120 or more are rated 0.</summary>
    [Theory]
    [InlineData(new[] { 24 }, Medium, "80")]
    [InlineData(new[] { 72, 24 }, Hard, "40,80")]
    [InlineData(new[] { 72, 24, 120 }, Medium, "80,0")]
    [InlineData(new[] { 500, 500, 500 }, Easy, "0,0")]
    [InlineData(new[] { 24, 24, 120, 120 }, Easy, "0,0")]
    public void The_latest_two_levels_move_the_player_a_step_at_a_time(int[] seconds, DynamicDifficulty.PlayerType type, string ratings)
    {
        using var session = new Session();
        RemoteConfig.instance.dd_enable = 1;
        (UserProfile.CurrentGameMode, UserProfile.mode) = (GameMode.Classic_WithoutTimer, DifficultyType.Easy);
        var rater = UserProfile.Instance.DD_Instance;
        foreach (var taken in seconds)
        {
            rater.StarTimer();
            rater.StopTimer(words: 10, taken);
        }
        Assert.Equal((type, ratings), (rater.GetPlayerType(DifficultyType.Easy), session.Run.Preferences.GetString("Easy-AccuracyList")));
        Assert.Equal(Medium, rater.GetPlayerType(DifficultyType.Hard));
    }
}
