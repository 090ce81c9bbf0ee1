using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>What "--tester" shows, and the aids that even a tester never sees.</summary>
static class TesterShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["tester-menu"] = session => Press(session, "LevelManager", "TimerButton"),
        ["tester-panel"] = session => Press(session, "btn_downloadscreen"),
        ["tester-loader"] = session => Press(session, "LevelManager", "LevelLoader", "btnDownload"),
        ["tester-themes"] = session => Press(session, "LevelManager", "LevelLoader", "select_category"),
        ["tester-player"] = session => Press(session, "LevelManager", "LevelPlayer", "btnPlay"),
        ["tester-sounds"] = session => Press(session, "LevelManager", "SoundButton", "btnReplace"),
        ["tester-difficulty"] = session => Press(session, "DD_Btn"),
        ["tester-puzzle"] = Play,
        ["tester-complete"] = session =>
        {
            Play(session);
            session.WinLevel();
            session.Wait(2);
        },
        ["tester-aids"] = session =>
        {
            Show(session, DDTestScript.Layout(isKept: true));
            Show(session, LanguageChangeHandler.Layout(isKept: true)).Find("content")!.Active = true;
            var counter = Show(session, MobileUtilsScript.Layout(isKept: true)).Get<MobileUtilsScript>()!;
            counter.Start(counter.FPS);
            session.Wait(5.5);
        },
        ["tester-grid"] = session =>
        {
            var grid = Show(session, GameGridManager.Layout(rows: 7, columns: 6)).Get<GameGridManager>()!.gridObj;
            grid.CreatWordLines(0, 21);
            grid.CreatWordLines(5, 35);
            grid.CreatWordLines(39, 36);
        },
    };

    static void Press(Session session, params string[] buttons)
    {
        Settings.Set("testerFolders", "first, second, third");
        TesterTools.SwitchOn();
        MainScreen.instance!.ShowTesterControls();
        session.Wait(1.5);
        foreach (var button in buttons)
        {
            session.Tap(button);
            session.Wait(.8);
        }
    }

    static void Play(Session session)
    {
        Press(session);
        RemoteConfig.instance.dd_enable = RemoteConfig.instance.dd_calculate_levels = 1;
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Animals", 12);
        session.FindWords(2);
        session.Wait(4);
    }

    static Node Show(Session session, Node aid)
    {
        GameUIController.Instance.MainCanvas.Add(aid);
        session.Wait(.5);
        return aid;
    }
}
