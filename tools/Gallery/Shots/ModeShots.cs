using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>The puzzle screen in the modes beyond classic.</summary>
static class ModeShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["rush"] = session => WordByWord(session, GameMode.RushMode, wait: 14),
        ["daily-puzzle"] = session => WordByWord(session, GameMode.DailyPuzzle, wait: 7),
        ["mixed-case"] = session => Extra(session, SubExtraMode.UpperLower),
        ["blanks"] = session => Extra(session, SubExtraMode.FillInTheBlanks),
        ["find-word"] = session => Extra(session, SubExtraMode.FindTheWord),
        ["rising"] = session => Rising(session, GameMode.UpWord_Timer, words: 8, wait: .6),
        ["rising-sections"] = session => Rising(session, GameMode.UpWord_NoTimer, words: 10, wait: 3.4),
        ["rescue-video"] = session => Over(session, GameMode.Classic_WithTimer, "RescueForCWT"),
        ["rescue-plain"] = session => Over(session, GameMode.Classic_WithTimer, "RescueforClassicWithTimer"),
        ["rescue-words"] = session => Over(session, GameMode.DailyPuzzle, "RescueForRushMode"),
        ["rescue-gift"] = session => Over(session, GameMode.Casual, "RescueForInGameGift"),
        ["extra-time"] = session => Over(session, GameMode.UpWord_Timer, "NeedExtraTime"),
        ["fail-rising"] = session => Over(session, GameMode.UpWord_Timer, "LevelFail"),
    };

    static void Over(Session session, GameMode mode, string screen)
    {
        session.Wait(1);
        session.ReadyVideo();
        UserProfile.Instance.SetPowerCount(GameDataType.CharRevealPower, 0);
        session.OpenLevel(mode, level: 3);
        session.FindWords(2);
        StackManager.Instance.SpawnUIScreen(screen);
        session.Wait(3);
    }

    static void WordByWord(Session session, GameMode mode, double wait)
    {
        session.Wait(1);
        session.OpenLevel(mode, level: 8);
        session.FindWords(2);
        session.Wait(wait);
    }

    static void Extra(Session session, SubExtraMode twist)
    {
        session.Wait(1);
        session.OpenExtraLevel(twist, level: 12);
        session.FindWords(2);
        session.Wait(5);
    }

    static void Rising(Session session, GameMode mode, int words, double wait)
    {
        session.Wait(1);
        UserProfile.Instance.upword_wot_grid_id = 2;
        session.OpenLevel(mode, "Animals", 30);
        session.FindWords(words);
        session.Wait(wait);
    }
}
