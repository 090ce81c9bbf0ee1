namespace Gridlume;

/// <summary>
/// Something that is taught once. Its preference is missing until the help is first asked for, 0 while it is unfinished, and 1 when
/// it has been seen.
/// </summary>
public sealed record Lesson(string Key, string Screen)
{
    const string Chooser = "EpisodeScreen";

    // The first levels.
    public static readonly Lesson Drag = new("setGamePlayDragHelp", "HelpGameplayDrag");
    public static readonly Lesson TimeLimit = new("setWTTimerHelp", "HelpClassicWithTimerLimit") { Delay = 0 };
    public static readonly Lesson Gift = new("SetWOTGiftHelp", "HelpClassicWithOutTimerGift") { Delay = 1 };
    public static readonly Lesson RandomCategory = new("setRandomCategoeyHelp", "HelpRandomCategorytext");

    // Powers.
    public static readonly Lesson Reveal = new("setPowerHelp", "HelpRevealFullWordPower");
    public static readonly Lesson Letter = new("setSigleLetterPowerHelp", "HelpSingeLetterPower");
    public static readonly Lesson TapButton = new("SetTapPowerHelp", "HelpTappower");
    public static readonly Lesson TapWord = new("SetFreeHighLightPower", "HelpFreeHighlightPower");
    public static readonly Lesson Eye = new("setEyePowerHelp", "HelpEyePower") { Delay = .2f };
    public static readonly Lesson Combo = new("PowerComboHelpShown", "HelpPowerCombo");

    // The look of the board.
    public static readonly Lesson LineAndFont = new("setLineAndFontHelp", "HelpForLineAndFont");
    public static readonly Lesson Pattern = new("SetSelectLinePatternHelp", "HelpSelectPatternLine") { Over = "P_Customise", Delay = .1f };
    public static readonly Lesson FontSize = new("setFontSizeHelp", "HelpForFontSize");
    public static readonly Lesson FontPanel = new("setFontSizeincressHelp", "HelpFontSizeIncressPopUp");
    public static readonly Lesson FirstFontPanel = FontPanel with { Key = "setFontHelpIncressHelp", Delay = 0 };

    // Special levels and twists.
    public static readonly Lesson SpecialLevel = new("SetSpecialLevelHelp", "HelpSpecialLevel") { Delay = .5f };
    public static readonly Lesson Skip = new("setSkipMissRewardHelp", "HelpSkipWithMissRewards");
    public static readonly Lesson SkipQuestion = new("setMsgSkipRewardHelp", "HelpskipMsgPopUp");
    public static readonly Lesson UpperLower = new("SetExtraModeUpperLowerHelp", "HelpExtraModeUpperLower") { Delay = 0 };
    public static readonly Lesson FillTheBlanks = new("SetExtraModeFillTheBlanksHelp", "HelpExtraModeFillTheBlanks") { Delay = 0 };
    public static readonly Lesson FindTheWord = new("SetExtraModeFindTheWordHelp", "HelpExtraModeFindTheWord") { Delay = 0 };

    // Word by word, and rising rows.
    public static readonly Lesson WordClock = new("SetDPGameplayHelp", "HelpOfDp") { Delay = .1f };
    public static readonly Lesson RushClock = WordClock with { Screen = "HelpOfRushMode" };
    public static readonly Lesson FirstDailyWord = new("SetDPFirstWordHelp", "HelpDPFirstWordComplete") { Delay = .2f };
    public static readonly Lesson RisingDrag = Drag with { Key = "SetUpWordDrag" };
    public static readonly Lesson RisingWords = new("setHelpupwordtargetword", "Helpupwordtargetword");
    public static readonly Lesson RisingClock = new("setHelpupwordTimer", "HelpupwordTimer");

    // Choosing a level.
    public static readonly Lesson Difficulties = new("SetWOTMode", "HelpClassicWOTMode") { Over = Chooser };
    public static readonly Lesson FirstTimedLevel = new("ClassicWTEpisodeHelp", "HelpClassicWithTimerEpisode") { Over = Chooser, Delay = .1f };
    public static readonly Lesson FirstMapLevel = new("CasualEpisodeHelp", "HelpCasualEpisode") { Over = Chooser, Delay = .5f };

    /// <summary>How the name of the screen begins that it explains. Over any other it doesn't open.</summary>
    public string Over { get; init; } = "GamePlay";

    /// <summary>Seconds until its overlay opens. Without any it opens in the call that asks for it.</summary>
    public float? Delay { get; init; }

    public bool IsDue => Stored.GetInt(Key) == 0;

    public bool WasOffered => Stored.Has(Key);

    static Preferences Stored => Run.Current.Preferences;

    public void MarkOffered()
    {
        if (!WasOffered) Stored.SetInt(Key, 0);
    }

    public void MarkSeen() => Stored.SetInt(Key, 1);

    public void Forget() => Stored.Delete(Key);
}
