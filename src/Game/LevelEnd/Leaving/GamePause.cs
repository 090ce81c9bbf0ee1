/*
 * Lays out the pause popup and carries out the player's choice. Title, icon and ways out follow
 * the facts of the mode being played. Closing or playing on just goes back; home leaves through
 * LevelExit, or asks in QuitLevelScreen first when tournament points are at stake; replay restarts
 * the level and then goes back.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The level stands still. The player goes on, begins it anew, or leaves.</summary>
public sealed class GamePause : Component
{
    public static Node Layout()
    {
        const float title = 48, below = 140;
        var height = SettingSwitches.Height + 232;
        // Centres the sheet together with 48 above it and 140 below: on a stage 1000 high, a sheet
        // of 400 starts at 254, which leaves 206 free at both ends.
        var top = (Stage.Height - height - below + title) / 2;

        var screen = new Node("GamePauseScreen");
        var pause = screen.Add<GamePause>();
        var (body, sheet) = screen.AddPopup(top, height);
        sheet.AddTitle(Facts.CanReplay ? "txt_gamePause" : "txtSettings", icon: new Icon(Facts.Icon, 54));
        sheet.AddClose("btnClose", pause.OnCloseButtonPressed);
        sheet.AddSettingSwitches(64);
        sheet.AddButton("btnKeepPlaying", 32, height - 152, 480, 104, Tone.Gold, "txtKeepPlaying", 44, pause.OnkeepPlayingButtonPressed);
        screen.HideBoard();
        // Two buttons have their centres at 232 and 408, a single one at 320, so the middle stays
        // the same.
        AddWayOut("btnHome", Facts.CanReplay ? 192 : 280, GlyphKind.Home, Facts.LeaveCaption, pause.OnHomeButtonPressed);
        if (Facts.CanReplay) AddWayOut("btnReplay", 368, GlyphKind.Replay, "txtStartOver", pause.OnLevelReplayButtonPressed);
        return screen;

        // What is lost with each, a glyph alone doesn't tell.
        void AddWayOut(string name, float x, GlyphKind glyph, string caption, Action pressed) =>
            body.AddButton(name, x, top + height + 32, 80, Tone.Dusk, glyph, pressed).AddCaption(caption, 168);
    }

    static ModeFacts Facts => GamePlayData.instance?.Mode.Facts ?? new();

    /// <summary>Leaving would cost points in a running tournament.</summary>
    static bool isAskForQuitLevel => LevelExit.ScoreAtStake > 0;

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnkeepPlayingButtonPressed() => this.Press(this.GoBack);

    public void OnHomeButtonPressed() => this.Press(isAskForQuitLevel ? OpenQuitLevel : GoHome, closedFor: 1);

    public void OnLevelReplayButtonPressed() => this.Press(Replay, Tap.None);

    protected override void OnEnable()
    {
        // LevelExit.Leave sets this to true; cleared here, so that a mere return to the level
        // doesn't count as leaving.
        UserProfile.Instance.isHomeScreenFromPaused = false;
        InputController.Instance.EnableInput();
    }

    void GoHome()
    {
        LevelExit.Leave();
        this.GoBack();
    }

    void OpenQuitLevel()
    {
        // Goes back first, so that the question doesn't open on top of the pause.
        this.GoBack();
        this.Open("QuitLevelScreen");
    }

    void Replay()
    {
        GamePlayData.instance?.OnRestartButtonPressed();
        this.GoBack();
    }
}
