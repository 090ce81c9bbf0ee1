namespace Gridlume;

/// <summary>Counts the number in its node's text down to 0, from the moment it is added.</summary>
public sealed class reverseEnumbering : Component
{
    const float SecondsForOne = .01f;

    protected override void OnStart()
    {
        if (Node.Get<Text>() is { } countdownText && int.TryParse(countdownText.Value, out var number))
            this.Change(number, 0, number * SecondsForOne, left => countdownText.Value = $"{MathF.Ceiling(left)}");
    }
}
