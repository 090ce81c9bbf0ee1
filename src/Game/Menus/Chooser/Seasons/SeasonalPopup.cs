namespace Gridlume;

/// <summary>Invites the player to the theme whose season it is.</summary>
/// <param name="theme">Its name.</param>
/// <param name="delay">Seconds between the press and the level.</param>
public abstract class SeasonalPopup(string theme, float delay) : Component
{
    int Id => CSVManager.Instance.Find(theme)!.Id;

    public void OnPlayButtonClicked() => this.Press(Gameplayscreen, delay: delay);

    public void OnCloseButtonClicked() => this.Press(this.GoBack, Tap.Close, delay: 0);

    public Node Layout()
    {
        var screen = new Node();
        screen.Add(this);
        screen.AddInvitation(new CategoryPicture(Id, 160), $"Category_Name_{Id}", "txtSeasonIsHere",
            ("btnPlay", "txtPlay", OnPlayButtonClicked), OnCloseButtonClicked);
        return screen;
    }

    /// <summary>As a tap on the theme's tile does: its next level, or the offer to open it.</summary>
    void Gameplayscreen()
    {
        Run.Preferences.SetString(CategoryList.LastPlayedTimedKey, theme);
        this.GoBack();
        EpisodeScreen.Instance?.Play(Id);
    }
}

public sealed class Halloween_PlayPopup() : SeasonalPopup("Halloween", delay: 0);

public sealed class ChristmasPlay() : SeasonalPopup("Christmas", delay: 1);

public sealed class ValentinePlay() : SeasonalPopup("Valentine", delay: 1);
