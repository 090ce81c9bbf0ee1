using System.Diagnostics;

namespace Gridlume.Tests;

/// <summary>Waits for what another process or thread does, but not for ever.</summary>
static class Patience
{
    public static async Task Until(Func<Task<bool>> holds)
    {
        for (var clock = Stopwatch.StartNew(); !await holds(); await Task.Delay(50))
            Assert.InRange(clock.Elapsed.TotalSeconds, 0, 90);
    }

    public static Task Until(Func<bool> holds) => Until(() => Task.FromResult(holds()));
}
