using Quillmoor.Controllers;

namespace Gridlume;

// Three videos open a theme too. They are counted for each theme, over any number of visits.
public sealed partial class ReunlockCategory
{
    const int VideoCntToUnlockCat = 3;

    /// <summary>So many themes can be opened like this until the game is started again.</summary>
    const int ThemesForVideos = 2;

    Label? videoCount;
    WindowRow? videoWindows;

    static bool HasThemesLeft => UserProfile.Instance.TotalUnlockedCategoriesThroughVideo < ThemesForVideos;

    static bool OffersVideo => HasThemesLeft && VideoOffer.IsReadyOrComing;

    int Watched
    {
        get => Run.Preferences.GetInt($"VideoCntToUnlockCat_{categoryIndex}");
        set => Run.Preferences.SetInt($"VideoCntToUnlockCat_{categoryIndex}", value);
    }

    public void OnVideoButtonPressed() => this.Press(OnVideoButton);

    Node AddVideo(Node sheet, float x, float y, float width)
    {
        var button = sheet.AddButton("btn_video", x, y, width, 84, Tone.Dusk, OnVideoButtonPressed).Node;
        button.AddRow("Row", 16, 6, width - 32, 44, new Image(new Icon(IconKind.Video, 38)), new Label("txtWatchAdSmall", 25)).Gap = 8;
        videoWindows = button.AddWindows("Windows", 56, 50, 76, 18, VideoCntToUnlockCat, 0, 8);
        videoCount = button.AddText("txt-vcnt", 136, 46, 48, 26, new("", 18));
        return button;
    }

    void setVideoCount()
    {
        var watched = Math.Min(Watched, VideoCntToUnlockCat);
        videoCount?.Value = $"{watched}/{VideoCntToUnlockCat}";
        videoWindows?.Kindle(watched);
    }

    void OnVideoButton()
    {
        if (HasThemesLeft) VideoOffer.Show(this, AdPlacement.Category, OnVideoAdCompleted);
        else this.Open("P_TimerInProgress");
    }

    void OnVideoAdCompleted()
    {
        Analytics.LogWatchVideoOtherLocationEvent("category_unlock");
        Watched++;
        setVideoCount();
        if (Watched < VideoCntToUnlockCat)
        {
            // By then the next video is ready.
            InputController.Instance.DisableInputForDelay(1);
            UIAudioController.Instance.OnPlayAudioOneShot(Clips.Green_Check_mark, .15f);
            return;
        }
        Watched = 0;
        Run.Preferences.Increment(CategoryLocked.OpenedByVideoKey);
        UserProfile.Instance.TotalUnlockedCategoriesThroughVideo++;
        Unlock(isFromVideo: true);
    }
}
