namespace Gridlume.Gallery;

/// <summary>The powers at work, and the panels of the puzzle screen.</summary>
static class PowerShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["power-magnifier"] = session => Press(session, "btnMagnify", .65),
        ["power-pencil"] = session => Press(session, "btnHint", .75),
        ["power-combo"] = session => Press(session, "btnPowerCombo", 1.05),
        ["power-tap"] = session =>
        {
            Open(session);
            UserProfile.Instance.SetPowerCount(GameDataType.TapRevealPower, 1);
            session.Tap(PuzzlePlay.NextWord!.Text);
        },
        ["power-eye"] = session => Eye(session, count: 3),
        ["power-eye-shop"] = session => Eye(session, count: 0),
        ["power-extra-letters"] = session =>
        {
            Open(session);
            PuzzlePlay.Mode.Node.Add(new ExtraLetterPowers(GamePlayData.instance!.Board)).OnExtraLetterDisableHintPressed();
        },
        ["letter-size"] = session => Press(session, "btnFontSize", 1),
        ["board-color"] = session =>
        {
            session.StartMatch();
            session.FindInMatch(1);
            session.TapWhenReady("ColorChangerContainer");
            session.Wait(1);
        },
        ["gift-clock"] = session =>
        {
            Open(session);
            InGameGIftAnim.Add(PuzzlePlay.Mode);
            session.WaitFor("offer", () => session.TryGet("Reward") is not null, atMost: 90);
            session.Wait(1);
        },
    };

    static void Open(Session session)
    {
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 12);
        session.FindWords(1);
        session.Wait(2);
    }

    static void Press(Session session, string button, double seconds)
    {
        Open(session);
        session.Tap(button);
        session.Wait(seconds);
    }

    static void Eye(Session session, int count)
    {
        session.Wait(1);
        Settings.Set("offline", "true");
        UserProfile.Instance.SetPowerCount(GameDataType.EyePower, count);
        session.OpenExtraLevel(SubExtraMode.FindTheWord, level: 40);
        session.FindWords(1);
        session.Wait(3);
        session.Tap("btnEyePower");
        session.Wait(1);
    }
}
