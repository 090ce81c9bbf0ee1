namespace Gridlume;

/// <summary>The door to what stands around the board. Like <see cref="GamePlay"/> it only hands on.</summary>
public sealed partial class GamePlayUI : Component
{
    public static GamePlayUI? Instance => GamePlayData.instance?.Node.Get<GamePlayUI>();

    public static event Action<int>? OnGPColorChangedEvent
    {
        add => GPColorChangeHandler.OnGPColorChangedEvent += value;
        remove => GPColorChangeHandler.OnGPColorChangedEvent -= value;
    }

    public required GamePlay Screen { get; init; }

    static RemoteConfig Config => RemoteConfig.instance;

    public void SetCategoryUI() => Screen.Setup.Banner.SetCategoryUI(Screen.Mode.Facts);

    /// <summary>A rescue was paid for, or the combo brings its seconds.</summary>
    public void AddTimeToContinueGame(bool isFromPowerCombo)
    {
        if (isFromPowerCombo) Screen.UpWordGameStartFromExtraTime(Config.power_combo_timer);
        else Screen.Mode.Rescue();
    }

    public void AddTimeToContinueGameFromNeedExtraTime() => Screen.UpWordGameStartFromExtraTime(NeedExtraTime.Need_Extra_boost_time);

    public void OnColorChangeButttonPressed() => this.Press(() => ColorChangerPopup.Open(Screen.Mode, OnColorChangeCloseButttonPressed));

    public void OnColorChangeCloseButttonPressed() => Screen.Mode.Node.GetBelow<ColorChangerPopup>()?.OnCloseButtonPressed();

    public void OnTimerComplate()
    {
        // The end of a gift's clock ends no try, and cuts no drag.
        if (TimerController.Instance.CurrentTimerFor != TimerFor.InGameGift) Screen.OnRescueForTimerModeCalled();
        Screen.Mode.TimeUp();
    }

    protected override void OnWake()
    {
        if (GamePlayData.withCreator) AddDebugTexts();
    }

    protected override void OnEnable() => TimerController.TimeUp += OnTimerComplate;

    protected override void OnDisable() => TimerController.TimeUp -= OnTimerComplate;
}
