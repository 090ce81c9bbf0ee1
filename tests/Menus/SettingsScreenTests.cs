using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class SettingsScreenTests : IDisposable
{
    readonly RecordingPlatform device = new();
    readonly Session session;

    public SettingsScreenTests()
    {
        session = device.Start();
        session.Wait(1);
    }

    static string Top => StackManager.Instance.PeekScreenName();
    static UserProfileData Wallet => UserDataManager.instance.Wallet;
    Preferences Stored => session.Run.Preferences;

    public void Dispose() => session.Dispose();

    [Fact]
    public void Switches_and_the_language_outlive_the_game()
    {
        Stored.SetInt("LastPlayedCategory", 7);
        Press("btnSettings", "tSound", "tEmoji", "btnLanguage");
        Assert.Equal(7, Stored.GetInt("LastPlayedCategory"));
        Press("Spanish", "btnClose");
        Assert.True(session.Sees("Español") && session.Sees("Idioma"));
        session.Close();

        using var again = new Session(session.Folder);
        var stored = again.Run.Preferences;
        Assert.Equal((false, 0, 0), (AudioManager.isSoundEnable, stored.GetInt("isEmojiEnabled", 1), stored.GetInt("LastPlayedCategory")));
        StackManager.Instance.SpawnUIScreen("SelectLanguage");
        again.Wait(1);
        var chosenFirst = LocaleData.LocaleManagerData.Select(locale => locale.languageName).OrderBy(name => name != "Spanish");
        Assert.Equal(chosenFirst, again.Get("Spanish").Parent!.Children.Select(entry => entry.Name));
        Assert.Equal("Spanish", again.Get("Toggle").Parent!.Name);
    }

    [Fact]
    public void A_double_click_on_a_row_turns_its_switch_once_and_a_drag_scrolls()
    {
        Press("btnSettings");
        var row = session.Get("tMusicRow");
        session.Tap(row);
        session.Tap(row);
        Assert.Equal((false, false), (AudioManager.isMusicEnable, session.Get("tMusic").Get<Toggle>()!.IsOn));
        session.Wait(1);
        var place = row.Middle();
        session.Drag([place, place + new Vector2(0, 30)]);
        Assert.NotEqual(place, row.Middle());
        Assert.False(AudioManager.isMusicEnable);
    }

    [Fact]
    public void A_chooser_that_was_open_before_offers_only_the_themes_of_the_new_language()
    {
        Press("btnClassic");
        session.Wait(2);
        Press("btnClose", "btnSettings", "btnLanguage", "Portuguese", "btnClose", "btnClose", "btnClassic");
        session.Wait(2);
        Assert.Equal(CSVManager.Instance._otherLanguageFiles.Count, session.Get("withoutTimerContent").GetAllBelow<Tile>().Count());
    }

    [Theory]
    [InlineData("faqPage", "btnFAQ")]
    [InlineData("storePage", "btnRateUs")]
    public void An_entry_is_there_only_with_its_address(string setting, string entry)
    {
        Press("btnSettings");
        Assert.Null(session.TryGet(entry));
        Settings.Set(setting, "https://quillmoor.example/page");
        Press("btnClose", "btnSettings", entry);
        Assert.Equal(["https://quillmoor.example/page"], device.Opened);
    }

    [Theory]
    [InlineData("Legal", "PersonalizeOfferLegal")]
    [InlineData("AdsPersonalize", "PersonalizeOfferOff")]
    [InlineData("btnPlayerCode", "PlayerCode")]
    [InlineData("restoreInAppContent", "InAppRestoreNotifications")]
    public void Entries_lead_to_their_screens(string entry, string screen)
    {
        GDPRController.ChoosePersonalizedAds(true);
        Press("btnSettings", entry);
        Assert.Equal(screen, Top);
    }

    [Fact]
    public void Removing_the_ads_removes_the_entry()
    {
        Press("btnSettings", "removeAdsContent");
        session.PayInStore();
        Assert.False(SettingsScreen.Instance!.removeAdsContent.Active);
    }

    [Fact]
    public void Sync_is_switched_off_and_on_and_says_each_time_where_the_progress_is_kept()
    {
        session.WaitFor("sign-in", GPGSHelper.Instance.isSynced);
        Press("btnSettings", "Btn-Connect");
        Assert.Equal((false, "SettingsScreen", true), (GPGSHelper.Instance.isSynced(), Top, session.TryGet("Connect") is not null));
        Assert.True(session.Sees("Your progress stays on this device. No server is set up."));
        Press("Btn-Connect");
        Assert.Equal((true, "GPGS_Sync-Connected"), (GPGSHelper.Instance.isSynced(), Top));
    }

    [Fact]
    public void The_id_is_copied_with_one_notice()
    {
        Press("btnSettings");
        for (var i = 0; i < 2; i++)
        {
            session.Tap("btnCopyId");
            session.Wait(.75);
        }
        Assert.True(device.Clipboard != "" && session.Sees(device.Clipboard));
        Assert.Single(session.Get("SettingsScreen").Children, child => child.Name == "CustomToast");
    }

    [Theory]
    [InlineData("  Zoë Ñ ", "Zoë Ñ")]
    [InlineData("<b>Mia</b>\U0001F600\n太郎", "<b>Mia</b>")]
    [InlineData("abcdefghijklmnopqrstuvwxyz", "abcdefghijklmno")]
    [InlineData("   ", null)]
    [InlineData("NA", null)]
    public void A_nickname_is_stored_trimmed_unless_it_is_none(string typed, string? stored)
    {
        Press("btnProfile");
        Assert.False(session.Get("btnSave").Get<Button>()!.Interactable);
        Press("Clear");
        Write("inputField", typed);
        Press("btnSave");
        Assert.Equal((stored ?? UserProfileData.Unset, stored is null ? "ProfileScreen" : "MainScreen"), (Wallet.UserNickName, Top));
    }

    [Fact]
    public void Letters_that_a_nickname_cannot_have_are_refused_with_a_word()
    {
        Press("btnProfile", "Clear");
        Write("inputField", "Taro 太郎");
        Assert.True(session.Sees("Some characters can't be used."));
        Write("inputField", "!");
        Assert.False(session.Sees("Some characters can't be used."));
    }

    [Fact]
    public void A_nickname_of_an_older_version_leaves_nothing_unseen_in_the_field()
    {
        Wallet.setUserNickName("太郎 Jo");
        Press("btnProfile");
        Write("inputField", "e");
        Press("btnSave");
        Assert.Equal("Joe", Wallet.UserNickName);
    }

    [Fact]
    public void The_way_to_the_leaderboard_insists_on_a_nickname_and_then_goes_on()
    {
        (Wallet.TotalMultiplayerWon, Wallet.TotalMultiplayerLost, Wallet.TotalMultiplayerTied) = (3, 1, 5);
        TournamentController.Instance.CallLeaderBoard();
        session.Wait(1.5);
        session.Back();
        session.Wait(1);
        Assert.Equal(("ProfileScreen", null), (Top, session.TryGet("btnClose")));
        Assert.True(session.Sees("Type a name"));
        // What is typed takes the place of the name that was suggested, also after a letter that was refused.
        session.Run.Type("太");
        session.Run.Type("Wil");
        session.Run.Type("ma");
        session.Frame();
        Assert.Equal(("9", "75%"), (session.Get("totalMultiplayerGame").Get<Label>()!.Value, session.Get("winLossRatio").Get<Label>()!.Value));

        Press("btnSave");
        Assert.Equal(("LeaderBoard", "Wilma"), (Top, Wallet.UserNickName));
    }

    [Theory]
    [InlineData("a@bc.de", true)]
    [InlineData("  ana.lópez@mail.example.org ", true)]
    [InlineData("ab@10.0.199.255", true)]
    [InlineData("ab@example.c", false)]
    [InlineData("ab@e.com", false)]
    [InlineData("ab@10.0.0.256", false)]
    [InlineData("ab@[10.0.0.1]", false)]
    [InlineData("1@example.com", false)]
    [InlineData("ab@example.com x", false)]
    public void Addresses_are_checked(string address, bool isValid) => Assert.Equal(isValid, SupportScreen.IsEmail(address));

    [Fact]
    public void Support_says_what_is_missing_and_then_where_the_message_lies()
    {
        Press("btnSettings", "btnSupport", "dropdown", "Option-2", "EmailText");
        session.Run.Type("mia\U0001F600@example");
        session.Frame();
        Press("btnSend");
        Assert.True(session.TryGet("EmailFailed") is not null && session.TryGet("ContentFailed") is not null);

        Write("EmailText", ".org");
        Write("MessageText", "Hello\nthere");
        // The back key folds the list, and throws no letter away.
        Press("dropdown");
        session.Back();
        session.Wait(1);
        Assert.Null(session.TryGet("Option-2"));
        Press("btnSend");
        Assert.Equal("SettingsScreen", Top);
        Assert.True(session.Sees("Saved on this computer"));
    }

    [Fact]
    public void A_message_that_is_cut_off_says_so_until_there_is_room_again()
    {
        Press("btnSettings", "btnSupport");
        Write("MessageText", string.Concat(Enumerable.Repeat("too long ", 120)));
        Assert.True(session.Sees("1000 characters at most"));
        session.Run.Press(Key.Backspace);
        session.Frame();
        Assert.Null(session.TryGet("TooLong"));
    }

    [Theory]
    [InlineData("", 1, "MainScreen")]
    [InlineData("https://127.0.0.1:1", 0, "FeedbackScreen")]
    public void Feedback_counts_only_once_it_is_stored(string server, int given, string top)
    {
        Settings.Set("server", server);
        session.Close();
        using var game = new Session(session.Folder);
        game.Wait(2);
        RateUs_Manage.Instance.ShowFeedBackPopup();
        game.Wait(1);
        game.Run.Type("Too easy");
        game.Frame();
        game.Tap("NameText");
        game.Run.Type("Mia");
        game.Frame();
        game.Tap("btnSend");
        SpinWait.SpinUntil(() =>
        {
            game.Frame();
            return game.Sees("Thank you!") || game.Sees("Not sent");
        }, TimeSpan.FromSeconds(30));
        Assert.Equal((given, top), (game.Run.Preferences.GetInt("FeedBackGiven"), Top));
        Assert.True(given == 1 || game.Sees("Too easy") && game.Get("btnSend").Get<Button>()!.Interactable);
    }

    void Write(string field, string text)
    {
        session.Tap(field);
        session.Run.Press(Key.End);
        session.Frame();
        session.Run.Type(text);
        session.Frame();
    }

    /// <summary>One after the other, each scrolled into sight first.</summary>
    void Press(params string[] buttons)
    {
        foreach (var name in buttons)
        {
            var button = session.Get(name);
            if (button.GetAbove<ScrollView>() is { } list) list.ScrollTo(new(0, list.Content.Y + list.Node.Middle().Y - button.Middle().Y));
            session.Tap(button);
            session.Wait(1.2);
        }
    }
}
