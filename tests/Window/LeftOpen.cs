using Gridlume.Desktop;
using SDL;

namespace Gridlume.WindowTest;

/// <summary>Whoever leaves the window open over night finds the screen dark and the machine asleep, as without it.</summary>
static class LeftOpen
{
    public static void Play()
    {
        using var window = new Window("Gridlume");
        if (!SDL3.SDL_ScreenSaverEnabled()) throw new GameFault("The screen stays lit as long as the window is open.");
    }
}
