using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class RatingTests : IDisposable
{
    const string Page = "https://store.example/gridlume";

    readonly RecordingPlatform device = new();
    readonly Session session;

    public RatingTests()
    {
        session = device.Start();
        Settings.Set("storePage", Page);
        session.Wait(1);
    }

    static string Top => StackManager.Instance.PeekScreenName();
    Preferences Stored => session.Run.Preferences;

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(1, 1, "", true)]
    [InlineData(1, 35, "NativeFlowLaunchedSession=10", false)]
    [InlineData(1, 36, "NativeFlowLaunchedSession=10 RateUsDone=1", true)]
    [InlineData(0, 1, "", false)]
    [InlineData(0, 2, "", true)]
    [InlineData(0, 12, "UserDislikeGame=1 UserDislikeGameSessionCount=5", false)]
    [InlineData(0, 13, "UserDislikeGame=1 UserDislikeGameSessionCount=5", true)]
    [InlineData(0, 99, "UserDislikeGame=2 UserDislikeGameSessionCount=5", false)]
    [InlineData(0, 99, "UserDislikeGame=1 UserDislikeGameSessionCount=5 PressedNoThanks=1", false)]
    [InlineData(0, 8, "PressedAskLater=1 AskLaterSessionCount=5", false)]
    [InlineData(0, 9, "PressedAskLater=1 AskLaterSessionCount=5", true)]
    [InlineData(0, 9, "FeedBackGiven=1", false)]
    [InlineData(0, 9, "RateUsDone=1", false)]
    [InlineData(0, 9, "PressedNoThanks=2", false)]
    public void Earlier_answers_decide_whether_the_player_is_asked(int byStore, int sessionNumber, string answers, bool isAsked)
    {
        RemoteConfig.instance.nativereview_google_enabled = byStore;
        Stored.SetInt("currentSessionCount", sessionNumber);
        foreach (var answer in answers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(answer => answer.Split('=')))
            Stored.SetInt(answer[0], int.Parse(answer[1]));
        Assert.Equal(isAsked, RateUs_Manage.Instance.IsRateUSFlowEnabled());

        Settings.Set("storePage", "");
        Assert.False(RateUs_Manage.Instance.IsRateUSFlowEnabled());
    }

    [Fact]
    public void In_the_third_session_who_likes_the_game_and_gives_five_stars_comes_to_the_store()
    {
        Stored.SetInt("currentSessionCount", 3);
        session.WaitFor("question", () => Top == "LikeTheGame");
        session.Wait(1);
        Press("btnYes");
        Slide(1, 5);
        Press("btnRate");
        Assert.Equal([Page], device.Opened);
        Assert.Equal(("MainScreen", 1, 0), (Top, Stored.GetInt("RateUsDone"), Stored.GetInt("PressedNoThanks")));
    }

    [Fact]
    public void Fewer_stars_are_thanked_for_and_cannot_be_lowered()
    {
        Open("RateUsStarPopup");
        Slide(1, 3);
        Slide(2, 2);
        Assert.Equal(3, session.Get("Stars").Children.Count(star => star.Find("Lit")!.Active));
        Assert.Null(session.TryGet("btnRate"));
        session.Wait(2.5);
        Assert.Equal(("MainScreen", 0), (Top, Stored.GetInt("PressedNoThanks")));

        Open("RateUsStarPopup");
        Press("btnClose");
        Assert.Equal(1, Stored.GetInt("PressedNoThanks"));
    }

    [Theory]
    [InlineData("LikeTheGame", null, 0, 0)]
    [InlineData("LikeTheGame", "btnNo", 1, 0)]
    [InlineData("LoveOurGame", null, 0, 0)]
    [InlineData("LoveOurGame", "btnAskLater", 0, 1)]
    public void Only_a_pressed_answer_counts(string popup, string? button, int dislikes, int postponements)
    {
        Open(popup);
        if (button is null) session.Back();
        else session.Tap(button);
        session.Wait(1);
        Assert.Equal(("MainScreen", dislikes, postponements), (Top, Stored.GetInt("UserDislikeGame"), Stored.GetInt("PressedAskLater")));
    }

    [Theory]
    [InlineData("btnRateUs", 1, 0)]
    [InlineData("btnNoThanks", 0, 1)]
    public void An_outright_request_notes_its_answer_and_takes_the_stars_below_it_along(string button, int ratings, int refusals)
    {
        Open("StarForGame");
        Open("RateusScreen");

        Press(button);

        Assert.Equal(("MainScreen", ratings, 1), (Top, device.Opened.Count, Stored.GetInt("RateUsIgnore")));
        Assert.Equal((ratings, refusals), (Stored.GetInt("RateUsDone"), Stored.GetInt("PressedNoThanks")));
    }

    [Fact]
    public void Of_a_slide_over_the_stars_only_the_last_counts()
    {
        Open("StarForGame");
        Slide(1, 5);
        Press("btnClose");
        Assert.Equal((1, 0, 5), (Stored.GetInt("UserLikeGame"), Stored.GetInt("UserDislikeGame"), Stored.GetInt("RateUsStarCount")));
    }

    void Open(string popup)
    {
        StackManager.Instance.SpawnUIScreen(popup);
        session.Wait(1);
    }

    void Press(string button)
    {
        session.Tap(button);
        session.Wait(1);
    }

    void Slide(int from, int to)
    {
        session.Drag([Star(from), Star(to)]);

        Vector2 Star(int number) => session.Get("Stars").Find($"{number}")!.Middle();
    }
}
