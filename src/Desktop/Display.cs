using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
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

sealed unsafe class GlDisplay : Display
{
    const uint Rgba8 = 0x8058, Renderer = 0x1F01;
    const long ImageMemory = 192 << 20;

    static readonly string[] Emulations = ["llvmpipe", "softpipe", "SwiftShader"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext skia;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    SKSizeI size;

    GlDisplay(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.skia = skia;
        skia.SetResourceCacheLimit(ImageMemory);
        SDL_GL_SetSwapInterval(1);
    }

    public override string Name { get; } = CardName() ?? "";

    public static GlDisplay? Open(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;
        if (!IsEmulated())
        {
            // Asked for an EGL function on GLX, the loader answers with something that crashes when called.
            using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
            if (functions is not null && GRContext.CreateGl(functions) is { } skia) return new(window, context, skia);
        }
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Show(Stage stage)
    {
        if (!stage.IsChanged && surface is not null && size == stage.Window) return;
        if (surface is null || size != stage.Window) Resize(stage.Window);
        // What the window's buffer held is lost with every swap, and a card draws the whole scene in no time.
        stage.Draw(surface!.Canvas, always: true);
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }

    static bool IsEmulated() => CardName() is not { } name || Emulations.Any(name.Contains);

    static string? CardName()
    {
        var getString = (delegate* unmanaged[Cdecl]<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return getString is null ? null : Marshal.PtrToStringUTF8(getString(Renderer));
    }

    void Resize(SKSizeI window)
    {
        surface?.Dispose();
        target?.Dispose();
        size = window;
        target = new(size.Width, size.Height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}

/// <summary>The stage is drawn straight into the window's pixels, and only what has changed is sent to the screen.</summary>
sealed unsafe class PlainDisplay(SDL_Window* window) : Display
{
    nint pixels;
    SKSizeI size;
    SKSurface? surface;

    public override void Show(Stage stage)
    {
        var current = SDL_GetWindowSurface(window);
        // While the window changes its size, the stage learns of it a moment later.
        if (current is null || current->w != stage.Window.Width || current->h != stage.Window.Height) return;
        if (current->pixels != pixels || size != stage.Window) Open(current, stage);
        if (!stage.Draw(surface!.Canvas)) return;
        var areas = stackalloc SDL_Rect[stage.DrawnAreas.Count];
        for (var i = 0; i < stage.DrawnAreas.Count; i++)
        {
            var area = stage.DrawnAreas[i];
            areas[i] = new() { x = area.Left, y = area.Top, w = area.Width, h = area.Height };
        }
        SDL_UpdateWindowSurfaceRects(window, areas, stage.DrawnAreas.Count);
    }

    public override void Dispose() => surface?.Dispose();

    void Open(SDL_Surface* current, Stage stage)
    {
        surface?.Dispose();
        (pixels, size) = (current->pixels, stage.Window);
        var info = new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        surface = SKSurface.Create(info, current->pixels, current->pitch);
        stage.Redraw();
    }
}
