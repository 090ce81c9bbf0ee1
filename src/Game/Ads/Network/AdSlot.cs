namespace Gridlume;

/// <summary>The one ad of a format that the game holds.</summary>
public sealed class AdSlot(AdType type)
{
    /// <summary>Rounds of a minute for which a loaded ad stays fresh.</summary>
    const int Lifetime = 60;

    int roundsLeft;

    public AdType Type => type;

    public IAd? Ad { get; private set; }

    /// <summary>Of the last load that failed.</summary>
    public AdError? Error { get; set; }

    public bool IsRequested { get; set; }

    /// <summary>At least once since the launch.</summary>
    public bool HasLoaded { get; private set; }

    public bool CanShow => Ad is { CanShow: true };

    public void Keep(IAd ad)
    {
        Empty();
        (Ad, roundsLeft, HasLoaded) = (ad, Lifetime, true);
    }

    public void Show(Action? earned = null)
    {
        roundsLeft = 0;
        Ad!.Show(earned);
    }

    /// <summary>A round has passed. Answers whether the ad has run out with it.</summary>
    public bool Expires() => roundsLeft > 0 && --roundsLeft == 0;

    public void Empty()
    {
        Ad?.Dispose();
        (Ad, roundsLeft) = (null, 0);
    }
}
