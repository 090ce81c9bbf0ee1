namespace Gridlume.Tests;

public class TourTests
{
    /// <summary>A walk that fails says what it waited for, and what was in front instead. The walks are in <see cref="Route"/>.</summary>
    [Fact]
    public void From_a_first_launch_presses_reach_every_screen_that_has_an_opener_and_the_others_open_by_name()
    {
        using var tour = new Tour();
        tour.WalkByPresses();
        var unreached = tour.Sightings.Unseen;
        tour.OpenTheRestByName();

        Assert.True(tour.Faults.Count == 0, string.Join('\n', tour.Faults));
        Assert.Equal(Unopened.Paths, unreached);
        Assert.Empty(tour.Sightings.UnseenScreens);
    }
}
