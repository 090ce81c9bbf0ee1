namespace Gridlume;

/// <summary>One star of a row by which the player rates the game.</summary>
/// <param name="number">From 1, on the left.</param>
public sealed class StarForRateUs(int number, Node light) : Component
{
    public const int Count = 5;

    /// <param name="stars">How many the player gives just now.</param>
    public void Show(int stars)
    {
        var isLit = number <= stars;
        if (isLit && !light.Active) light.Kindle();
        light.Active = isLit;
        if (stars == Count) Node.Hop(12, delay: number * .05f);
    }
}
