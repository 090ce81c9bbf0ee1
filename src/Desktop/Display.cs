using SDL;
using static SDL.SDL3;

namespace Gridlume.Desktop;

/// <summary>Puts the stage into the window: through OpenGL or, without a graphics card, as pixels drawn in memory.</summary>
abstract unsafe class Display : IDisposable
{
    const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    /// <summary>Where there is no card, OpenGL is emulated: that is slower than drawing in memory, and only tried in vain.</summary>
    static bool MayHaveCard => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri");

    public static Display Open(string title, int width, int height, out SDL_Window* window)
    {
        if (MayHaveCard)
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
            window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window is not null)
            {
                if (GlDisplay.Open(window) is { } display) return display;
                SDL_DestroyWindow(window);
            }
        }
        // Or the window's pixels would take the way through an emulated OpenGL after all.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        window = SDL_CreateWindow(title, width, height, Flags);
        if (window is null || SDL_GetWindowSurface(window) is null) throw new NoDisplayException($"{title} can't open a window here ({SDL_GetError()}).");
        return new PlainDisplay(window);
    }

    public virtual string Name => "Software";

    /// <summary>Shows the stage as it is now, if that has changed.</summary>
    public abstract void Show(Stage stage);

    public abstract void Dispose();
}
