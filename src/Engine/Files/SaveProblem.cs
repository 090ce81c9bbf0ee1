namespace Gridlume.Engine;

/// <summary>Why progress can't be saved. The game goes on in memory and keeps trying.</summary>
public enum SaveProblem { UsedElsewhere, DiskFull, NotAllowed, Unknown }
