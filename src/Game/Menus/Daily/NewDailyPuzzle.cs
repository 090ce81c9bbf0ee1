using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Tells of a new daily puzzle: one that is waiting, or one that comes within the hour.</summary>
public sealed class NewDailyPuzzle : Component
{
    Label message = null!;

    static UserProfile Profile => UserProfile.Instance;

    public static Node Layout()
    {
        var screen = new Node("NewDailyPuzzle");
        var news = screen.Add<NewDailyPuzzle>();
        news.message = screen.AddInvitation(new Icon(IconKind.Calendar, 140), "txtDailyPuzzle", "txtNewPuzzleWaits",
            ("btnContinue", "txt_continue", news.OnContinueButtonPressed), news.OnCloseButtonPressed);
        return screen;
    }

    public void OnContinueButtonPressed() => this.Press(Continue, delay: 0);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: 0);

    protected override void OnStart()
    {
        if (!Profile.FromEpisode_remainingDp || DailyPuzzleDay.TimeLeft <= TimeSpan.Zero) return;
        message.setTextWithID("txtNewPuzzleSoon");
        Every(1, AwaitPuzzle);
    }

    protected override void OnDisable()
    {
        if (!Run.IsEnding) Profile.FromEpisode_remainingDp = false;
    }

    /// <summary>The game may be left with this popup open, and for a night.</summary>
    void AwaitPuzzle()
    {
        if (DailyPuzzleDay.TimeLeft > TimeSpan.Zero) return;
        message.setTextWithID("txtNewPuzzleWaits");
        Cancel(AwaitPuzzle);
    }

    /// <summary>A reminder takes the screen that it lies over with it.</summary>
    void Continue()
    {
        (UserProfile.CurrentGameMode, UserProfile.category) = (GameMode.DailyPuzzle, "DailyPuzzleLevels");
        if (Profile.FromEpisode_remainingDp) this.GoBack();
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("DailyPuzzleEpisode", 0);
    }
}
