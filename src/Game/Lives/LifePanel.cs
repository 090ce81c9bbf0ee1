namespace Gridlume;

/// <summary>The player's lives in a purse, with the time until the next one below it and a way to get more.</summary>
public sealed class LifePanel : Component
{
    public const float Width = 124;

    public required Label txtLives { get; init; }
    public required Label txtRefillTime { get; init; }
    public required Node addBtn { get; init; }

    /// <summary>Off while a match is being made: nobody waits for a popup then, and the coins are needed for the bet.</summary>
    public bool OffersMore
    {
        get;
        set
        {
            field = value;
            addBtn.Active = value && !Lives.IsFull;
        }
    } = true;

    static LifeController Lives => LifeController.instance;

    public static LifePanel Add(Node parent, float x, float y)
    {
        var purse = parent.AddPurse("LifePanel", x, y, Width, IconKind.Heart, "", more: "btnAddLife");
        var time = purse.Node.AddText("txtRefillTime", -14, 46, Width + 28, 22, new("", 16, Palette.QuietOnDusk, Fonts.Bold));
        var panel = purse.Node.Add(new LifePanel { txtLives = purse.Count, txtRefillTime = time, addBtn = purse.More!.Node });
        purse.More.Pressed += panel.OnLifeButtonClick;
        return panel;
    }

    public void OnLifeButtonClick()
    {
        if (!Lives.IsFull) this.Press(OnLifeButton, Tap.Close);
    }

    protected override void OnEnable()
    {
        LifeController.OnLifeTimerUpdateEvent += ShowTime;
        LifeController.OnLifeCountUpdatedEvent += ShowCount;
        Lives.UpdateLivesData();
    }

    protected override void OnDisable()
    {
        LifeController.OnLifeTimerUpdateEvent -= ShowTime;
        LifeController.OnLifeCountUpdatedEvent -= ShowCount;
    }

    void OnLifeButton() => this.Open("LifeRefillPopup");

    void ShowTime(string time) => txtRefillTime.setTextWithID("txt_lifein", new TextFormation("###", time));

    void ShowCount(int count, bool isFull)
    {
        txtLives.Value = $"{count}";
        if (Lives.CheckForInfiniteEnergyTimer() > 0) return;
        addBtn.Active = OffersMore && !isFull;
        if (isFull) txtRefillTime.setTextWithID("txt_full");
        else ShowTime(Lives.Countdown);
    }
}
