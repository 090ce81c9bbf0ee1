namespace Gridlume;

public sealed partial class LevelComplete
{
    const float Caption = 160, GainHeight = 136, GiftHeight = 96, Foot = 152;

    public static Node Layout()
    {
        var gains = LevelGains.Last;
        var (kind, count) = gains.Keys > 0 ? (IconKind.Key, gains.Keys) : (IconKind.Coin, gains.Coins);
        var height = Caption + (count > 0 ? GainHeight : 0) + (gains.Gift is null ? 0 : GiftHeight) + (OffersVideo ? VideoHeight : 0) + Foot;
        var top = 312 + MathF.Round((544 - height) / 2);

        LevelComplete screen = null!;
        var root = new Node("LevelComplete");
        var (body, sheet) = root.AddPopup(top, height, night: .48f);
        var stars = StarLanterns.Add(body, top - 140);
        stars.Node.Add(new SetLevelCompleteAnim_Alt(stars) { IsLit = !HasFallenShort });
        stars.Node.ToBack();
        if (HasFallenShort) sheet.AddTitle("txtLevelOver", 44, 84);
        else sheet.AddRibbon("txtLevelWon");
        body.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, () => screen.OnCloseButtonPressed());
        sheet.AddText("CategoryUI", 32, 80, 480, 40, new(Title, 25, Palette.Ink));
        sheet.AddText("TimePanel", 32, 116, 480, 32, new(Result, 21, Palette.QuietOnPaper, Fonts.Reading));

        var y = Caption;
        Node? gain = null;
        if (count > 0)
        {
            gain = sheet.AddTreasure("CoinPanel", y, 112, new Icon(kind, 84) { Shade = .3f }, $"+{count}");
            y += GainHeight;
        }
        GiftMeter? gift = null;
        if (gains.Gift is { } progress)
        {
            gift = GiftMeter.Add(sheet, y, progress, () => screen.OnGiftBoxInfoBtnPressed());
            y += GiftHeight;
        }
        var caption = NextLevel.Exists ? "txtNextLevel" : "txt_continue";
        var next = sheet.AddButton("btnNextLevel", 32, y, 480, 104, Tone.Gold, caption, 44, () => screen.OnNextButtonPressed()).Node;
        next.Opacity = 0;
        // The purse stands in front, so that what flies into it does too.
        var purse = GainPurse.Add(body, kind, kind == IconKind.Key ? gains.Keys : gains.Coins + gains.GiftCoins);
        screen = root.Add(new LevelComplete { Purse = purse, Gain = gain, Gift = gift, Next = next, Tournament = TournamentBadge.Add(body, 408, 22) });
        screen.HugeGiftButton = HugeGiftHandler.Add(body, 168, 20);
        if (OffersVideo) screen.AddVideo(sheet, y + 120);
        if (HugeGiftRewardsScreen.IsMultiGiftDue) screen.AddMultiGift(body, top + height + 32);
        if (OffersOtherModes) AddOtherModes(body, top + height + 32, screen);
        if (OffersOurGames) screen.OurGamesContainer = ourGames_levelFail_complite.AddPanel(body, "OurGamesContainer", top + height + 28);
        return root;
    }

    static void AddOtherModes(Node body, float y, LevelComplete screen) => body.AddModeTiles(y,
        (GameMode.Casual, screen.OnCasualButtonPressed),
        (GameMode.UpWord_Timer, screen.OnUpwordPlayButtonPressed),
        (GameMode.ExtraMode, screen.OnExtraModeButtonPressed),
        (GameMode.Multiplayer, screen.OnMultiperButtonPressed),
        (GameMode.Other, HasFinished ? screen.OnOtherModesButtonPressed : () => screen.Press(screen.CallOtherModeScreen, delay: 0)));

    /// <summary>Players of classic levels hear of other modes after their third and fifteenth level, and then once whenever they play.</summary>
    static bool OffersOtherModes
    {
        get
        {
            var won = Career.LevelsWon;
            return IsClassic && !HugeGiftRewardsScreen.IsMultiGiftDue && (won is 3 or 15 || won > 15 && UserProfile.Instance.DoShowOtherModesBanner);
        }
    }

    static string Title
    {
        get
        {
            if (GamePlayData.instance?.Mode.Facts.Title is { } title) return title;
            var (profile, texts) = (UserProfile.Instance, LocaleManager.Instance);
            var won = GamePlayData.instance?.End.Result;
            var theme = won?.Theme ?? profile.GetCurruntCategoryId(true);
            if (HasFinished)
            {
                var hasAllDifficulties = profile.isCategoryComplete && UserProfile.CurrentGameMode == GameMode.Classic_WithoutTimer;
                var finished = hasAllDifficulties ? LevelName.PartOf(theme, "txt_withouttimer".GetTextFromID()) : LevelName.PartOf(theme);
                return texts.GetFormattedTextFromID("txt_completeCategory", new TextFormation("###", finished));
            }
            // The extra modes show their own number nowhere.
            var level = UserProfile.CurrentGameMode == GameMode.ExtraMode ? Career.ExtraLevelsWon : won?.Level ?? UserProfile.CurrentLevel;
            return LevelName.Of(theme, level);
        }
    }

    /// <summary>A daily puzzle may have been begun earlier, and its clock knows only the words of the last time.</summary>
    static string Result => HasFallenShort || dailypuzzle_gameplay.instance is { FoundBefore: > 0 }
        ? WordsFound.OfGoal
        : $"{UserProfile.Instance.CompleteLevelSpelCnt} {WordsFound.InTime}";
}
