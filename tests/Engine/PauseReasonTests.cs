/*
 * Checks how a run combines its two reasons to pause, Interrupt and Pause, and how the configured
 * time scale decides whether the clock stops while the player is away.
 */
namespace Gridlume.Tests;

public class PauseReasonTests
{
    [Fact]
    public void An_interruption_and_a_left_window_are_one_pause_that_ends_when_both_are_gone()
    {
        using var game = new Session();
        var heard = new List<bool>();
        game.Run.Paused += heard.Add;
        game.Run.Interrupt(true);
        Assert.False(game.Run.IsResting);
        game.Run.Pause(true);
        game.Run.Interrupt(false);
        // Paused was raised once for two reasons, and not again when the interruption ended while
        // the other reason remained.
        Assert.Equal([true], heard);
        game.Run.Pause(false);
        Assert.Equal([true, false], heard);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void The_configuration_says_whether_time_stands_while_the_player_is_away(int timeScale, bool stands)
    {
        using var game = new Session();
        RemoteConfig.instance.ab_time_scale = timeScale;
        game.Run.Pause(true);
        Assert.Equal((stands, stands), (game.Run.IsResting, game.Run.Clock.Scale == 0));
        game.Run.Pause(false);
        Assert.Equal(1, game.Run.Clock.Scale);
    }
}
