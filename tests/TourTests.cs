namespace Gridlume.Tests;

public class TourTests
{
    /// <summary>A walk that fails says what it waited for, and what was in front instead. The walks are in <see cref="Route"/>.</summary>
    [Fact]
    public void From_a_first_launch_every_screen_is_reached_and_left_without_an_error()
    {
        using var tour = new Tour();
        tour.WalkByPresses();
        tour.OpenTheRestByName();
        Assert.True(tour.Faults.Count == 0, string.Join('\n', tour.Faults));
        Assert.Empty(tour.Unseen);
    }
}
