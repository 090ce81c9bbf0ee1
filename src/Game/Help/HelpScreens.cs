namespace Gridlume;

static class HelpScreens
{
    public static void AddTo(Resources resources)
    {
        Add<HelpGamePlayDrag>(Lesson.Drag.Screen);
        Add<HelpClassicWTLimit>(Lesson.TimeLimit.Screen);
        Add<HelpCWOTGift>(Lesson.Gift.Screen);
        Add<HelpRandomCategory>(Lesson.RandomCategory.Screen);

        Add<HelpRevealFullWordPower>(Lesson.Reveal.Screen);
        Add<HelpSingeLetterPower>(Lesson.Letter.Screen);
        Add<HelpTapPower>(Lesson.TapButton.Screen);
        Add<HelpFreeHighlightPower>(Lesson.TapWord.Screen);
        Add<HelpOfEyePower>(Lesson.Eye.Screen);
        Add<HelpPowerCombo>(Lesson.Combo.Screen);

        Add<HelpForLineAndFont>(Lesson.LineAndFont.Screen);
        Add<HelpSelectPatternLine>(Lesson.Pattern.Screen);
        Add<HelpForFontSize>(Lesson.FontSize.Screen);
        Add<HelpFontSizeIncressPopUp>(Lesson.FontPanel.Screen);

        Add<HelpSpecialLevel>(Lesson.SpecialLevel.Screen);
        Add<HelpSkipWithMissRewards>(Lesson.Skip.Screen);
        Add<HelpskipMsgPopup>(Lesson.SkipQuestion.Screen);
        Add<HelpExtraModeUpperLower>(Lesson.UpperLower.Screen);
        Add<HelpExtraModeFillTheBlanks>(Lesson.FillTheBlanks.Screen);
        Add<HelpExtraModeFindTheWord>(Lesson.FindTheWord.Screen);
        Add<HelpRushMode>("HelpExtraModeRush");

        Add<HelpDailyPuzzleGamePlay>(Lesson.WordClock.Screen);
        Add<HelpDailyPuzzleGamePlay>(Lesson.RushClock.Screen);
        Add<HelpDpFirstWordComplete>(Lesson.FirstDailyWord.Screen);
        Add<HelpDailyChallangeInfo>("DailyChallangeInfo");
        Add<Helpupwordtargetword>(Lesson.RisingWords.Screen);
        Add<HelpupwordTimer>(Lesson.RisingClock.Screen);

        Add<HelpCWOTMode>(Lesson.Difficulties.Screen);
        Add<HelpCWTEpisode>(Lesson.FirstTimedLevel.Screen);
        Add<HelpCWTEpisode1>("HelpClassicWithTimerEpisode1");
        Add<HelpCasualEpisode>(Lesson.FirstMapLevel.Screen);
        Add<HelpClassicEpisodeVideo>(nameof(HelpClassicEpisodeVideo));
        Add<HelpClassicEpisodeVideo1>(nameof(HelpClassicEpisodeVideo1));
        Add<HelpClassicEpisodeFirstLevel>(nameof(HelpClassicEpisodeFirstLevel));

        void Add<T>(string screen) where T : HelpOverlay, new() => resources.Add("UIScreen/" + screen, () => new T().Layout());
    }
}
