namespace Gridlume;

/// <summary>Writes the sale's countdown into the text of its node.</summary>
public sealed class SingleDaySaleTimer : Component
{
    protected override void OnEnable()
    {
        SingleDaySale_TimerController.OfferTimerUpdateEvent += Show;
        Show(SingleDaySale_TimerController.ConvertSectoDay(SingleDaySale_TimerController.Instance.OfferRemainingTime));
    }

    protected override void OnDisable() => SingleDaySale_TimerController.OfferTimerUpdateEvent -= Show;

    void Show(string left) => Node.Get<Text>()!.Value = left;
}
