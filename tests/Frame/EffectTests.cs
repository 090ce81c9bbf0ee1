using System.Numerics;

namespace Gridlume.Tests;

/// <summary>Small things that happen by themselves do so once, and in time.</summary>
public class EffectTests
{
    [Fact]
    public void Real_time_delays_go_on_while_the_game_stands_still()
    {
        using var session = new Session();
        List<string> called = [];
        session.Run.Clock.Scale = 0;
        DelayCallBack.GetDelayCallBack(1, () => called.Add("late"));
        DelayCallBack.GetDelayCallBack(.5f, () => called.Add("early"));
        DelayCallBack.GetDelayCallBack(0, () => called.Add("now"));
        session.Wait(2);
        Assert.Equal(["now", "early", "late"], called);
    }

    [Fact]
    public void Clocks_learn_how_long_the_player_was_away()
    {
        using var session = new Session();
        session.Wait(.5);
        List<(bool, float)> heard = [];
        OrientationDetector.OnAppPauseResumeHandle += paused => heard.Add((paused, OrientationDetector.Instance.RemainingTime));
        session.Run.Pause(true);
        session.Run.Pause(true);
        session.Run.Rest(90);
        session.Run.Pause(false);
        Assert.Equal([(true, 0), (false, 90)], heard);
    }

    [Fact]
    public void Whoever_waits_for_a_screen_to_be_hidden_is_told_once()
    {
        using var session = new Session();
        var node = session.Run.Root.Add("Screen");
        var told = 0;
        DisableCallBack.AddListener(node, () => told++);
        for (var i = 0; i < 2; i++)
        {
            node.Active = false;
            session.Frame();
            node.Active = true;
        }
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_reward_flies_in_an_arc_and_appears_where_it_lands()
    {
        using var session = new Session();
        var reward = session.Run.Root.Add("Reward");
        var copy = session.Run.Root.Add("Copy");
        reward.Scale = copy.Scale = default;
        copy.Add<Slerp_Fountain>().startAnimation(default, new(2, 0), reward, .7f);
        session.Wait(.35);
        Assert.InRange(Vector2.Distance(copy.WorldPosition, new(1, 2.2f)), 0, .05f);
        session.Wait(.4);
        Assert.Equal((false, 1), (copy.IsAlive, reward.Scale.X));
    }
}
