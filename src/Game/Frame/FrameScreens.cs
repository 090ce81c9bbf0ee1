namespace Gridlume;

static class FrameScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add($"Scenes/{SaveStop.Scene}", SaveStop.Layout);
        resources.Add("UIScreen/ResolutionAlert", ResolutionAlert.Layout);
    }
}
