namespace Gridlume;

/// <summary>Offers to skip what the player is watching, but not at once; who stays long is reminded.</summary>
public sealed class SkipAnimation : Component
{
    const float Patience = 5.5f, LongWait = 45;

    public required Node SkipAnim { get; init; }

    protected override void OnEnable()
    {
        SkipAnim.Active = false;
        Start(Offer);
    }

    IEnumerator<Wait> Offer()
    {
        yield return Wait.Seconds(Patience);
        SkipAnim.Active = true;
        SkipAnim.Appear();
        yield return Wait.Seconds(LongWait);
        SkipAnim.Swell();
    }
}
