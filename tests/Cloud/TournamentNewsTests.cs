using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class TournamentNewsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_newcomer_hears_of_a_tournament_after_the_first_word(bool isRising)
    {
        using var session = new Session();
        session.Forget(Lesson.Drag, Lesson.RisingDrag);
        UserProfile.Instance.OnLeaderboardStartNotification();
        session.Wait(1);
        Assert.False(session.Sees("A tournament begins"));
        (isRising ? Lesson.RisingDrag : Lesson.Drag).MarkSeen();
        session.WaitFor("notice", () => session.Sees("A tournament begins"));
    }

    [Fact]
    public void A_tournament_is_announced_once()
    {
        using var session = new Session();
        UserProfile.Instance.OnLeaderboardStartNotification();
        Assert.Contains("A tournament begins", session.Texts);
        session.Wait(8);
        UserProfile.Instance.OnLeaderboardStartNotification();
        Assert.DoesNotContain("A tournament begins", session.Texts);
    }
}
