namespace Gridlume;

/// <summary>A row of stars: five lead to the store, fewer to a form on which the player can say why. The last one touched counts.</summary>
public sealed class starforgame : Component
{
    public required StepSlider Stars { get; init; }
    public required Node FeedBack { get; init; }
    public required Node RateUs { get; init; }

    Preferences Stored => Run.Preferences;

    public static Node Layout()
    {
        starforgame popup = null!;
        var screen = new Node("StarForGame");
        var (_, sheet) = screen.AddPopup(342, 452);
        sheet.AddTitle("txtRateUsTitle");
        sheet.AddClose("btnClose", () => popup.Close_Button_Pressed());
        sheet.AddText("Text", 40, 60, 464, 68, Label.Reading("txtHowManyStars", Palette.Ink, 25));
        popup = screen.Add(new starforgame
        {
            Stars = sheet.AddStars(140),
            FeedBack = sheet.AddButton("FeedBack", 32, 300, 480, 104, Tone.Gold, "txtTellUsWhy", 36, () => popup.Feerdback_Button_Pressed()).Node,
            RateUs = sheet.AddButton("RateUs", 32, 300, 480, 104, Tone.Gold, "txtRate", 44, () => popup.RateUs_Button_Pressed()).Node,
        });
        popup.Stars.Changed += popup.Show;
        return screen;
    }

    public void Feerdback_Button_Pressed() => this.Press(() => this.Open("FeedbackScreen"), Tap.None, delay: 0);

    public void RateUs_Button_Pressed() => this.Press(OnRateUsButton);

    public void Close_Button_Pressed() => this.Press(this.GoBack, Tap.None, delay: 0);

    protected override void OnEnable()
    {
        Stored.SetInt(RateUs_Manage.StarsOfferedKey, 1);
        Show(0);
    }

    protected override void OnDisable()
    {
        var session = Career.Sessions;
        if (Stars.Value == StarForRateUs.Count)
        {
            Stored.SetInt(RateUs_Manage.LikesKey, 1);
            Stored.SetInt(RateUs_Manage.LikedInKey, session);
        }
        else if (Stars.Value > 0)
        {
            Stored.SetInt(RateUs_Manage.DislikesKey, 1);
        }
        if (Stored.GetInt(RateUs_Manage.LikesKey) == 0 && Stored.GetInt(RateUs_Manage.DislikesKey) == 0) Stored.SetInt(RateUs_Manage.StarsPutOffKey, session);
        Stored.SetInt(RateUs_Manage.StarsKey, Stars.Value);
    }

    void OnRateUsButton()
    {
        UserProfile.Instance.OnRateus();
        this.GoBack();
    }

    void Show(int stars)
    {
        Stars.ShowStars(stars);
        RateUs.Active = stars == StarForRateUs.Count;
        FeedBack.Active = stars > 0 && !RateUs.Active;
    }
}
