namespace Gridlume;

/// <summary>
/// A notice that no press has asked for. In a level it keeps off the head, which has the clock, the pause button and in some modes the
/// words.
/// </summary>
public class NewsToast : Toast
{
    protected override bool PrefersFoot => GamePlayData.instance is not null;

    public static void Show(string name, Picture icon, string title, string text) => Show<NewsToast>(name, icon, title, text);
}
