namespace Gridlume;

/// <summary>Writes the tournament's time left into a text.</summary>
public sealed class Tournament_TxtTimer : Component
{
    public required Text txtTimer { get; init; }

    /// <summary>Belongs to a time, and goes when that is over.</summary>
    public Text? Caption { get; init; }

    /// <summary>A dark capsule with a clock and the time left, around a point.</summary>
    public static Node AddCapsule(Node parent, float x, float y, bool onPaper = false)
    {
        const float width = 320, height = 48;
        var capsule = parent.AddSurface("TimerObj", x - width / 2, y - height / 2, width, height, (w, h) => new Well(w, h) { OnPaper = onPaper }).Node;
        var time = Label.Golden("", 25);
        var caption = new Label("txtEndsIn", 21, Palette.QuietOnDusk, Fonts.Bold);
        capsule.AddPicture("Clock", 30, 23, new Icon(IconKind.Clock, 44));
        capsule.AddRow("Row", 56, 0, width - 76, height, caption, time);
        capsule.Add(new Tournament_TxtTimer { txtTimer = time, Caption = caption });
        return capsule;
    }

    protected override void OnEnable()
    {
        TournamentTimerController.OnTournamentTimerUpdateEvent += Show;
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        Show(TournamentTimerController.Instance.TimeLeft);
    }

    protected override void OnDisable()
    {
        TournamentTimerController.OnTournamentTimerUpdateEvent -= Show;
        LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;
    }

    void OnLocaleChanged(Locale locale) => Show(TournamentTimerController.Instance.TimeLeft);

    void Show(string time)
    {
        txtTimer.Value = time;
        Caption?.Node.Active = TournamentTimerController.Instance.TournamentRemainingTime > 0;
    }
}
