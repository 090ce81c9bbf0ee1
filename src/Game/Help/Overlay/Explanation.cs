namespace Gridlume;

/// <summary>What a help shows: some parts of the screen below it, and a sentence about the first of them.</summary>
/// <param name="Lit">What isn't on the screen is left out. Without the first there is nothing to explain.</param>
public sealed record Explanation(string Text, params Spot?[] Lit)
{
    /// <summary>A hand points at the first part, and a press on that does this.</summary>
    public Action? Pressed { get; init; }

    /// <summary>The press on "OK", or anywhere else.</summary>
    public Action? Confirmed { get; init; }

    /// <summary>The press on "Skip".</summary>
    public Action? Skipped { get; init; }
}
