namespace Gridlume.Tests;

public sealed class LevelTimeTests
{
    [Theory]
    [InlineData("5X7", 31, 31)]
    [InlineData("6X8", 42, 32)]
    [InlineData("7X9", 63, 48)]
    [InlineData("9X9", 74, 54)]
    public void The_time_for_a_gift_follows_from_the_board_and_casual_levels_are_quicker(string board, int usual, int casual)
    {
        using var session = new Session();
        var config = RemoteConfig.instance;
        (config.ingamegift_timer_slot_1, config.ingamegift_timer_slot_2, config.ingamegift_timer_slot_3, config.ingamegift_timer_slot_4) = ("31", "42", "63", "74");
        (UserProfile.CurrentGameMode, UserProfile.Instance.CurrentGridSize) = (GameMode.Casual, board);
        Assert.Equal((usual, casual), (TimerSlotsManager.GetTimerForClassicMode_withoutTimer(), TimerSlotsManager.GetTimerForClassicMode_Casual()));
    }

    [Theory]
    [InlineData(6, "11", 11)]
    [InlineData(8, "12,12", 12)]
    [InlineData(9, "soon", 25)]
    public void A_larger_rush_board_gives_more_time_a_word_whatever_a_server_sends(int columns, string sent, int seconds)
    {
        using var session = new Session();
        var config = RemoteConfig.instance;
        config.rush_timer_slot_1 = config.rush_timer_slot_2 = config.rush_timer_slot_3 = sent;
        Assert.Equal(seconds, TimerSlotsManager.RushMode_Timer_Manage(TimerSlotsManager.RushMode_GridValue(columns)));
    }
}
