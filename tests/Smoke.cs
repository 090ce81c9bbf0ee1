namespace Gridlume.Tests;

public class Smoke
{
    [Fact]
    public void Fonts_are_built_in() =>
        Assert.Contains("fonts/OpenSans-ExtraBold.ttf", typeof(Gridlume.Launch).Assembly.GetManifestResourceNames());
}
