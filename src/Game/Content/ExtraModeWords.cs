namespace Gridlume;

/// <summary>A theme's find-the-word words of one length.</summary>
public sealed record ExtraModeWords(int wordLnegth, IReadOnlyList<string> Words);
