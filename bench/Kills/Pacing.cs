namespace Gridlume.Bench;

static class Pacing
{
    /// <summary>Time passes about ten times as fast as the clock, so that the disk keeps up as it does for a player.</summary>
    public static void Pass(this Session session, double seconds)
    {
        for (var frame = 0; frame < seconds / Session.FrameTime; frame++)
        {
            session.Frame();
            Thread.Sleep(1);
        }
    }
}
