namespace Gridlume;

// When the home screen asks for a rating.
public sealed partial class MainScreen
{
    /// <summary>Who leaves the question unanswered isn't asked again before the next start.</summary>
    bool hasAskedForRating;

    public required Node rateUsButton { get; init; }

    public void OnRateUsButtonPressed() => this.Press(() =>
    {
        AchievementHelp.Active = false;
        if (!this.IsOnline()) return;
        UserProfile.Instance.OnRateus();
        ShowRateButton();
    });

    /// <summary>The player has just been given something. After enough of that, he may be asked.</summary>
    public void CallRateUsFromOtherScreens()
    {
        var config = RemoteConfig.instance;
        if (Stored.GetInt(RateUs_Manage.AwardsCollectedKey) >= config.rateus_show_achievement_collect_count && !Stored.Has("AchRateUsAsked"))
        {
            Run.Log.Info("<b>RATE US CALL FROM ACHIEVEMNT</b>");
            AskForRating();
        }
        if (Stored.GetInt(RateUs_Manage.DailyCardsKey) >= config.rateus_show_dailyreward_collect_count && !Stored.Has("DRRateUsAsked")) AskForRating();
    }

    static void AddRateButton(Node extras, Action pressed)
    {
        var button = extras.AddButton("rateUsButton", 0, 0, 60, 60, Tone.Dusk, pressed, 18, 4).Node;
        button.AddPicture("Icon", 30, 28, new Icon(IconKind.Heart, 42));
        button.Active = false;
    }

    void ShowRateButton() =>
        rateUsButton.Active = StorePage.Exists && !RateUs_Manage.HasRated && Career.LevelsWon >= Constants.RateUsBtnCnt;

    /// <summary>In some sessions the question is the popup that greets the player.</summary>
    void AskForRatingAtStart()
    {
        var sessions = Stored.GetString("app_lauch_rateus_freq", "3,8").Split(',');
        if (!RateUs_Manage.HasRated && sessions.Contains($"{Career.Sessions}")) AskForRating();
    }

    void AskForRating()
    {
        if (hasAskedForRating || !RateUs_Manage.Instance.WouldAsk) return;
        hasAskedForRating = isPopupShown = true;
        After(1, () => IfStillHere(() => RateUs_Manage.Instance.CallPOpupOnFrequency()));
    }
}
