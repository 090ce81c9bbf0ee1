namespace Gridlume;

/// <summary>When a newcomer hasn't touched the board for a while, the letters of one word pulse, and again until they do.</summary>
public sealed class GamePlayHintIndicator(PuzzleMode mode) : Component
{
    internal const string LevelsKey = "Hintlevel";

    const float Pulse = .5f, Pulsing = 2;

    List<BoardLetter> list_HintObj = [];

    static RemoteConfig Config => RemoteConfig.instance;

    GamePlay Screen => mode.Screen;

    public void StartHintFromLevelLoad() => After(1, StartHint);

    public void StartHint()
    {
        StopHint();
        if (!Screen.Drag.isDown && Run.Preferences.GetInt(LevelsKey, 1) <= Config.ideal_hint_anim_uptolevel) Start(StartHintAnim);
    }

    public void StopHint()
    {
        Stop(StartHintAnim);
        list_HintObj.ForEach(Screen.Board.Motion.Rest);
        list_HintObj = [];
    }

    protected override void OnEnable()
    {
        Screen.Setup.Entrance.Begun += StartHintFromLevelLoad;
        Screen.Drag.Begun += StopHint;
        Screen.Drag.Ended += StartHint;
    }

    protected override void OnDisable()
    {
        Screen.Setup.Entrance.Begun -= StartHintFromLevelLoad;
        Screen.Drag.Begun -= StopHint;
        Screen.Drag.Ended -= StartHint;
    }

    IEnumerator<Wait> StartHintAnim()
    {
        while (true)
        {
            yield return PlayTime.Seconds(Config.ideal_hint_anim_start_time);
            list_HintObj = Screen.GetWordDataForHint();
            foreach (var letter in list_HintObj)
                Screen.Board.Motion.Pulse(letter, Pulse, times: 2);
            yield return Wait.Seconds(Pulsing);
            list_HintObj = [];
        }
    }
}
