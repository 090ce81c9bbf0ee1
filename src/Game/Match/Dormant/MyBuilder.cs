namespace Gridlume;

/// <summary>The settings that each kind of build is made with.</summary>
/// <param name="server">The address of the rooms.</param>
public sealed record MyBuilder(TestSettings final, TestSettings my, TestSettings testers, TestSettings live, string server);
